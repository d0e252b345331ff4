/*
 * Settles ids and addresses from the deployment's record first. Ids that it lacks come from what
 * the setters were given, which lasts as long as this instance; addresses that it lacks are built
 * on `apiServicesUrl` or on the host.
 */
import { DOCUMENT, inject, Service } from '@angular/core';
import { ENVIRONMENT } from './environment';
import { Host } from './tokens';

/** The settings that may also come at run time, and the addresses of the chain's services. */
@Service()
export class EnvironmentService {
  private readonly environment = inject(ENVIRONMENT);
  private readonly host = inject(Host, { optional: true });
  private readonly document = inject(DOCUMENT);

  private orgId?: number;
  private domainKey?: string;
  private orvalisFilialId?: number;

  setOrgId(id: number) {
    this.orgId = id;
  }

  getOrgId() {
    // An id of 0 in the record counts as not set: with 0 there and 7 given to the setter, the
    // answer is 7.
    return this.environment.orgId || this.orgId;
  }

  setDomainKey(key: string) {
    this.domainKey = key;
  }

  getDomainKey() {
    return this.environment.domainKey || this.domainKey;
  }

  setOrvalisFilialId(id: number) {
    this.orvalisFilialId = id;
  }

  getOrvalisFilialId() {
    // The record has no such id, so this is undefined until the setter has run.
    return this.orvalisFilialId;
  }

  /** The branch's host without the labels that only tell its environments apart. */
  getHost() {
    // The scheme has to go before the split, since it holds a colon too: "rc.loja.test:4200" ends
    // up as "loja.test".
    const host = this.host
      ? this.host.replace('https://', '').replace('http://', '').split(':')[0]
      : this.document.location.hostname;
    return host.replace('www.', '').replace('site.', '').replace('rc.', '');
  }

  getApiUrl() {
    const { apiUrl, horizontalizado, apiServicesUrl } = this.environment;
    // An explicit address wins, whatever `horizontalizado` says.
    if (apiUrl) return apiUrl;
    return horizontalizado
      ? `${apiServicesUrl}/api-admin/v1`
      : `https://api-loja.${this.getHost()}/v1`;
  }

  getWsUrl() {
    const { wsUrl, horizontalizado, apiServicesUrl } = this.environment;
    if (wsUrl) return wsUrl;
    return horizontalizado ? `${apiServicesUrl}/ws` : `https://ws.${this.getHost()}`;
  }

  getApiOrganizacoesUrl() {
    return this.environment.apiOrganizacoesUrl || `${this.environment.apiServicesUrl}/organizacoes`;
  }

  getApiAplicativosUrl() {
    return this.environment.apiAplicativosUrl || `${this.environment.apiServicesUrl}/aplicativos`;
  }
}
