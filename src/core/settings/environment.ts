import { InjectionToken } from '@angular/core';

/**
 * What one deployment of the program differs in from another. It is read once from
 * `config.json`, before the program starts, so that one build serves any branch.
 */
export interface Environment {
  readonly production: boolean;
  /** Origin of the chain's services, from which the addresses below are derived when left out. */
  readonly apiServicesUrl: string;
  readonly apiAplicativosUrl?: string;
  readonly apiOrganizacoesUrl?: string;
  readonly apiUrl?: string;
  readonly wsUrl?: string;
  /** Without explicit addresses: derive them from `apiServicesUrl`, not from the page's host. */
  readonly horizontalizado?: boolean;
  /** The phone app, not the web storefront. */
  readonly isApp: boolean;
  readonly idAplicativo: number;
  readonly orgId: number;
  /** The branch's domain name. */
  readonly domainKey: string;
  /** User and key with which the program logs in as the branch. */
  readonly lojaUser: string;
  readonly lojaAuthJWT: string;
  /** Password forms ask for the captcha; it needs the address of its script and this site's key. */
  readonly showCaptcha: boolean;
  readonly captchaUrl?: string;
  readonly captchaSiteKey?: string;
  /** Behind the "@" of customers without an e-mail address, whom a telesales operator registers. */
  readonly dominioTelevendas?: string;
  /** Address of the web analytics service; without it nothing is counted. */
  readonly analyticsUrl?: string;
  /** Address of the script that tells devices apart; without it payments go out without that. */
  readonly antifraudeUrl?: string;
  /** Site and picture host of the public video service; without them no video is shown. */
  readonly videos?: { readonly siteUrl: string; readonly picturesUrl: string };
  /** Where a phone number behind a slash opens a chat; without it no page links there. */
  readonly conversaUrl?: string;
  /** Where a street's postcode is looked up; without it no page links there. */
  readonly buscaCepUrl?: string;
  /** Address of the directory of all storefronts; without it no page links there. */
  readonly diretorioUrl?: string;
}

export const ENVIRONMENT = new InjectionToken<Environment>('Environment');
