/*
 * Shows two lists of the coupon state as one: all of the customer's coupons, with those that are
 * also on offer marked. Entering the page or pressing retry runs buscar, which starts both loads
 * through the facade; the answers come back through its observables as signals. The template
 * passes the loading and failure flags to orv-lista-da-conta and gives it one row per coupon.
 */
import { Component, computed, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { formatReais } from '@core/format/text';
import { PageView } from '@core/navigation/page-view';
import { CupomFacade } from '@state/purchase/cupom/cupom.facade';
import { ScreenTitleComponent } from '@ui/screen-title/screen-title.component';
import { CupomComponent } from '@widgets/checkout/cupom.component';
import { ListaDaContaComponent } from '../lista-da-conta.component';

/** The customer's credit coupons, read anew at each visit. */
@Component({
  selector: 'orv-cupons-container',
  imports: [CupomComponent, ListaDaContaComponent, ScreenTitleComponent],
  template: `
    <orv-screen-title title="Cupons" leftIcon="icon-arrow_back" [showActions]="true" />
    <orv-lista-da-conta
      textoFalha="Não foi possível carregar os seus cupons."
      textoVazio="Nenhum cupom encontrado"
      image="price-tag.svg"
      alturaDoItem="7.5rem"
      [temItens]="!!cupons().length"
      [loaded]="loaded()"
      [falhou]="falhou()"
      (repetirClick)="buscar()"
    >
      @for (cupom of cupons(); track cupom.id) {
        <li>
          <orv-cupom
            [created]="cupom.created"
            [validade]="cupom.validade"
            [disponivel]="disponiveis().has(cupom.id)"
          >
            {{ formatReais(cupom.valor) }} | {{ cupom.cupom_motivo.descricao }}
          </orv-cupom>
        </li>
      }
    </orv-lista-da-conta>
  `,
  styles: `
    @media (width >= 48rem) {
      orv-lista-da-conta {
        --columns: 3;
      }
    }
  `,
  providers: [PageView],
  host: { class: 'orv-page-content', role: 'main' },
})
export class CuponsContainerComponent {
  private readonly cupomFacade = inject(CupomFacade);

  /**
   * As with the signals below, requireSync needs a stream that emits on subscription; otherwise
   * creating the component throws.
   */
  protected readonly cupons = toSignal(this.cupomFacade.meusCupons$, { requireSync: true });
  protected readonly loaded = toSignal(this.cupomFacade.loaded$, { requireSync: true });
  protected readonly falhou = toSignal(this.cupomFacade.hasError$, { requireSync: true });
  private readonly oferecidos = toSignal(this.cupomFacade.cuponsDisponiveis$, {
    requireSync: true,
  });
  /**
   * A set of ids spares each row a search through the offered list, and is rebuilt only when that
   * list changes. With coupons 1, 2 and 3 and only 2 on offer, has gives true for 2 alone. The
   * comparison is by id, so the two lists need not share objects.
   */
  protected readonly disponiveis = computed(
    () => new Set(this.oferecidos().data.map(({ id }) => id)),
  );
  /**
   * A template reaches only members of its class, hence the field for an imported function.
   */
  protected readonly formatReais = formatReais;

  constructor() {
    inject(PageView).onEnter(() => this.buscar());
  }

  protected buscar() {
    this.cupomFacade.getCupons();
    this.cupomFacade.getCuponsDisponiveis();
  }
}
