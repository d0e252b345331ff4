/*
 * Postcode form and result list of the freight simulator. It holds only the state of its two
 * forms; results, loading and failure arrive as inputs, and searches, clearing and filter choices
 * leave as outputs for the parent to carry out. The parent resets its own filter on a search, so
 * calcular and limpar reset the pills here to keep both sides alike.
 */
import { I18nPluralPipe } from '@angular/common';
import { Component, ElementRef, inject, input, output, viewChild } from '@angular/core';
import { FormControl, FormGroup, ReactiveFormsModule, Validators } from '@angular/forms';
import { ValorFretePipe } from '@core/format/pagamento.pipes';
import type { TipoEntrega } from '@core/records/entrega';
import { ENVIRONMENT } from '@core/settings/environment';
import { InputMasks } from '@core/text/input-masks';
import { ButtonComponent } from '@ui/button/button.component';
import { CheckboxPillComponent } from '@ui/checkbox/checkbox-pill.component';
import { FieldComponent } from '@ui/field/field.component';
import { provideMasks } from '@ui/field/provide-masks';
import { textControl } from '@ui/form-fields/form-field';
import { SelectableCardSkeletonComponent } from '@ui/selectable-card/selectable-card-skeleton.component';
import { SelectableCardComponent } from '@ui/selectable-card/selectable-card.component';
import { FalhaComponent } from '@widgets/listing/falha.component';
import { NgxMaskDirective } from 'ngx-mask';

/** What to show. With both or none of them everything is shown. */
export interface FiltroFrete {
  entrega: boolean;
  retirada: boolean;
}

/**
 * nonNullable makes reset() return the pill to false instead of null, which keeps the form's value
 * a valid FiltroFrete.
 */
const pill = () => new FormControl(false, { nonNullable: true });

@Component({
  selector: 'orv-simular-frete',
  imports: [
    ButtonComponent,
    CheckboxPillComponent,
    FalhaComponent,
    FieldComponent,
    I18nPluralPipe,
    NgxMaskDirective,
    ReactiveFormsModule,
    SelectableCardComponent,
    SelectableCardSkeletonComponent,
    ValorFretePipe,
  ],
  templateUrl: './simular-frete.component.html',
  styleUrl: './simular-frete.component.scss',
  providers: [provideMasks()],
})
export class SimularFreteComponent {
  readonly tiposEntregas = input<readonly TipoEntrega[]>([]);
  readonly hasFilters = input(false);
  readonly isLoading = input(false);
  /** The last search has come to nothing. */
  readonly semResposta = input(false);
  readonly isDesktop = input(false);
  readonly isMobile = input(false);

  readonly confirm = output<string>();
  readonly btnLimpar = output();
  readonly btnFiltrarTiposEntrega = output<FiltroFrete>();

  /**
   * Needed to move the focus from code. Being required, it may be read only once the view exists,
   * which holds for the click and submit handlers below.
   */
  private readonly campo = viewChild.required<ElementRef<HTMLInputElement>>('campo');

  /**
   * Validators.minLength lets an empty value pass, so required has to stand beside it.
   */
  protected readonly form = new FormGroup({
    cep: textControl(Validators.required, Validators.minLength(8)),
  });
  protected readonly formFilter = new FormGroup({ entrega: pill(), retirada: pill() });

  protected readonly buscaCepUrl = inject(ENVIRONMENT).buscaCepUrl;
  protected readonly mascara = InputMasks.CEP;
  /**
   * Plural map for I18nPluralPipe, which puts the number in place of the #: 1 gives "Limite de 1
   * item", 3 gives "Limite de 3 itens".
   */
  protected readonly limites = { '=1': 'Limite de # item', other: 'Limite de # itens' };

  /**
   * Touching all controls first brings out the error of a field the customer never entered. An
   * invalid postcode emits nothing and sends the focus back to the field.
   */
  protected calcular() {
    this.formFilter.reset();
    this.form.markAllAsTouched();
    if (this.form.valid) this.confirm.emit(this.form.getRawValue().cep);
    else this.campo().nativeElement.focus();
  }

  /**
   * Empties both forms before telling the parent, then puts the cursor back so that the next
   * postcode can be typed at once.
   */
  protected limpar() {
    this.form.reset();
    this.formFilter.reset();
    this.btnLimpar.emit();
    this.campo().nativeElement.focus();
  }
}
