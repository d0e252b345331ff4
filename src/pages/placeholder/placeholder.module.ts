/*
 * Routes the empty child path to PlaceholderPage, and is a default export for lazy loading.
 */
import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { PlaceholderPage } from './placeholder.page';

@NgModule({ imports: [RouterModule.forChild([{ path: '', component: PlaceholderPage }])] })
export default class PlaceholderModule {}
