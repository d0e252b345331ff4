import {
  quantidadeMaximaProduto,
  quantidadeProduto,
  quantidadeUnidadeDiferenteProduto,
} from '@core/format/produto';
import type { Produto } from '@core/records/produto';
import type { ProdutosNoCarrinho } from '@state/cart/carrinho-itens/produtos-no-carrinho';

/**
 * What the spinner needs to know of a product, with what the cart (or a list) holds of it. Taken out
 * of a list, it counts 0, whatever quantity the product came with.
 */
export const spinDoProduto = (produto: Produto, carrinho?: ProdutosNoCarrinho | null) => ({
  nome: produto.descricao,
  quantity: carrinho?.[produto.produto_id]?.quantidade ?? quantidadeProduto(produto),
  max: quantidadeMaximaProduto(produto),
  disponivel: produto.disponivel,
  quantityUnity: quantidadeUnidadeDiferenteProduto(produto),
  unityMeasureAbbreviation: produto.unidade_sigla,
  volumePrincipal: produto.volume_principal,
  possuiUnidadeDiferente: produto.possui_unidade_diferente,
  seletorDePesoHabilitado: produto.habilitar_seletor_unidade_peso,
  tipoDeMedida: carrinho?.[produto.produto_id]?.seletor_medida_id ?? produto.seletor_medida_id,
});
