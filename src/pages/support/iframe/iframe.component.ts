/*
 * Shows a partner's page in an iframe, or what stands in for it. The template asks `loading` first
 * and `url` second: the spinner wins even when an address is already there, and with neither the
 * failure message appears. Nothing is fetched here; the parent fills the inputs and has to answer
 * `repetirClick` by loading again.
 */
import { Component, input, output } from '@angular/core';
import type { SafeResourceUrl } from '@angular/platform-browser';
import { ScreenTitleComponent } from '@ui/screen-title/screen-title.component';
import { LoadingSpinnerComponent } from '@ui/spinner/loading-spinner.component';
import { FalhaComponent } from '@widgets/listing/falha.component';

@Component({
  selector: 'orv-iframe',
  imports: [FalhaComponent, LoadingSpinnerComponent, ScreenTitleComponent],
  template: `
    @if (!isDesktop()) {
      <orv-screen-title
        leftIcon="icon-arrow_back"
        leftIconColor="secondary"
        [title]="titulo()"
        [showActions]="true"
        [overlappingElement]="isDesktopResponsive()"
      />
    } @else {
      <h1 class="orv-visually-hidden">{{ titulo() }}</h1>
    }
    @if (loading()) {
      <div class="espera"><orv-loading-spinner /></div>
    } @else if (url()) {
      <iframe
        allow="camera; microphone; autoplay; accelerometer; gyroscope; magnetometer; fullscreen;"
        [src]="url()"
        [title]="titulo() || 'Página de um parceiro'"
      ></iframe>
    } @else {
      <orv-falha texto="Não foi possível abrir esta página." (repetirClick)="repetirClick.emit()" />
    }
  `,
  styleUrl: './iframe.component.scss',
})
export class IframeComponent {
  /** Marked as trusted. */
  readonly url = input<SafeResourceUrl>();
  /**
   * Also names the iframe, which falls back to 'Página de um parceiro' when this is empty.
   */
  readonly titulo = input('');
  readonly loading = input(false);
  readonly isDesktop = input(false);
  readonly isDesktopResponsive = input(false);

  readonly repetirClick = output();
}
