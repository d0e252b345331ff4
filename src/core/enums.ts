/**
 * The ids and codes that the chain's services send and expect. They are plain objects and not
 * `enum`s, so that the local store, which Node runs without compiling, can share this file.
 */
type ValueOf<T> = T[keyof T];

export const CompraStatus = {
  ATENDIMENTO: 1,
  PENDENTE: 11,
  AGUARDANDO_ATENDIMENTO: 9,
  SOLICITACAO_DE_CANCELAMENTO: 31,
  RISCO_DE_FRAUDE: 37,
  PENDENTE_ANTIFRAUDE: 39,
  EM_ATENDIMENTO: 10,
  SEPARACAO: 2,
  AGUARDANDO_SEPARACAO: 12,
  EM_SEPARACAO: 13,
  PENDENTE_SEPARACAO: 14,
  EMPACOTAMENTO: 3,
  AGUARDANDO_EMPACOTAMENTO: 18,
  EM_EMPACOTAMENTO: 19,
  PENDENTE_EMPACOTAMENTO: 20,
  FATURAMENTO: 4,
  AGUARDANDO_FATURAMENTO: 21,
  EM_FATURAMENTO: 22,
  LOGISTICA: 5,
  AGUARDANDO_LOGISTICA: 23,
  EM_LOGISTICA: 25,
  CARREGAMENTO: 32,
  AGUARDANDO_CARREGAMENTO: 33,
  EM_CARREGAMENTO: 34,
  CHECK_OUT: 6,
  AGUARDANDO_CHECK_OUT: 30,
  EM_CHECK_OUT: 26,
  CHECK_IN: 7,
  EM_ENTREGA: 27,
  ENTREGUE: 35,
  NAO_ENTREGUE: 36,
  AGUARDANDO_CHECK_IN: 28,
  EM_CHECK_IN: 29,
  COMPRA: 8,
  FINALIZADA: 15,
  EM_PROCESSO_DE_COMPRA: 16,
  ANALISE_DE_FRAUDE: 38,
  CANCELADA: 17,
} as const;
export type CompraStatus = ValueOf<typeof CompraStatus>;

/** Which list of products fills a showcase of the configurable home. */
export const GrupoVitrine = {
  DEDICADASPORPERFIL: 'dedicadas-por-perfil',
  DEDICADASSEMPERFIL: 'dedicadas-sem-perfil',
  DESTAQUES: 'destaques',
  FAVORITOS: 'favoritos',
  MAISVENDIDOS: 'mais-vendidos',
  NENHUM: 'nenhum',
  OFERTASEXCLUSIVAS: 'ofertas-exclusivas',
  VITRINEESPECIFICA: 'vitrine-especifica',
  PRODUTOSPATROCINADOS: 'produtos-patrocinados',
} as const;
export type GrupoVitrine = ValueOf<typeof GrupoVitrine>;

/** Home delivery, pickup at a centre, autonomous store. */
export const FormaEntrega = { TIPO_ENTREGA: 1, TIPO_RETIRADA: 2, TIPO_AUTONOMA: 3 } as const;
export type FormaEntrega = ValueOf<typeof FormaEntrega>;

export const TipoOferta = {
  PRODUTO_COM_DESCONTO: 1,
  COMPRE_A_GANHE_B: 2,
  COMPRE_A_GANHE_DESCONTO_B: 3,
  COMBO_DE_PRODUTOS: 4,
  /** Take some, pay fewer. */
  LEVE_E_PAGUE: 5,
  CATEGORIA_DE_PRODUTOS: 6,
  /** Wholesale price tiers. */
  OFERTA_ATACAREJO: 7,
} as const;
export type TipoOferta = ValueOf<typeof TipoOferta>;

/** Paid online or paid on delivery. */
export const MomentoPagamento = { PRE_PAGO: 'Pre', POS_PAGO: 'Pos' } as const;
export type MomentoPagamento = ValueOf<typeof MomentoPagamento>;

export const TituloPagamento = {
  CREDITO: 'credito',
  DEBITO: 'debito',
  CARTAO_DA_LOJA: 'cartao_da_loja',
  VOUCHER: 'voucher',
  CARTEIRA_DIGITAL: 'carteira_digital',
  TODOS_PAGAMENTOS: 'todos_pagamentos',
} as const;
export type TituloPagamento = ValueOf<typeof TituloPagamento>;

export const BandeiraPagamento = { PIX: 'pix' } as const;
export type BandeiraPagamento = ValueOf<typeof BandeiraPagamento>;

export const TipoCliente = { PESSOA_FISICA: 'PF', PESSOA_JURIDICA: 'PJ', AMBOS: 'AM' } as const;
export type TipoCliente = ValueOf<typeof TipoCliente>;

/** A credit coupon takes a percentage off, or an amount. */
export const TipoCupom = { PORCENTAGEM: 'P', VALOR: 'V' } as const;
export type TipoCupom = ValueOf<typeof TipoCupom>;

/** Receipt or invoice; with `AMBOS` the customer chooses. */
export const TipoFiscal = { CUPOM_FISCAL: 'CF', NOTA_FISCAL: 'NF', AMBOS: 'AM' } as const;
export type TipoFiscal = ValueOf<typeof TipoFiscal>;

export const MotivoDesconto = {
  MOTIVO_PROMOCAO: 1,
  MOTIVO_RESSARCIMENTO: 2,
  MOTIVO_TROCA_DEVOLUCAO: 3,
  MOTIVO_CASHBACK: 4,
  MOTIVO_FIDELIDADE: 5,
  MOTIVO_CUPOM: 6,
} as const;
export type MotivoDesconto = ValueOf<typeof MotivoDesconto>;

export const Antifraude = { CLEARSALE: 'ClearSale', EMAILAGE: 'Emailage' } as const;
export type Antifraude = ValueOf<typeof Antifraude>;

/** Exchange, return, ordinary purchase. */
export const CompraTipo = { TROCA: 'T', DEVOLUCAO: 'D', COMPRAS: 'N' } as const;
export type CompraTipo = ValueOf<typeof CompraTipo>;

/** The cashback partners send numbers or letters, numbers also as text: compare as text. */
export const TipoTransacaoCashback = {
  CREDITO: 1,
  DEBITO: 2,
  COMPRA_CANCELADA: 3,
  SALDO_VENCIDO: 4,
  CANCELAMENTO: 'C',
  RESGATE: 'R',
  AJUSTE: 'A',
} as const;
export type TipoTransacaoCashback = ValueOf<typeof TipoTransacaoCashback>;

export const PerguntaTipo = { TEXTO: 'texto', LISTA: 'lista' } as const;
export type PerguntaTipo = ValueOf<typeof PerguntaTipo>;

/** Where a purchase question is asked: on the payment page or on the review page. */
export const InsercaoPergunta = { PAGAMENTO: 'pagamento', RESUMO: 'resumo' } as const;
export type InsercaoPergunta = ValueOf<typeof InsercaoPergunta>;

export const TipoIntervalo = {
  INTERVALOS_FIXOS: 'intervalos-fixos',
  INTERVALOS_MOVEIS: 'intervalos-moveis',
  SEM_INTERVALOS: 'sem-intervalos',
} as const;
export type TipoIntervalo = ValueOf<typeof TipoIntervalo>;

/** What the card of a pickup centre shows. */
export const TipoExibicaoRetirada = { ENDERECO: 1, OBSERVACAO: 2, NENHUM: 3 } as const;
export type TipoExibicaoRetirada = ValueOf<typeof TipoExibicaoRetirada>;

/** Measure in which a quantity is chosen. */
export const SeletorDePeso = { PESO: 1, UNIDADE: 2 } as const;
export type SeletorDePeso = ValueOf<typeof SeletorDePeso>;

export const BucketModel = {
  Produto: 'Produto',
  S3: 'S3',
  Placeholder: 'Placeholder',
  Categoria: 'Categoria',
} as const;
export type BucketModel = ValueOf<typeof BucketModel>;

export const BannerLocalizacao = {
  VITRINE_SUPERIOR: 'vitrine-superior',
  VITRINE_INFERIOR: 'vitrine-inferior',
  CLASSIFICACAO_MERCADOLOGICA: 'classificacao-mercadologica',
  COLECAO: 'colecoes-e-colecoes-especificas',
  OFERTAS: 'ofertas',
  RECEITAS: 'receitas',
  PAGINAS_INSTITUCIONAIS: 'paginas-institucionais',
} as const;
export type BannerLocalizacao = ValueOf<typeof BannerLocalizacao>;

export const NivelClassificacao = {
  DEPARTAMENTO: 'Departamento',
  SECAO: 'Seção',
  CATEGORIA: 'Categoria',
} as const;
export type NivelClassificacao = ValueOf<typeof NivelClassificacao>;

/** Under which key the filters of a kind of listing are kept. */
export const PaginaFiltro = {
  classificacaoMercadologica: 'filtroClassificacaoMercadologica',
  busca: 'filtrosBusca',
  colecao: 'filtrosColecao',
  ofertas: 'filtrosOfertas',
} as const;
export type PaginaFiltro = ValueOf<typeof PaginaFiltro>;

/** A filter is applied inside the filter panel, or on the listing itself. */
export const FilterType = { INTERNAL: 'INTERNAL', EXTERNAL: 'EXTERNAL' } as const;
export type FilterType = ValueOf<typeof FilterType>;

/** How a block of the configurable home is drawn. */
export const TipoVisualizacaoOmnichannel = {
  CASHBACK: 1,
  QUADRADO: 2,
  VERTICAL: 3,
  HORIZONTAL_PEQUENO: 4,
  HORIZONTAL_GRANDE: 5,
  GRID: 6,
  PREENCHIMENTO_COMPLETO: 7,
  VITRINE: 8,
} as const;
export type TipoVisualizacaoOmnichannel = ValueOf<typeof TipoVisualizacaoOmnichannel>;

export const TipoDispositivo = { SITE: 'S', APLICATIVO: 'A', TODOS: 'T', RESPONSIVO: 'R' } as const;
export type TipoDispositivo = ValueOf<typeof TipoDispositivo>;

export const TipoPaginaInstitucional = {
  INTERNA: 'interna',
  EXTERNA: 'externa',
  IFRAME: 'iframe',
} as const;
export type TipoPaginaInstitucional = ValueOf<typeof TipoPaginaInstitucional>;

/** Why the phone validation screens were opened. */
export const TipoValidacaoCelular = {
  LOGIN: 'login',
  NUMEROCOMEDICAO: 'numeroComEdicao',
  COMPLETARCADASTRO: 'completarCadastro',
  NUMEROSEMEDICAO: 'numeroSemEdicao',
  CADASTRO: 'cadastro',
} as const;
export type TipoValidacaoCelular = ValueOf<typeof TipoValidacaoCelular>;

export const SexoCliente = { MASCULINO: 'M', FEMININO: 'F', NAO_INFORMAR: 'N' } as const;
export type SexoCliente = ValueOf<typeof SexoCliente>;

export const Plataforma = { ANDROID: 'android', IOS: 'ios', WEB: 'web' } as const;
export type Plataforma = ValueOf<typeof Plataforma>;

export const StepperStatus = {
  PENDING: 'pending',
  ACTIVE: 'active',
  COMPLETED: 'completed',
} as const;
export type StepperStatus = ValueOf<typeof StepperStatus>;

/** How a page enters and leaves the screen. */
export const RouterTransition = {
  BackInUp: 'BackInUp',
  BackInRight: 'BackInRight',
  EaseOut: 'EaseOut',
} as const;
export type RouterTransition = ValueOf<typeof RouterTransition>;

export const CacheStorageKey = {
  FILIAL_ID: 'orv-filial',
  APLICATIVO_ID: 'orv-aplicativo',
} as const;
export type CacheStorageKey = ValueOf<typeof CacheStorageKey>;

/** What the telesales customer search says when it finds nobody, by kind of search text. */
export const ClienteNaoEncontradoMensagem = {
  EMAIL: 'Nenhum cliente encontrado com esse e-mail.',
  CPF: 'Nenhum cliente encontrado com esse CPF/CNPJ.',
  NOME: 'Nenhum cliente encontrado na busca.',
  CELULAR: 'Nenhum cliente encontrado com esse celular.',
} as const;
export type ClienteNaoEncontradoMensagem = ValueOf<typeof ClienteNaoEncontradoMensagem>;
