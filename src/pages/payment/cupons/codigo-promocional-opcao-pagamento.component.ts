/*
 * Lets the customer put one promotion code in force and choose several coupons. The state lives in
 * the two facades: signals read it for the template, and each action goes back to a facade instead
 * of changing anything here. A typed code is normalised, confirmed in a dialog if it would replace
 * another, and then checked. The field is the one thing the component itself holds, so its methods
 * decide when to empty it.
 */
import { Component, computed, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { FormControl, ReactiveFormsModule } from '@angular/forms';
import { formatReais } from '@core/format/text';
import { texto } from '@core/html/texto';
import { LayoutUtilsService } from '@core/layout/layout-utils.service';
import { OnePress } from '@core/navigation/one-press';
import type { Cupom } from '@core/records/cliente';
import { ImagesPath } from '@core/settings/tokens';
import { LoadStatus } from '@state/base/load-status';
import { CupomFacade } from '@state/purchase/cupom/cupom.facade';
import { DescontoFacade } from '@state/purchase/desconto/desconto.facade';
import { ButtonIconRoundedComponent } from '@ui/button/button-icon-rounded.component';
import { ButtonComponent } from '@ui/button/button.component';
import { DialogService } from '@ui/dialog/dialog.service';
import { EmptyComponent } from '@ui/empty-state/empty.component';
import { FieldComponent } from '@ui/field/field.component';
import { MessageService } from '@ui/message/message.service';
import { BaseSkeletonComponent } from '@ui/skeleton/base-skeleton.component';
import { CupomComponent } from '@widgets/checkout/cupom.component';
import { FalhaComponent } from '@widgets/listing/falha.component';

/** Where the customer enters a promotion code and chooses coupons; its page has them read. */
@Component({
  selector: 'orv-codigo-promocional-opcao-pagamento',
  imports: [
    BaseSkeletonComponent,
    ButtonComponent,
    ButtonIconRoundedComponent,
    CupomComponent,
    EmptyComponent,
    FalhaComponent,
    FieldComponent,
    ReactiveFormsModule,
  ],
  templateUrl: './codigo-promocional-opcao-pagamento.component.html',
  styleUrl: './codigo-promocional-opcao-pagamento.component.scss',
})
export class CodigoPromocionalOpcaoPagamentoComponent {
  private readonly cupomFacade = inject(CupomFacade);
  private readonly descontoFacade = inject(DescontoFacade);
  private readonly dialogService = inject(DialogService);
  private readonly messageService = inject(MessageService);
  private readonly layoutUtils = inject(LayoutUtilsService);

  private readonly codigoPromocional = toSignal(this.descontoFacade.codigoPromocional$);
  /**
   * With requireSync the stream must emit on subscription, otherwise Angular throws; in return the
   * signal is never undefined and can be spread and searched without a check.
   */
  private readonly selecionados = toSignal(this.cupomFacade.cuponsSelecionados$, {
    requireSync: true,
  });
  protected readonly codigo = computed(() => this.codigoPromocional()?.codigo);
  protected readonly cupons = toSignal(this.cupomFacade.cuponsDisponiveis$, { requireSync: true });
  protected readonly LoadStatus = LoadStatus;
  protected readonly isDesktop = computed(() => this.layoutUtils.isDesktop());

  protected readonly formatReais = formatReais;
  protected readonly imageUrl = `${inject(ImagesPath)}price-tag.svg`;
  /**
   * Shared by all presses on the activation button: one made while a check is running starts no
   * second check.
   */
  protected readonly envio = new OnePress();
  /**
   * Being nonNullable, reset brings back the empty string instead of null, so trim can be called
   * on the value.
   */
  protected readonly codigoControl = new FormControl('', { nonNullable: true });

  protected buscar() {
    this.cupomFacade.getCuponsDisponiveis();
  }

  /**
   * Compares by id, since the chosen coupon is a copy and not the object from the available list.
   */
  protected getChecked({ id }: Cupom) {
    return this.selecionados().some((cupom) => cupom.id === id);
  }

  protected onClickCupom(selecionado: boolean, cupom: Cupom) {
    if (!selecionado) {
      this.cupomFacade.removerCupomSelecionado(cupom);
      return;
    }
    // Adds a marked copy at the end; neither the coupon from the list nor the current selection is
    // changed.
    this.cupomFacade.setCuponsSelecionados([...this.selecionados(), { ...cupom, utilizado: true }]);
    if (!this.isDesktop())
      this.messageService.openSuccessMessage('Cupom ativado com sucesso!', 1.5);
  }

  protected ativarCodigo() {
    return this.envio.run(() => this.ativar());
  }

  private async ativar() {
    // Kept as typed, to be compared with the field after the check; novo is the form that is sent,
    // so ' feira15 ' becomes 'FEIRA15'.
    const digitado = this.codigoControl.value;
    const novo = digitado.trim().toUpperCase();
    const atual = this.codigo();
    // Stops on an empty code, or when the customer refuses to replace another one. The dialog
    // opens only if a different code is in force; entering the same one again goes straight to the
    // check.
    if (!novo || (atual && atual !== novo && !(await this.querTrocar(atual, novo)))) return;
    const conferiu = await this.descontoFacade.validarCodigo(novo);
    // Emptied only after a successful check in a narrow window, and only if the text is still the
    // one that was sent: what was typed during the wait stays, and so does a code that could not
    // be checked.
    if (conferiu && !this.isDesktop() && this.codigoControl.value === digitado) {
      this.codigoControl.reset();
    }
  }

  protected async excluirCodigoPromocional(codigo: string) {
    const resposta = await this.dialogService.perguntar({
      title: 'Excluir código promocional?',
      subTitle: texto`Deseja realmente excluir o código promocional ${codigo}?`,
      buttonConfirmText: 'Excluir código promocional',
      buttonCancelText: 'Manter código promocional',
    });
    // Any other answer, closing the dialog included, keeps the code.
    if (resposta !== 'sim') return;
    this.descontoFacade.removerCodigo(codigo);
    this.codigoControl.reset();
  }

  /**
   * Gives true for an explicit yes alone. Both codes go through the texto tag, which escapes them
   * before they stand between the bold markup.
   */
  private async querTrocar(atual: string, novo: string) {
    const resposta = await this.dialogService.perguntar({
      title: 'Você já está utilizando um código promocional!',
      subTitle: texto`Só é possível utilizar um código promocional por compra. Deseja trocar o código <b>${atual}</b> pelo <b>${novo}</b>?`,
      buttonConfirmText: 'Trocar código promocional',
      buttonCancelText: 'Manter código promocional atual',
    });
    return resposta === 'sim';
  }
}
