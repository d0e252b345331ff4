import type { Carrinho, CarrinhoItem } from '../../src/core/records/carrinho';
import type { CentroDistribuicao } from '../../src/core/records/filial';
import { combo, produto } from '../catalogue/products.ts';
import { TODOS_CENTROS } from '../seed/filial.ts';
import type { CarrinhoGuardado, Linha } from '../state.ts';
import { centavos, total } from './precos.ts';
import { comPremios } from './premios.ts';

export const PRODUTO = 1;
export const COMBO = 2;

/** `preco_base` is what one costs without the offer. */
export type Item = CarrinhoItem & { preco_base: number };

type Dono = Pick<CarrinhoGuardado, 'cdId' | 'dono'>;

/** A line as its cart's owner sees it, at the prices of the centre; none if it isn't sold there. */
export const item = (linha: Linha, carrinho: Dono): Item | undefined =>
  linha.tipo === COMBO ? itemCombo(linha, carrinho) : itemProduto(linha, carrinho);

function itemProduto(linha: Linha, { cdId, dono }: Dono): Item | undefined {
  const temOfertasExclusivas = typeof dono === 'number';
  const mercadoria = produto(linha.mercadoria_id, cdId, temOfertasExclusivas);
  if (!mercadoria) return undefined;
  const quantidade = linha.quantidade || 1;
  const preco = total(mercadoria, quantidade) / quantidade;
  return {
    ...mercadoria,
    ...linha,
    seletor_medida_id: linha.seletor_medida_id ?? mercadoria.seletor_medida_id,
    observacao: String(linha.observacao),
    preco,
    preco_base: total(mercadoria, 1),
    em_oferta: mercadoria.em_oferta && centavos(preco) < (mercadoria.oferta?.preco_antigo ?? 0),
  };
}

function itemCombo(linha: Linha, { cdId }: Dono): Item | undefined {
  const oferta = combo(linha.mercadoria_id, cdId);
  if (!oferta) return undefined;
  const notas = typeof linha.observacao === 'object' ? linha.observacao : {};
  return {
    // What a line has and a combo has not comes from its first product.
    ...oferta.produtos[0],
    ...linha,
    id: oferta.oferta_id,
    produto_id: oferta.oferta_id,
    descricao: oferta.nome,
    imagem: '',
    preco: oferta.preco_oferta,
    preco_base: oferta.preco_oferta,
    em_oferta: false,
    oferta: null,
    disponivel: oferta.produtos.every(({ disponivel }) => disponivel),
    quantidade_maxima: oferta.quantidade_maxima,
    possui_unidade_diferente: false,
    habilitar_seletor_unidade_peso: false,
    seletor_medida_id: oferta.produtos[0].seletor_medida_id,
    departamento: null,
    observacao: '',
    combo: {
      ...oferta,
      produtos: oferta.produtos.map((p) => ({ ...p, observacao: notas[p.produto_id] ?? '' })),
    },
  };
}

export const itens = (carrinho: CarrinhoGuardado): Item[] =>
  comPremios(
    carrinho.linhas.flatMap((linha) => item(linha, carrinho) ?? []),
    carrinho.cdId,
  );

/** The cart's header. An empty cart has no id: the program asks by it whether there is one. */
export function cabecalho(carrinho: CarrinhoGuardado): Carrinho {
  const lista = itens(carrinho);
  const soma = (valor: (item: Item) => number) =>
    centavos(lista.reduce((resultado, item) => resultado + valor(item), 0));
  const { loja_autonoma } = centro(carrinho.cdId);
  return {
    carrinho_id: lista.length && carrinho.id,
    quantidade: soma((i) => i.quantidade),
    // What can't be had stays in the cart and costs nothing.
    preco: soma((i) => (i.disponivel ? i.preco * i.quantidade : 0)),
    valor_minimo: loja_autonoma ? 0 : 30,
    peso_total: soma((i) =>
      i.unidade_sigla.toUpperCase() === 'KG' ? i.quantidade * i.quantidade_unidade_diferente : 0,
    ),
    loja_autonoma,
    centro_distribuicao_id: carrinho.cdId,
    itens: lista,
  };
}

/** What a centre with a limit says to a cart of so many items. */
export function acimaDoLimite(cdId: number, quantidade: number): string | undefined {
  const { limite_itens_carrinho, nome_site } = centro(cdId);
  if (!limite_itens_carrinho || quantidade <= limite_itens_carrinho) return undefined;
  return `A loja ${nome_site} aceita até ${limite_itens_carrinho} itens por carrinho.`;
}

export const centro = (id: number | string): CentroDistribuicao =>
  TODOS_CENTROS.find((cd) => cd.id === Number(id)) ?? TODOS_CENTROS[0];
