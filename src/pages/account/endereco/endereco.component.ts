import { Component, computed, effect, inject, input, output, viewChild } from '@angular/core';
import { ReactiveFormsModule } from '@angular/forms';
import { LayoutUtilsService } from '@core/layout/layout-utils.service';
import type { EnderecoParaSalvar } from '@state/delivery/endereco/endereco.actions';
import { ButtonIconRoundedComponent } from '@ui/button/button-icon-rounded.component';
import { ButtonComponent } from '@ui/button/button.component';
import { ScreenTitleComponent } from '@ui/screen-title/screen-title.component';
import { EnderecoFormBaseDirective } from './endereco-form-base.directive';
import { FormEnderecoComponent } from './form-endereco.component';

/** An address to be filled in or changed, on a page of its own or in a modal. */
@Component({
  selector: 'orv-endereco',
  imports: [
    ButtonComponent,
    ButtonIconRoundedComponent,
    FormEnderecoComponent,
    ReactiveFormsModule,
    ScreenTitleComponent,
  ],
  templateUrl: './endereco.component.html',
  styleUrl: './endereco.component.scss',
  host: { '[class.desktop]': 'isDesktop()', '[class.modal]': 'isModalDesktop()' },
})
export class EnderecoComponent extends EnderecoFormBaseDirective {
  private readonly layoutUtils = inject(LayoutUtilsService);
  private readonly formEndereco = viewChild.required(FormEnderecoComponent);

  /** A question or a change is on its way. */
  readonly loading = input(false);
  /** Otherwise this is the customer's only address, and there is no main one to choose. */
  readonly possuiEnderecoCadastrado = input(true);
  readonly possuiEnderecoPrincipalCadastrado = input(true);
  readonly isModalDesktop = input(false);
  /** The look of the checkout. */
  readonly entregaRetiradaTemplate = input(false);
  readonly showDeleteButton = input(false);

  readonly confirm = output<EnderecoParaSalvar>();
  readonly closeClicked = output();
  readonly deleteClick = output();

  protected readonly isDesktop = computed(() => this.layoutUtils.isDesktop());
  protected readonly title = computed(() =>
    this.enderecoSelecionado() ? 'Editar Endereço' : 'Novo Endereço',
  );

  constructor() {
    super();
    effect(() => {
      const { principal } = this.form.controls;
      // There is always a main one; another takes its place, but nobody can do without.
      const isObrigatorio =
        !!this.enderecoSelecionado()?.principal || !this.possuiEnderecoPrincipalCadastrado();
      if (isObrigatorio) {
        principal.setValue(true);
        principal.disable();
      } else {
        principal.enable();
      }
    });
  }

  protected onSave() {
    if (this.loading()) return;
    const isValid = this.formEndereco().submit();
    if (this.cepFalhou()) this.changeCep.emit(this.cepFormControl.value);
    else if (isValid) {
      this.confirm.emit({ ...this.enderecoSelecionado(), ...this.form.getRawValue() });
    }
  }
}
