/*
 * Decides on phones whether the customer may go on with the chosen delivery slot. It waits for the
 * delivery type, then takes the type, the slot and the purchase together to a decision: go on, go
 * to the page where the missing part is chosen, or stay and be told that the slot has expired. On
 * a desktop, or while a dialog is open, it lets the customer pass without waiting.
 */
import { inject, Service } from '@angular/core';
import { GuardResult, Router } from '@angular/router';
import { LayoutUtilsService } from '@core/layout/layout-utils.service';
import type { Horario, TipoEntrega } from '@core/records/entrega';
import { decideWhenReady } from '@state/base/decide-when-ready';
import { CompraEmProcessoProviderFacade } from '@state/context/compra-em-processo/compra-em-processo-provider.facade';
import { DialogService } from '@ui/dialog/dialog.service';
import { asapScheduler, combineLatest, filter, map, Observable, of, subscribeOn } from 'rxjs';
import { TipoEntregaFacade } from './tipo-entrega.facade';
import {
  ALTERAR_HORARIO,
  ALTERAR_TIPO,
  validarHorarioSelecionadoDisponivel,
} from './valida-entrega.service';

/** On phones, who goes on to pay has a slot that is still offered. */
@Service()
export class HorarioEntregaGuard {
  private readonly facade = inject(TipoEntregaFacade);
  private readonly compraFacade = inject(CompraEmProcessoProviderFacade);
  private readonly dialogService = inject(DialogService);
  private readonly layoutUtils = inject(LayoutUtilsService);
  private readonly router = inject(Router);

  /**
   * After a reload the type of the purchase has yet to be read, perhaps with its slots. The state
   * tells the purchase before its effects ask for the type.
   */
  private readonly tipo$ = combineLatest([
    this.facade.tipoEntregaIdSelecionado$,
    this.facade.tipoEntregaSelecionado$,
    this.facade.loading$,
    this.facade.hasError$,
  ]).pipe(
    filter(([id, tipo, isLoading, hasError]) => {
      // Nothing more is to come in these cases. Waiting on would leave the navigation hanging; a
      // missing type is dealt with in decidir.
      if (!id || hasError) return true;
      // Slots that are already there are enough, even during a reading. A type with 0 slots waits
      // while loading and passes once loading has ended, so that an empty list is then taken as
      // the real one.
      return !!tipo && (!isLoading || tipo.horarios_formatados.length > 0);
    }),
    map(([, tipo]) => tipo),
    subscribeOn(asapScheduler),
  );

  /**
   * Without a purchase, loja_autonoma is undefined and the slot is required as usual.
   */
  canActivate(): Observable<GuardResult> {
    if (this.dialogService.isOpened() || this.layoutUtils.isDesktop()) return of(true);
    return decideWhenReady(
      [this.tipo$, this.facade.horarioSelecionado$, this.compraFacade.compraEmProcesso$],
      (tipo, horario, compra) => this.decidir(tipo, horario, compra?.loja_autonoma),
    );
  }

  /**
   * The order matters: without a type there are no slots to compare with, and an autonomous store
   * passes before the slot is looked at, so it needs none.
   */
  private decidir(
    tipo: TipoEntrega | null,
    horario: Horario | null,
    isLojaAutonoma?: boolean,
  ): GuardResult {
    if (!tipo) return this.router.parseUrl(ALTERAR_TIPO);
    if (isLojaAutonoma) return true;
    if (!horario) return this.router.parseUrl(ALTERAR_HORARIO);
    if (validarHorarioSelecionadoDisponivel(tipo.horarios_formatados, horario)) return true;
    // Not awaited: the navigation is refused at once, and the dialog starts one of its own later.
    void this.avisar();
    return false;
  }

  /**
   * Any answer but 'sim' leaves the customer on the page where they were.
   */
  private async avisar() {
    const resposta = await this.dialogService.perguntar({
      title: 'Horário expirado!',
      subTitle:
        'Você excedeu o tempo limite para finalizar a compra. Por favor, selecione uma nova data e horário que deseja receber a sua compra.',
      buttonConfirmText: 'Selecionar tipo de entrega',
      disabled: true,
      showCloseButton: false,
    });
    if (resposta === 'sim') void this.router.navigateByUrl(ALTERAR_HORARIO);
  }
}
