import { Component, inject, signal } from '@angular/core';
import { ActivatedRoute } from '@angular/router';
import { PageView } from '@core/navigation/page-view';
import type { Filtro } from '@core/records/produto';
import { ProdutosOfertasStore } from '@state/catalogue/produto/produtos-ofertas.store';
import { combineLatestWith, filter, map, Observable } from 'rxjs';
import { ListagemComponent } from '../base/listagem.component';
import { comTodos, OfertasBaseDirective } from './ofertas-base.directive';

/** The products of the offer to which a banner or a notification leads, in the app's form everywhere. */
@Component({
  selector: 'orv-ofertas-detalhes-container',
  imports: [ListagemComponent],
  templateUrl: './ofertas.component.html',
  providers: [PageView, ProdutosOfertasStore],
})
export class OfertasDetalhesContainerComponent extends OfertasBaseDirective {
  private readonly idOferta = Number(inject(ActivatedRoute).snapshot.params['id']);

  override readonly isSite = false;
  readonly title = signal('Ofertas');
  /** Within one offer its own prices count. */
  override readonly filtroOrdenacao = comPrecoDaOferta(this.filtroFacade.filtroOrdenacao);

  protected listar(filtro: string) {
    this.store.getOfertasById({ id: this.idOferta, filtro });
  }

  /** Waits for the kinds of offers, or for the news that there are none. */
  protected override consulta$(filtros$: Observable<Filtro[]>) {
    return filtros$.pipe(
      combineLatestWith(this.filtroFacade.loaded$),
      filter(([, loaded]) => loaded),
      map(([filtros]) => this.filtroFacade.getQueryParams(comTodos(filtros))),
    );
  }
}

const comPrecoDaOferta = (ordenacao: Filtro): Filtro => ({
  ...ordenacao,
  options: ordenacao.options.map((opcao) => ({
    ...opcao,
    value: String(opcao.value).replace('produto.preco:', 'oferta.preco_oferta:'),
  })),
});
