/*
 * Sets up the routes below the frame of the branch's pages, together with the stores for banners
 * and pages that its screens read. `InstitucionalMenuContainerComponent` stays around whichever
 * child is open.
 */
import { NgModule } from '@angular/core';
import { Route, RouterModule } from '@angular/router';
import { BannerStoreModule } from '@state/catalogue/banner/banner-store.module';
import { InstitucionalStoreModule } from '@state/context/institucional/institucional-store.module';
import { InstitucionalContainerComponent } from './institucional-container.component';
import { InstitucionalMenuContainerComponent } from './institucional-menu-container.component';
import { ListaInstitucionalContainerComponent } from './lista-institucional-container.component';
import { SimularFreteContainerComponent } from './simular-frete/simular-frete-container.component';

const data = { footerResponsivoIsVisible: false };

/**
 * The first match wins: both redirects must stand before 'pagina/:slug', which would otherwise
 * take their addresses as slugs. '/institucional/pagina/fale-conosco' thus ends at
 * '/institucional/fale-conosco', the same address that a tap on that page leads to.
 */
const children: Route[] = [
  { path: '', component: ListaInstitucionalContainerComponent, data },
  { path: 'simulador-de-frete', component: SimularFreteContainerComponent, data },
  { path: 'pagina/simulador-de-frete', redirectTo: 'simulador-de-frete' },
  { path: 'pagina/fale-conosco', redirectTo: 'fale-conosco' },
  { path: 'pagina/:slug', component: InstitucionalContainerComponent, data },
  {
    path: 'iframe/:iframeId',
    // The router takes the default export of the imported file, so the module has to remain one.
    loadChildren: () => import('../iframe/iframe-container.module'),
    data,
  },
  {
    path: 'fale-conosco',
    loadChildren: () => import('../fale-conosco/fale-conosco-container.module'),
    data,
  },
];

@NgModule({
  imports: [
    BannerStoreModule,
    InstitucionalStoreModule,
    RouterModule.forChild([{ path: '', component: InstitucionalMenuContainerComponent, children }]),
  ],
})
export default class InstitucionalContainerModule {}
