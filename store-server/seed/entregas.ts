import type { TipoIntervalo } from '../../src/core/enums';
import type { Pergunta, TipoEntrega } from '../../src/core/records/entrega';

/** Hours from and to. */
export type Janela = [de: number, ate: number];

export type TipoDaLoja = Omit<
  TipoEntrega,
  'bloqueios' | 'horarios_formatados' | 'horarios_formatados_calendario'
> & {
  /** Of each day. */
  janelas: Janela[];
  /** The slots come only with the agenda that the program then asks for. */
  horariosSobPedido?: boolean;
};

const tipo = (
  id: number,
  descricao: string,
  resumo: string,
  frete: number,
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

const DIA: Janela[] = [
  [8, 10],
  [10, 12],
  [14, 16],
  [18, 20],
];

export const ENTREGA_AGENDADA = 31;
export const RETIRADA = 33;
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
  tipo(LOJA_AUTONOMA, 'Compra na Loja', 'Leve na hora', 0, 'sem-intervalos', [], {
    retirada: true,
  }),
];

const opcoes = (...valores: string[]) => valores.map((valor) => ({ valor }));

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
    obrigatoria: false,
    cliente_pergunta_opcoes: opcoes('Indicação de amigos', 'Loja física', 'Internet'),
  },
];
