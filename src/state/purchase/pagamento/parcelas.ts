import { formatReais } from '@core/format/text';
import type { FormaPagamento } from '@core/records/pagamento';

/** One way to pay in parts. */
export interface OpcaoParcela {
  /** How many parts. */
  value: string;
  text: string;
  /** All parts together, in reais. */
  info: number;
}

type Condicoes = Pick<FormaPagamento, 'parcelas' | 'juros' | 'valor_minimo_parcela'> &
  Partial<Pick<FormaPagamento, 'parcelas_sem_juros'>>;

/** In how many parts an amount can be paid, and what each of them comes to. */
export function opcoesDeParcelas(forma: Condicoes, total: number): OpcaoParcela[] {
  const { parcelas, juros, valor_minimo_parcela: minimo } = forma;
  const semJuros = forma.parcelas_sem_juros === undefined ? Infinity : forma.parcelas_sem_juros;
  const opcao = (quantas: number, comJuros: number): OpcaoParcela => {
    const livre = quantas <= (semJuros ?? 0);
    const valor = livre ? total : comJuros;
    const parcela = formatReais(Math.floor((valor / quantas) * 100 + 0.5) / 100);
    const condicao = livre ? 'sem juros' : `com juros de ${juros}% a.m.`;
    return {
      value: String(quantas),
      text: `${quantas} x de ${parcela} ${condicao}`,
      info: Math.floor(100 * (valor + Number.EPSILON) + 0.5) / 100,
    };
  };

  const opcoes: OpcaoParcela[] = [];
  const limite = (minimo > 0 ? total / minimo : total) || 1;
  let comJuros = total;
  for (let quantas = 1; quantas <= parcelas && quantas <= limite; quantas++) {
    comJuros += (comJuros / 100) * (juros || 0);
    opcoes.push(opcao(quantas, comJuros));
  }
  // Too little to be parted is paid at once.
  return opcoes.length ? opcoes : [opcao(1, total)];
}
