import type { CarrinhoItem, CarrinhoItemPayload } from '@core/records/carrinho';
import type { BucketsService } from '@state/context/buckets/buckets.service';
import { mercadoria, MudancaDeItem } from './mudanca';

/**
 * The line that a change is about: the one that it names, if that holds the product, else the
 * product's latest. (What has no line yet is named by its own id, which may be another's line.)
 */
export function linhaDe(payload: CarrinhoItemPayload, linhas: readonly CarrinhoItem[]) {
  const doProduto = linhas.filter((linha) => mercadoria(linha) === mercadoria(payload));
  return doProduto.find(({ item_id }) => item_id === payload.item_id) ?? doProduto.at(-1);
}

/** The lines as the customer wants them. Those without a change are the same objects. */
export function comMudancas(
  linhas: readonly CarrinhoItem[],
  mudancas: readonly MudancaDeItem[],
): readonly CarrinhoItem[] {
  if (!mudancas.length) return linhas;
  const alteracoes = new Map(
    mudancas.map((mudanca) => [linhaDe(mudanca.payload, linhas), mudanca]),
  );
  const novas = mudancas.filter(({ payload, produto }) => produto && !linhaDe(payload, linhas));
  return [
    ...linhas.map((linha) => {
      const mudanca = alteracoes.get(linha);
      return mudanca ? comMudanca(linha, mudanca.payload) : linha;
    }),
    ...novas.map(linhaNova),
  ].filter(({ quantidade }) => quantidade > 0);
}

/** A product that is on its way into the cart, from what its card knows. */
function linhaNova({ payload, produto }: MudancaDeItem): CarrinhoItem {
  const { mercadoria_id, item_id = mercadoria_id, tipo } = payload;
  const combo = typeof payload.observacao === 'object' ? { produtos: [], ...produto } : null;
  const linha = { ...produto, mercadoria_id, item_id, tipo, combo, observacao: '' };
  return comMudanca(linha as unknown as CarrinhoItem, payload);
}

function comMudanca(linha: CarrinhoItem, payload: CarrinhoItemPayload): CarrinhoItem {
  const { quantidade, observacao, seletor_medida_id = linha.seletor_medida_id } = payload;
  const alterada = { ...linha, quantidade, seletor_medida_id };
  if (typeof observacao === 'string') return { ...alterada, observacao };
  return { ...alterada, combo: linha.combo && comNotas(linha.combo, observacao) };
}

const comNotas = (
  combo: NonNullable<CarrinhoItem['combo']>,
  notas: Record<string, string>,
): CarrinhoItem['combo'] => ({
  ...combo,
  produtos: combo.produtos.map((produto) => ({
    ...produto,
    observacao: notas[produto.produto_id] ?? '',
  })),
});

/** The lines with the addresses of their pictures; a combo has one for each product. */
export const comImagens = (
  itens: readonly CarrinhoItem[],
  buckets: BucketsService,
  bucket?: string,
): CarrinhoItem[] =>
  itens.map((item) =>
    item.combo
      ? { ...item, combo: buckets.addBucketCombo(item.combo, bucket) }
      : buckets.addBucketProduto(item, bucket),
  );
