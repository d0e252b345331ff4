import { ActionReducer } from '@ngrx/store';
import { ClienteActions } from './cliente.actions';

type State = Partial<Record<string, object>>;

/** What belongs to the branch and not to the customer. */
const KEPT = [
  'aplicativo',
  'parametros',
  'institucional',
  'injecao_iframe',
  'filial',
  'centro-distribuicao',
  'buckets',
  'classificacao-mercadologica',
];
/** Settings of the branch among the customer's cashback. */
const KEPT_OF_CASHBACK = ['valorMinimo', 'alterarSenhaAtivo'];

/** With the customer goes everything that the program knew about them. */
export const logoutMetaReducer =
  <S extends State>(reducer: ActionReducer<S>): ActionReducer<S> =>
  (state, action) => {
    if (action.type !== ClienteActions.logoutSuccess.type || !state) return reducer(state, action);
    const next = reducer(pick(state, KEPT) as S, action);
    const { cashback } = state;
    return cashback
      ? { ...next, cashback: { ...next['cashback'], ...pick(cashback, KEPT_OF_CASHBACK) } }
      : next;
  };

const pick = (record: object, keys: string[]) =>
  Object.fromEntries(Object.entries(record).filter(([key]) => keys.includes(key)));
