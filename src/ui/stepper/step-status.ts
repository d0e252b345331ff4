import { StepperStatus } from '@core/enums';

/** Of one step, while another (or the same) is the active one. */
export function statusOf(step: number, active: number): StepperStatus {
  if (step < active) return StepperStatus.COMPLETED;
  return step === active ? StepperStatus.ACTIVE : StepperStatus.PENDING;
}
