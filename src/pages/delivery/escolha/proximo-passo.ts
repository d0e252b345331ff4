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
export interface Situacao {
  forma: FormaEntrega;
  endereco: Endereco | null;
  cd: CentroDistribuicao;
  /** Those that deliver to the address, picked or not; nothing while nobody knows. */
  lojas?: readonly CentroDistribuicao[];
  isLogged: boolean;
  /** There is a cart or a purchase whose prices may change. */
  temCompra: boolean;
}

/** What is missing, what has to be asked, or "aplicar"; "sair" where nothing changes. */
export type Passo =
  | 'escolherEndereco'
  | 'escolherLoja'
  | 'escolherLojaRetirada'
  | 'lerQrCode'
  | 'confirmarEndereco'
  | 'confirmarLoja'
  | 'sairDaLojaAutonoma'
  | 'aplicar'
  | 'sair';

/** `confirmou`: the customer insists; who just leaves and has changed nothing may go. */
export function proximoPasso(escolha: Escolha, situacao: Situacao, confirmou: boolean): Passo {
  const forma = escolha.forma ?? situacao.forma;
  const mudouForma = forma !== situacao.forma;
  if (!confirmou && !mudouForma && !escolha.endereco && !escolha.cd) return 'sair';
  switch (forma) {
    case FormaEntrega.TIPO_AUTONOMA:
      return mudouForma && confirmou ? 'lerQrCode' : 'sair';
    case FormaEntrega.TIPO_RETIRADA:
      if (mudouForma && !escolha.cd) return 'escolherLojaRetirada';
      return passoDaLoja(escolha, situacao, mudouForma);
    case FormaEntrega.TIPO_ENTREGA:
      return passoDaEntrega(escolha, situacao, mudouForma);
  }
}

function passoDaEntrega(escolha: Escolha, situacao: Situacao, mudouForma: boolean): Passo {
  const { cd, lojas } = situacao;
  const endereco = escolha.endereco ?? (mudouForma ? null : situacao.endereco);
  if (!endereco || lojas?.length === 0) return 'escolherEndereco';
  // The centre in use stays for the address in use, if it delivers there.
  const mantemLoja = !escolha.endereco && (!lojas || lojas.some(({ id }) => id === cd.id));
  if (!escolha.cd && !mantemLoja) return 'escolherLoja';
  const mudouEndereco = !isMesmoEndereco(endereco, situacao.endereco);
  const mudouLoja = !!escolha.cd && escolha.cd.id !== cd.id;
  if (mudouEndereco && situacao.isLogged && !mudouLoja && !mudouForma) return 'confirmarEndereco';
  return passoDaLoja(escolha, situacao, mudouForma || mudouEndereco);
}

function passoDaLoja({ cd: novo }: Escolha, { cd, temCompra }: Situacao, mudou: boolean): Passo {
  if (!novo || novo.id === cd.id) return mudou ? 'aplicar' : 'sair';
  if (cd.loja_autonoma) return 'sairDaLojaAutonoma';
  return temCompra ? 'confirmarLoja' : 'aplicar';
}

/** All addresses of visitors have the same number. */
export const isMesmoEndereco = (a: Endereco | null | undefined, b: Endereco | null | undefined) =>
  !!a && !!b && a.id === b.id && a.cep === b.cep;
