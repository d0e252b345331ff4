import type { StepperDesktopStep } from '@ui/stepper-desktop/stepper-desktop.component';
import { statusOf } from '@ui/stepper/step-status';

const PASSOS = ['Entrega', 'Pagamento', 'Revisão'] as const;

/** The way to the order in a wide window, as far as the customer has come. */
export function passosCheckout(atual: (typeof PASSOS)[number]): StepperDesktopStep[] {
  const ativo = PASSOS.indexOf(atual);
  return PASSOS.map((title, i) => ({ title, link: '', status: statusOf(i, ativo) }));
}
