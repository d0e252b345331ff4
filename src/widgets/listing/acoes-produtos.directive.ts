/*
 * Joins the outputs of a product list to the services that act on them, so that a page only has to
 * add the attribute to the list. All of it happens in the constructor; Angular ends the
 * subscriptions when the list is destroyed.
 */
import { Directive, inject } from '@angular/core';
import { CampanhaPatrocinadoService } from '@services/store/campanha-patrocinado.service';
import { ProdutosIndisponiveisService } from '@state/catalogue/produto/produtos-indisponiveis.service';
import { AdicionarNaLista } from '../product-card/adicionar-na-lista';
import { DestinoDasQuantidades } from '../spin/destino-das-quantidades';
import { ListaProdutosBaseDirective } from './lista-produtos-base.directive';

/** What nearly every page does with what its list of products tells. */
@Directive({ selector: '[orvAcoesProdutos]' })
export class AcoesProdutosDirective {
  constructor() {
    // Looks on the same element only: the attribute on a wrapper around the list fails at
    // creation.
    const lista = inject(ListaProdutosBaseDirective, { self: true });
    const destino = inject(DestinoDasQuantidades);
    const indisponiveis = inject(ProdutosIndisponiveisService);
    const patrocinados = inject(CampanhaPatrocinadoService);
    // Null where no provider is in reach; `addListClick` then goes unheard while the other outputs
    // still work.
    const listas = inject(AdicionarNaLista, { optional: true });

    lista.produtoChanged.subscribe((mudanca) => destino.alterar(mudanca));
    lista.aviseMeClick.subscribe((id) => indisponiveis.sendAviseMeProdutoIndisponivel(id));
    lista.addListClick.subscribe((produto) => listas?.adicionarNaLista(produto));
    lista.visible.subscribe((produto) => patrocinados.visualizacao(produto));
  }
}
