/*
 * Feeds the about view with the current branch's text and participation, and with a version text
 * that it fetches once from the phone plugin.
 */
import { AsyncPipe } from '@angular/common';
import { Component, inject, signal } from '@angular/core';
import { PhonePlugins } from '@services/phone/phone-plugins';
import { FilialFacade } from '@state/context/filial/filial.facade';
import { SobreComponent } from './sobre.component';

@Component({
  selector: 'orv-sobre-container',
  imports: [AsyncPipe, SobreComponent],
  template: `
    @if (filial$ | async; as filial) {
      <orv-sobre
        [sobre]="filial.texto_rodape"
        [versao]="versao()"
        [participaQuitandix]="filial.participa_quitandix"
      />
    }
  `,
  host: { class: 'orv-page-content' },
})
export class SobreContainerComponent {
  private readonly plugins = inject(PhonePlugins);

  protected readonly filial$ = inject(FilialFacade).filial$;
  /**
   * Empty until the plugin has answered or failed.
   */
  protected readonly versao = signal('');

  constructor() {
    void this.getAppVersion();
  }

  /** Browsers know of no version. */
  private async getAppVersion() {
    // A rejection becomes undefined and so takes the same path as an answer without a version.
    const info = await this.plugins.app.getInfo().catch(() => undefined);
    // Version 2.1.0 with build 41 reads "2.1.0 (41)".
    this.versao.set(info?.version ? `${info.version} (${info.build})` : 'Versão não disponível');
  }
}
