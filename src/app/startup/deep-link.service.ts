/*
 * Turns an address handed over by the phone into a navigation within the app. The path is cut out
 * first, then the iframe is dealt with, and the router moves only if the network is there.
 */
import { inject, Service } from '@angular/core';
import { Router } from '@angular/router';
import { Plataforma } from '@core/enums';
import { EnvironmentService } from '@core/settings/environment.service';
import { IframeService } from '@services/phone/iframe.service';
import { NetworkService } from '@services/phone/network.service';
import { PhonePlugins } from '@services/phone/phone-plugins';

/** Opens the screen that a link outside the app names. */
@Service()
export class DeepLinkService {
  private readonly plugins = inject(PhonePlugins);
  private readonly router = inject(Router);
  private readonly environmentService = inject(EnvironmentService);
  private readonly iframeService = inject(IframeService);
  private readonly networkService = inject(NetworkService);

  listen() {
    void this.plugins.app.addListener('appUrlOpen', ({ url }) => this.handleURLOpen(url));
  }

  async handleURLOpen(url: string) {
    const path = this.pathOf(url);
    // A link with nothing after the separator stops here, before the iframe is touched.
    if (!path) return;
    this.iframeService.navigateHome = false;
    if (this.plugins.platform === Plataforma.IOS) void this.iframeService.close();
    const { connected } = await this.networkService.status();
    if (connected) void this.router.navigateByUrl(path);
  }

  /** What follows the branch's domain, or the app's own scheme. */
  private pathOf(url: string) {
    const domainKey = this.environmentService.getDomainKey();
    const separator = url.startsWith('http') && domainKey ? domainKey : ':/';
    return url.split(separator).at(-1);
  }
}
