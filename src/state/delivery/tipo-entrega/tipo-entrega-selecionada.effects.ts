/*
 * Keeps the chosen delivery type and slot in line with what is on offer, by turning actions into
 * further actions. A type marked `porAgenda` leads to `getHorarios`, whose success comes back here
 * to test the chosen slot against the new list. Another address, way of delivery or centre clears
 * the choice, but a purchase in progress holds back both that and the slot check. NgRx runs the
 * reducer before its effects, so `concatLatestFrom` reads the state that the action has already
 * changed.
 */
import { inject, Service } from '@angular/core';
import { validarHorarioSelecionadoDisponivel } from './valida-entrega.service';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import { concatLatestFrom } from '@ngrx/operators';
import { withLatestWhenReady } from '@state/base/with-latest-when-ready';
import { CdFacade } from '@state/context/centro-distribuicao/cd.facade';
import { CentroDistribuicaoActions } from '@state/context/centro-distribuicao/centro-distribuicao.actions';
import { CompraEmProcessoProviderFacade } from '@state/context/compra-em-processo/compra-em-processo-provider.facade';
import { MessageService } from '@ui/message/message.service';
import { EMPTY, filter, map, mergeMap, of, tap } from 'rxjs';
import { EnderecoActions } from '../endereco/endereco.actions';
import { EnderecoFacade } from '../endereco/endereco.facade';
import { TipoEntregaActions } from './tipo-entrega.actions';
import { TipoEntregaFacade } from './tipo-entrega.facade';

/** The chosen type: what it needs, and what makes the choice void. */
@Service()
export class TipoEntregaSelecionadaEffects {
  private readonly actions$ = inject(Actions);
  /**
   * `tipoEntregaSelecionado$` is read after the reducer has run. On `selectTipoEntrega` it
   * therefore gives the new type, and on a list success the chosen type as merged with the answer.
   */
  private readonly facade = inject(TipoEntregaFacade);
  private readonly cdFacade = inject(CdFacade);
  private readonly enderecoFacade = inject(EnderecoFacade);
  /**
   * A value in `compraEmProcesso$` freezes the choice: the reset and the slot check both need it
   * to be empty.
   */
  private readonly compraFacade = inject(CompraEmProcessoProviderFacade);
  private readonly messageService = inject(MessageService);

  /** Types that came without slots get them when they are chosen, and again with each new list. */
  readonly selectTipoEntrega$ = createEffect(() =>
    this.actions$.pipe(
      ofType(
        TipoEntregaActions.selectTipoEntrega,
        TipoEntregaActions.getTiposEntregasEnderecoSuccess,
        TipoEntregaActions.getTipoEntregaSuccess,
      ),
      withLatestWhenReady(this.cdFacade.filialECdSelecionado$),
      concatLatestFrom(() => this.facade.tipoEntregaSelecionado$),
      mergeMap(([[, [filial, cd]], tipo]) =>
        tipo?.porAgenda
          ? of(
              TipoEntregaActions.getHorarios({
                fillialId: filial.id,
                centroDistribuicaoId: cd.id,
                tipoEntregaId: tipo.tipo_entrega_id || tipo.id,
                tipoEntregaSelecionado: tipo,
              }),
            )
          : EMPTY,
      ),
    ),
  );

  /** While a purchase is in progress, its choice stays. */
  readonly resetTipoEntregaSelecionada$ = createEffect(() =>
    this.actions$.pipe(
      ofType(
        EnderecoActions.selectEnderecoEntrega,
        TipoEntregaActions.setFormaEntrega,
        CentroDistribuicaoActions.migrarCdSuccess,
      ),
      concatLatestFrom(() => this.compraFacade.compraEmProcesso$),
      filter(([, compra]) => !compra),
      map(() => TipoEntregaActions.resetTipoEntregaSelecionada()),
    ),
  );

  /** A slot that has passed, or that others have taken, can't stay chosen. */
  readonly horarioPerdido$ = createEffect(() =>
    this.actions$.pipe(
      ofType(
        TipoEntregaActions.getTiposEntregasEnderecoSuccess,
        TipoEntregaActions.getHorariosSuccess,
      ),
      concatLatestFrom(() => [
        this.facade.tipoEntregaEHorarioSelecionados$,
        this.compraFacade.compraEmProcesso$,
      ]),
      filter(([{ type }, [tipo, horario], compra]) => {
        // Its slots are on their way.
        const isIncompleto = tipo?.porAgenda && type !== TipoEntregaActions.getHorariosSuccess.type;
        // The slot is dropped only when type and slot are both chosen, no purchase is in progress
        // and the slots are complete. For a `porAgenda` type, a new address list makes
        // `isIncompleto` true and nothing happens yet; the `getHorariosSuccess` that follows makes
        // it false, and only then is the slot tested. Without that wait a slot could be judged
        // against an outdated list.
        return (
          !compra &&
          !!tipo &&
          !!horario &&
          !isIncompleto &&
          !validarHorarioSelecionadoDisponivel(tipo.horarios_formatados, horario)
        );
      }),
      tap(() =>
        this.messageService.openInfoMessage(
          'O horário escolhido não está mais disponível. Escolha outro.',
        ),
      ),
      map(() => TipoEntregaActions.selectHorarioTipoEntrega({ horarioTipoEntrega: null })),
    ),
  );

  /** An autonomous store has one type, and nothing to choose. */
  readonly selectTipoEntregaLojaAutonoma$ = createEffect(() =>
    this.actions$.pipe(
      ofType(TipoEntregaActions.getTipoEntregaSuccess),
      concatLatestFrom(() => this.cdFacade.isLojaAutonoma$),
      filter(([{ tiposEntregas }, isLojaAutonoma]) => !!isLojaAutonoma && tiposEntregas.length > 0),
      map(([{ tiposEntregas }]) =>
        TipoEntregaActions.selectTipoEntrega({ tipoEntregaId: tiposEntregas[0].id }),
      ),
    ),
  );

  /** Types are offered for an address, also for pickup: there one that nobody delivers to will do. */
  readonly buscarOutroEndereco$ = createEffect(() =>
    this.actions$.pipe(
      ofType(EnderecoActions.getEnderecosEntregaSuccess),
      filter(({ enderecos }) => !enderecos.length),
      concatLatestFrom(() => this.enderecoFacade.enderecoEntrega$),
      filter(([, endereco]) => !endereco),
      map(() => EnderecoActions.getEnderecos()),
    ),
  );

  /**
   * Deleting an address, whichever it was, switches to pickup. It goes through the facade so that
   * the preference is saved along with the state, and the resulting `setFormaEntrega` sets off the
   * reset above. `dispatch: false` is essential: the stream still carries `deleteEnderecoSuccess`,
   * which would otherwise be dispatched again without end.
   */
  readonly alterarParaRetiradaAposApagarEndereco$ = createEffect(
    () =>
      this.actions$.pipe(
        ofType(EnderecoActions.deleteEnderecoSuccess),
        tap(() => this.facade.setFormaEntrega(false)),
      ),
    { dispatch: false },
  );
}
