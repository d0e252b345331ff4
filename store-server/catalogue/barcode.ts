/** Thirteen digits, the last one checks the others. */
export function codigoDeBarras(produtoId: number): string {
  const digitos = `78900000${produtoId}`;
  const soma = Array.from(digitos, Number).reduce(
    (s, digito, i) => s + digito * (i % 2 ? 3 : 1),
    0,
  );
  return `${digitos}${(10 - (soma % 10)) % 10}`;
}
