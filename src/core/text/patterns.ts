const CELULAR = String.raw`(^\([1-9]\d\)\s9\s?\d{4}-\d{4}$)`;
const TELEFONE = String.raw`(^\([1-9]\d\)\s?\d{4}-\d{4}$)`;
const EMAIL = String.raw`(^[a-zA-Z0-9_.+-]+@[a-zA-Z0-9-]+\.[a-zA-Z0-9-.]+$)`;
const CPF = String.raw`(^\d{3}.\d{3}.\d{3}-\d{2}$)`;
const CNPJ = String.raw`(^\d{2}.\d{3}.\d{3}\/\d{4}-\d{2}$)`;

/** For `Validators.pattern`, on values that keep the punctuation of their mask. */
export const ValidationPatterns = {
  CELULAR,
  TELEFONE,
  EMAIL,
  CPF,
  EMAIL_CPF_CNPJ: [EMAIL, CPF, CNPJ].join('|'),
  EMAIL_TELEFONE_CELULAR: [EMAIL, TELEFONE, CELULAR].join('|'),
  CPF_CNPJ: [CNPJ, CPF].join('|'),
} as const;

/** Routes on which product cards neither say that a product is sponsored nor report views of it. */
export const ROTAS_SEM_PATROCINADO =
  /^(\/produto\/.*|.*(minhas-listas|colecoes|receita|mais-vendidos))/;
