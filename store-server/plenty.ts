/** Longer than anybody has planned for, with a word that fills a line. */
const NAME = ' inconstitucionalissimamente comprido, do qual ninguém mais se esquece';
const NAMES = /^(descricao|nome|titulo|subtitulo)$/;
const WIDE = `<pre>${'Valor energético 120 kcal '.repeat(8)}</pre>`;
const DIGITS = /^(cpf|cnpj|cep|telefone_celular|telefone_fixo)$/;

const MANY = 12;
const LISTS = /^(banners|slides|cartoes)$|\/enderecos\.data$/;

/** Branches and customers who have more of everything: the value with long names and lists. */
export function withPlenty(value: unknown, name: string): unknown {
  const key = name.slice(name.lastIndexOf('.') + 1);
  if (Array.isArray(value)) {
    const items = value.map((item) => withPlenty(item, name));
    return items.length && (LISTS.test(key) || LISTS.test(name)) ? repeated(items) : items;
  }
  if (value && typeof value === 'object') {
    return Object.fromEntries(
      Object.entries(value).map(([key, field]) => [key, withPlenty(field, `${name}.${key}`)]),
    );
  }
  if (typeof value !== 'string' || !value) return value;
  // Small letters begin a word that the program goes by.
  if (NAMES.test(key) && value[0] !== value[0].toLowerCase()) return value + NAME;
  if (key === 'informacoes') return value + WIDE;
  return DIGITS.test(key) ? Number(value) : value;
}

const repeated = (items: unknown[]) =>
  Array.from({ length: Math.max(items.length, MANY) }, (_, i) => {
    const item = items[i % items.length] as { id: number };
    return i < items.length ? item : { ...item, id: item.id + 100_000 * i };
  });
