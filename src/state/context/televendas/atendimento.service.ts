import { inject, Service } from '@angular/core';
import { texto } from '@core/html/texto';
import type { ClienteTelevendas, FilialTelevendas } from '@core/records/atendimento';
import { OPERADOR_FILIAL_KEY, Storage } from '@core/storage/storage';
import { Actions, ofType } from '@ngrx/effects';
import type { ActionCreator } from '@ngrx/store';
import { DialogService } from '@ui/dialog/dialog.service';
import { firstValueFrom, map, merge } from 'rxjs';
import { CdFacade } from '../centro-distribuicao/cd.facade';
import { CentroDistribuicaoActions } from '../centro-distribuicao/centro-distribuicao.actions';
import { ClienteActions } from '../cliente/cliente.actions';
import { FilialActions } from '../filial/filial.actions';
import { FilialFacade, isFilial } from '../filial/filial.facade';
import { LoadingFacade } from '../loading/loading.facade';
import { TelevendasActions } from './televendas.actions';
import { TelevendasFacade } from './televendas.facade';

/** What a request may end with. */
interface Respostas {
  sim: readonly ActionCreator[];
  nao: readonly ActionCreator[];
}

/** A branch asks for its centre by itself. */
const CD: Respostas = {
  sim: [
    CentroDistribuicaoActions.getCdPorIdSuccess,
    CentroDistribuicaoActions.setCentroDistribuicaoSelecionado,
  ],
  nao: [
    CentroDistribuicaoActions.getCdPorIdFailure,
    FilialActions.getFilialPorOrvalisFilialIdFailure,
  ],
};
const VINCULO: Respostas = {
  sim: [TelevendasActions.vincularFilialSuccess],
  nao: [TelevendasActions.vincularFilialFailure],
};
const LOGIN: Respostas = {
  sim: [ClienteActions.loginSuccess],
  nao: [TelevendasActions.logarFailure],
};

/** An operator begins to buy for somebody, at the branch that they have chosen. */
@Service()
export class AtendimentoService {
  private readonly actions$ = inject(Actions);
  private readonly televendasFacade = inject(TelevendasFacade);
  private readonly filialFacade = inject(FilialFacade);
  private readonly cdFacade = inject(CdFacade);
  private readonly loadingFacade = inject(LoadingFacade);
  private readonly dialogService = inject(DialogService);
  private readonly storage = inject(Storage);

  /** The branch came without its centre: the one on show is still the former branch's. */
  private faltaCd = false;

  /** A login settles the customer's cart, so that the branch and its centre stand before it. */
  async selectClienteTelevenda(cliente: ClienteTelevendas, filial: FilialTelevendas) {
    const isVinculado = cliente.filiais.some(
      ({ _joinData }) => String(_joinData.filial_id) === String(filial.id),
    );
    if (!isVinculado && !(await this.vincular(cliente, filial))) return;
    if (!(await this.abrirFilial(filial))) return;
    await this.pedir(LOGIN, () =>
      this.televendasFacade.logarClienteTelevendas(cliente.id, filial.id),
    );
  }

  /** True once the shop shows the branch, with the centre that it begins with. */
  async abrirFilial(escolhida: FilialTelevendas): Promise<boolean> {
    const { orvalis_filial_id } = escolhida;
    const emUso = () => {
      const { filial } = this.filialFacade;
      return filial && isFilial(filial, orvalis_filial_id) ? filial : undefined;
    };
    const filial = emUso();
    if (filial && !this.faltaCd) return true;
    const temCd = await this.pedir(CD, () => {
      if (filial) this.cdFacade.getCentroDistribuicaoById(filial.centro_distribuicao_padrao_id);
      else this.filialFacade.getFilialPorOrvalisFilialId(Number(orvalis_filial_id));
    });
    // What came first was still the former branch's.
    if (temCd && !emUso()) return this.abrirFilial(escolhida);
    if (emUso()) this.storage.setItem(OPERADOR_FILIAL_KEY, String(orvalis_filial_id));
    this.faltaCd = !temCd && !!emUso();
    return temCd;
  }

  /** After a refusal the question is there again. */
  private async vincular(cliente: ClienteTelevendas, filial: FilialTelevendas) {
    while ((await this.confirmarVinculo(cliente, filial)) === 'sim') {
      const isVinculado = await this.pedir(VINCULO, () =>
        this.televendasFacade.vincularFilial(cliente.id, filial.id),
      );
      if (isVinculado) return true;
    }
    return false;
  }

  private confirmarVinculo({ nome, sobrenome }: ClienteTelevendas, filial: FilialTelevendas) {
    return this.dialogService.perguntar({
      title: 'Cliente não vinculado',
      subTitle: texto`O cliente ${nome} ${sobrenome} não está vinculado à filial <b>${filial.nome}</b>. Deseja vincular e iniciar a compra?`,
      buttonConfirmText: 'Confirmar',
    });
  }

  /** Nothing else can be pressed until the answer is there. */
  private async pedir({ sim, nao }: Respostas, enviar: () => void): Promise<boolean> {
    this.loadingFacade.setLoading();
    const resposta = firstValueFrom(
      merge(
        this.actions$.pipe(
          ofType(...sim),
          map(() => true),
        ),
        this.actions$.pipe(
          ofType(...nao),
          map(() => false),
        ),
      ),
    );
    enviar();
    const deuCerto = await resposta;
    this.loadingFacade.disableLoading();
    return deuCerto;
  }
}
