import { computed, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { CdFacade } from '@state/context/centro-distribuicao/cd.facade';
import { CepFacade } from '@state/context/cep/cep.facade';
import { ClienteFacade } from '@state/context/cliente/cliente.facade';
import { EnderecoFacade } from '@state/delivery/endereco/endereco.facade';
import { TipoEntregaFacade } from '@state/delivery/tipo-entrega/tipo-entrega.facade';

/** Where the purchase goes, or where it is picked up. To be called where injection is possible. */
export function lugarDaCompra() {
  const cdFacade = inject(CdFacade);
  const isLogged = toSignal(inject(ClienteFacade).isLogged$);
  const isEntrega = toSignal(inject(TipoEntregaFacade).isEntrega$);
  const isLojaAutonoma = toSignal(cdFacade.isLojaAutonoma$);
  const enderecoRetirada = toSignal(cdFacade.enderecoRetiradaCdSelecionado$);
  const enderecoEntrega = toSignal(inject(EnderecoFacade).enderecoEntrega$);
  const enderecoDoCep = toSignal(inject(CepFacade).enderecoDoCepFormatado$);

  /** Nothing can be delivered to a visitor of whom no address is known. */
  const isRetirada = computed(() => !isEntrega() || (!isLogged() && !enderecoDoCep()));
  const endereco = computed(() => {
    if (isRetirada() || isLojaAutonoma()) return enderecoRetirada()?.endereco_formatado;
    return isLogged() ? enderecoEntrega()?.endereco_formatado : enderecoDoCep();
  });
  return { isRetirada, isLojaAutonoma, endereco };
}
