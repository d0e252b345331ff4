/*
 * Routes the empty path to the recipes page and imports the store modules for banners and recipes,
 * the two kinds of data that it shows.
 */
import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { BannerStoreModule } from '@state/catalogue/banner/banner-store.module';
import { ReceitasStoreModule } from '@state/lists/receitas/receitas-store.module';
import { ListaReceitasContainerComponent } from './lista-receitas-container.component';

@NgModule({
  imports: [
    BannerStoreModule,
    ReceitasStoreModule,
    RouterModule.forChild([{ path: '', component: ListaReceitasContainerComponent }]),
  ],
})
export default class ListaReceitasContainerModule {}
