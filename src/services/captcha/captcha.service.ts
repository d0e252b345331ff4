import { DOCUMENT, inject, Service } from '@angular/core';
import { ENVIRONMENT } from '@core/settings/environment';

/** What the widget's script offers to the page. */
interface CaptchaApi {
  render(place: HTMLElement, options: CaptchaOptions): number;
  reset(widget: number): void;
}

interface CaptchaOptions {
  sitekey: string;
  callback(answer: string): void;
  'expired-callback'(): void;
}

type CaptchaWindow = Window & { grecaptcha: CaptchaApi; orvCaptchaReady: () => void };

/** The outside service that tells people from programs. Its script loads with the first widget. */
@Service()
export class CaptchaService {
  private readonly settings = inject(ENVIRONMENT);
  private readonly document = inject(DOCUMENT);
  private api?: Promise<CaptchaApi>;

  readonly isOn = this.settings.showCaptcha && !!this.settings.captchaSiteKey;

  /** Draws a widget and answers how to reset it. `answered` gets an empty text when time is up. */
  async render(place: HTMLElement, answered: (answer: string) => void): Promise<() => void> {
    const api = await (this.api ??= this.load());
    const widget = api.render(place, {
      sitekey: this.settings.captchaSiteKey ?? '',
      callback: answered,
      'expired-callback': () => answered(''),
    });
    return () => api.reset(widget);
  }

  private load(): Promise<CaptchaApi> {
    return new Promise((resolve, reject) => {
      const window = this.document.defaultView as unknown as CaptchaWindow;
      window.orvCaptchaReady = () => resolve(window.grecaptcha);
      const script = this.document.createElement('script');
      script.src = `${this.settings.captchaUrl}?onload=orvCaptchaReady&render=explicit&hl=pt`;
      script.onerror = () => {
        this.api = undefined;
        script.remove();
        reject(new Error('The captcha did not load.'));
      };
      this.document.head.append(script);
    });
  }
}
