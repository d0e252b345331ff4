/*
 * Gives the rest of the application one place to read and change the way of delivery, the type and
 * the slot. Its methods mostly dispatch actions and return nothing; results come back through the
 * streams, which select from the store. The way of delivery is also kept in the preferences, from
 * which `init` restores it. A type is chosen before its slot, because each choice of a type clears
 * the slot.
 */
import { inject, Service } from '@angular/core';
import type { Horario, TipoEntrega } from '@core/records/entrega';
import { Actions, ofType } from '@ngrx/effects';
import { Store } from '@ngrx/store';
import { TelevendasTokenService } from '@services/store/televendas-token.service';
import { TipoEntregaApiService } from '@services/store/tipo-entrega-api.service';
import { CepFacade } from '@state/context/cep/cep.facade';
import { PreferenciasService } from '@state/context/cliente/preferencias.service';
import { combineLatest, filter, map } from 'rxjs';
import { TipoEntregaActions } from './tipo-entrega.actions';
import { TipoEntregaSelectors } from './tipo-entrega.selectors';

/** How and when the purchase reaches the customer. */
@Service()
export class TipoEntregaFacade {
  private readonly store = inject(Store);
  /**
   * Used for streams of answers, which, unlike the store's, hold no current value for a late
   * subscriber.
   */
  private readonly actions$ = inject(Actions);
  private readonly api = inject(TipoEntregaApiService);
  private readonly preferencias = inject(PreferenciasService);
  private readonly cepFacade = inject(CepFacade);
  private readonly televendasToken = inject(TelevendasTokenService);
  /**
   * An arrow function, because it is handed to `filter` as it is and must keep `this`. A type that
   * isn't exclusive passes at once; an exclusive one passes only in a telesales session.
   * `semEntrega$` applies it before looking for delivery, so an answer with only exclusive
   * delivery types counts as pickup only for a customer. An answer left empty counts so too, as
   * `every` is true for an empty list.
   */
  private readonly isOferecido = (tipo: TipoEntrega) =>
    !tipo.exclusivo_televendas || this.televendasToken.isTelevendas();

  /**
   * The reducer keeps one status and one error for type lists and slots together, so loading slots
   * shows here as well.
   */
  readonly loading$ = this.store.select(TipoEntregaSelectors.isLoading());
  readonly loaded$ = this.store.select(TipoEntregaSelectors.isLoaded());
  readonly error$ = this.store.select(TipoEntregaSelectors.getError());
  readonly hasError$ = this.store.select(TipoEntregaSelectors.hasError());
  /** With those that only a telesales operator may choose. */
  readonly tiposEntregasTelevendas$ = this.store.select(
    TipoEntregaSelectors.getAllTiposEntregasTelevendasArray,
  );
  /** The types that whoever is at work may choose. */
  readonly tiposEntregas$ = this.tiposEntregasTelevendas$.pipe(
    map((tipos) => tipos.filter(this.isOferecido)),
  );
  /** Delivery; false means pickup. */
  readonly isEntrega$ = this.store.select(TipoEntregaSelectors.isEntrega);
  /**
   * Has a status of its own below, separate from `loading$` and `error$`.
   */
  readonly tipoEntregaPadrao$ = this.store.select(TipoEntregaSelectors.tipoEntregaPadrao);
  readonly tipoEntregaPadraoStatus$ = this.store.select(
    TipoEntregaSelectors.tipoEntregaPadraoStatus,
  );
  /**
   * Can name a type that isn't loaded yet, since `getTipoEntrega` selects the id before the answer
   * arrives.
   */
  readonly tipoEntregaIdSelecionado$ = this.store.select(
    TipoEntregaSelectors.getTipoEntregaSelecionadoId,
  );
  readonly tipoEntregaSelecionado$ = this.store.select(
    TipoEntregaSelectors.getTipoEntregaSelecionada,
  );
  readonly horarioSelecionado$ = this.store.select(TipoEntregaSelectors.getHorarioSelecionado);
  readonly tipoEntregaEHorarioSelecionados$ = this.store.select(
    TipoEntregaSelectors.getTipoEntregaEHorarioSelecionados,
  );
  /**
   * Emits the action itself, each time an answer arrives. Whoever subscribes afterwards doesn't
   * get the earlier one.
   */
  readonly getTipoEntregaSuccess$ = this.actions$.pipe(
    ofType(TipoEntregaActions.getTipoEntregaSuccess),
  );
  /** Each answer by which nothing but pickup is offered for the address. */
  readonly semEntrega$ = this.actions$.pipe(
    ofType(TipoEntregaActions.getTiposEntregasEnderecoSuccess),
    filter(({ tiposEntregas }) =>
      tiposEntregas.filter(this.isOferecido).every(({ retirada_loja }) => retirada_loja),
    ),
  );

  /** Delivery to a postcode that the branch delivers to; nothing before a postcode was checked. */
  readonly isEntregaComCepValidado$ = combineLatest([
    this.cepFacade.cepAtendido$.pipe(filter((atendido) => atendido !== null)),
    this.cepFacade.apenasRetirada$.pipe(filter((apenasRetirada) => apenasRetirada !== null)),
    this.isEntrega$,
  ]).pipe(map(([atendido, apenasRetirada, isEntrega]) => atendido && !apenasRetirada && isEntrega));

  /** Goes on with the way of delivery of the customer's last purchase. */
  init() {
    this.preferencias.getPreferencias().subscribe((preferencias) => {
      // The test is against null because `false` is a real preference. A stored `false` switches
      // to pickup, while a missing value leaves the initial state, which is delivery.
      if (preferencias?.isEntrega != null) this.setFormaEntrega(preferencias.isEntrega);
    });
  }

  /** Whether the branch delivers to homes at all. */
  realizaEntrega(filialId: number) {
    return this.api.realizaEntrega(filialId);
  }

  /**
   * Saves the preference and changes the state. Dispatching the action directly would skip the
   * saving, and `init` would later restore the old value. Without a purchase in progress, the
   * change also clears the chosen type and slot.
   */
  setFormaEntrega(isEntrega: boolean) {
    this.preferencias.setIsEntrega(isEntrega);
    this.store.dispatch(TipoEntregaActions.setFormaEntrega({ isEntrega }));
  }

  /**
   * Null takes the choice back. The slot is cleared in either case, even when the same type is
   * chosen again.
   */
  selectTipoEntrega(tipoEntregaId: number | null) {
    this.store.dispatch(TipoEntregaActions.selectTipoEntrega({ tipoEntregaId }));
  }

  /** After its type, whose choice clears the slot. */
  selectHorarioTipoEntrega(horario: Horario | null) {
    this.store.dispatch(
      TipoEntregaActions.selectHorarioTipoEntrega({ horarioTipoEntrega: horario }),
    );
  }

  /** Forgets the chosen type and slot. */
  resetTiposEntregaSelecionada() {
    // The offered types stay loaded; only the choice goes.
    this.store.dispatch(TipoEntregaActions.resetTipoEntregaSelecionada());
  }

  /**
   * The state turns to loading at once, but the call waits for centre, address, customer and a
   * cart with items.
   */
  getTiposEntregasEndereco(showLoading = false) {
    this.store.dispatch(TipoEntregaActions.getTiposEntregasEndereco({ showLoading }));
  }

  /**
   * Does nothing further when no delivery address is chosen.
   */
  getTipoEntregaPagamento(showLoading = false) {
    this.store.dispatch(TipoEntregaActions.getTipoEntregaPagamento({ showLoading }));
  }

  /**
   * Empties the previous list straight away, so `tipoEntregaPadrao$` gives an empty list until the
   * answer is there.
   */
  getTipoEntregaPadrao(enderecoId: number, totalItens: number, compraId: number) {
    this.store.dispatch(
      TipoEntregaActions.getTipoEntregaPadrao({ enderecoId, totalItens, compraId }),
    );
  }

  /**
   * Selects the type immediately, and clears slot and error. The service is asked only for an
   * unknown type of a purchase in progress; an empty answer takes the choice back.
   */
  getTipoEntrega(tipoEntregaId: number, enderecoId: number, totalItens: number) {
    this.store.dispatch(
      TipoEntregaActions.getTipoEntrega({ tipoEntregaId, enderecoId, totalItens }),
    );
  }
}
