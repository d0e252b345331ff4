/*
 * Feeds the maintenance screen with the branch's own message and with the failure that led here,
 * and places the retry button inside it. Without a branch or a message an empty string goes down,
 * and the screen falls back on its default text.
 */
import { AsyncPipe } from '@angular/common';
import { Component, inject } from '@angular/core';
import { Router } from '@angular/router';
import { FilialFacade } from '@state/context/filial/filial.facade';
import { TentarNovamenteComponent } from '../tentar-novamente.component';
import { Falha, ManutencaoComponent } from './manutencao.component';

/** What customers see while the program can't work with its branch. */
@Component({
  selector: 'orv-manutencao-container',
  imports: [AsyncPipe, ManutencaoComponent, TentarNovamenteComponent],
  template: `
    <orv-manutencao
      class="orv-page-content"
      [mensagem]="(filial$ | async)?.mensagem_manutencao || ''"
      [error]="error"
    >
      <orv-tentar-novamente />
    </orv-manutencao>
  `,
})
export class ManutencaoContainerComponent {
  protected readonly filial$ = inject(FilialFacade).filial$;
  /**
   * The router holds a current navigation only while one is running, so the state has to be read
   * as the component is created. Opened without state, the screen gets an empty object and shows
   * no code.
   */
  protected readonly error: Falha = inject(Router).currentNavigation()?.extras.state ?? {};
}
