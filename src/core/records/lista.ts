import type { SeletorDePeso } from '../enums';
import { Produto } from './produto';
import { NEEDED, type Shape } from './shape';

/** A shopping list. */
export interface Lista {
  lista_id: number;
  id: number;
  nome: string;
  /** Share code, carried by the invitation's link. */
  slug: string;
  /** The list belongs to someone else. */
  compartilhada: boolean;
  quantidade: number;
  quantidade_participantes: number;
  preco: number;
  nome_criador: string;
  /** In an invitation: who created it. */
  cliente?: { nome: string };
}

export interface ListaItem {
  produto: Produto;
  quantidade: number;
  seletor_medida_id: SeletorDePeso;
}

export interface AlteracaoItemLista {
  minha_lista_id: number;
  /** 0 removes the product. */
  quantidade: number;
  produto_id: number;
  seletor_medida_id: SeletorDePeso;
}

export interface ListaParticipante {
  id: number;
  cliente: { nome_completo: string };
}

export interface Receita {
  id: number;
  descricao: string;
  imagem: string;
  icone: string;
  qtd_ingredientes: number;
  link_video: string;
  /** HTML. */
  ingredientes: string;
  /** HTML. */
  modo_de_preparo: string;
  /** The list of the products that make up the recipe. */
  lista_id: number;
}

export interface Ingrediente {
  produto: Produto;
  quantidade: number;
}

export const Lista: Shape<Lista> = { lista_id: NEEDED };
export const ListaItem = { produto: Produto, quantidade: 0 } satisfies Shape<ListaItem>;
export const Ingrediente: Shape<Ingrediente> = { produto: Produto };
export const Receita: Shape<Receita> = { id: NEEDED };
