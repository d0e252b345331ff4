import { unidadeDiferente } from '@core/format/produto';
import { formatDecimal } from '@core/format/text';
import type { CompraProduto } from '@core/records/compra';

/** A line of the purchase that goes back. */
export interface ItemTrocaDevolucao {
  produto: CompraProduto;
  /** Id of the reason. */
  motivo: string;
  quantidadeSelecionada: number;
}

/** By the line's id, in the order of choice. */
export type Selecao = ReadonlyMap<number, ItemTrocaDevolucao>;

/** What was weighed at the counter is one piece: it goes back whole. */
export const isInteiro = ({ quantidade }: CompraProduto) => Number.isInteger(quantidade);

/** What one of a line weighs, in kilos; 0 for what is counted. */
export function pesoDeUm(produto: CompraProduto) {
  const porUnidade = produto.quantidade_unidade_diferente || 1;
  return porUnidade !== 1 || !isInteiro(produto) ? porUnidade : 0;
}

/** So many of a line in words: "3 unidades", "500g", "1,5kg". */
export function textoDaQuantidade(produto: CompraProduto, quantidade: number) {
  const peso = pesoDeUm(produto);
  if (peso) return unidadeDiferente(quantidade * peso, 'kg', true);
  return quantidade === 1 ? '1 unidade' : `${formatDecimal(quantidade)} unidades`;
}
