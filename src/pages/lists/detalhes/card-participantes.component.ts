import { I18nPluralPipe } from '@angular/common';
import { Component, input, output } from '@angular/core';
import type { Lista, ListaParticipante } from '@core/records/lista';
import { ButtonComponent } from '@ui/button/button.component';
import { CardBasicoComponent } from '@ui/card-basico/card-basico.component';

/** Who else uses a list, and the way to let others join. */
@Component({
  selector: 'orv-card-participantes',
  imports: [ButtonComponent, CardBasicoComponent, I18nPluralPipe],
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
        <ul>
          @for (participante of participantes(); track participante.id) {
            <li>{{ participante.cliente.nome_completo }}</li>
          }
        </ul>
        <orv-button type="outline" size="small" (btnClick)="compartilharClick.emit(lista().slug)">
          <i class="icon-share" aria-hidden="true"></i> Compartilhar lista
        </orv-button>
      } @else {
        <button type="button">Compartilhar lista</button>
      }
    </orv-card-basico>
  `,
  styles: `
    li {
      padding: var(--space-2) 0;
      border-bottom: 1px solid var(--orv-component-divider-color-background);
      overflow-wrap: anywhere;
    }
    orv-button {
      display: block;
      margin-top: var(--space-3);
    }
  `,
})
export class CardParticipantesComponent {
  readonly participantes = input<readonly ListaParticipante[]>([]);
  readonly lista = input.required<Lista>();

  readonly compartilharClick = output<string>();

  protected readonly pessoasMessageMap = { '=1': '1 pessoa', other: '# pessoas' };
}
