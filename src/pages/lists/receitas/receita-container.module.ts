/*
 * Ties the dish page to its routes and to the state modules it draws on. Both paths open the same
 * component, which never reads `slug`, so the dish shown depends on the id alone.
 */
import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { IngredienteReceitaStoreModule } from '@state/lists/ingredientes-receita/ingrediente-receita-store.module';
import { ReceitasStoreModule } from '@state/lists/receitas/receitas-store.module';
import { ReceitaContainerComponent } from './receita-container.component';

@NgModule({
  imports: [
    IngredienteReceitaStoreModule,
    ReceitasStoreModule,
    RouterModule.forChild([
      { path: '', component: ReceitaContainerComponent },
      // Banners name the dish, too.
      { path: ':slug', component: ReceitaContainerComponent },
    ]),
  ],
})
export default class ReceitaContainerModule {}
