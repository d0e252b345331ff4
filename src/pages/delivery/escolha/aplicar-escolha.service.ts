import { inject, Service, signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { FormaEntrega } from '@core/enums';
import type { CentroDistribuicao, ConsultaCep } from '@core/records/filial';
import { CdFacade } from '@state/context/centro-distribuicao/cd.facade';
import { CepFacade } from '@state/context/cep/cep.facade';
import { ClienteFacade } from '@state/context/cliente/cliente.facade';
import { CompraEmProcessoFacade } from '@state/context/compra-em-processo/compra-em-processo.facade';
import { EnderecoFacade } from '@state/delivery/endereco/endereco.facade';
import { TipoEntregaFacade } from '@state/delivery/tipo-entrega/tipo-entrega.facade';
import type { Escolha } from './proximo-passo';

/** Makes a choice count, for the cart as well as for the purchase that it becomes. */
@Service()
export class AplicarEscolhaService {
  private readonly cdFacade = inject(CdFacade);
  private readonly cepFacade = inject(CepFacade);
  private readonly compraFacade = inject(CompraEmProcessoFacade);
  private readonly enderecoFacade = inject(EnderecoFacade);
  private readonly tipoEntregaFacade = inject(TipoEntregaFacade);
  private readonly isVisitante = toSignal(inject(ClienteFacade).isVisitante$);
  private readonly compra = toSignal(this.compraFacade.compraEmProcesso$);
  private readonly aplicando = signal(false);

  /** The back end is being asked whether it agrees. */
  readonly isAplicando = this.aplicando.asReadonly();

  /** The back end agrees first: a refused change leaves all as it was. Tells whether it counts. */
  async aplicar(
    { forma, endereco, cd }: Escolha,
    cdAtual: CentroDistribuicao,
    consulta?: ConsultaCep,
  ): Promise<boolean> {
    this.aplicando.set(true);
    const mudaCd = !!cd && cd.id !== cdAtual.id;
    const aceitou = await (mudaCd
      ? this.cdFacade.migrarCentroDistribuicao(cdAtual.id, cd)
      : this.encerrarCompra());
    this.aplicando.set(false);
    if (!aceitou) return false;
    if (endereco && this.isVisitante()) this.enderecoFacade.setEnderecoCep(endereco);
    else if (endereco) this.enderecoFacade.escolherEnderecoEntrega(endereco);
    if (endereco && consulta) this.cepFacade.setConsulta(endereco.cep, consulta);
    this.tipoEntregaFacade.setFormaEntrega(forma === FormaEntrega.TIPO_ENTREGA);
    this.cdFacade.confirmarCd();
    return true;
  }

  /** A purchase in progress goes on to its own address, whatever is chosen: it has to end. */
  private async encerrarCompra() {
    return !this.compra() || this.compraFacade.encerrarCompra();
  }
}
