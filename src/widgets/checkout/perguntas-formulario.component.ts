import { booleanAttribute, Component, inject, input, linkedSignal, output } from '@angular/core';
import { ReactiveFormsModule } from '@angular/forms';
import { PerguntaTipo } from '@core/enums';
import type { Pergunta } from '@core/records/entrega';
import type { Respostas } from '@state/purchase/perguntas/perguntas.actions';
import { FieldComponent } from '@ui/field/field.component';
import { RadioButtonComponent } from '@ui/radio/radio-button.component';
import { RadioGroupComponent } from '@ui/radio/radio-group.component';
import { PerguntasForm, PerguntasService } from './perguntas.service';

/** What the branch asks with a purchase, to be answered. The page brings the buttons. */
@Component({
  selector: 'orv-perguntas-formulario',
  imports: [FieldComponent, RadioButtonComponent, RadioGroupComponent, ReactiveFormsModule],
  templateUrl: './perguntas-formulario.component.html',
  styleUrl: './perguntas-formulario.component.scss',
})
export class PerguntasFormularioComponent {
  private readonly perguntasService = inject(PerguntasService);

  readonly perguntas = input<readonly Pergunta[]>([]);
  /** Of the text fields. */
  readonly linhas = input(5);
  /** Mandatory questions may stay open. */
  readonly parcial = input(false, { transform: booleanAttribute });

  readonly salvar = output<Respostas>();
  /** One of several answers was pressed. */
  readonly escolher = output<Respostas>();

  protected readonly PERGUNTA_TIPO = PerguntaTipo;

  /** The questions may arrive anew while they are being answered: what was typed stays. */
  readonly formGroup = linkedSignal<readonly Pergunta[], PerguntasForm>({
    source: this.perguntas,
    computation: (perguntas, anterior) => {
      const form = this.perguntasService.generateFormGroupByPerguntas(perguntas);
      const antigas = anterior?.source ?? [];
      for (const { id, cliente_pergunta_resposta: resposta } of perguntas) {
        const antiga = antigas.find((pergunta) => pergunta.id === id);
        if (antiga?.cliente_pergunta_resposta?.resposta !== resposta?.resposta) continue;
        const digitado = anterior?.value.controls[id]?.value;
        if (digitado !== undefined) form.controls[id].setValue(digitado);
      }
      return form;
    },
  });

  protected submit() {
    const form = this.formGroup();
    form.markAllAsTouched();
    if (this.parcial() || form.valid) this.salvar.emit(form.getRawValue());
  }
}
