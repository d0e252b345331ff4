import { FormaEntrega } from '@core/enums';
import type { Endereco } from '@core/records/cliente';
import type { CentroDistribuicao } from '@core/records/filial';

/** What the customer has picked and not yet confirmed. */
export interface Escolha {
  forma?: FormaEntrega;
  endereco?: Endereco;
  cd?: CentroDistribuicao;
}

/** What holds now, and what a change would touch. */
export interface SituacaoDaEntrega {
  forma: FormaEntrega;
  endereco: Endereco | null;
  cd: CentroDistribuicao;
  /** The centres that deliver to the address, picked or not; nothing while nobody knows. */
  cdsEntrega?: readonly CentroDistribuicao[];
  isVisitante: boolean;
  /** There is a cart or a purchase whose prices may change. */
  temCompra: boolean;
}

/** What is missing, what has to be asked, or "aplicar"; "sair" where nothing changes. */
export type Passo =
  | 'escolherEndereco'
  | 'escolherCdEntrega'
  | 'escolherCdRetirada'
  | 'lerQrCode'
  | 'confirmarEndereco'
  | 'confirmarCd'
  | 'sairDaLojaAutonoma'
  | 'aplicar'
  | 'sair';

/** `confirmou`: the customer insists; who just leaves and has changed nothing may go. */
export function proximoPasso(
  escolha: Escolha,
  situacao: SituacaoDaEntrega,
  confirmou: boolean,
): Passo {
  const forma = escolha.forma ?? situacao.forma;
  const mudouForma = forma !== situacao.forma;
  if (!confirmou && !mudouForma && !escolha.endereco && !escolha.cd) return 'sair';
  switch (forma) {
    case FormaEntrega.TIPO_AUTONOMA:
      return mudouForma && confirmou ? 'lerQrCode' : 'sair';
    case FormaEntrega.TIPO_RETIRADA:
      if (mudouForma && !escolha.cd) return 'escolherCdRetirada';
      return passoDoCd(escolha, situacao, mudouForma);
    case FormaEntrega.TIPO_ENTREGA:
      return passoDaEntrega(escolha, situacao, mudouForma);
  }
}

function passoDaEntrega(escolha: Escolha, situacao: SituacaoDaEntrega, mudouForma: boolean): Passo {
  const { cd, cdsEntrega } = situacao;
  const endereco = escolha.endereco ?? (mudouForma ? null : situacao.endereco);
  if (!endereco || cdsEntrega?.length === 0) return 'escolherEndereco';
  // The centre in use stays for the address in use, if it delivers there.
  const mantemCd = !escolha.endereco && (!cdsEntrega || cdsEntrega.some(({ id }) => id === cd.id));
  if (!escolha.cd && !mantemCd) return 'escolherCdEntrega';
  const mudouEndereco = !isMesmoEndereco(endereco, situacao.endereco);
  const mudouCd = !!escolha.cd && escolha.cd.id !== cd.id;
  if (mudouEndereco && !situacao.isVisitante && !mudouCd && !mudouForma) return 'confirmarEndereco';
  return passoDoCd(escolha, situacao, mudouForma || mudouEndereco);
}

function passoDoCd(
  { cd: novo }: Escolha,
  { cd, temCompra }: SituacaoDaEntrega,
  mudou: boolean,
): Passo {
  if (!novo || novo.id === cd.id) return mudou ? 'aplicar' : 'sair';
  if (cd.loja_autonoma) return 'sairDaLojaAutonoma';
  return temCompra ? 'confirmarCd' : 'aplicar';
}

/** All addresses of visitors have the same number. */
export const isMesmoEndereco = (a: Endereco | null | undefined, b: Endereco | null | undefined) =>
  !!a && !!b && a.id === b.id && a.cep === b.cep;
