import { AsyncPipe } from '@angular/common';
import { Component, inject } from '@angular/core';
import { Router } from '@angular/router';
import { FilialFacade } from '@state/context/filial/filial.facade';
import { Falha, ManutencaoComponent } from './manutencao.component';

/** What customers see while the program can't work with its store. */
@Component({
  selector: 'orv-manutencao-container',
  imports: [AsyncPipe, ManutencaoComponent],
  template: `
    <orv-manutencao
      class="orv-page-content"
      [mensagem]="(filial$ | async)?.mensagem_manutencao || ''"
      [error]="error"
    />
  `,
})
export class ManutencaoContainerComponent {
  protected readonly filial$ = inject(FilialFacade).filial$;
  protected readonly error: Falha = inject(Router).currentNavigation()?.extras.state ?? {};
}
