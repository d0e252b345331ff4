import { NgModule } from '@angular/core';
import { FiltroStoreModule } from '../filtro/filtro-store.module';
import { ProdutosColecaoStore } from './produtos-colecao.store';
import { ProdutosDepartamentoStore } from './produtos-departamento.store';
import { ProdutosDestaquesStore } from './produtos-destaques.store';
import { ProdutosFavoritosStore } from './produtos-favoritos.store';
import { ProdutosIndisponiveisService } from './produtos-indisponiveis.service';
import { ProdutosIndisponiveisStore } from './produtos-indisponiveis.store';
import { ProdutosMaisVendidosStore } from './produtos-mais-vendidos.store';
import { ProdutosOfertasExclusivasStore } from './produtos-ofertas-exclusivas.store';
import { ProdutosOfertasStore } from './produtos-ofertas.store';
import { ProdutosTagStore } from './produtos-tag.store';
import { ProdutosVitrineDedicadaStore } from './produtos-vitrine-dedicada.store';
import { ProdutosVitrinesEspecificasStore } from './produtos-vitrines-especificas.store';
import { ProdutosVitrinesPatrocinadosStore } from './produtos-vitrines-patrocinados.store';

/** The lists that the pages of one route share; a page that wants its own provides it. */
@NgModule({
  imports: [FiltroStoreModule],
  providers: [
    ProdutosColecaoStore,
    ProdutosDepartamentoStore,
    ProdutosDestaquesStore,
    ProdutosFavoritosStore,
    ProdutosIndisponiveisService,
    ProdutosIndisponiveisStore,
    ProdutosMaisVendidosStore,
    ProdutosOfertasExclusivasStore,
    ProdutosOfertasStore,
    ProdutosTagStore,
    ProdutosVitrineDedicadaStore,
    ProdutosVitrinesEspecificasStore,
    ProdutosVitrinesPatrocinadosStore,
  ],
})
export class ProdutoStoreModule {}
