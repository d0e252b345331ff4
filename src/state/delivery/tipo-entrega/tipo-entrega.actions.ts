/*
 * Defines the messages by which facade, effects and reducer of the delivery types talk to each
 * other. A request is dispatched, an effect answers it with the matching success or failure, and
 * the reducer stores the outcome. Selecting and clearing are plain commands that the reducer
 * carries out at once, some of them with effects that follow.
 */
import type { Failure } from '@core/failures/failure';
import type { AgendaEntrega, Horario, TipoEntrega } from '@core/records/entrega';
import { createAction, props } from '@ngrx/store';

/**
 * One payload shape for the failures lets the reducer treat several of them in a single handler.
 */
const failure = props<{ error: Failure }>();
/**
 * Successes that share this payload can go through the same `merge` in the reducer.
 */
const lista = props<{ tiposEntregas: TipoEntrega[] }>();

/**
 * NgRx matches by the type string, not by the property name. Several strings differ only in their
 * ending, so a copied one must be changed or two actions would be taken for the same.
 */
export const TipoEntregaActions = {
  resetTipoEntregaSelecionada: createAction('[Resumo Compra Page] Reset Tipo Entrega Selecionada'),
  /** The address or the centre is another: what was offered before counts no more. */
  limparTiposEntrega: createAction('[TipoEntrega] Limpar tipos de entrega'),
  setFormaEntrega: createAction(
    '[Tipo Entrega/Page] Set Forma Entrega',
    props<{ isEntrega: boolean }>(),
  ),

  getHorarios: createAction(
    '[Tipo Entrega/Page] Busca os horários',
    props<{
      fillialId: number;
      centroDistribuicaoId: number;
      /**
       * The id that the service is asked with: the type's `tipo_entrega_id`, or its own `id` where
       * that is missing.
       */
      tipoEntregaId: number;
      /**
       * Supplies the `id` under which the slots are stored. With `id` 7 and `tipo_entrega_id` 3,
       * the service is asked for 3 but the answer updates entity 7.
       */
      tipoEntregaSelecionado: TipoEntrega;
    }>(),
  ),
  /** `id` names the type that the slots were asked for; without any, its branch was left. */
  getHorariosSuccess: createAction(
    '[Tipo Entrega/Page] Busca os horários Success',
    props<{ horarios?: AgendaEntrega; id: number }>(),
  ),
  getHorariosFailure: createAction('[Tipo Entrega/Page] Busca os horários Failure', failure),

  getTipoEntregaPadrao: createAction(
    '[Troca Devolucao Page] Pegar tipo de entrega padrao',
    props<{ enderecoId: number; totalItens: number; compraId: number }>(),
  ),
  getTipoEntregaPadraoSuccess: createAction(
    '[TipoEntrega/API] Pegar tipo de entrega padrao Success',
    props<{ tipoEntrega: TipoEntrega[] }>(),
  ),
  getTipoEntregaPadraoFailure: createAction(
    '[TipoEntrega/API] Pegar tipo de entrega padrao Error',
    failure,
  ),

  getTiposEntregasEndereco: createAction(
    '[TipoEntrega/API] Listar tipos de entrega disponiveis por endereco',
    props<{ showLoading: boolean }>(),
  ),
  getTiposEntregasEnderecoSuccess: createAction(
    '[TipoEntrega/API] Listar tipos de entrega disponiveis por endereco Success',
    lista,
  ),
  getTiposEntregasEnderecoFailure: createAction(
    '[TipoEntrega/API] Listar tipos de entrega disponiveis por endereco Error',
    failure,
  ),

  getTipoEntregaPagamento: createAction(
    '[TipoEntrega/API] Busca o  tipo de entrega selecionado na tela de pagamento',
    props<{ showLoading: boolean }>(),
  ),
  getTipoEntregaPagamentoSuccess: createAction(
    '[TipoEntrega/API] Listar tipos de entrega disponiveis por endereco na tela de pagamento Success',
    lista,
  ),
  getTipoEntregaPagamentoFailure: createAction(
    '[TipoEntrega/API] Listar tipos de entrega disponiveis por endereco na tela de pagamento Error',
    failure,
  ),

  selectTipoEntrega: createAction(
    '[TipoEntrega] Select Tipo Entrega',
    props<{ tipoEntregaId: number | null }>(),
  ),
  selectHorarioTipoEntrega: createAction(
    '[TipoEntrega] Select Horario Tipo Entrega',
    props<{ horarioTipoEntrega: Horario | null }>(),
  ),

  getTipoEntrega: createAction(
    '[TipoEntrega] Get Tipo Entrega',
    props<{ tipoEntregaId: number; enderecoId: number; totalItens: number }>(),
  ),
  getTipoEntregaSuccess: createAction('[TipoEntrega/API] Pegar Tipo Entrega Success', lista),
  getTipoEntregaFailure: createAction('[TipoEntrega/API] Pegar Tipo Entrega Error', failure),
};
