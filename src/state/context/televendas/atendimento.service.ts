import { inject, Service } from '@angular/core';
import { texto } from '@core/html/texto';
import type { ClienteTelevendas, FilialTelevendas } from '@core/records/atendimento';
import { OPERADOR_FILIAL_KEY, Storage } from '@core/storage/storage';
import { Actions, ofType } from '@ngrx/effects';
import { DialogService } from '@ui/dialog/dialog.service';
import { MessageService } from '@ui/message/message.service';
import { firstValueFrom } from 'rxjs';
import { CdFacade } from '../centro-distribuicao/cd.facade';
import { CentroDistribuicaoActions } from '../centro-distribuicao/centro-distribuicao.actions';
import { FilialActions } from '../filial/filial.actions';
import { FilialFacade, isFilial } from '../filial/filial.facade';
import { LoadingFacade } from '../loading/loading.facade';
import { TelevendasFacade } from './televendas.facade';

/** How the wait for a branch's centre may end; the branch asks for it by itself. */
const CHEGOU = [
  CentroDistribuicaoActions.getCdPorIdSuccess,
  CentroDistribuicaoActions.setCentroDistribuicaoSelecionado,
] as const;
const FALHOU = [
  CentroDistribuicaoActions.getCdPorIdFailure,
  FilialActions.getFilialPorOrvalisFilialIdFailure,
] as const;

/** An operator begins to buy for somebody, at the branch that they have chosen. */
@Service()
export class AtendimentoService {
  private readonly actions$ = inject(Actions);
  private readonly televendasFacade = inject(TelevendasFacade);
  private readonly filialFacade = inject(FilialFacade);
  private readonly cdFacade = inject(CdFacade);
  private readonly loadingFacade = inject(LoadingFacade);
  private readonly dialogService = inject(DialogService);
  private readonly messageService = inject(MessageService);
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
    await this.esperar(this.televendasFacade.logarClienteTelevendas(cliente.id, filial.id));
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
    const resposta = firstValueFrom(this.actions$.pipe(ofType(...CHEGOU, ...FALHOU)));
    if (filial) this.cdFacade.getCentroDistribuicaoById(filial.centro_distribuicao_padrao_id);
    else this.filialFacade.getFilialPorOrvalisFilialId(Number(orvalis_filial_id));
    const { type } = await this.esperar(resposta);
    const temCd = CHEGOU.some((chegou) => chegou.type === type);
    // What came first was still the former branch's.
    if (temCd && !emUso()) return this.abrirFilial(escolhida);
    if (emUso()) this.storage.setItem(OPERADOR_FILIAL_KEY, String(orvalis_filial_id));
    this.faltaCd = !temCd && !!emUso();
    if (this.faltaCd) {
      this.messageService.openErrorMessage('Não foi possível abrir a loja da filial escolhida.', 2);
    }
    return temCd;
  }

  /** After a refusal the question is there again. */
  private async vincular(cliente: ClienteTelevendas, filial: FilialTelevendas) {
    while ((await this.confirmarVinculo(cliente, filial)) === 'sim') {
      const vinculo = this.televendasFacade.vincularFilial(cliente.id, filial.id);
      if (await this.esperar(vinculo)) return true;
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
  private async esperar<T>(resposta: Promise<T>): Promise<T> {
    this.loadingFacade.setLoading();
    const recebida = await resposta;
    this.loadingFacade.disableLoading();
    return recebida;
  }
}
