import { computed, effect, inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import type { FormControl } from '@angular/forms';
import { onlyDigits } from '@core/text/input-masks';
import { CompraEmProcessoFacade } from '@state/context/compra-em-processo/compra-em-processo.facade';
import { PagamentoService } from '@state/purchase/pagamento/pagamento.service';
import { FormField, OBRIGATORIO } from '@ui/form-fields/form-field';
import { filter } from 'rxjs';

/** The code on the back of a card. */
export const CAMPO_CVV: FormField = {
  control: 'cc_cvv',
  label: 'CVV*',
  type: 'tel',
  autocomplete: 'cc-csc',
  maxLength: 4,
  format: onlyDigits,
  messages: { minlength: 'CVV inválido', ...OBRIGATORIO },
};

/**
 * Has the field and the purchase name the same number of parts, whichever of them changes, and gives
 * that of the purchase. To be called where injection is possible.
 */
export function ligarParcelas(campo: FormControl<string>) {
  const compraFacade = inject(CompraEmProcessoFacade);
  const { conta } = inject(PagamentoService);
  const parcelas = computed(() => String(conta()?.parcelas ?? 1));
  effect(() => campo.setValue(parcelas()));
  campo.valueChanges
    .pipe(
      filter((escolha) => escolha !== parcelas()),
      takeUntilDestroyed(),
    )
    .subscribe((escolha) => compraFacade.updateParcelas(Number(escolha)));
  return parcelas;
}
