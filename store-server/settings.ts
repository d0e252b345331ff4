/*
 * Produces the configuration that the program fetches from /config.json, with the local service
 * addresses built from the server's port. LOJA is spread into it and also supplies the
 * storefront's host to the seeded pages.
 */
import type { Environment } from '../src/core/settings/environment';

/** How the program makes itself known to the services. */
export const LOJA = {
  idAplicativo: 149,
  orgId: 194,
  domainKey: 'loja.localhost',
  lojaUser: 'loja',
  lojaAuthJWT: 'c0ffee'.padEnd(64, '0'),
};

/** The program's settings: the web storefront under `loja.localhost`, the phone app elsewhere. */
export function settings(hostname: string, port: number): Environment {
  const services = `http://localhost:${port}`;
  // isApp follows the host of the request: loja.localhost gives false, plain localhost true.
  // STORE_CAPTCHA switches the captcha on with any text that isn't empty, even "0".
  return {
    production: false,
    apiServicesUrl: services,
    apiAplicativosUrl: `${services}/apps/v1`,
    apiUrl: `${services}/api-admin/v1`,
    wsUrl: `${services}/ws`,
    isApp: !hostname.startsWith('loja.'),
    ...LOJA,
    showCaptcha: !!process.env['STORE_CAPTCHA'],
    captchaUrl: `${services}/parceiros/captcha.js`,
    captchaSiteKey: 'quitandix',
    antifraudeUrl: `${services}/parceiros/antifraude.js`,
    dominioTelevendas: 'televendas.localhost',
    videos: { siteUrl: `${services}/videos`, picturesUrl: `${services}/videos` },
    conversaUrl: `${services}/conversas`,
    buscaCepUrl: `${services}/parceiros/busca-cep`,
    diretorioUrl: 'https://lojas.quitandix.example',
  };
}
