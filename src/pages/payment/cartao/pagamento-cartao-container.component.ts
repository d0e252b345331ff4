/*
 * Lets the customer type a new card of the kind named in the address, and goes back to the payment
 * once the card is taken. The kind picks the methods on offer; these, and the loading state of the
 * shared options service, decide whether the form, a skeleton, a retry or a link to the other
 * methods is shown. On submit the child component checks its fields and stores the card, and only
 * if that succeeded is the choice announced and the page left.
 */
import { Component, computed, inject, viewChild } from '@angular/core';
import { ActivatedRoute, RouterLink } from '@angular/router';
import { StepBackService } from '@core/navigation/step-back.service';
import { ButtonComponent } from '@ui/button/button.component';
import { EmptyComponent } from '@ui/empty-state/empty.component';
import { ScreenTitleComponent } from '@ui/screen-title/screen-title.component';
import { SelectableCardSkeletonComponent } from '@ui/selectable-card/selectable-card-skeleton.component';
import { FalhaComponent } from '@widgets/listing/falha.component';
import { OpcoesPagamentoService } from '../opcoes/opcoes-pagamento.service';
import type { TipoCartao } from '../opcoes/tipos-cartao';
import { PagamentoCartaoComponent } from './pagamento-cartao.component';

/** A new card for the purchase. Its kind is part of the address, so that the page can be reloaded. */
@Component({
  selector: 'orv-pagamento-cartao-container',
  imports: [
    ButtonComponent,
    EmptyComponent,
    FalhaComponent,
    PagamentoCartaoComponent,
    RouterLink,
    ScreenTitleComponent,
    SelectableCardSkeletonComponent,
  ],
  template: `
    <header>
      <orv-screen-title title="Novo Cartão" leftIcon="icon-arrow_back" [isShowDesktop]="true" />
    </header>
    <main class="orv-page-content">
      @if (temFormas()) {
        <form novalidate (submit)="$event.preventDefault(); confirmar()">
          <orv-pagamento-cartao [tipo]="tipo" />
          <orv-button>Confirmar</orv-button>
        </form>
      } @else if (!opcoes.isLoaded()) {
        <orv-selectable-card-skeleton aria-busy="true" [quantity]="3" />
      } @else if (opcoes.hasError()) {
        <orv-falha
          texto="Não foi possível carregar as formas de pagamento."
          (repetirClick)="opcoes.buscar()"
        />
      } @else {
        <orv-empty text="Este tipo de cartão não é aceito nesta compra." />
        <a routerLink="/pagamento/forma-pagamento" replaceUrl>Escolher outra forma de pagamento</a>
      }
    </main>
  `,
  styles: `
    main {
      padding: var(--space-5) max(var(--space-4), (100% - 32rem) / 2);
    }
    form {
      display: grid;
      gap: var(--space-5);
    }
    a {
      display: block;
      color: var(--orv-color-primary-main);
      font-weight: 600;
      text-align: center;
    }
  `,
})
export class PagamentoCartaoContainerComponent {
  private readonly stepBack = inject(StepBackService);
  /**
   * Undefined as long as the template shows something other than the form.
   */
  private readonly pagamentoCartao = viewChild(PagamentoCartaoComponent);
  protected readonly opcoes = inject(OpcoesPagamentoService);

  /**
   * Read once, and the cast checks nothing: the guard on the route has already turned unknown
   * kinds away.
   */
  protected readonly tipo = inject(ActivatedRoute).snapshot.paramMap.get('tipo') as TipoCartao;
  /**
   * Tested first in the template, so methods at hand show the form whatever the loading and error
   * signals say.
   */
  protected readonly temFormas = computed(() => this.opcoes.formasDoTipo(this.tipo).length > 0);

  constructor() {
    // The page before has loaded them, unless this one was reloaded.
    if (!this.opcoes.isLoaded()) this.opcoes.buscar();
  }

  protected confirmar() {
    // Wrong fields give false and a form that is not shown gives undefined; both keep the customer
    // here.
    if (!this.pagamentoCartao()?.confirmar()) return;
    // Has to follow the child's confirmar(), which puts the card into this same service.
    this.opcoes.informarEscolha();
    this.stepBack.backTo('/pagamento');
  }
}
