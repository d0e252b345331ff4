/*
 * Describes the branch: its centres, those of a second branch in the north, and the large context
 * record with settings, texts and colours. Centres are made by `loja` from a short address and a
 * few exceptions. The two lists stay apart, and the lookups at the end lead from a branch to its
 * centres and from a centre back to its branch. Both fall back to the main branch for an id they
 * don't know.
 */
import type { CentroDistribuicao, ContextoFilial } from '../../src/core/records/filial';

export const FILIAL_ID = 5;
/** The branch's id at the maker, by which the program asks for it. */
export const ORVALIS_FILIAL_ID = 205;
/**
 * The centre that orders and delivery checks fall back to when none is named. It must remain in
 * CENTROS, since the context hands it out as the default.
 */
export const CD_PADRAO = 12;
/**
 * Delivers only to postcodes below 04, by the rule in entregaEm. The past orders write this id as
 * a number of their own, so change both together.
 */
export const CD_CENTRO = 7;
/**
 * Must stand above SO_RETIRADA, which reads it while the module loads.
 */
export const CD_SHOPPING = 10;
/** Centres that deliver nowhere. */
export const SO_RETIRADA = [CD_SHOPPING, 11];

/**
 * The address goes by position: street, number, district, postcode and, if there is one, a
 * complement. All are strings, so the compiler won't notice two that have changed places. City and
 * state are fixed. `mais` is spread last, and even an undefined in it counts: that is how Centro
 * Express loses its contact details.
 */
const loja = (
  id: number,
  nome_site: string,
  [logradouro, numero, bairro, cep, complemento = '']: string[],
  mais: Partial<CentroDistribuicao> = {},
): CentroDistribuicao => ({
  id,
  nome_site,
  endereco: { cep, logradouro, numero, complemento, bairro, cidade: 'São Paulo', estado: 'SP' },
  tipo_exibicao_retirada: 1,
  observacao_retirada: '',
  loja_autonoma: false,
  exclusivo_televendas: false,
  relacionamento_cliente: {
    whatsapp: '(11) 99999-0000',
    telefone: '1133330000',
    email: 'atendimento@loja.localhost',
    mensagem_whatsapp: 'Olá! Preciso de ajuda com a compra & entrega. #compra',
  },
  ...mais,
});

export const CENTROS: CentroDistribuicao[] = [
  loja(CD_PADRAO, 'Jardim das Acácias', ['Rua das Acácias', '1200', 'Vila Mariana', '04101300']),
  loja(CD_CENTRO, 'Centro Express', ['Rua Direita', '85', 'Sé', '01002000'], {
    limite_itens_carrinho: 10,
    relacionamento_cliente: undefined,
    tipo_exibicao_retirada: 2,
    observacao_retirada: 'Balcão ao lado da padaria, das 8h às 20h',
  }),
  loja(8, 'Condomínio Aurora', ['Alameda dos Ipês', '40', 'Moema', '04523010'], {
    loja_autonoma: true,
  }),
  loja(CD_SHOPPING, 'Shopping Paineiras', [
    'Avenida Ibirapuera',
    '3103',
    'Indianópolis',
    '04029902',
    'Piso G1, vaga 12',
  ]),
  loja(11, 'Quiosque da Liberdade', ['Praça da Liberdade', '90', 'Liberdade', '01503010'], {
    tipo_exibicao_retirada: 3,
  }),
  loja(9, 'Central de Televendas', ['Avenida do Estado', '5000', 'Cambuci', '01516000'], {
    exclusivo_televendas: true,
    tipo_exibicao_retirada: 3,
  }),
];

/** The chain's other branch: only telesales operators buy at both. */
export const ZONA_NORTE = {
  nome: 'Quitandix Zona Norte',
  id: 6,
  orvalis_filial_id: 206,
  centro_distribuicao_padrao_id: 20,
};

/**
 * Kept out of CENTROS because membership of this list is what makes a centre belong to the other
 * branch.
 */
const CENTROS_ZONA_NORTE = [
  loja(ZONA_NORTE.centro_distribuicao_padrao_id, 'Santana', [
    'Rua Voluntários da Pátria',
    '2100',
    'Santana',
    '02011000',
  ]),
  loja(21, 'Tucuruvi', ['Avenida Tucuruvi', '808', 'Tucuruvi', '02304001']),
];

/**
 * Takes the id as a number or as text, such as a piece of a URL: '6' and 6 both give the northern
 * centres. Anything else, a text that is no number included, gives the main ones.
 */
export const centrosDaFilial = (filialId: number | string) =>
  Number(filialId) === ZONA_NORTE.id ? CENTROS_ZONA_NORTE : CENTROS;

export const TODOS_CENTROS = [...CENTROS, ...CENTROS_ZONA_NORTE];

/**
 * The way back: '20' gives 6, while 12 gives 5, and so does a centre that is in neither list.
 */
export const filialDoCentro = (cdId: number | string) =>
  CENTROS_ZONA_NORTE.some(({ id }) => id === Number(cdId)) ? ZONA_NORTE.id : FILIAL_ID;

/**
 * A function because the server's address is known only once it runs. Paths are appended with
 * their own slash, so `address` must come without one at the end. `possui_loja_autonoma` has to
 * agree with CENTROS, where Condomínio Aurora is such a shop.
 */
export const contexto = (address: string): ContextoFilial => ({
  filial: {
    id: FILIAL_ID,
    orvalis_filial_id: ORVALIS_FILIAL_ID,
    titulo_site: 'Quitandix',
    descricao_site: 'Do hortifruti ao churrasco, entregue na sua casa ou pronto para retirar.',
    site_url: address,
    ga4: '',
    google_adwords: `<script src="${address}/parceiros/conversion.js"></script>`,
    em_manutencao: false,
    mensagem_manutencao: 'Estamos arrumando as prateleiras. Voltamos em alguns minutos!',
    filial_sem_ecommerce: false,
    exibe_home_omni: true,
    exibe_sexo: true,
    bloquear_novos_cadastros_clientes: false,
    centro_distribuicao_padrao_id: CD_PADRAO,
    permitir_cofre_cartoes: true,
    permitir_bandeira_automatica: true,
    exibe_preco_original: false,
    texto_rodape:
      '<p>Há mais de 40 anos, o <strong>Quitandix</strong> leva à mesa das famílias paulistanas ' +
      'o que a feira tem de melhor.</p><p>São lojas de bairro, com gente que conhece você pelo nome.</p>',
    telefone_whatsapp: '11988880000',
    telefone_sav: '(11) 3333-0001',
    email_sav: 'sac@loja.localhost',
    participa_quitandix: true,
    tag_base_cor_background: '#fde68a',
    tag_base_cor_fonte: '#713f12',
    tag_ofertas_cor_background: '#b42318',
    tag_ofertas_cor_fonte: '#ffffff',
    tag_mais_por_menos_cor_background: '#5b21b6',
    tag_mais_por_menos_cor_fonte: '#ffffff',
    tag_combos_cor_background: '#9d174d',
    tag_combos_cor_fonte: '#ffffff',
    tag_leve_e_pague_cor_background: '#9a3412',
    tag_leve_e_pague_cor_fonte: '#ffffff',
    tag_atacarejo_cor_background: '#1e40af',
    tag_atacarejo_cor_fonte: '#ffffff',
    tag_oferta_exclusiva_cor_background: '#9f1239',
    tag_oferta_exclusiva_cor_fonte: '#ffffff',
    tag_oferta_preto_background: '#111827',
    tag_oferta_preto_fonte: '#ffffff',
    tag_oferta_vermelho_background: '#b91c1c',
    tag_oferta_vermelho_fonte: '#ffffff',
    tag_oferta_laranja_background: '#9a3412',
    tag_oferta_laranja_fonte: '#ffffff',
    tag_anunciado: '#4b5563',
  },
  parametros: {
    exige_autenticacao: false,
    multiplos_cds: true,
    selecao_cd_obrigatorio: false,
    permitir_carrinho_anonimo: true,
    limite_tentativas_pre_pago: 3,
    pin_ativo: true,
    ads: true,
  },
  fidelidade: {
    configuracoes: {
      propz: { ativo: true },
      vortice: { ativo: true },
      clube: {
        ativo: true,
        confirmacao_cadastro: '1',
        texto_confirmacao_cadastro:
          '<p>Aceito receber os <strong>descontos do Clube Quitandix</strong>, que para isso recebe o meu CPF.</p>',
      },
    },
  },
  possui_loja_autonoma: true,
  localizacaoArquivos: [
    { model: 'Produto', localizacao: `${address}/arquivos/produtos` },
    { model: 'Categoria', localizacao: `${address}/arquivos/categorias` },
    { model: 'S3', localizacao: `${address}/arquivos/s3` },
    { model: 'Placeholder', localizacao: `${address}/arquivos/placeholder` },
  ],
});
