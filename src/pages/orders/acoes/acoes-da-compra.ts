import { CompraStatus } from '@core/enums';
import type { IconName } from '@core/icons';
import { isEnderecoWeb } from '@core/navigation/endereco-externo';
import type { Compra } from '@core/records/compra';

export type AcaoDaCompra = 'repetir' | 'trocar' | 'pagar' | 'cancelar';

interface Regra {
  readonly icon: `icon-${IconName}`;
  /** Of the icon. */
  readonly cor?: string;
  /** One of them is enough. */
  readonly permissoes: readonly (keyof Compra)[];
}

const REGRAS: Readonly<Record<AcaoDaCompra, Regra>> = {
  repetir: { icon: 'icon-shopping_basket', permissoes: ['comprar_novamente'] },
  trocar: { icon: 'icon-compare_arrows', permissoes: ['efetuar_troca', 'efetuar_devolucao'] },
  pagar: {
    icon: 'icon-check',
    cor: 'var(--orv-color-success-main)',
    permissoes: ['concluir_compra'],
  },
  cancelar: {
    icon: 'icon-close',
    cor: 'var(--orv-color-error-main)',
    permissoes: ['efetuar_cancelamento'],
  },
};

export interface OpcaoDaCompra extends Regra {
  readonly acao: AcaoDaCompra;
  readonly label: string;
}

/** What a screen offers, in its own words and its own order. */
export const opcoesDaCompra = (
  ...labels: readonly (readonly [AcaoDaCompra, string])[]
): readonly OpcaoDaCompra[] => labels.map(([acao, label]) => ({ acao, label, ...REGRAS[acao] }));

export const podeFazer = (compra: Compra, { permissoes }: Regra) =>
  permissoes.some((permissao) => compra[permissao]);

const A_CAMINHO: readonly CompraStatus[] = [
  CompraStatus.EM_ENTREGA,
  CompraStatus.AGUARDANDO_CHECK_OUT,
];

/** Where the delivery of an order can be followed. The address comes from outside the shop. */
export function enderecoDeRastreio({ compra_status_id, track }: Compra): string | null {
  return A_CAMINHO.includes(compra_status_id) && isEnderecoWeb(track) ? track : null;
}
