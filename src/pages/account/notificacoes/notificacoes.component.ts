/*
 * Shows notifications from its inputs alone and passes clicks on to the parent. The template picks
 * the first state that fits: items, failure, skeleton, empty. Items already there thus stay on
 * screen while a reload runs or after it fails.
 */
import { Component, inject, input, output } from '@angular/core';
import type { Notificacao } from '@core/records/atendimento';
import { ImagesPath } from '@core/settings/tokens';
import { EmptyComponent } from '@ui/empty-state/empty.component';
import { ScreenTitleComponent } from '@ui/screen-title/screen-title.component';
import { BaseSkeletonComponent } from '@ui/skeleton/base-skeleton.component';
import { FalhaComponent } from '@widgets/listing/falha.component';
import { NotificacaoCardComponent } from './notificacao-card.component';

/**
 * Rows are tracked by id, so a reload keeps the elements of notifications that remain. The
 * skeleton's `aria-busy` tells assistive technology that the list is still being filled.
 */
@Component({
  selector: 'orv-notificacoes',
  imports: [
    BaseSkeletonComponent,
    EmptyComponent,
    FalhaComponent,
    NotificacaoCardComponent,
    ScreenTitleComponent,
  ],
  template: `
    <orv-screen-title title="Notificações" leftIcon="icon-arrow_back" [showActions]="true" />
    @if (notificacoes().length) {
      <ul>
        @for (notificacao of notificacoes(); track notificacao.id) {
          <li>
            <orv-notificacao-card
              [notificacao]="notificacao"
              [isDesktop]="isDesktop()"
              (click)="cardClick.emit(notificacao)"
            />
          </li>
        }
      </ul>
    } @else if (falhou()) {
      <orv-falha
        texto="Não foi possível carregar as suas notificações."
        (repetirClick)="repetirClick.emit()"
      />
    } @else if (!loaded()) {
      <ul aria-busy="true">
        @for (lugar of [1, 2, 3, 4]; track lugar) {
          <li><orv-base-skeleton height="5.5rem" radius="var(--corner-md)" /></li>
        }
      </ul>
    } @else {
      <orv-empty text="Você não possui notificações" [image]="imageUrl" />
    }
  `,
  styles: `
    :host {
      display: flex;
      flex-direction: column;
      flex: 1 0 auto;
    }
    ul {
      display: grid;
      gap: var(--space-3);
      padding: var(--space-4);
      list-style: none;
    }
  `,
})
export class NotificacoesComponent {
  readonly notificacoes = input<readonly Notificacao[]>([]);
  /**
   * True by default, so a parent that sets nothing gets the empty state and not a lasting
   * skeleton.
   */
  readonly loaded = input(true);
  /**
   * Checked before `loaded`, so a first load that fails offers a retry even if `loaded` is still
   * false.
   */
  readonly falhou = input(false);
  readonly isDesktop = input(false);

  /**
   * Carries the whole notification, as marking it as read or opening it is up to the listener.
   */
  readonly cardClick = output<Notificacao>();
  readonly repetirClick = output();

  /**
   * The file name is appended directly, so the injected path has to end with its own separator.
   */
  protected readonly imageUrl = `${inject(ImagesPath)}bell.svg`;
}
