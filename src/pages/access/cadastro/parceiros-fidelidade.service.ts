/*
 * Goes through the configured partners one after the other and collects a yes or no under each
 * name. Some answers need no question: an inactive partner gets false, an active one without a
 * question true. The others are put to the customer in a dialog, and dismissing one drops the
 * answers gathered so far.
 */
import { inject, Service } from '@angular/core';
import type { ParceiroFidelidade } from '@core/records/filial';
import { FidelidadeFacade } from '@state/purchase/fidelidade/fidelidade.facade';
import { DialogService } from '@ui/dialog/dialog.service';
import { firstValueFrom } from 'rxjs';

/** Asks whether the new customer agrees to be known to the branch's loyalty partners. */
@Service()
export class ParceirosFidelidadeService {
  private readonly fidelidadeFacade = inject(FidelidadeFacade);
  private readonly dialogService = inject(DialogService);

  /** The answer for each partner; nothing when the customer has dismissed a question. */
  async generateUserExports(): Promise<Record<string, boolean> | undefined> {
    // Takes the first value the store gives. When that is null the result is an empty object,
    // which is not the same as a dismissed question.
    const parceiros = await firstValueFrom(this.fidelidadeFacade.fidelidadeConfiguracoes$);
    const userExport: Record<string, boolean> = {};
    for (const [nome, parceiro] of Object.entries(parceiros ?? {})) {
      // Three outcomes: true, false, and undefined for a dismissed dialog. Waiting inside the loop
      // keeps the dialogs from opening on top of each other.
      const aceito = !!parceiro?.ativo && (await this.perguntar(parceiro));
      if (aceito === undefined) return undefined;
      userExport[nome] = aceito;
    }
    return userExport;
  }

  private async perguntar(parceiro: ParceiroFidelidade) {
    const texto = parceiro.texto_confirmacao_cadastro;
    if (parceiro.confirmacao_cadastro !== '1' || !texto) return true;
    const resposta = await this.dialogService.perguntar(
      {
        title: 'Aceitar parceiro fidelidade',
        subTitle: texto,
        buttonConfirmText: 'Aceitar',
        buttonCancelText: 'Recusar',
      },
      { esperarSair: true },
    );
    return resposta === 'fechou' ? undefined : resposta === 'sim';
  }
}
