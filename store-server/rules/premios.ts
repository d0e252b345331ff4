import type { Oferta } from '../../src/core/records/produto';
import { produto } from '../catalogue/products.ts';
import { escolher } from '../catalogue/shelf.ts';
import type { Item } from './carrinho.ts';
import { centavos } from './precos.ts';

/** What some offers promise beside the products that they are for: a gift, or one more for less. */
const PREMIOS = [
  { tag: 'ganhe-uma-taca', nome: 'Taça de Vidro', desconto: 1 },
  { tag: 'massa-com-parmesao', nome: 'Queijo Parmesão Ralado', desconto: 0.5 },
].map(({ nome, ...premio }) => ({ ...premio, produtoId: escolher(nome)[0].id }));

/** The lines of a cart with what their offers promise: one for each `quantidade_minima` bought. */
export const comPremios = (itens: Item[], cdId: number): Item[] =>
  PREMIOS.reduce((linhas, { tag, produtoId, desconto }) => {
    const compradas = itens.filter(({ oferta }) => oferta?.tag === tag);
    const oferta = compradas[0]?.oferta;
    if (!oferta) return linhas;
    const unidades = compradas.reduce((soma, { quantidade }) => soma + quantidade, 0);
    const premios = Math.floor(unidades / oferta.quantidade_minima);
    if (!premios) return linhas;
    return desconto === 1
      ? [...linhas, ...brindes(produtoId, cdId, oferta, premios)]
      : linhas.map((linha) =>
          linha.produto_id === produtoId ? comDesconto(linha, oferta, desconto, premios) : linha,
        );
  }, itens);

/** As long as there are any. The line has the offer's number: no line of the customer's has it. */
function brindes(id: number, cdId: number, { oferta_id }: Oferta, quantidade: number): Item[] {
  const brinde = produto(id, cdId);
  if (!brinde?.disponivel) return [];
  const linha = { item_id: oferta_id, mercadoria_id: id, quantidade, observacao: '', tipo: 1 };
  return [{ ...brinde, ...linha, preco: 0, preco_base: 0, brinde: true }];
}

/** Pieces beyond the promised number keep their price. */
function comDesconto(linha: Item, oferta: Oferta, desconto: number, premios: number): Item {
  const { preco: preco_antigo, quantidade } = linha;
  const preco_oferta = centavos(preco_antigo * (1 - desconto));
  const reducao = (preco_antigo - preco_oferta) * Math.min(premios, quantidade);
  return {
    ...linha,
    preco: preco_antigo - reducao / quantidade,
    em_oferta: true,
    oferta: { ...oferta, preco_antigo, preco_oferta },
  };
}
