/** A piece of an address that is encoded already. */
class Encoded {
  constructor(readonly text: string) {}
}

type Value = string | number | null | undefined | Encoded;

/** ":" means nothing in a path, and dates go to the services as they are. */
const encode = (value: Value) =>
  value instanceof Encoded ? value.text : encodeURIComponent(value ?? '').replaceAll('%3A', ':');

/**
 * Builds the path of a request. Every inserted value is encoded here and nowhere else, so that
 * whatever a customer types or an address carries stays one piece of the path.
 */
export function path(texts: TemplateStringsArray, ...values: Value[]): string {
  return texts.reduce((path, text, i) => path + encode(values[i - 1]) + text);
}

/** Ids joined by ",". */
export const ids = (list: readonly (string | number)[]) => new Encoded(list.map(encode).join(','));

/**
 * A ready filter text such as `marca=12,40&orderby=produto.preco:asc`. The signs that hold it
 * together stay: "&" where a name follows, the first "=" of each pair, "," and ":".
 */
export const filter = (text: string) =>
  new Encoded(
    text
      .split(/&(?=[^&=]+=)/)
      .map((pair) => encode(pair).replace('%3D', '=').replaceAll('%2C', ','))
      .join('&'),
  );

/** A filter as the end of an address, behind "&" or "?"; nothing when there is none. */
export const optional = (sign: '&' | '?', text: string) =>
  new Encoded(text && sign + filter(text).text);

/** Words of a search, joined by "+". */
export const words = (term: string) => new Encoded(term.split('+').map(encode).join('+'));
