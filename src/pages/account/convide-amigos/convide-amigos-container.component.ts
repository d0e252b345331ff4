/*
 * Joins the referral campaign state to the invite screen, which gets its data only through inputs.
 * Entering the page runs buscar, which starts two loads through the facade; their results do not
 * come back as return values but through two observables held as signals. The template splits each
 * signal into its data and a failure flag. Events travel the other way: copy and share end in
 * ShareService, and a retry runs buscar again.
 */
import { Component, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { formatReais } from '@core/format/text';
import { LayoutUtilsService } from '@core/layout/layout-utils.service';
import { PageView } from '@core/navigation/page-view';
import { ShareService } from '@services/phone/share.service';
import { LoadStatus } from '@state/base/load-status';
import { CampanhaIndicacaoFacade } from '@state/context/campanha-indicacao/campanha-indicacao.facade';
import { InviteFriendsComponent } from './invite-friends.component';

/** The campaign that rewards customers for the friends they bring, read anew at each visit. */
@Component({
  selector: 'orv-convide-amigos-container',
  imports: [InviteFriendsComponent],
  template: `
    <orv-invite-friends
      [campaign]="campaign().data"
      [campaignFailed]="campaign().status === LoadStatus.ERROR"
      [rewards]="rewards().data"
      [rewardsFailed]="rewards().status === LoadStatus.ERROR"
      [isDesktop]="layoutUtils.isDesktop()"
      (copyCode)="copyCode($event)"
      (shareCode)="shareCode($event)"
      (retryClick)="buscar()"
    />
  `,
  providers: [PageView],
  host: { class: 'orv-page-content', role: 'main' },
})
export class ConvideAmigosContainerComponent {
  private readonly shareService = inject(ShareService);
  private readonly campanhaIndicacaoFacade = inject(CampanhaIndicacaoFacade);
  protected readonly layoutUtils = inject(LayoutUtilsService);

  /**
   * requireSync makes toSignal throw if the stream has no value at the moment of subscription. In
   * return the template can read data and status without a check for undefined.
   */
  protected readonly campaign = toSignal(this.campanhaIndicacaoFacade.campanhaIndicacao$, {
    requireSync: true,
  });
  protected readonly rewards = toSignal(this.campanhaIndicacaoFacade.cuponsDescontoIndicacao$, {
    requireSync: true,
  });
  protected readonly LoadStatus = LoadStatus;

  constructor() {
    // inject works only in an injection context, so this registration has to stay in the
    // constructor.
    inject(PageView).onEnter(() => this.buscar());
  }

  protected buscar() {
    // Neither load waits for the other, and each has its own status, so one may fail while the
    // other is shown. A retry repeats both.
    this.campanhaIndicacaoFacade.getCampanhaIndicacao();
    this.campanhaIndicacaoFacade.getDescontosIndicacao();
  }

  protected copyCode(code: string) {
    void this.shareService.copiarCodigo(code);
  }

  /** Browsers have no sheet to share with. */
  protected shareCode(code: string) {
    if (!this.shareService.checkIfIsApp()) return this.copyCode(code);
    // What is shared is the campaign's url_codigo rather than the code. Without campaign data the
    // discount is formatted from 0.
    const campanhaAtiva = this.campaign().data;
    const desconto = formatReais(campanhaAtiva?.valor_desconto_indicado ?? 0);
    void this.shareService.shareLink({
      title: campanhaAtiva?.titulo,
      text: `Ganhe ${desconto} de desconto na primeira compra`,
      url: campanhaAtiva?.url_codigo,
      dialogTitle: 'Compartilhar com:',
    });
  }
}
