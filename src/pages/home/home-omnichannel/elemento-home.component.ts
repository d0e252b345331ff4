import { Component, input } from '@angular/core';
import type { ConfiguracaoHomeOmnichannel } from '@core/records/produto';
import { LinkTitleComponent } from './link-title.component';

/** Frame of an element of the home that shows banners: its title above, a line below. */
@Component({
  selector: 'orv-elemento-home',
  imports: [LinkTitleComponent],
  template: `
    <orv-link-title
      [title]="configuracao().descricao"
      [subtitle]="configuracao().subtitulo"
      [icon]="configuracao().icone"
      [route]="configuracao().link"
      [iframe]="configuracao().iframe"
      [isLoading]="isLoading()"
    />
    <ng-content />
    @if (!last()) {
      <div class="orv-divider"></div>
    }
  `,
  styles: `
    :host {
      display: block;
    }
    orv-link-title,
    .orv-divider {
      margin-inline: var(--home-inset);
    }
    .orv-divider {
      margin-top: var(--space-4);
    }
  `,
})
export class ElementoHomeComponent {
  readonly configuracao = input.required<ConfiguracaoHomeOmnichannel>();
  readonly isLoading = input(false);
  /** Nothing follows on the page. */
  readonly last = input(false);
}
