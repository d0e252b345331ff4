/*
 * Maps the paths beneath a list's details to three pages and imports the stores for filters and
 * participants with them. The items page takes its list number from an id parameter that none of
 * these paths declares, so the parent route has to supply it.
 */
import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { FiltroStoreModule } from '@state/catalogue/filtro/filtro-store.module';
import { ListaParticipantesStoreModule } from '@state/lists/lista-participantes/lista-participantes-store.module';
import { MinhaListaDetalhesContainerComponent } from './minha-lista-detalhes-container.component';
import { MinhaListaItensAddContainerComponent } from './minha-lista-itens-add-container.component';
import { MinhaListaItensContainerComponent } from './minha-lista-itens-container.component';

@NgModule({
  imports: [
    FiltroStoreModule,
    ListaParticipantesStoreModule,
    RouterModule.forChild([
      { path: '', component: MinhaListaDetalhesContainerComponent },
      { path: 'itens', component: MinhaListaItensContainerComponent },
      { path: 'itens/add', component: MinhaListaItensAddContainerComponent },
    ]),
  ],
})
export default class MinhasListasDetalhesContainerModule {}
