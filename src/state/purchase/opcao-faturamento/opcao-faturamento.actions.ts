/*
 * Defines the events by which the billing option is asked for, delivered, refused and picked. The
 * request carries no payload, since the effects add the selected branch and centre; its two
 * outcomes bring the option or a Failure.
 */
import type { TipoFiscal } from '@core/enums';
import type { Failure } from '@core/failures/failure';
import type { OpcaoFaturamento } from '@core/records/pagamento';
import { createAction, props } from '@ngrx/store';

export const OpcaoFaturamentoActions = {
  getOpcaoFaturamento: createAction('[Pagamentos Page] Get OpcaoFaturamento'),
  getOpcaoFaturamentoSuccess: createAction(
    '[Pagamentos/API] Get OpcaoFaturamento Success',
    props<{ opcao: OpcaoFaturamento }>(),
  ),
  getOpcaoFaturamentoFailure: createAction(
    '[Pagamentos/API] Get OpcaoFaturamento Failure',
    props<{ error: Failure }>(),
  ),
  selectOpcaoFaturamento: createAction(
    '[Select Effects] Select OpcaoFaturamento',
    props<{ opcaoFaturamentoSelecionada: TipoFiscal }>(),
  ),
};
