import { TituloPagamento } from '@core/enums';
import type { FormaPagamento, GrupoPagamentos } from '@core/records/pagamento';

interface Oferta {
  online?: GrupoPagamentos;
  entrega?: GrupoPagamentos;
  /** Nothing can be paid online any more. */
  isBloqueado: boolean;
  /** An operator buys for the customer, who pays at the door whatever the method. */
  isTelevendas: boolean;
}

export interface Aba {
  /** "online" stands in for all that is paid online, when there is none. */
  id: TituloPagamento | 'online' | 'entrega';
  label: string;
  formas: FormaPagamento[];
}

export function abasDePagamento({ online, entrega, isBloqueado, isTelevendas }: Oferta): Aba[] {
  const tiposOnline = isBloqueado ? [] : tiposDe(online);
  const tiposEntrega = [...(isTelevendas ? tiposOnline : []), ...tiposDe(entrega)];
  const abasOnline = tiposOnline.map(({ titulo, label = '', disponiveis }) => ({
    id: titulo,
    label,
    formas: disponiveis,
  }));
  return [
    ...(abasOnline.length && !isTelevendas
      ? abasOnline
      : [{ id: 'online' as const, label: '', formas: [] }]),
    { id: 'entrega', label: '', formas: tiposEntrega.flatMap(({ disponiveis }) => disponiveis) },
  ];
}

/** The tab of the chosen method, or the first in which there is something to choose. */
export function abaInicial(abas: readonly Aba[], forma?: FormaPagamento | null): number {
  const daForma = abas.findIndex(({ formas }) => formas.some(({ id }) => id === forma?.id));
  if (daForma >= 0) return daForma;
  return Math.max(
    abas.findIndex(({ formas }) => formas.length),
    0,
  );
}

const tiposDe = (grupo?: GrupoPagamentos) =>
  grupo?.ativo ? grupo.tipos.filter(({ disponiveis }) => disponiveis.length) : [];
