/*
 * Fetches the terms of use and the privacy policy and shows either one, as a page in the app and
 * as a dialog on the site. buscar() is meant to run ahead of the press; the two open methods then
 * hand the streams of their facade to openPage, which fetches again if need be, waits for the
 * loading to end, and shows the text or an error message.
 */
import { inject, Service } from '@angular/core';
import { IsApp } from '@core/settings/tokens';
import { InstitucionalFacade } from '@state/context/institucional/institucional.facade';
import { TermosUsoFacade } from '@state/context/termos-uso/termos-uso.facade';
import { DialogService } from '@ui/dialog/dialog.service';
import { MessageService } from '@ui/message/message.service';
import { PageService } from '@ui/page/page.service';
import { filter, firstValueFrom, map, Observable } from 'rxjs';

/** Shows what the customer agrees to, over the page. */
@Service()
export class TextosLegaisService {
  private readonly isApp = inject(IsApp);
  private readonly termosUsoFacade = inject(TermosUsoFacade);
  private readonly institucionalFacade = inject(InstitucionalFacade);
  private readonly pageService = inject(PageService);
  private readonly dialogService = inject(DialogService);
  private readonly messageService = inject(MessageService);

  /** Nobody waits for a text after the press. */
  buscar() {
    this.termosUsoFacade.getTermosUso();
    this.institucionalFacade.getPaginasInstitucionais();
  }

  openTermosDeUso() {
    const { termosUso$, loading$ } = this.termosUsoFacade;
    return this.openPage('Termo De Uso', termosUso$.pipe(map((termos) => termos?.texto)), loading$);
  }

  openPoliticaDePrivacidade() {
    const { paginaPoliticaDePrivacidade$, loading$ } = this.institucionalFacade;
    const texto$ = paginaPoliticaDePrivacidade$.pipe(map((pagina) => pagina?.conteudo));
    return this.openPage('Políticas de Privacidade', texto$, loading$);
  }

  /**
   * Relies on the streams giving their present value at once, as each wait takes the first one
   * that comes. The fetch has to precede the wait for loading$, or there would be no load to wait
   * for.
   */
  private async openPage(
    title: string,
    texto$: Observable<string | undefined>,
    loading$: Observable<boolean>,
  ) {
    // A text that has failed to load is asked for again.
    if (!(await firstValueFrom(texto$))) this.buscar();
    await firstValueFrom(loading$.pipe(filter((loading) => !loading)));
    // Read anew, since the first look may have been before the text arrived.
    const text = await firstValueFrom(texto$);
    // Still no text means the load has failed. The message ends this attempt, and the next press
    // begins another.
    if (!text)
      this.messageService.openErrorMessage(
        'Não foi possível carregar o texto. Tente novamente.',
        2,
      );
    else if (this.isApp) this.pageService.openPage({ title, text });
    else await this.dialogService.perguntar({ title, subTitle: text });
  }
}
