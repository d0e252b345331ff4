import { Service } from '@angular/core';

interface PixelWindow {
  /** There when the branch's own content has put the pixel on the page. */
  fbq?(command: 'track', event: string, parameters: object): void;
}

/** Tells the advertising service of an order, for the campaigns that led to it. */
@Service()
export class FacebookPixelService {
  purchase(value: number) {
    (window as PixelWindow).fbq?.('track', 'Purchase', { currency: 'BRL', value });
  }
}
