import { SeletorDePeso } from '../../src/core/enums.ts';
import type { Combo, Produto } from '../../src/core/records/produto.ts';
import { SlugifyUtils } from '../../src/core/text/slugify-utils.ts';
import type { Desenho } from '../pictures/shapes.ts';
import { centavos, total } from '../rules/precos.ts';
import { codigoDeBarras } from './barcode.ts';
import { colecoesDe } from './collections.ts';
import { type Kit, KITS, ofertaDe, ofertaDoKit } from './offers.ts';
import { medidaComparada, precoDaPeca, precoNaPlaca } from './prices.ts';
import { acaso, escolher, type Item, item, ITENS } from './shelf.ts';

export const PRODUTOS_IDS: number[] = ITENS.map(({ id }) => id);

/** How a product is drawn. */
export const desenho = (produtoId: number): Desenho | undefined => item(produtoId)?.desenho;

/** A product with a centre's price and stock; `exclusivas` brings the offers for who has logged in. */
export function produto(id: number, cdId: number, exclusivas = false): Produto | undefined {
  const procurado = item(id);
  return procurado && naLoja(procurado, cdId, exclusivas);
}

/** A kit of products for one price. */
export function combo(ofertaId: number, cdId: number): Combo | undefined {
  const kit = KITS.find(({ id }) => id === ofertaId);
  return kit && kitNaLoja(kit, cdId);
}

/** The kit that a product is part of. */
export function comboDoProduto(produtoId: number, cdId: number): Combo | undefined {
  const kit = KITS.find(({ itens }) => itens.some(({ item }) => item.id === produtoId));
  return kit && kitNaLoja(kit, cdId);
}

/** Chosen so that the main centre has what its home page shows. */
const REPOSICAO = 24;
/** How many a pack holds of what is also bought by the pack. */
const FARDOS = new Map([
  ...escolher('*Lata; Leites e Iogurtes; Águas').map((item) => [item, 12] as const),
  ...escolher('Refrigerante Cola Borbulhê 2L; Refrigerante Guaraná').map((i) => [i, 6] as const),
]);
/** The branch gives each customer only a few of these. */
const POUCOS = escolher('Mel Silvestre; Ovos Brancos');
const ALCOOLICOS = escolher('Cervejas; Vinhos e Destilados').filter(
  ({ descricao }) => !descricao.includes('Zero Álcool'),
);

export function naLoja(item: Item, cdId: number, exclusivas = false): Produto {
  const { id, descricao, peso, secao } = item;
  const { id: departamentoId, descricao: departamento } = secao.departamento;
  const placa = precoNaPlaca(item, cdId);
  const oferta = ofertaDe(item, placa, exclusivas);
  const medida = medidaComparada(item);
  const fardo = FARDOS.get(item);
  const daHorta = departamento === 'Hortifrúti';
  const produto: Produto = {
    produto_id: id,
    id,
    descricao,
    imagem: `${id}.svg`,
    link: SlugifyUtils.slugify(descricao),
    preco: precoDaPeca(item, placa),
    em_oferta: !!oferta,
    oferta,
    unidade_sigla: peso ? 'KG' : 'UN',
    unidade_fracao: medida && {
      fracao: medida.fracao,
      sigla: medida.sigla,
      preco: centavos(placa / medida.vezes),
    },
    possui_unidade_diferente: !!peso,
    quantidade_unidade_diferente: peso ?? 1,
    habilitar_seletor_unidade_peso: !!peso && peso < 1,
    seletor_medida_id: peso && !daHorta ? SeletorDePeso.PESO : SeletorDePeso.UNIDADE,
    quantidade_minima: 1,
    quantidade_maxima: POUCOS.includes(item) ? 3 : fardo ? 60 : 24,
    disponivel: acaso(id, cdId, REPOSICAO) >= 0.045,
    preco_original: placa,
    exibe_preco_original: !!peso,
    permitir_observacao_na_compra: daHorta || !!peso,
    bebida_alcoolica: ALCOOLICOS.includes(item),
    codigo_barras: codigoDeBarras(id),
    classificacao_mercadologica_id: secao.id,
    departamento: { id: departamentoId, descricao: departamento },
    colecoes: colecoesDe(item),
    volume_principal: fardo ? { quantidade: fardo } : null,
    anunciado: false,
    tipo: 1,
  };
  // What a single one costs today: some offers count from the first piece on.
  return { ...produto, preco: total(produto, 1) };
}

function kitNaLoja(kit: Kit, cdId: number): Combo {
  const produtos = kit.itens.map(({ item, quantidade }) => ({
    ...naLoja(item, cdId),
    em_oferta: true,
    oferta: ofertaDoKit(kit, item, quantidade, precoNaPlaca(item, cdId)),
  }));
  const soma = (preco: 'preco_oferta' | 'preco_antigo') =>
    centavos(
      produtos.reduce((valor, { oferta }) => valor + oferta[preco] * oferta.quantidade_minima, 0),
    );
  return {
    id: kit.id,
    oferta_id: kit.id,
    nome: kit.nome,
    classe_oferta: 'combo-orv',
    preco_oferta: soma('preco_oferta'),
    preco_antigo: soma('preco_antigo'),
    quantidade_maxima: 5,
    quantidade_itens: kit.itens.reduce((itens, { quantidade }) => itens + quantidade, 0),
    produtos,
  };
}
