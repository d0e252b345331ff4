/*
 * Holds the delivery and pickup types that the shop offers and the questions it asks at checkout.
 * A type is kept with its plain daily windows, or with hints on how to come by its slots, in place
 * of the formatted slots and blocks that the program's own record has; those have to be worked out
 * for a given day. The types differ on purpose in fee, discount, limits and slots, so that each
 * way of choosing a delivery occurs.
 */
import type { TipoIntervalo } from '../../src/core/enums';
import type { Pergunta, TipoEntrega } from '../../src/core/records/entrega';

/** Hours from and to; half past two is 14.5. */
export type Janela = [de: number, ate: number];

export type TipoDaLoja = Omit<
  TipoEntrega,
  'bloqueios' | 'horarios_formatados' | 'horarios_formatados_calendario'
> & {
  /** Of each day. */
  janelas: Janela[];
  /** In their place: one today, each so many minutes after the one before. */
  aCadaMinutos?: number;
  /** Why nobody can have it now. */
  bloqueio?: string;
  /** The slots come only with the agenda that the program then asks for. */
  horariosSobPedido?: boolean;
};

/**
 * `mais` is spread last and overrides any default. `retirada_loja` is worked out from it
 * beforehand, so passing `retirada: true` sets both flags. The second id follows from the first:
 * 33 becomes 3.
 */
const tipo = (
  id: number,
  descricao: string,
  resumo: string,
  frete: number | null,
  tipo_intervalo: TipoIntervalo,
  janelas: Janela[],
  mais: Partial<TipoDaLoja> = {},
): TipoDaLoja => ({
  id,
  tipo_entrega_id: id - 30,
  descricao,
  resumo,
  frete,
  desconto: 0,
  retirada: false,
  retirada_loja: !!mais.retirada,
  alocar: true,
  quantidade_maxima_itens: null,
  tipo_intervalo,
  exclusivo_televendas: false,
  janelas,
  ...mais,
});

/**
 * One array shared by all types that use it; changing it in place would change the hours of each.
 */
const DIA: Janela[] = [
  [8, 10],
  [10, 12],
  [14, 16],
  [18, 20],
];

/**
 * Past orders refer to this type and to RETIRADA by id and take the first window of each, so
 * neither may lose its windows.
 */
export const ENTREGA_AGENDADA = 31;
export const RETIRADA = 33;
export const ENTREGA_NOTURNA = 40;
export const LOJA_AUTONOMA = 35;

export const TIPOS_ENTREGA: TipoDaLoja[] = [
  tipo(
    ENTREGA_AGENDADA,
    'Entrega Agendada',
    'Você escolhe o dia e a hora',
    9.9,
    'intervalos-fixos',
    DIA,
  ),
  tipo(32, 'Entrega Econômica', 'Chega até o fim do dia', 4.9, 'sem-intervalos', [[8, 20]], {
    quantidade_maxima_itens: 30,
    horariosSobPedido: true,
  }),
  tipo(RETIRADA, 'Retirada na Loja', 'Separamos tudo, é só buscar', 0, 'intervalos-fixos', DIA, {
    retirada: true,
  }),
  tipo(34, 'Entrega Televendas', 'Combinada por telefone', 6.9, 'intervalos-moveis', DIA, {
    exclusivo_televendas: true,
  }),
  tipo(36, 'Retirada Expressa', 'Pronta em minutos', 4.9, 'intervalos-moveis', [], {
    retirada: true,
    alocar: false,
    aCadaMinutos: 5,
  }),
  tipo(37, 'Entrega Expressa', 'Sai em minutos', 14.9, 'intervalos-moveis', [], {
    alocar: false,
    aCadaMinutos: 5,
  }),
  tipo(
    38,
    'Entrega Solidária',
    'Vai junto com as compras dos vizinhos',
    7.9,
    'intervalos-fixos',
    DIA,
    {
      desconto: 7.9,
    },
  ),
  tipo(39, 'Entrega de Bicicleta', '', 6.9, 'intervalos-fixos', DIA, {
    desconto: 2,
    quantidade_maxima_itens: 3,
  }),
  tipo(
    ENTREGA_NOTURNA,
    'Entrega Noturna',
    'Chega enquanto você dorme',
    12.9,
    'intervalos-fixos',
    [],
    {
      horariosSobPedido: true,
    },
  ),
  tipo(
    41,
    'Entrega por Transportadora',
    'O frete depende do peso',
    null,
    'sem-intervalos',
    [[8, 18]],
    {
      alocar: false,
    },
  ),
  tipo(42, 'Entrega com Drone', 'Pousa na sua varanda', 19.9, 'intervalos-fixos', DIA, {
    alocar: false,
    bloqueio: 'O drone não voa com chuva.',
  }),
  tipo(LOJA_AUTONOMA, 'Compra na Loja', 'Leve na hora', 0, 'sem-intervalos', [], {
    retirada: true,
  }),
];

const opcoes = (...valores: string[]) => valores.map((valor) => ({ valor }));

/**
 * Fábio's orders answer question 1 with its first option, word for word; change the id or that
 * text in both places.
 */
export const PERGUNTAS: Pergunta[] = [
  {
    id: 1,
    pergunta: 'O que fazemos se faltar algum produto?',
    tipo: 'lista',
    insercao: 'pagamento',
    obrigatoria: true,
    cliente_pergunta_opcoes: opcoes('Trocar por um similar', 'Ligar para mim', 'Retirar da compra'),
  },
  {
    id: 2,
    pergunta: 'Alguma recomendação para a entrega?',
    tipo: 'texto',
    insercao: 'pagamento',
    obrigatoria: false,
    cliente_pergunta_opcoes: [],
  },
  {
    id: 3,
    pergunta: 'Como você conheceu a nossa loja?',
    tipo: 'lista',
    insercao: 'resumo',
    obrigatoria: true,
    cliente_pergunta_opcoes: opcoes('Indicação de amigos', 'Loja física', 'Internet'),
  },
];
