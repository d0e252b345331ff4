import { Service } from '@angular/core';
import { FormControl, FormRecord, Validators } from '@angular/forms';
import type { Pergunta } from '@core/records/entrega';

export type PerguntasForm = FormRecord<FormControl<string | null>>;

@Service()
export class PerguntasService {
  /** A field for each question, named by its id, with the answer that has been given. */
  generateFormGroupByPerguntas(perguntas: readonly Pergunta[]): PerguntasForm {
    return new FormRecord(
      Object.fromEntries(
        perguntas.map(({ id, obrigatoria, cliente_pergunta_resposta }) => [
          id,
          new FormControl(
            cliente_pergunta_resposta?.resposta ?? null,
            obrigatoria ? Validators.required : null,
          ),
        ]),
      ),
    );
  }
}
