/*
 * Watches over the chosen delivery slot while the customer checks out. A timer and outside callers
 * both end up in validaEntrega, which compares the choice with the types on offer and, if the slot
 * is gone or the time is up, stops the timer and asks the customer to choose again. The signals
 * mirror the facade, so a check reads them synchronously. A new slot chosen after the time ran out
 * clears the expired state.
 */
import { inject, Service } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { Router } from '@angular/router';
import { isMesmoHorario } from '@core/format/entrega';
import { LayoutUtilsService } from '@core/layout/layout-utils.service';
import type { Horario } from '@core/records/entrega';
import { CompraEmProcessoProviderFacade } from '@state/context/compra-em-processo/compra-em-processo-provider.facade';
import { DialogConfig, DialogService } from '@ui/dialog/dialog.service';
import { filter } from 'rxjs';
import { TipoEntregaFacade } from './tipo-entrega.facade';

/**
 * In milliseconds: 300,000 are five minutes.
 */
const LIMITE = 300_000;

export const ALTERAR_TIPO = '/entrega-retirada/alterar-entrega-retirada';
export const ALTERAR_HORARIO = '/entrega-retirada/alterar-horario';

export const TEMPO_EXPIRADO: DialogConfig = {
  title: 'Você excedeu o tempo limite para finalizar a compra',
  subTitle: 'Por favor, selecione novamente o tipo de entrega e a forma de pagamento',
  buttonConfirmText: 'Selecionar tipo de entrega',
  disabled: true,
  showCloseButton: false,
};

/**
 * False when the list is missing or empty, so a type that is no longer offered counts as having no
 * slot.
 */
export const validarHorarioSelecionadoDisponivel = (
  horarios?: readonly Horario[],
  horario?: Horario | null,
) => !!horarios?.some((outro) => isMesmoHorario(outro, horario));

/** A slot is kept for those who check out within five minutes, as long as it is still offered. */
@Service()
export class ValidaEntregaService {
  private readonly facade = inject(TipoEntregaFacade);
  private readonly dialogService = inject(DialogService);
  private readonly layoutUtils = inject(LayoutUtilsService);
  private readonly router = inject(Router);
  private readonly tipoId = toSignal(this.facade.tipoEntregaIdSelecionado$);
  private readonly tipos = toSignal(this.facade.tiposEntregas$, { initialValue: [] });
  private readonly horario = toSignal(this.facade.horarioSelecionado$);
  private readonly compra = toSignal(inject(CompraEmProcessoProviderFacade).compraEmProcesso$);

  private timer?: ReturnType<typeof setInterval>;
  /**
   * Stays true after expiry until another slot is chosen or the timer starts anew, so a slot that
   * is still offered fails the check too.
   */
  private timePassed = false;
  private isModalOpen = false;

  constructor() {
    // Clearing the slot emits null, which must not count as a new choice.
    this.facade.horarioSelecionado$.pipe(filter(Boolean)).subscribe(() => this.recomecar());
  }

  /** One that runs already goes on. */
  startTimer() {
    if (this.timer) return;
    this.timePassed = false;
    this.timer = setInterval(() => {
      this.timePassed = true;
      this.validaEntrega();
    }, LIMITE);
  }

  stopTimer() {
    clearInterval(this.timer);
    // startTimer takes a defined timer for a running one, so without this it could not begin
    // again.
    this.timer = undefined;
  }

  /** Goes by what is known now; the types that it asks for serve the next check. */
  validaEntrega() {
    const id = this.tipoId();
    if (!id) return;
    this.facade.getTiposEntregasEndereco();
    const horario = this.horario();
    if (!horario || this.compra()?.loja_autonoma) return;
    const tipo = this.tipos().find((tipo) => tipo.id === id);
    const disponivel = validarHorarioSelecionadoDisponivel(tipo?.horarios_formatados, horario);
    if (disponivel && !this.timePassed) return;
    this.stopTimer();
    // Only a missing slot of a type still offered leads to the slot page. A vanished type, or time
    // that ran out on a valid slot, leads back to the type.
    const route = tipo && !disponivel ? ALTERAR_HORARIO : ALTERAR_TIPO;
    if (!this.layoutUtils.isDesktop()) void this.pedirNovaEscolha(route);
  }

  /** Who has chosen another slot has time again. */
  private recomecar() {
    // Changing slots within the five minutes gains no extra time.
    if (!this.timePassed) return;
    this.timePassed = false;
    // The timer outlives its expiry when the check returned early, for instance without a slot;
    // only then is there a count to restart.
    if (!this.timer) return;
    this.stopTimer();
    this.startTimer();
  }

  private async pedirNovaEscolha(route: string) {
    // Checks can come again while the dialog is open, and a second one must not stack on top.
    if (this.isModalOpen) return;
    this.isModalOpen = true;
    const resposta = await this.dialogService.perguntar(TEMPO_EXPIRADO);
    this.isModalOpen = false;
    if (resposta === 'sim') void this.router.navigateByUrl(route);
  }
}
