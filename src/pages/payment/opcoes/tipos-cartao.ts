import { TituloPagamento } from '@core/enums';

/** The kinds of cards that can be typed, by their name in the address of the card page. */
export const TIPOS_CARTAO = [
  {
    tipo: 'Pre',
    titulo: TituloPagamento.CREDITO,
    label: 'Cartão de Crédito',
    icon: 'icon-credit_card',
  },
  {
    tipo: 'privateLabel',
    titulo: TituloPagamento.CARTAO_DA_LOJA,
    label: 'Cartão da Loja',
    icon: 'icon-credit_card',
  },
  {
    tipo: 'ref',
    titulo: TituloPagamento.VOUCHER,
    label: 'Cartão Alimentação/Refeição',
    icon: 'icon-fastfood',
  },
] as const;

export type TipoCartao = (typeof TIPOS_CARTAO)[number]['tipo'];

export const tipoCartao = (nome: string | null) => TIPOS_CARTAO.find(({ tipo }) => tipo === nome);
