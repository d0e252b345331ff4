/** Of all fields. */
const MISSING = 0.04;

/** Without these there is no shop to open. */
const NEEDED = [
  /aplicativos\/\d+ data(\.aplicativo(\.filiais(\.0\.id)?)?)?$/,
  /omnichannel\/\d+ data(\.filial(\.(id|centro_distribuicao_padrao_id))?)?$/,
  /centros_distribuicoes\/\d+ data(\.id)?$/,
  /(auth\/loja\/login|sessao_cliente) data/,
];

/** From 0 to 1. Whether a field is missing depends on the seed and its name, not on the order of calls. */
function chance(text: string) {
  let hash = 2166136261;
  for (const character of text) hash = Math.imul(hash ^ character.charCodeAt(0), 16777619);
  hash = Math.imul(hash ^ (hash >>> 15), 2246822507);
  hash = Math.imul(hash ^ (hash >>> 13), 3266489909);
  return ((hash ^ (hash >>> 16)) >>> 0) / 2 ** 32;
}

/** The value without some of its fields, and with null in others. */
export function withHoles(value: unknown, name: string, seed: number): unknown {
  if (!value || typeof value !== 'object') return value;
  const holed = Object.entries(value).flatMap(([key, field]) => {
    const path = name + key;
    const luck = NEEDED.some((needed) => needed.test(path)) ? 1 : chance(`${seed} ${path}`);
    if (luck < MISSING / 2 && !Array.isArray(value)) return [];
    return [[key, luck < MISSING ? null : withHoles(field, `${path}.`, seed)]];
  });
  return Array.isArray(value) ? holed.map(([, item]) => item) : Object.fromEntries(holed);
}
