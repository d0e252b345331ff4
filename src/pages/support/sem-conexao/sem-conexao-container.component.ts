import { Component } from '@angular/core';
import { SemConexaoComponent } from '@ui/loading/sem-conexao.component';
import { TentarNovamenteComponent } from '../tentar-novamente.component';

/** What customers see when the shop can't be reached as it opens. */
@Component({
  selector: 'orv-sem-conexao-container',
  imports: [SemConexaoComponent, TentarNovamenteComponent],
  template: `
    <orv-sem-conexao class="orv-page-content" role="main">
      <orv-tentar-novamente />
    </orv-sem-conexao>
  `,
})
export class SemConexaoContainerComponent {}
