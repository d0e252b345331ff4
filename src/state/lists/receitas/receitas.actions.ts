/*
 * Defines the actions that take recipes from a request to the store. The facade dispatches the
 * requests, the effects answer them with a success or a failure, and the reducer takes both in. A
 * failure to read one recipe carries its id, because several can be on their way at once; a
 * failure of the list carries just the error.
 */
import type { Failure } from '@core/failures/failure';
import type { Paginator } from '@core/records/comum';
import type { Receita } from '@core/records/lista';
import { createAction, props } from '@ngrx/store';

const failure = props<{ error: Failure }>();

export const ReceitasActions = {
  getReceita: createAction('[Receitas/API] Busca Receita por Id', props<{ receitaId: number }>()),
  getReceitaSuccess: createAction(
    '[Receitas/API] Busca Receita Success',
    props<{ receita: Receita }>(),
  ),
  getReceitaFailure: createAction(
    '[Receitas/API] Busca Receita Failure',
    props<{ receitaId: number; error: Failure }>(),
  ),

  getReceitas: createAction('[Receitas/API] Busca Receitas'),
  /** Also when there are none: the end of the list may come into view at any time. */
  buscarMais: createAction('[Receitas/API] Busca Mais Receitas'),
  pedePagina: createAction('[Receitas/API] Pede Mais Receitas'),
  getReceitasSuccess: createAction(
    '[Receitas/API] Busca Receitas Success',
    props<{ receitas: Receita[]; pagina: Paginator }>(),
  ),
  getReceitasFailure: createAction('[Receitas/API] Busca Receitas Failure', failure),
};
