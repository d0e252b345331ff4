/*
 * Lists the products of the tag named in the route. The path gives two values: the name serves as
 * title, the id goes into the request.
 */
import { AsyncPipe } from '@angular/common';
import { Component, inject } from '@angular/core';
import { ActivatedRoute } from '@angular/router';
import { PageView } from '@core/navigation/page-view';
import { ProdutosTagStore } from '@state/catalogue/produto/produtos-tag.store';
import { LoadingFacade } from '@state/context/loading/loading.facade';
import { ListagemComponent } from '../base/listagem.component';

/** The products that share a label, in the app's form everywhere. */
@Component({
  selector: 'orv-tag-produtos',
  imports: [AsyncPipe, ListagemComponent],
  template: `
    <orv-listagem
      [title]="tag"
      [lista]="store"
      [isSite]="false"
      [isLoading]="!!(isLoading$ | async)"
    />
  `,
  providers: [PageView, ProdutosTagStore],
})
export class TagProdutosComponent {
  /**
   * A snapshot, so title and request keep the values with which the page was created.
   */
  private readonly params = inject(ActivatedRoute).snapshot.params;
  protected readonly tag: string = this.params['tag'];
  protected readonly store = inject(ProdutosTagStore);
  protected readonly isLoading$ = inject(LoadingFacade).isLoading$;

  constructor() {
    // The store's "tag" parameter takes the id, not the name shown as title.
    inject(PageView).onEnter(() => this.store.getProdutosByTag({ tag: this.params['tag_id'] }));
  }
}
