/*
 * Connects a product and the cart to the general spinner, which knows neither of them. The
 * settings are computed from both and handed down as plain inputs, while changes and ad clicks are
 * passed up as they come. A maximum given by the parent replaces the computed one, even when it is
 * 0. Whether the page is a recipe is read from the address once, at creation, and then turns off
 * the other unit.
 */
import { Component, computed, inject, input, output } from '@angular/core';
import { Router } from '@angular/router';
import type { Produto } from '@core/records/produto';
import type { ProdutosNoCarrinho } from '@state/cart/carrinho-itens/produtos-no-carrinho';
import { DestinoDasQuantidades } from './destino-das-quantidades';
import type { SpinChangedEvent } from './spin-changed-event';
import { spinDoProduto } from './spin-do-produto';
import { SpinComponent } from './spin.component';

/** The spinner of a product. */
@Component({
  selector: 'orv-produto-spin',
  imports: [SpinComponent],
  template: `
    @let spin = settings();
    <orv-spin
      [quantity]="spin.quantity"
      [max]="max() ?? spin.max"
      [disponivel]="spin.disponivel"
      [quantityUnity]="spin.quantityUnity"
      [unityMeasureAbbreviation]="spin.unityMeasureAbbreviation"
      [volumePrincipal]="spin.volumePrincipal"
      [possuiUnidadeDiferente]="spin.possuiUnidadeDiferente && !isReceitaRoute"
      [seletorDePesoHabilitado]="spin.seletorDePesoHabilitado"
      [tipoDeMedida]="spin.tipoDeMedida"
      [subTitleModalConfimDeletion]="spin.nome"
      [confimDeletion]="confimDeletion()"
      [disabled]="disabled()"
      [podeAlterar]="podeAlterar"
      [size]="size()"
      [large]="large()"
      [squared]="squared()"
      [addIcon]="addIcon()"
      [addLabel]="addLabel()"
      [styleSpin]="styleSpin()"
      [hasDetailProduct]="hasDetailProduct()"
      [isTablet]="isTablet()"
      (changed)="changed.emit($event)"
      (adsClick)="adsClick.emit()"
    />
  `,
  styles: `
    :host {
      display: flex;
      justify-content: flex-end;
      pointer-events: none;
    }
  `,
})
export class ProdutoSpinComponent {
  /**
   * Asked for permission only. The change itself leaves through the output, and the parent has to
   * bring it to its destination.
   */
  private readonly destino = inject(DestinoDasQuantidades);

  readonly produto = input.required<Produto>();
  /** Counts of the cart, by product id; without it the product's own. */
  readonly produtosNoCarrinho = input<ProdutosNoCarrinho | null>();
  /** Unless given: the lower of the product's and its offer's. */
  readonly max = input<number>();
  /**
   * Makes the spinner ask before the last piece goes.
   */
  readonly confimDeletion = input(false);
  readonly disabled = input(false);
  readonly size = input<'ex-small' | 'small' | 'medium'>('medium');
  readonly large = input(false);
  readonly squared = input(false);
  readonly addIcon = input('icon-add');
  readonly addLabel = input('Adicionar ao carrinho');
  readonly styleSpin = input(false);
  readonly hasDetailProduct = input(false);
  readonly isTablet = input(false);

  /**
   * Handed on unchanged from the inner spinner, after its pause, so a burst of presses arrives
   * here as one event.
   */
  readonly changed = output<SpinChangedEvent>();
  readonly adsClick = output();

  /**
   * Recomputed when the product or the cart's index changes. The cart's count goes before the
   * product's own, even when it is 0.
   */
  protected readonly settings = computed(() =>
    spinDoProduto(this.produto(), this.produtosNoCarrinho()),
  );
  /**
   * Passed down as a function, not as a value, so that the destination is asked at the moment of
   * each press. Being an arrow function, it keeps its this when the spinner calls it.
   */
  protected readonly podeAlterar = () => this.destino.podeAlterar();
  /** A recipe counts its ingredients in one way only. */
  protected readonly isReceitaRoute = inject(Router).url.includes('/receita/');
}
