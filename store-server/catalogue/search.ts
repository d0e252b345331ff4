import { codigoDeBarras } from './barcode.ts';
import { TEMAS } from './collections.ts';
import { type Item, ITENS } from './shelf.ts';
import { vendas } from './showcases.ts';

const semAcentos = (texto: string) =>
  texto
    .normalize('NFD')
    .replace(/[\u0300-\u036f]/g, '')
    .toLowerCase();

const PLURAIS: [RegExp, string][] = [
  [/(oes|aes)$/, 'ao'],
  [/ns$/, 'm'],
  [/(a|e|o|u)is$/, '$1l'],
  [/([rz])es$/, '$1'],
  [/s$/, ''],
];

/** A word without its plural, and a long one without its gender: "fatiadas" is "fatiad". */
function raiz(palavra: string): string {
  const plural = palavra.length > 3 && PLURAIS.find(([fim]) => fim.test(palavra));
  const singular = plural ? palavra.replace(...plural) : palavra;
  return singular.length > 5 ? singular.replace(/[ao]$/, '') : singular;
}

const LIGACAO = new Set(['a', 'as', 'com', 'da', 'de', 'do', 'e', 'em', 'o', 'os', 'para']);
/** Other names for things, by the roots of both. */
const SINONIMOS: Partial<Record<string, string>> = {
  bolach: 'biscoit',
  cachorr: 'cao',
  mussarel: 'mucarel',
};

const palavras = (texto: string) =>
  semAcentos(texto)
    .split(/[^a-z0-9]+/)
    .filter((palavra) => palavra && !LIGACAO.has(palavra))
    .map(raiz)
    .map((palavra) => SINONIMOS[palavra] ?? palavra);

/** The words of a product's label, and others by which people look for it. */
const INDICE = ITENS.map((item) => {
  const { descricao, secao, desenho } = item;
  const temas = TEMAS.filter(({ itens }) => itens.includes(item)).map(({ nome }) => nome);
  return {
    item,
    // What it is drawn as tells that a steak is meat and that spaghetti is pasta.
    rotulo: palavras(`${descricao} ${desenho.forma}`),
    outras: palavras([secao.descricao, secao.departamento.descricao, ...temas].join(' ')),
  };
});

/** How well a product answers to a word; 0 if it doesn't. */
function pontos({ rotulo, outras }: (typeof INDICE)[number], palavra: string): number {
  if (rotulo[0] === palavra) return 5;
  if (rotulo.includes(palavra)) return 4;
  if (rotulo.some((p) => p.startsWith(palavra))) return 3;
  if (outras.includes(palavra)) return 2;
  return outras.some((p) => p.startsWith(palavra)) ? 1 : 0;
}

function buscarUm(termo: string): Item[] {
  const codigo = termo.replace(/\s/g, '');
  if (/^\d{8,}$/.test(codigo)) return ITENS.filter(({ id }) => codigoDeBarras(id) === codigo);
  const procuradas = palavras(termo);
  if (!procuradas.length) return [];
  return INDICE.map((entrada) => {
    const cada = procuradas.map((palavra) => pontos(entrada, palavra));
    return { item: entrada.item, total: cada.includes(0) ? 0 : cada.reduce((a, b) => a + b) };
  })
    .filter(({ total }) => total)
    .sort((a, b) => b.total - a.total || vendas(b.item.id) - vendas(a.item.id))
    .map(({ item }) => item);
}

/** Products with all words in any order; a ";" parts several searches. The best match first. */
export const buscar = (termo: string): Item[] => [...new Set(termo.split(';').flatMap(buscarUm))];

/** How many letters to change, add or drop to make one word of the other. */
function distancia(a: string, b: string): number {
  let linha = Array.from({ length: b.length + 1 }, (_, i) => i);
  for (const [i, letra] of Array.from(a).entries()) {
    const proxima = [i + 1];
    for (const [j, outra] of Array.from(b).entries()) {
      proxima.push(Math.min(linha[j] + Number(letra !== outra), linha[j + 1] + 1, proxima[j] + 1));
    }
    linha = proxima;
  }
  return linha[b.length];
}

const NOMES = [
  ...new Set([...ITENS].sort((a, b) => vendas(b.id) - vendas(a.id)).map(({ nome }) => nome)),
];

/** Terms like the one typed, also when it is misspelt. */
export function sugerir(termo: string): string[] {
  const procuradas = palavras(termo);
  if (!procuradas.length) return [];
  const erro = (procurada: string) => (palavra: string) =>
    palavra.startsWith(procurada) ? 0 : distancia(palavra, procurada) / procurada.length;
  const nomes = NOMES.map((nome) => ({
    nome,
    erro: Math.max(...procuradas.map((p) => Math.min(...palavras(nome).map(erro(p))))),
  }));
  const menor = Math.min(...nomes.map(({ erro }) => erro));
  if (menor > 1 / 3) return [];
  return nomes
    .filter(({ erro }) => erro === menor)
    .map(({ nome }) => nome)
    .slice(0, 8);
}
