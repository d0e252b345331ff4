/*
 * Chooses the banners shown above a listing and the settings of their carousel. The most specific
 * subject wins: a collection named in the address, then a department, then the default for the
 * place. The device only decides the format, and with it the size.
 */
import {
  BannerLocalizacao,
  TipoDispositivo,
  TipoVisualizacaoOmnichannel,
} from '../../src/core/enums.ts';
import type { CarrosselBanners } from '../../src/core/records/produto.ts';
import { FORMATOS, slides } from './banners.ts';
import { slug, tema } from './collections.ts';
import type { Consulta } from './filters.ts';

/** Banners above the listings, by place. */
const LUGARES: Partial<Record<string, string[]>> = {
  [BannerLocalizacao.VITRINE_SUPERIOR]: ['feira', 'churrasco', 'cafe-da-manha'],
  [BannerLocalizacao.VITRINE_INFERIOR]: ['casa-limpa', 'retirada', 'amigos'],
  [BannerLocalizacao.COLECAO]: ['happy-hour', 'vegano', 'churrasco'],
  [BannerLocalizacao.OFERTAS]: ['leve-e-pague', 'atacado', 'combos'],
  [BannerLocalizacao.RECEITAS]: ['receitas', 'cafe-da-manha'],
  [BannerLocalizacao.PAGINAS_INSTITUCIONAIS]: ['retirada'],
};

/**
 * The position is the department's id less one, so the order of these lists matters.
 */
const DEPARTAMENTOS = [
  ['feira'],
  ['churrasco'],
  ['sorvetes', 'combos'],
  ['cafe-da-manha', 'cafes'],
  ['atacado', 'azeite'],
  ['happy-hour'],
  ['casa-limpa', 'pet'],
  ['para-o-bebe', 'leve-e-pague'],
];

/** The banners of a place; `consulta` may name a department, a section or a collection. */
export function bannersEm(lugar: string, device: string, consulta: Consulta): CarrosselBanners {
  const formato = device === TipoDispositivo.SITE ? 'faixa' : 'cartaz';
  const [largura, altura] = FORMATOS[formato];
  // Only the first digit counts, so section 55 gets the banners of department 5. An absent id
  // gives NaN as the index, which finds nothing and lets the place decide.
  const departamento = DEPARTAMENTOS[Number(String(consulta['cm.id'])[0]) - 1];
  const colecao = tema(String(consulta['colecoes.id']));
  // A place without an entry gets no subjects instead of an error.
  const assuntos = colecao ? [slug(colecao)] : (departamento ?? LUGARES[lugar] ?? []);
  return {
    slides: slides(formato, ...assuntos),
    configuracoes: {
      itens_por_pagina: 1,
      descricao: '',
      largura,
      altura,
      tipo_visualizacao_id: TipoVisualizacaoOmnichannel.HORIZONTAL_PEQUENO,
    },
  };
}
