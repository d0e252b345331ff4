/*
 * Shows the participants of a list and offers to share it. The count held by the list picks the
 * form: above zero come the participants and a sharing button, otherwise the whole card is the
 * button. Both forms emit the slug of the list, and the card ignores its own click while there are
 * participants, so that the bubbling click of the button doesn't share twice.
 */
import { I18nPluralPipe } from '@angular/common';
import { Component, input, output } from '@angular/core';
import type { Lista, ListaParticipante } from '@core/records/lista';
import type { LoadStatus } from '@state/base/load-status';
import { ButtonComponent } from '@ui/button/button.component';
import { CardBasicoComponent } from '@ui/card-basico/card-basico.component';
import { ParticipantesComponent } from './participantes.component';

/** Who else uses a list, and the way to let others join. */
@Component({
  selector: 'orv-card-participantes',
  imports: [ButtonComponent, CardBasicoComponent, I18nPluralPipe, ParticipantesComponent],
  template: `
    @let quantidade = lista().quantidade_participantes || 0;
    <!-- The keyboard presses the button inside. -->
    <orv-card-basico
      role="presentation"
      icon="icon-supervisor_account"
      title="Participantes"
      [quantity]="quantidade | i18nPlural: pessoasMessageMap"
      [disableRipple]="!!quantidade"
      (click)="!quantidade && compartilharClick.emit(lista().slug)"
    >
      @if (quantidade) {
        <orv-participantes
          [participantes]="participantes()"
          [status]="status()"
          (repetirClick)="repetirClick.emit()"
        />
        <orv-button
          class="compartilhar"
          type="outline"
          size="small"
          (btnClick)="compartilharClick.emit(lista().slug)"
        >
          <i class="icon-share" aria-hidden="true"></i> Compartilhar lista
        </orv-button>
      } @else {
        <button type="button">Compartilhar lista</button>
      }
    </orv-card-basico>
  `,
  styles: `
    .compartilhar {
      display: block;
      margin-top: var(--space-3);
    }
  `,
})
export class CardParticipantesComponent {
  /**
   * Its length doesn't decide what is drawn. The count comes with the list, so the card can
   * already have its final form while the people are still loading.
   */
  readonly participantes = input<readonly ListaParticipante[]>([]);
  readonly status = input<LoadStatus>();
  /**
   * Required, as the first rendering already reads its count and slug.
   */
  readonly lista = input.required<Lista>();

  readonly compartilharClick = output<string>();
  /**
   * Passed on from the inner component; the loading itself is left to the parent.
   */
  readonly repetirClick = output();

  protected readonly pessoasMessageMap = { '=1': '1 pessoa', other: '# pessoas' };
}
