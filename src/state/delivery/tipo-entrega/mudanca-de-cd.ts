import type { DialogConfig } from '@ui/dialog/dialog.service';

/** Before a cart or a purchase moves to another centre. */
export const MUDANCA_DE_CD: DialogConfig = {
  title: 'Atenção',
  subTitle:
    'A confirmação desta alteração pode acarretar em alterações nos preços dos produtos e na disponibilidade dos mesmos. Deseja continuar?',
  buttonConfirmText: 'Sim',
  buttonCancelText: 'Cancelar',
};
