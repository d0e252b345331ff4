import { DOCUMENT, inject, Service } from '@angular/core';
import { NavigationEnd, Router } from '@angular/router';
import { ENVIRONMENT } from '@core/settings/environment';
import { filter, skip } from 'rxjs';
import { withoutSecrets } from './without-secrets';

interface TagWindow {
  /** Where the tag's script finds what was reported, also before it has arrived. */
  dataLayer?: IArguments[];
}

/** The outside service that counts visits and sales; a branch without its address has none. */
@Service()
export class AnalyticsTagService {
  private readonly analyticsUrl = inject(ENVIRONMENT).analyticsUrl;
  private readonly document = inject(DOCUMENT);
  private tagId = '';

  constructor() {
    const router = inject(Router);
    router.events
      .pipe(
        filter((event) => event instanceof NavigationEnd),
        // Loading the tag reports the first page, which may be still to come.
        skip(router.navigated ? 0 : 1),
      )
      .subscribe(({ urlAfterRedirects }) => {
        if (this.tagId) this.config({ page_path: withoutSecrets(urlAfterRedirects) });
      });
  }

  loadTag(id: string) {
    if (!id || !this.analyticsUrl) return;
    this.tagId = id;
    const script = this.document.createElement('script');
    script.async = true;
    script.src = `${this.analyticsUrl}/gtag/js?id=${encodeURIComponent(id)}`;
    this.document.head.append(script);
    this.gtag('js', new Date());
    this.config({ debug_mode: false, page_referrer: withoutSecrets(this.document.referrer) });
  }

  gtag(..._command: unknown[]) {
    if (!this.analyticsUrl) return;
    try {
      // eslint-disable-next-line prefer-rest-params -- the script takes no plain list for a command
      ((window as TagWindow).dataLayer ??= []).push(arguments);
    } catch {
      // Nothing depends on it.
    }
  }

  private config(settings: Record<string, unknown>) {
    const page_location = withoutSecrets(this.document.location.href);
    this.gtag('config', this.tagId, { ...settings, page_location });
  }
}
