/*
 * Routes the empty path to the ingredients page and imports the store module behind it. The page
 * reads a lista_id parameter, which the parent route has to supply.
 */
import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { IngredienteReceitaStoreModule } from '@state/lists/ingredientes-receita/ingrediente-receita-store.module';
import { IngredientesReceitasContainerComponent } from './ingredientes-receitas-container.component';

@NgModule({
  imports: [
    IngredienteReceitaStoreModule,
    RouterModule.forChild([{ path: '', component: IngredientesReceitasContainerComponent }]),
  ],
})
export default class IngredientesReceitaContainerModule {}
