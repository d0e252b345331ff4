/*
 * Works out what can be taken off a purchase: promotion codes, the branch's own discount, the
 * store card's, loyalty offers, coupons and cashback. The smaller functions each judge one kind,
 * and `reducoes` gathers them into the discount lines of an order. They only read the customer and
 * the purchase, so that computing a discount uses up no coupon and no cashback. Percentages are
 * taken from `valor_inicial`, the goods alone, and not from what earlier discounts leave.
 */
import { MotivoDesconto, TipoCupom } from '../../src/core/enums.ts';
import type { CompraDesconto, CompraEmProcesso } from '../../src/core/records/compra';
import type { Json } from '../../src/core/records/comum';
import type { Desconto, DescontoFidelidade } from '../../src/core/records/pagamento';
import { item } from '../catalogue/shelf.ts';
import {
  CARTAO_DA_LOJA,
  DESCONTO_DA_FILIAL,
  DESCONTO_DO_CARTAO,
  OFERTA_FIDELIDADE,
  type Promocao,
  PROMOCOES,
} from '../seed/pagamentos.ts';
import type { ClienteGuardado } from '../state.ts';
import { centavos } from './precos.ts';

const { MOTIVO_CASHBACK, MOTIVO_CUPOM, MOTIVO_FIDELIDADE, MOTIVO_PROMOCAO } = MotivoDesconto;

type Compra = Pick<Json<CompraEmProcesso>, 'valor_inicial' | 'frete' | 'produtos'>;

/** What a promotion code takes off a purchase; none when it is unknown or asks for more goods. */
export function promocao(codigo: string, compra: Compra): (Desconto & Promocao) | undefined {
  // Only the typed code is turned to upper case, so a code in `PROMOCOES` has to be written in
  // capitals to be found.
  const achada = PROMOCOES.find(
    (p) => p.codigo === codigo.toUpperCase() && compra.valor_inicial >= p.minimo,
  );
  if (!achada) return undefined;
  const { valor, desconto, frete } = achada;
  // With a `valor` of 10, goods of 89.90 give 8.99 here; for other kinds of discount `valor` is
  // itself the amount. A promotion marked `frete` ignores both and takes off the purchase's
  // delivery fee.
  const percentual = centavos((compra.valor_inicial * valor) / 100);
  const total = desconto === TipoCupom.PORCENTAGEM ? percentual : valor;
  return {
    ...achada,
    tipo_desconto: 'Código promocional',
    total: frete ? compra.frete : total,
    motivo: MOTIVO_PROMOCAO,
  };
}

/** What the branch takes off by itself, for goods of this value. */
export function descontoDaFilial(valorDosProdutos: number): Desconto[] {
  const { id, descricao, valor, minimo } = DESCONTO_DA_FILIAL;
  // The minimum itself qualifies. An empty list lets callers spread the result without a check.
  if (valorDosProdutos < minimo) return [];
  return [
    {
      id,
      codigo: '',
      valor,
      desconto: TipoCupom.VALOR,
      total: valor,
      cupom_motivo: { descricao },
      motivo: MOTIVO_PROMOCAO,
    },
  ];
}

/** What a method of payment takes off by itself. */
export function descontoDaForma(formaId: number | undefined, compra: Compra): Desconto[] {
  // Without a chosen payment `formaId` is undefined, which matches no card and so gives nothing.
  if (formaId !== CARTAO_DA_LOJA.id) return [];
  const { id, descricao } = CARTAO_DA_LOJA;
  return [
    {
      id,
      codigo: '',
      valor: DESCONTO_DO_CARTAO,
      desconto: TipoCupom.PORCENTAGEM,
      total: centavos((compra.valor_inicial * DESCONTO_DO_CARTAO) / 100),
      cupom_motivo: { descricao: `${DESCONTO_DO_CARTAO}% com o ${descricao}` },
      motivo: MOTIVO_PROMOCAO,
    },
  ];
}

/** The products of a purchase that cost members of the loyalty programme less. */
export function ofertasFidelidade({ produtos }: Compra): DescontoFidelidade {
  const { marca, valor } = OFERTA_FIDELIDADE;
  return {
    descontos: [],
    produtos: produtos
      .filter(({ produto_id }) => item(produto_id)?.marca === marca)
      .map(({ produto_id: id, descricao, imagem, preco_venda: preco, quantidade }) => {
        // One entry stands for all units of the line: `descontoUnitario` is for each piece, and
        // `reducoes` multiplies it by the quantity.
        const descontos = [{ descontoUnitario: valor, quantidade }];
        return { id, descricao, imagem, preco, quantidade, descontos };
      }),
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
  compra_pagamentos: { forma_pagamento_id: number }[];
}

/** All that lowers the bill of an order, as far as the customer really has it. */
export function reducoes(quem: ClienteGuardado, compra: Compra, pedidos: Pedidos) {
  const { cupons, codigo, valor_cashback = 0, compra_pagamentos } = pedidos;
  // The filter starts from the customer's own usable coupons, so an id that is unknown, used or
  // expired drops out silently, and one sent twice counts once.
  const escolhidos = cuponsDisponiveis(quem).filter(({ id }) => cupons.some((c) => c.id === id));
  const promovida = codigo && promocao(codigo, compra);
  // Asking for 50 with a balance of 20 gives 20; a customer without a balance gets 0, and then no
  // line.
  const cashback = Math.min(valor_cashback, quem.saldoCashback ?? 0);
  // Gives a list of one or none, so that reductions of zero leave no line in the order.
  const linha = (motivo: MotivoDesconto, valor: number, texto: string, codigo = '') =>
    valor > 0 ? [{ motivo, valor, string: texto, codigo }] : [];
  // Only the first payment decides on the card's discount.
  const automaticos = [
    ...descontoDaFilial(compra.valor_inicial),
    ...descontoDaForma(compra_pagamentos[0]?.forma_pagamento_id, compra),
  ];
  const fidelidade = ofertasFidelidade(compra).produtos.reduce(
    (total, { quantidade }) => total + quantidade * OFERTA_FIDELIDADE.valor,
    0,
  );
  // `promovida` can also be null, an empty string or undefined, hence the test before its fields
  // are read.
  const linhas: CompraDesconto[] = [
    ...automaticos.flatMap((d) => linha(MOTIVO_PROMOCAO, d.total, d.cupom_motivo?.descricao ?? '')),
    ...linha(MOTIVO_FIDELIDADE, fidelidade, 'Desconto Fidelidade'),
    ...(promovida
      ? linha(MOTIVO_PROMOCAO, promovida.total, promovida.descricao, promovida.codigo)
      : []),
    ...escolhidos.flatMap((c) => linha(MOTIVO_CUPOM, c.valor, c.observacoes, c.codigo)),
    ...linha(MOTIVO_CASHBACK, cashback, 'Cashback'),
  ];
  return linhas;
}
