import type {
  FilterType,
  GrupoVitrine,
  SeletorDePeso,
  TipoOferta,
  TipoVisualizacaoOmnichannel,
} from '../enums';
import { complete, NEEDED, orNull, type Shape } from './shape';

/** A product as every listing, search and detail answer carries it. Money is in reais. */
export interface Produto {
  produto_id: number;
  id: number;
  descricao: string;
  imagem: string;
  /** Slug of the product's page. */
  link: string;
  preco: number;
  em_oferta: boolean;
  oferta: Oferta | null;
  unidade_sigla: string;
  /** Price per fraction, for display. */
  unidade_fracao: UnidadeFracao | null;
  /** Sold by another unit than the one it is priced in, such as by piece while priced by weight. */
  possui_unidade_diferente: boolean;
  /** How much of the price unit is in one sale unit. */
  quantidade_unidade_diferente: number;
  /** The customer may choose between weight and units. */
  habilitar_seletor_unidade_peso: boolean;
  seletor_medida_id: SeletorDePeso;
  quantidade_minima: number;
  quantidade_maxima: number;
  disponivel: boolean;
  preco_original: number;
  /** Show `preco_original` in place of the fraction's price. */
  exibe_preco_original: boolean;
  permitir_observacao_na_compra: boolean;
  bebida_alcoolica: boolean;
  codigo_barras: string;
  classificacao_mercadologica_id: number;
  departamento: Departamento | null;
  colecoes: ColecaoResumo[];
  volume_principal?: { quantidade: number } | null;
  anunciado: boolean;
  urls_eventos_ads?: UrlsEventosAds;
  /** 1 for a product. */
  tipo?: number;
  /** Absent in listings; in a shopping list the quantity wanted. */
  quantidade?: number;
}

export interface UnidadeFracao {
  fracao: number;
  sigla: string;
  preco: number;
}

export interface Departamento {
  id: number;
  descricao: string;
}

export type ColecaoResumo = Pick<Colecao, 'id' | 'descricao_resumida' | 'icone' | 'slug'>;

/** Where a sponsored product reports that it was shown, seen and tapped. */
export interface UrlsEventosAds {
  url_impressao?: string;
  url_visualizacao?: string;
  url_click?: string;
}

export interface Oferta {
  oferta_id: number;
  nome: string;
  /** Slug of the offer's page. */
  tag: string;
  /** Style class of the offer's tag. */
  classe_oferta: string;
  tipo_oferta_id: TipoOferta;
  preco_oferta: number;
  preco_antigo: number;
  /** The lowest price that the offer reaches. */
  menor_preco: number;
  preco_original: number;
  preco_oferta_fracao: number | null;
  preco_antigo_fracao: number | null;
  quantidade_minima: number;
  quantidade_maxima: number;
  /** In "take some, pay fewer": how many are paid when `quantidade_minima` are taken. */
  quantidade_pagar: number;
  faixas_precos: FaixaPreco[] | null;
  exibe_preco_original?: boolean;
}

/** One price tier of a wholesale offer. */
export interface FaixaPreco {
  id: string;
  /** The tier applies from this quantity on. */
  quantidade: number;
  valor: number;
  preco_oferta_fracao: number | null;
}

/** The product page's record as the back end sends it. */
export interface ProdutoDetalhesResposta {
  /** Some branches name its availability apart. */
  produto: Produto & { produto_disponivel?: boolean };
  imagens: { id: number; filename: string }[];
  videos: { id: number; descricao: string; url: string }[];
  familia: Produto[];
  /** HTML. */
  informacoes: string;
  subtitulo: string;
  tabela_nutricional: TabelaNutricional | null;
  tags: TagProduto[];
}

/** The details of a product, with slides made of its pictures and videos. */
export interface ProdutoDetalhes extends Omit<ProdutoDetalhesResposta, 'imagens' | 'videos'> {
  imagens: Banner[];
  videos: Banner[];
}

export interface TagProduto {
  id: number;
  descricao: string;
}

type Nutriente =
  | 'carboidratos'
  | 'proteinas'
  | 'gorduras_totais'
  | 'gorduras_saturadas'
  | 'colesterol'
  | 'fibra_alimentar'
  | 'calcio'
  | 'ferro'
  | 'sodio';

/** Amounts are grams as text with a decimal point, shares of the daily value are fractions. */
export type TabelaNutricional = {
  porcao: number | string;
  unidade: string;
  valor_calorico: number;
  valor_calorico_porcentagem: number;
  gorduras_trans: string;
} & Record<Nutriente, string> &
  Record<`${Nutriente}_porcentagem`, number>;

export interface Combo {
  id: number;
  oferta_id: number;
  nome: string;
  classe_oferta: string;
  preco_oferta: number;
  preco_antigo: number;
  quantidade_maxima: number;
  quantidade_itens: number;
  produtos: Produto[];
}

export interface Avaliacao {
  /** 0 to 5. */
  avaliacao_media: number;
  /** 0 to 100. */
  porcentagem_indicacao: number;
  comentarios: Comentario[];
}

export interface Comentario {
  nome_criador: string;
  created_at: string;
  avaliacao: number;
  descricao: string;
}

export interface ProdutoComentario {
  descricao: string;
  avaliacao: number | string;
  /** Reviews await approval. */
  aprovado: false;
  produto_id: number;
  cliente_id: number;
}

export interface SolicitacaoProduto {
  produto: string;
  codigo_barras: string;
  observacao: string;
}

export interface ResultadoBusca {
  busca_id: number;
  termo: string;
  produtos: Produto[];
  filtros?: Filtro[];
}

export interface Filtro {
  label: string;
  /** The query parameter that it sets. */
  name: string;
  type: FilterType;
  multiple: boolean;
  options: OpcaoFiltro[];
}

export interface OpcaoFiltro {
  label: string;
  /** An option without a value is never sent. */
  value: string | number | null;
  checked: boolean;
  /** Caption under which the filter screen groups the option. */
  tipo?: string;
  /** On a section: its department. */
  departamento?: number;
  /** How many products it leaves. */
  count?: number;
  hidden?: boolean;
}

/** A node of the department tree. */
export interface ClassificacaoMercadologica {
  classificacao_mercadologica_id: number;
  descricao: string;
  /** "/bebidas", "/bebidas/sucos". */
  link: string;
  imagem: string;
  parent_id: number | null;
  total_ofertas: number;
  children: ClassificacaoMercadologica[];
}

export interface Colecao {
  id: number;
  slug: string;
  descricao: string;
  descricao_resumida: string;
  icone: string;
  produtos: Produto[];
}

/** One slide of a carousel. */
export interface Banner {
  id: number;
  src: string;
  description: string;
  seconds: number;
  /** What a tap opens. */
  model:
    | 'Receita'
    | 'Link'
    | 'Colecao'
    | 'Pagina'
    | 'Produto'
    | 'Oferta'
    | 'Manual'
    | 'InjecaoIframe'
    | '';
  /** The target of the tap, by `model`; absent when it no longer exists. */
  details?: BannerDetalhes | null;
  nova_janela: boolean;
}

export interface BannerDetalhes {
  id?: number;
  slug?: string;
  produto_id?: number;
  descricao?: string;
  link?: string;
  url?: string;
  necessita_login?: boolean;
  is_video?: boolean;
}

export interface CarrosselBanners {
  slides: Banner[];
  configuracoes: {
    itens_por_pagina: number;
    descricao: string;
    largura: number;
    altura: number;
    tipo_visualizacao_id: number;
  };
}

/** One element of the configurable home. */
export interface ConfiguracaoHomeOmnichannel {
  id: number;
  descricao: string;
  subtitulo: string;
  icone: string;
  link: string;
  iframe: InjecaoIframe | null;
  banners: Banner[];
  tipo_visualizacao: {
    id: TipoVisualizacaoOmnichannel;
    descricao?: string;
    itens_por_pagina: number;
    altura_max: number;
    largura: number;
    grid: { qt_colunas: number } | null;
  };
  grupo_vitrine: GrupoVitrine;
  vitrines: number[];
}

/** A partner's page shown inside the shop. */
export interface InjecaoIframe {
  id: number;
  url: string;
  descricao_botao?: string;
  icone_botao?: string;
  necessita_login: boolean;
}

export interface VitrineDedicada {
  id: number;
  descricao: string;
  /** Empty means for everyone. */
  perfil_ids: number[];
}

const Oferta = {
  quantidade_minima: 1,
  faixas_precos: orNull([{ quantidade: NEEDED, valor: NEEDED }]),
} satisfies Shape<Oferta>;

/** What cards show of a product. */
export const NoCard = {
  descricao: '',
  unidade_sigla: '',
  unidade_fracao: orNull({ fracao: NEEDED, sigla: NEEDED, preco: NEEDED }),
  oferta: orNull(Oferta),
  colecoes: [{ id: NEEDED }],
} satisfies Partial<Shape<Produto>>;

export const Produto: Shape<Produto> = {
  ...NoCard,
  id: NEEDED,
  produto_id: NEEDED,
  oferta: orNull({ ...Oferta, menor_preco: NEEDED }),
  // What has no price can't be bought.
  disponivel: (disponivel, { preco }: Produto) => (disponivel ?? true) && preco != null,
};
export const ProdutoDetalhesResposta: Shape<ProdutoDetalhesResposta> = {
  produto: Produto,
  imagens: [{ filename: NEEDED }],
  videos: [{ url: NEEDED, descricao: '' }],
  familia: [Produto],
  tags: [{ id: NEEDED, descricao: NEEDED }],
};
export const Combo: Shape<Combo> = { id: NEEDED, produtos: [Produto] };
export const Colecao: Shape<Colecao> = { id: NEEDED, produtos: [Produto] };
export const Avaliacao: Shape<Avaliacao> = { comentarios: [{}] };
export const Filtro: Shape<Filtro> = { name: NEEDED, options: [{ label: NEEDED }] };
export const ClassificacaoMercadologica: Shape<ClassificacaoMercadologica> = {
  classificacao_mercadologica_id: NEEDED,
  children: (secoes) => complete(secoes, [ClassificacaoMercadologica]),
};
export const Banner: Shape<Banner> = { id: NEEDED, src: NEEDED, description: '' };
export const CarrosselBanners: Shape<CarrosselBanners> = { slides: [Banner], configuracoes: {} };
export const ConfiguracaoHomeOmnichannel: Shape<ConfiguracaoHomeOmnichannel> = {
  id: NEEDED,
  banners: [Banner],
  tipo_visualizacao: { id: NEEDED },
  vitrines: [NEEDED],
};
export const InjecaoIframe: Shape<InjecaoIframe> = { id: NEEDED, url: '' };
export const VitrineDedicada: Shape<VitrineDedicada> = { id: NEEDED, perfil_ids: [NEEDED] };
