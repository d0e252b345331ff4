import { FilterType, TipoOferta } from '../../src/core/enums.ts';
import type { Filtro, OpcaoFiltro, Produto } from '../../src/core/records/produto.ts';
import { marcaId } from './brands.ts';
import { TEMAS } from './collections.ts';
import { item } from './shelf.ts';
import { vendas } from './showcases.ts';

/** What an address asks of a listing. */
export type Consulta = Record<string, string | string[] | undefined>;

/** How many products an option would leave, and whether another choice has hidden it. */
type Opcao = Omit<OpcaoFiltro, 'checked'> & { count?: number; hidden?: boolean };

const TODOS = '0';
const TIPOS: Partial<Record<TipoOferta, string>> = {
  [TipoOferta.PRODUTO_COM_DESCONTO]: 'Desconto',
  [TipoOferta.COMPRE_A_GANHE_B]: 'Compre e Ganhe',
  [TipoOferta.COMPRE_A_GANHE_DESCONTO_B]: 'Compre Junto',
  [TipoOferta.COMBO_DE_PRODUTOS]: 'Combos',
  [TipoOferta.LEVE_E_PAGUE]: 'Leve e Pague',
  [TipoOferta.CATEGORIA_DE_PRODUTOS]: 'Feira da Semana',
  [TipoOferta.OFERTA_ATACAREJO]: 'Atacado',
};

/** By the name that an address uses: the caption, and to which options a product belongs. */
const FACETAS: Record<string, { label: string; opcoes: (produto: Produto) => Opcao[] }> = {
  departamento: {
    label: 'Departamentos',
    opcoes: ({ departamento }) =>
      departamento ? [{ value: String(departamento.id), label: departamento.descricao }] : [],
  },
  secao: {
    label: 'Seções',
    opcoes: ({ id, departamento }) => {
      const secao = item(id)?.secao;
      if (!secao) return [];
      const { id: value, descricao: label } = secao;
      return [{ value: String(value), label, departamento: departamento?.id, hidden: false }];
    },
  },
  /** The sections as the department pages name them, by their addresses. */
  secoes: {
    label: 'Seções',
    opcoes: ({ id }) => {
      const secao = item(id)?.secao;
      return secao
        ? [secao.departamento, secao].map((s) => ({ value: s.link, label: s.descricao }))
        : [];
    },
  },
  marca: {
    label: 'Marcas',
    opcoes: ({ id }) => {
      const marca = item(id)?.marca;
      return marca ? [{ value: String(marcaId(marca)), label: marca }] : [];
    },
  },
  tag: {
    label: 'Características',
    opcoes: ({ id }) =>
      TEMAS.filter(({ itens }) => itens.some((item) => item.id === id)).map((tema) => ({
        value: String(tema.id),
        label: tema.nome,
        tipo: tema.tipo,
      })),
  },
  tipo_oferta: {
    label: 'Ofertas',
    opcoes: ({ oferta }) =>
      oferta
        ? [{ value: String(oferta.tipo_oferta_id), label: TIPOS[oferta.tipo_oferta_id] ?? '' }]
        : [],
  },
};

/** The values that an address gives for a name; "0" stands for all. */
function escolhidos(consulta: Consulta, nome: string): string[] {
  const valores = [consulta[nome] ?? []].flat().flatMap((texto) => texto.split(','));
  return valores.includes(TODOS) ? [] : valores.filter(Boolean);
}

export const filtrar = (produtos: Produto[], consulta: Consulta): Produto[] =>
  Object.entries(FACETAS).reduce((restantes, [nome, { opcoes }]) => {
    const valores = escolhidos(consulta, nome);
    return valores.length
      ? restantes.filter((produto) =>
          opcoes(produto).some(({ value }) => valores.includes(String(value))),
        )
      : restantes;
  }, produtos);

/** The options that a list of products offers, with those marked that the address names. */
export function filtro(
  nome: string,
  produtos: Produto[],
  { type = FilterType.INTERNAL as FilterType, multiple = true, todos = false } = {},
  consulta: Consulta = {},
): Filtro {
  const { label, opcoes } = FACETAS[nome];
  const valores = escolhidos(consulta, nome);
  const achadas = new Map<Opcao['value'], Opcao & { count: number }>();
  for (const opcao of produtos.flatMap(opcoes)) {
    const count = (achadas.get(opcao.value)?.count ?? 0) + 1;
    achadas.set(opcao.value, { ...opcao, count });
  }
  const options = [...achadas.values()]
    .sort((a, b) => Number(a.value) - Number(b.value))
    .map((opcao) => ({ ...opcao, checked: valores.includes(String(opcao.value)) }));
  const primeira = { label: 'Todos', value: TODOS, checked: !valores.length };
  return { label, name: nome, type, multiple, options: todos ? [primeira, ...options] : options };
}

/** What `orderby` can name. The price is the one that stands out on a product's card. */
const ORDENS: Record<string, (produto: Produto) => number | string> = {
  'produto.preco': ({ preco, oferta }) => oferta?.menor_preco ?? preco,
  'produto.quantidade_vendida': ({ id }) => vendas(id),
  'produto.descricao': ({ descricao }) => descricao,
  'oferta.preco_oferta': ({ preco, oferta }) => oferta?.preco_oferta ?? preco,
};
const { compare } = new Intl.Collator('pt-BR', { numeric: true });

/** In the order asked for ("produto.preco:asc"), else as given with what is out of stock last. */
export function ordenar(produtos: Produto[], orderby: Consulta[string]): Produto[] {
  const [campo, direcao] = String(orderby ?? '').split(':');
  const valor = ORDENS[campo];
  if (!valor) return [...produtos].sort((a, b) => Number(b.disponivel) - Number(a.disponivel));
  const sinal = direcao === 'desc' ? -1 : 1;
  return [...produtos].sort((a, b) => {
    const [um, outro] = [valor(a), valor(b)];
    return sinal * (typeof um === 'string' ? compare(um, String(outro)) : um - Number(outro));
  });
}
