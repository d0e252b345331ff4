import { StepperStatus } from '@core/enums';
import type { StepperDesktopStep } from '@ui/stepper-desktop/stepper-desktop.component';

const PASSOS = ['Entrega', 'Pagamento', 'Revisão'] as const;

/** The way to the order in a wide window, as far as the customer has come. */
export function passosCheckout(atual: (typeof PASSOS)[number]): StepperDesktopStep[] {
  const { COMPLETED, ACTIVE, PENDING } = StepperStatus;
  const ativo = PASSOS.indexOf(atual);
  return PASSOS.map((title, i) => ({
    title,
    link: '',
    status: i < ativo ? COMPLETED : i === ativo ? ACTIVE : PENDING,
  }));
}
