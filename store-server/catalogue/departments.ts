/*
 * Builds the tree of departments and sections once, while the module loads, and offers it as
 * linked objects, as a flat list of sections and as plain records with offer counts. Ids come from
 * positions and links from names, so reordering or renaming an entry changes the numbers and
 * addresses that banners and products build on.
 */
import type { ClassificacaoMercadologica } from '../../src/core/records/produto.ts';
import { SlugifyUtils } from '../../src/core/text/slugify-utils.ts';
import { bebidas } from './shelf/bebidas.ts';
import { carnes } from './shelf/carnes.ts';
import { frios } from './shelf/frios.ts';
import { higiene } from './shelf/higiene.ts';
import { hortifruti } from './shelf/hortifruti.ts';
import { limpeza } from './shelf/limpeza.ts';
import type { Linha } from './shelf/linha.ts';
import { mercearia } from './shelf/mercearia.ts';
import { padaria } from './shelf/padaria.ts';

export interface Departamento {
  id: number;
  descricao: string;
  link: string;
  imagem: string;
  secoes: Secao[];
}

export interface Secao {
  id: number;
  descricao: string;
  /** "/bebidas/cervejas". */
  link: string;
  /**
   * Points back to the parent, which makes the tree circular: `JSON.stringify` would throw on it,
   * so `arvore` copies the fields into plain records.
   */
  departamento: Departamento;
  linhas: Linha[];
}

const slug = SlugifyUtils.slugify;

/** Department 1 holds the sections 11, 12 …, section 11 the products 1101, 1102 … */
export const DEPARTAMENTOS = [
  { descricao: 'Hortifrúti', prateleira: hortifruti },
  { descricao: 'Carnes e Peixes', prateleira: carnes },
  { descricao: 'Frios e Laticínios', prateleira: frios },
  { descricao: 'Padaria e Matinais', prateleira: padaria },
  { descricao: 'Mercearia', prateleira: mercearia },
  { descricao: 'Bebidas', prateleira: bebidas },
  { descricao: 'Limpeza e Casa', prateleira: limpeza },
  { descricao: 'Higiene e Bebê', prateleira: higiene },
].map(({ descricao, prateleira }, i) => {
  const link = `/${slug(descricao)}`;
  // Starts without sections because each of them needs this object to point back to.
  const departamento: Departamento = {
    id: i + 1,
    descricao,
    link,
    imagem: `${slug(descricao)}.svg`,
    secoes: [],
  };
  // Numbered in the key order of the shelf: the second section of department 3 is 3 * 10 + 1 + 1 =
  // 32. An eleventh section in department 1 would get 21, the id of department 2's first.
  departamento.secoes = Object.entries(prateleira).map(([nome, linhas], j) => ({
    id: departamento.id * 10 + j + 1,
    descricao: nome,
    link: `${link}/${slug(nome)}`,
    departamento,
    linhas,
  }));
  return departamento;
});

export const SECOES = DEPARTAMENTOS.flatMap(({ secoes }) => secoes);

/** The tree as the services send it; `ofertas` counts the offers of a section. */
export const arvore = (ofertas: (secaoId: number) => number): ClassificacaoMercadologica[] =>
  DEPARTAMENTOS.map(({ id, descricao, link, imagem, secoes }) => {
    // Built before the department's own record, whose total is the sum of these counts.
    const children = secoes.map((secao) => ({
      classificacao_mercadologica_id: secao.id,
      descricao: secao.descricao,
      link: secao.link,
      imagem: '',
      parent_id: id,
      total_ofertas: ofertas(secao.id),
      children: [],
    }));
    return {
      classificacao_mercadologica_id: id,
      descricao,
      link,
      imagem,
      parent_id: null,
      total_ofertas: children.reduce((total, { total_ofertas }) => total + total_ofertas, 0),
      children,
    };
  });
