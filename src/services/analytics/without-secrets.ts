/**
 * An address as outsiders may see it: without the key of a link that sets a new password, and
 * without the query by which a telesales operator comes in.
 */
export function withoutSecrets(address: string) {
  return address
    .replace(/(clientes\/redefinirSenha\/)[^/?#]+/, '$1')
    .replace(/\?(?:[^#]*&)?token=.*/, '');
}
