import type { FormaPagamento } from '@core/records/pagamento';
import { emParcelas } from '@state/purchase/pagamento/conta';
import type { TipoCartao } from '../opcoes/tipos-cartao';

export type Lado = 'online' | 'entrega';

interface Oferta {
  /** There is something to pay with online, or on delivery. */
  online: boolean;
  entrega: boolean;
  isLojaAutonoma: boolean;
}

/** The side on which alone something is offered; null leaves the choice to the customer. */
export function ladoUnico({ online, entrega, isLojaAutonoma }: Oferta): Lado | null {
  if (isLojaAutonoma || (online && !entrega)) return 'online';
  return entrega && !online ? 'entrega' : null;
}

interface Escolha {
  lado: Lado;
  /** Of a new card. */
  tipo: TipoCartao | null;
  forma: FormaPagamento | null;
  cartaoSalvoId: number | null;
  /** The customer can choose among saved cards. */
  temCartoesSalvos: boolean;
  /** The kinds of new cards stand in the place of the saved ones. */
  isNovo: boolean;
}

/** What the page's button says, and where it leads; null can't be pressed. */
export interface Confirmacao {
  texto: 'Confirmar' | 'Adicionar novo cartão';
  destino: 'cartao' | 'tipos' | 'pagamento' | null;
}

export function confirmacaoDe(escolha: Escolha): Confirmacao {
  const { lado, tipo, forma, cartaoSalvoId, temCartoesSalvos, isNovo } = escolha;
  const isPronta = !!cartaoSalvoId || (!!forma && !emParcelas(forma));
  if (isPronta) return { texto: 'Confirmar', destino: 'pagamento' };
  const texto = temCartoesSalvos && lado === 'online' ? 'Adicionar novo cartão' : 'Confirmar';
  if (lado === 'online' && tipo) return { texto, destino: 'cartao' };
  const podeAdicionar = temCartoesSalvos && lado === 'online' && !isNovo;
  return { texto, destino: podeAdicionar ? 'tipos' : null };
}
