/*
 * Registers the effects that add a recipe's ingredients to the cart when this module is loaded.
 */
import { NgModule } from '@angular/core';
import { provideEffects } from '@ngrx/effects';
import { IngredienteReceitaEffects } from './ingrediente-receita.effects';

@NgModule({ providers: [provideEffects(IngredienteReceitaEffects)] })
export class IngredienteReceitaStoreModule {}
