/** Inside `redirectTo` an address is encoded, once or more often. */
const SLASH = '(?:/|%(?:25)*2F)';
const END = '(?:[/?#&]|%(?:25)*(?:2F|3F|23|26))';

/** Whoever knows what follows may set a password, or use somebody's list. */
const KEYS = new RegExp(
  `((?:clientes${SLASH}redefinirSenha|compartilhar-lista)${SLASH})(?:(?!${END}).)+`,
  'gi',
);

/**
 * An address as outsiders may see it: without the key of a link that sets a new password or invites
 * to a list, and without the query by which a telesales operator comes in.
 */
export function withoutSecrets(address: string) {
  return address.replace(KEYS, '$1').replace(/\?(?:[^#]*&)?token=.*/, '');
}
