/*
 * Asks the customer in a dialog whether an item may go and turns the answer into a boolean; the
 * removal itself is left to the caller.
 */
import { texto } from '@core/html/texto';
import type { DialogService } from '@ui/dialog/dialog.service';

/** Asks before something leaves the cart. */
export async function confirmarRemocao(
  dialogService: DialogService,
  nome: string,
  title = 'Deseja realmente remover o item?',
): Promise<boolean> {
  // The name passes through the texto tag, so markup in it shows as text.
  const answer = await dialogService.perguntar({
    title,
    subTitle: texto`${nome}`,
    buttonCancelText: 'Cancelar',
    buttonConfirmText: 'Remover item',
  });
  // Closing the dialog without an answer counts as a no.
  return answer === 'sim';
}
