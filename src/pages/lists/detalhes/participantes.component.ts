/*
 * Draws one of three states from the status it is given: the participants or a note that there are
 * none, an error with a retry button, or a skeleton. It loads nothing itself, so the parent has to
 * act on the emitted retry.
 */
import { Component, input, output } from '@angular/core';
import type { ListaParticipante } from '@core/records/lista';
import { LoadStatus } from '@state/base/load-status';
import { ButtonComponent } from '@ui/button/button.component';
import { BaseSkeletonComponent } from '@ui/skeleton/base-skeleton.component';

/** The names of those who use a list. */
@Component({
  selector: 'orv-participantes',
  imports: [BaseSkeletonComponent, ButtonComponent],
  template: `
    @switch (status()) {
      @case (LoadStatus.SUCCESS) {
        @for (participante of participantes(); track participante.id) {
          <p>{{ participante.cliente.nome_completo }}</p>
        } @empty {
          <p>Você ainda não compartilhou esta lista com ninguém.</p>
        }
      }
      @case (LoadStatus.ERROR) {
        <p>Não foi possível carregar os participantes.</p>
        <orv-button type="outline" size="ex-small" (btnClick)="repetirClick.emit()">
          Tentar novamente
        </orv-button>
      }
      @default {
        <orv-base-skeleton />
      }
    }
  `,
  styles: `
    p {
      padding: var(--space-1) 0;
      overflow-wrap: anywhere;
    }
  `,
})
export class ParticipantesComponent {
  readonly participantes = input<readonly ListaParticipante[]>([]);
  /**
   * While unset it falls to the default branch and shows the skeleton. The note about an unshared
   * list therefore appears only after SUCCESS with an empty array.
   */
  readonly status = input<LoadStatus>();

  readonly repetirClick = output();

  protected readonly LoadStatus = LoadStatus;
}
