/*
 * Checks how a link and the customer's choices become a node of the tree and a filter text. A
 * small tree is built once, and each case compares the link of the node found and the text with
 * what is expected.
 */
import type { ClassificacaoMercadologica, Filtro } from '@core/records/produto';
import { acharListagem } from './listagem-do-departamento';

let ids = 0;
/**
 * Children get their parent's link in front, so "/sucos" under "/bebidas" becomes
 * "/bebidas/sucos", the full path that a request is compared with.
 */
const no = (link: string, children: string[] = []): ClassificacaoMercadologica => ({
  classificacao_mercadologica_id: ++ids,
  descricao: link,
  link,
  imagem: '',
  parent_id: null,
  total_ofertas: 0,
  children: children.map((secao) => no(link + secao)),
});
/**
 * The shorter link comes first on purpose: "/bebida" is a prefix of "/bebidas", and a match that
 * ignored the closing slash would pick the wrong department.
 */
const ARVORE = [no('/bebida'), no('/bebidas', ['/sucos', '/vinhos'])];

const escolhido = (name: string, value: string): Filtro => ({
  name,
  label: name,
  type: 'INTERNAL',
  multiple: false,
  options: [{ label: value, value, checked: true }],
});
const PRECO = escolhido('orderby', 'produto.preco:asc');
const MARCA = escolhido('marca', '12');

describe('the page of a department lists', () => {
  it.each<[string, string, boolean, Filtro[], string | undefined, string | undefined]>([
    ['all of it', '/bebidas', false, [], '/bebidas', 'secoes=/bebidas'],
    ['a section', '/bebidas/sucos', false, [], '/bebidas/sucos', 'secoes=/bebidas/sucos'],
    ['what a phone’s address names, unfiltered', '/bebidas/sucos', true, [], '/bebidas/sucos', ''],
    [
      'a choice in an order, which comes last',
      '/bebidas',
      true,
      [PRECO, MARCA],
      '/bebidas',
      'secoes=/bebidas&marca=12&orderby=produto.preco:asc',
    ],
    ['one without sections', '/bebida', false, [MARCA], '/bebida', 'marca=12'],
    ['nothing of an unknown section', '/bebidas/agua', false, [], undefined, ''],
    ['nothing of an unknown department', '/beb', false, [], undefined, undefined],
  ])('%s', (_, link, isImplicito, filtros, esperado, texto) => {
    const listagem = acharListagem(ARVORE, { link, filtros, isImplicito });
    // Optional chaining keeps two failures apart: an unknown section still has a listing with an
    // empty text, an unknown department has none at all.
    expect([listagem?.no?.link, listagem?.filtro]).toEqual([esperado, texto]);
  });
});
