import { inject, Service } from '@angular/core';
import { TipoExibicaoRetirada } from '@core/enums';
import type { Endereco } from '@core/records/cliente';
import type { CentroDistribuicao } from '@core/records/filial';
import { Actions, ofType } from '@ngrx/effects';
import { Store } from '@ngrx/store';
import { CentroDistribuicaoService } from '@services/store/centro-distribuicao.service';
import { ask } from '@state/base/ask';
import { combineLatest, filter, map } from 'rxjs';
import { CompraEmProcessoFacade } from '../compra-em-processo/compra-em-processo.facade';
import { FilialFacade } from '../filial/filial.facade';
import { CentroDistribuicaoActions } from './centro-distribuicao.actions';
import { CentroDistribuicaoSelectors as selectors } from './centro-distribuicao.selectors';

/** The distribution centre whose prices and stock are shown. */
@Service()
export class CdFacade {
  private readonly store = inject(Store);
  private readonly actions$ = inject(Actions);
  private readonly centroDistribuicaoService = inject(CentroDistribuicaoService);
  private readonly compraFacade = inject(CompraEmProcessoFacade);

  /** Only a selected centre. */
  readonly cd$ = this.store.select(selectors.getCdSelecionado).pipe(filter((cd) => cd !== null));
  /** No centre is selected, and the one that was asked for could not be had. */
  readonly indisponivel$ = this.store.select(selectors.isCdIndisponivel);
  readonly loading$ = this.store.select(selectors.isLoading);
  readonly isLoaded$ = this.store.select(selectors.isLoaded);
  readonly error$ = this.store.select(selectors.getError);
  readonly todosCds$ = this.store.select(selectors.getCentrosDistribuicao);
  readonly cdConfirmado$ = this.store.select(selectors.isConfirmado);
  readonly possuiLojaAutonoma$ = this.store.select(selectors.possuiLojaAutonoma);
  readonly isLojaAutonoma$ = this.store.select(selectors.isLojaAutonoma);
  readonly enderecoRetiradaCdSelecionado$ = this.cd$.pipe(map(enderecoRetirada));

  /** What nearly every request for products, cart and checkout is made for. */
  readonly filialECdSelecionado$ = combineLatest([inject(FilialFacade).filial$, this.cd$]);

  readonly migrarCDResponseSuccess$ = this.actions$.pipe(
    ofType(CentroDistribuicaoActions.migrarCdSuccess),
  );
  readonly setCentroDistribuicaoDoCarrinhoSuccess$ = this.actions$.pipe(
    ofType(CentroDistribuicaoActions.setCentroDistribuicaoDoCarrinhoSuccess),
  );

  /** Without a postcode: all centres where a purchase can be picked up. */
  getCentroDistribuicaoRetirada(cep?: string) {
    this.store.dispatch(CentroDistribuicaoActions.getCdsRetirada({ cep }));
  }

  /** The centres that deliver to a postcode; the answer is the caller's alone. */
  getCentroDistribuicaoEntrega(filialId: number, cep: string) {
    return this.centroDistribuicaoService.getCdsEntrega(filialId, cep);
  }

  /**
   * Moves the customer's cart, if the back end agrees. A refusal is told where it arrives. A purchase
   * in progress ends first: it goes where it was made for, and comes from there.
   */
  async migrarCentroDistribuicao(cdAtualId: number, novoCd: CentroDistribuicao): Promise<boolean> {
    if (!(await this.compraFacade.encerrarCompra())) return false;
    const comando = CentroDistribuicaoActions.migrarCd({ cdAtualId, novoCd });
    const { answer } = await ask(this.store, comando, CentroDistribuicaoActions.migrarCdSuccess);
    return !!answer;
  }

  getCentroDistribuicaoById(cdId: number) {
    this.store.dispatch(CentroDistribuicaoActions.getCdPorId({ cdId }));
  }

  setCentroDistribuicaoSelecionado(cd: CentroDistribuicao) {
    this.store.dispatch(CentroDistribuicaoActions.setCentroDistribuicaoSelecionado({ cd }));
  }

  confirmarCd() {
    this.store.dispatch(CentroDistribuicaoActions.confirmarCd());
  }

  validarCentroDistribuicaoAutonomo(cdId: number) {
    this.store.dispatch(CentroDistribuicaoActions.validarCentroDistribuicaoAutonomo({ cdId }));
  }

  setCentroDistribuicaoDoCarrinho(cdId: number) {
    this.store.dispatch(CentroDistribuicaoActions.setCentroDistribuicaoDoCarrinho({ cdId }));
  }
}

/** The centre as an address of the customer's, named by what its card shows. */
function enderecoRetirada(cd: CentroDistribuicao): Endereco | null {
  const { endereco, observacao_retirada, tipo_exibicao_retirada } = cd;
  const titulo = {
    [TipoExibicaoRetirada.ENDERECO]: `${endereco.logradouro}, ${endereco.numero}`,
    [TipoExibicaoRetirada.OBSERVACAO]: observacao_retirada,
    [TipoExibicaoRetirada.NENHUM]: null,
  }[tipo_exibicao_retirada];
  if (titulo == null) return null;
  return {
    ...endereco,
    id: 0,
    titulo,
    endereco_formatado: titulo,
    sigla: endereco.estado,
    referencia: '',
    principal: false,
    desativado: false,
  };
}
