import { MotivoDesconto, TipoCupom } from '../../src/core/enums.ts';
import type { CompraDesconto, CompraEmProcesso } from '../../src/core/records/compra';
import type { Json } from '../../src/core/records/comum';
import type { Desconto } from '../../src/core/records/pagamento';
import { type Promocao, PROMOCOES } from '../seed/pagamentos.ts';
import type { ClienteGuardado } from '../state.ts';
import { centavos } from './precos.ts';

const { MOTIVO_CASHBACK, MOTIVO_CUPOM, MOTIVO_PROMOCAO } = MotivoDesconto;

type Compra = Pick<Json<CompraEmProcesso>, 'valor_inicial' | 'frete'>;

/** What a promotion code takes off a purchase; none when it is unknown or asks for more goods. */
export function promocao(codigo: string, compra: Compra): (Desconto & Promocao) | undefined {
  const achada = PROMOCOES.find(
    (p) => p.codigo === codigo.toUpperCase() && compra.valor_inicial >= p.minimo,
  );
  if (!achada) return undefined;
  const { valor, desconto, frete } = achada;
  const percentual = centavos((compra.valor_inicial * valor) / 100);
  const total = desconto === TipoCupom.PORCENTAGEM ? percentual : valor;
  return {
    ...achada,
    tipo_desconto: 'Código promocional',
    total: frete ? compra.frete : total,
    motivo: MOTIVO_PROMOCAO,
  };
}

/** Credit coupons that are neither used nor out of date. */
export const cuponsDisponiveis = ({ cupons }: ClienteGuardado) =>
  cupons.filter(
    ({ compra_id, validade }) => !compra_id && (!validade || Date.parse(validade) > Date.now()),
  );

interface Pedidos {
  cupons: { id: number }[];
  codigo: string | null;
  valor_cashback?: number;
}

/** All that lowers the bill of an order, as far as the customer really has it. */
export function reducoes(quem: ClienteGuardado, compra: Compra, pedidos: Pedidos) {
  const { cupons, codigo, valor_cashback = 0 } = pedidos;
  const escolhidos = cuponsDisponiveis(quem).filter(({ id }) => cupons.some((c) => c.id === id));
  const promovida = codigo && promocao(codigo, compra);
  const cashback = Math.min(valor_cashback, quem.saldoCashback ?? 0);
  const linha = (motivo: MotivoDesconto, valor: number, texto: string, codigo = '') =>
    valor > 0 ? [{ motivo, valor, string: texto, codigo }] : [];
  const linhas: CompraDesconto[] = [
    ...(promovida
      ? linha(MOTIVO_PROMOCAO, promovida.total, promovida.descricao, promovida.codigo)
      : []),
    ...escolhidos.flatMap((c) => linha(MOTIVO_CUPOM, c.valor, c.observacoes, c.codigo)),
    ...linha(MOTIVO_CASHBACK, cashback, 'Cashback'),
  ];
  return linhas;
}
