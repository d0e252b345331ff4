import { TipoOferta } from '@core/enums';
import { SlugifyUtils } from '@core/text/slugify-utils';
import { parseISO } from 'date-fns';

/** What the branch sends along with a push notification. */
export interface DadosNotificacao {
  /** Of the notification on the back end, for the read mark. */
  id?: string | number;
  /** What a tap opens; "push_transacional" leaves that to `page`. */
  model?: string;
  page?: string;
  /** JSON text, or a product's id. */
  produto?: string;
  produto_descricao?: string;
  /** JSON text. */
  colecao?: string;
  /** JSON text. */
  oferta?: string;
  compra?: string;
  receita?: string;
}

interface Destino {
  base: string;
  id?: string | number;
  slug?: string;
  expirado?: boolean;
}

/** What each kind of notification opens; nothing when it lacks what it is about. */
const DESTINOS = new Map<string, (dados: DadosNotificacao) => Destino | undefined>([
  [
    'Produto',
    ({ produto }) => {
      const { id, link } = fromJson<{ id: number; link: string }>(produto);
      return { base: 'produto', id, slug: link, expirado: !id };
    },
  ],
  [
    'Colecao',
    ({ colecao }) => {
      const { id, slug, data_final } = fromJson<{ id: number; slug: string } & Prazo>(colecao);
      return { base: 'colecoes', id, slug, expirado: !id || isOver(data_final) };
    },
  ],
  [
    'Oferta',
    ({ oferta }) => {
      const { oferta_id, tag, tipo_oferta_id, data_final } = fromJson<
        { oferta_id: number; tag: string; tipo_oferta_id: TipoOferta } & Prazo
      >(oferta);
      const expirado = isOver(data_final);
      return Number(tipo_oferta_id) === TipoOferta.COMBO_DE_PRODUTOS
        ? { base: 'produto', id: oferta_id, slug: tag, expirado }
        : { base: 'ofertas-detalhes', id: oferta_id, expirado };
    },
  ],
  [
    'DetalheDoPedido',
    ({ compra }) => (compra ? { base: 'minha-conta/detalhes-compra', id: compra } : undefined),
  ],
  [
    'ProdutoDetalhe',
    ({ produto, produto_descricao = '' }) =>
      produto
        ? { base: 'produto', id: produto, slug: SlugifyUtils.slugify(produto_descricao) }
        : undefined,
  ],
  ['Carrinho', ({ compra }) => ({ base: compra ? 'pagamento' : 'carrinho' })],
  ['Indicacoes', () => ({ base: 'convide-amigos' })],
  ['IndicacoesDescontos', () => ({ base: 'convide-amigos' })],
  ['Receita', ({ receita }) => (receita ? { base: 'receita', id: receita } : undefined)],
]);

export function getDestino(model: string, dados: DadosNotificacao) {
  return DESTINOS.get(model)?.(dados);
}

interface Prazo {
  data_final: string;
}

/** Also when the date is missing or unreadable. */
const isOver = (dataFinal = '') => !(parseISO(dataFinal) >= new Date());

function fromJson<T>(text = ''): Partial<T> {
  try {
    return JSON.parse(text) ?? {};
  } catch {
    return {};
  }
}
