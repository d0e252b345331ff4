/*
 * Draws the about page from its inputs: the branch's HTML, then a link to the directory, then the
 * version. The inputs come from the parent, while the environment and the app token settle which
 * of the last two parts can appear at all.
 */
import { Component, inject, input } from '@angular/core';
import { ENVIRONMENT } from '@core/settings/environment';
import { IsApp } from '@core/settings/tokens';
import { HtmlComponent } from '@ui/html/html.component';
import { ScreenTitleComponent } from '@ui/screen-title/screen-title.component';
import { CabecaPaginaComponent } from '@widgets/page-head/cabeca-pagina.component';

/** The branch in its own words. */
@Component({
  selector: 'orv-sobre',
  imports: [CabecaPaginaComponent, HtmlComponent, ScreenTitleComponent],
  template: `
    <header>
      <orv-screen-title title="Sobre" leftIcon="icon-arrow_back" />
    </header>
    <main>
      <orv-cabeca-pagina title="Sobre" />
      <orv-html [html]="sobre()" />
      @if (participaQuitandix() && diretorio) {
        <p>
          Esse site também pode ser encontrado pelo
          <a target="_blank" [href]="diretorio">{{ diretorio }}</a>
        </p>
      }
      @if (isApp) {
        <div class="orv-divider"></div>
        <p class="versao">Versão: {{ versao() }}</p>
      }
    </main>
  `,
  styleUrl: './sobre.component.scss',
})
export class SobreComponent {
  /** HTML. */
  readonly sobre = input('');
  readonly versao = input('');
  /**
   * Not enough by itself: the link also needs a directory address in the environment.
   */
  readonly participaQuitandix = input(false);

  /**
   * A plain value read once, as are the directory settings below; neither changes while the page
   * stands.
   */
  protected readonly isApp = inject(IsApp);
  protected readonly diretorio = inject(ENVIRONMENT).diretorioUrl;
}
