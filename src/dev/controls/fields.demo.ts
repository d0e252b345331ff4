/*
 * Exercises text fields, selects, search boxes and a one-text form, first joined in a validated
 * sign-up form and then one by one in fixed states. In the form, validators produce errors, the
 * template passes them to each field with a message for each error key, and a helper decides when
 * they may be seen. Submitting reveals the remaining errors and prints either the values or a
 * request to check the fields. Outside the form, events go straight into signals printed below
 * each group. The one-text form appears both inline and in a modal, and both ways end in the same
 * signal.
 */
import { Component, inject, signal } from '@angular/core';
import { FormControl, FormGroup, ReactiveFormsModule, Validators } from '@angular/forms';
import { FormValidators } from '@core/text/form-validators';
import { InputMasks } from '@core/text/input-masks';
import { ValidationPatterns } from '@core/text/patterns';
import { ButtonComponent } from '@ui/button/button.component';
import { CheckboxComponent } from '@ui/checkbox/checkbox.component';
import { FieldComponent } from '@ui/field/field.component';
import { provideMasks } from '@ui/field/provide-masks';
import { ModalService } from '@ui/modal/modal.service';
import { SearchComponent } from '@ui/search/search.component';
import { SelectComponent } from '@ui/select/select.component';
import { SimpleTextFormComponent } from '@ui/simple-text-form/simple-text-form.component';
import { NgxMaskDirective } from 'ngx-mask';

/**
 * These static functions do not use this, so they work detached from the class. The first and the
 * last are validators themselves, while minLength and pattern are factories that must be called
 * with an argument first.
 */
const { required, minLength, pattern, requiredTrue } = Validators;

/**
 * The masked CPF, phone and birth date inputs turn off the mask's own validation, so the errors
 * shown there come from the validators in the form group. The keys of each message object must
 * equal the error keys those validators return, such as minlength, which Angular writes in lower
 * case.
 */
@Component({
  selector: 'orv-fields-demo',
  imports: [
    ButtonComponent,
    CheckboxComponent,
    FieldComponent,
    NgxMaskDirective,
    ReactiveFormsModule,
    SearchComponent,
    SelectComponent,
    SimpleTextFormComponent,
  ],
  providers: [provideMasks()],
  template: `
    <h2>Cadastro</h2>
    <form class="grid" [formGroup]="form" (ngSubmit)="save()">
      <orv-field
        label="Nome completo"
        [error]="isWrong('nome')"
        [validations]="form.controls.nome.errors"
        [message]="{ required: 'Campo obrigatório', minlength: 'Escreva nome e sobrenome' }"
      >
        <input formControlName="nome" autocomplete="name" />
      </orv-field>
      <orv-field
        label="CPF"
        [error]="isWrong('cpf')"
        [validations]="form.controls.cpf.errors"
        [message]="{ required: 'Campo obrigatório', invalidCpf: 'CPF inválido' }"
      >
        <input formControlName="cpf" inputmode="numeric" [mask]="masks.CPF" [validation]="false" />
      </orv-field>
      <orv-field
        label="Celular"
        icon="phone"
        [error]="isWrong('celular')"
        [validations]="form.controls.celular.errors"
        [message]="{ pattern: 'Celular inválido' }"
      >
        <input formControlName="celular" type="tel" [mask]="masks.CELULAR" [validation]="false" />
      </orv-field>
      <orv-field
        label="Data de nascimento"
        [error]="isWrong('nascimento')"
        [validations]="form.controls.nascimento.errors"
        [message]="{ invalidDate: 'Data de nascimento inválida' }"
      >
        <input
          formControlName="nascimento"
          inputmode="numeric"
          [mask]="masks.DATA"
          [validation]="false"
        />
      </orv-field>
      <orv-select
        label="Sexo"
        formControlName="sexo"
        [options]="sexos"
        [error]="isWrong('sexo')"
        [validations]="form.controls.sexo.errors"
        [message]="{ required: 'Campo obrigatório' }"
      />
      <orv-field label="Troco para" message="Deixe em branco se não precisar" [showMessage]="true">
        <input
          formControlName="troco"
          inputmode="decimal"
          mask="separator.2"
          thousandSeparator="."
          decimalMarker=","
          prefix="R$ "
          [dropSpecialCharacters]="true"
        />
      </orv-field>
      <orv-checkbox formControlName="termos">
        <span checkboxText>Li e aceito os <a href="termos">termos de uso</a></span>
      </orv-checkbox>
      <orv-button>Salvar</orv-button>
    </form>
    <output>{{ saved() }}</output>

    <h2>Campo de texto</h2>
    <div class="grid">
      <orv-field label="Vazio"><input /></orv-field>
      <orv-field label="Preenchido"><input value="Rua das Acácias, 120" /></orv-field>
      <orv-field label="Com ícone" icon="search"><input value="Padaria" /></orv-field>
      <orv-field
        label="Senha"
        iconDirection="right"
        [icon]="isVisible() ? 'visibility_off' : 'visibility_on'"
        [iconLabel]="isVisible() ? 'Ocultar senha' : 'Mostrar senha'"
        (iconClick)="isVisible.set(!isVisible())"
      >
        <input value="segredo" autocomplete="off" [type]="isVisible() ? 'text' : 'password'" />
      </orv-field>
      <orv-field label="Com erro" message="CEP inválido" [error]="true">
        <input value="99999-999" />
      </orv-field>
      <orv-field label="Com ajuda" message="O número fica no verso do cartão" [showMessage]="true">
        <input />
      </orv-field>
      <orv-field label="Desabilitado" icon="search"><input disabled value="Sorocaba" /></orv-field>
      <orv-field label="Carregando" [isLoading]="true"><input /></orv-field>
      <orv-field><input placeholder="Sem rótulo" /></orv-field>
      <orv-field label="Observação"><textarea rows="3"></textarea></orv-field>
    </div>

    <h2>Seleção</h2>
    <div class="grid">
      <orv-select label="Assunto" [options]="assuntos" (itemSelected)="subject.set($event.text)" />
      <orv-select label="Assunto" [options]="assuntos" [value]="'3'" [showEmpty]="false" />
      <orv-select
        label="Assunto"
        message="Escolha um assunto"
        [options]="assuntos"
        [error]="true"
      />
      <orv-select label="Assunto" [options]="assuntos" [value]="1" [disabled]="true" />
    </div>
    <output>{{ subject() }}</output>

    <h2>Busca</h2>
    <div class="grid">
      <orv-search placeholder="O que você precisa?" (search)="term.set($event.value)" />
      <orv-search placeholder="O que você precisa?" value="Café torrado" />
      <orv-search placeholder="Buscar na lista" typeInput="retangle" />
      <orv-search placeholder="Nome, CPF ou celular" typeInput="retangle" [isTelevendas]="true" />
      <orv-search placeholder="Desabilitada" [disabled]="true" />
      <orv-search [isLoading]="true" />
    </div>
    <output>{{ term() }}</output>

    <h2>Formulário de um texto</h2>
    <div class="grid">
      <orv-simple-text-form
        title="Nomear lista"
        fieldPlaceholder="Nome"
        (confirmClick)="name.set($event)"
      />
      <orv-simple-text-form
        title="Observação"
        fieldPlaceholder="Ex.: bananas verdes"
        [fieldRows]="4"
        [fieldMaxLength]="200"
        [isDesktop]="true"
        (confirmClick)="name.set($event)"
      />
    </div>
    <orv-button type="outline" (btnClick)="askForName()">Nomear lista em um modal</orv-button>
    <output>{{ name() }}</output>
  `,
  styles: `
    h2 {
      margin-block: var(--space-6) var(--space-4);
    }
    .grid {
      display: grid;
      grid-template-columns: repeat(auto-fill, minmax(min(18rem, 100%), 1fr));
      align-items: start;
      gap: var(--space-4);
      margin-bottom: var(--space-4);
    }
  `,
})
export class FieldsDemo {
  private readonly modalService = inject(ModalService);

  protected readonly masks = InputMasks;
  /**
   * Angular's minLength and pattern accept an empty value. That is why nome also needs required,
   * and why celular may be left blank but not filled in wrongly. With a minimum of 5, 'Ana' gives
   * a minlength error and '' gives a required error. For termos, requiredTrue is needed because
   * plain required would accept false. The null in sexo means nothing is chosen yet and fails
   * required, while troco has no validator in this group.
   */
  protected readonly form = new FormGroup({
    nome: new FormControl('', [required, minLength(5)]),
    cpf: new FormControl('', [required, FormValidators.cpf]),
    celular: new FormControl('', pattern(ValidationPatterns.CELULAR)),
    nascimento: new FormControl('', FormValidators.date),
    sexo: new FormControl<string | null>(null, required),
    troco: new FormControl<number | null>(null),
    termos: new FormControl(false, requiredTrue),
  });
  protected readonly sexos = [
    { value: 'F', text: 'Feminino' },
    { value: 'M', text: 'Masculino' },
    { value: 'N', text: 'Prefiro não informar' },
  ];
  /**
   * The values are numbers, yet one select is given the string '3' and another the number 1, so
   * the samples cover a preset value of either type. Batata is the one disabled option and Banana
   * the one with an icon.
   */
  protected readonly assuntos = [
    { value: 1, text: 'Banana', icon: 'icon-shopping_cart' },
    { value: 2, text: 'Batata', disabled: true },
    { value: 3, text: 'Beterraba' },
    { value: 4, text: 'Cenoura' },
    { value: 5, text: 'Mandioquinha' },
    { value: 6, text: 'Quiabo' },
  ];
  /**
   * Drives three bindings of the password field together: the input's type, the icon and the
   * icon's label. The icon names what a click will do, so a visible password shows
   * 'visibility_off'.
   */
  protected readonly isVisible = signal(false);
  protected readonly saved = signal('');
  /**
   * Admits undefined because the text of the selected item is passed on as it comes. Only the
   * first select writes here; the others bind no event.
   */
  protected readonly subject = signal<string | undefined>('');
  /**
   * Filled by the first search box alone, from the value inside its event.
   */
  protected readonly term = signal('');
  /**
   * Shared by both inline forms and the modal, so the output shows whichever was confirmed last.
   */
  protected readonly name = signal('');

  /**
   * An untouched field stays quiet even when invalid, so the empty form does not open full of
   * errors. A new nome is invalid but untouched and gives false; leaving the input or submitting
   * the form makes it touched and the result true. The parameter type is taken from the form, so a
   * misspelt control name fails to compile.
   */
  protected isWrong(name: keyof typeof this.form.controls) {
    const { touched, invalid } = this.form.controls[name];
    return touched && invalid;
  }

  protected async askForName() {
    const inputs = { title: 'Nomear lista', fieldPlaceholder: 'Nome', autofocus: true };
    // The last argument names the output whose value answers the question, the same confirmClick
    // that the inline forms bind in the template. Renaming that output means changing this string
    // too. Until the promise settles, the previous name stays on the page.
    const name = await this.modalService.perguntar(SimpleTextFormComponent, inputs, 'confirmClick');
    // Only null or undefined becomes 'Sem nome'. An empty string counts as an answer and is kept,
    // which the || operator would not do.
    this.name.set(name ?? 'Sem nome');
  }

  protected save() {
    // Makes isWrong return true for each invalid control, including those the user never visited.
    // Without it, submitting an untouched form would print the request to check the fields and
    // mark none of them.
    this.form.markAllAsTouched();
    // The text is a snapshot and does not follow later edits until the next submit. Submitting at
    // once gives 'Confira os campos', since nome, sexo and termos fail with their initial values.
    // Once the form is valid, the whole group is printed as JSON, with a troco left untouched
    // appearing as null.
    this.saved.set(this.form.valid ? JSON.stringify(this.form.value) : 'Confira os campos');
  }
}
