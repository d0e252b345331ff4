/*
 * Puts the question before a cart is emptied, worded by window width, and turns the dialog's
 * answer into a boolean.
 */
import type { DialogConfig, DialogService } from '@ui/dialog/dialog.service';

const PERGUNTA: Record<'desktop' | 'mobile', DialogConfig> = {
  desktop: {
    title: 'Limpar produtos do carrinho',
    subTitle: 'Tem certeza que deseja remover todos os produtos do seu carrinho?',
  },
  mobile: { title: 'Deseja remover todos os itens?' },
};

/** Asks before the whole cart is emptied. */
export async function confirmarLimpeza(dialogService: DialogService, isDesktop: boolean) {
  const resposta = await dialogService.perguntar({
    ...PERGUNTA[isDesktop ? 'desktop' : 'mobile'],
    buttonCancelText: 'Cancelar',
    buttonConfirmText: 'Limpar carrinho',
  });
  // Anything but 'sim' keeps the cart, a dialog that was merely closed included.
  return resposta === 'sim';
}
