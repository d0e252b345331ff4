/*
 * Draws a coupon list from inputs alone, in one of four states that the template tests in a fixed
 * order. Coupons come first, then a failure, then skeletons while loading, and last the empty
 * message. The order matters: coupons already at hand stay visible when a later load fails, and a
 * failure is shown even if loaded is still false. Fetching again is left to the parent, which
 * hears of it through repetirClick.
 */
import { Component, inject, input, output } from '@angular/core';
import { formatReais } from '@core/format/text';
import type { Cupom } from '@core/records/cliente';
import { ImagesPath } from '@core/settings/tokens';
import { EmptyComponent } from '@ui/empty-state/empty.component';
import { ScreenTitleComponent } from '@ui/screen-title/screen-title.component';
import { BaseSkeletonComponent } from '@ui/skeleton/base-skeleton.component';
import { CupomComponent } from '@widgets/checkout/cupom.component';
import { FalhaComponent } from '@widgets/listing/falha.component';

@Component({
  selector: 'orv-cupons',
  imports: [
    BaseSkeletonComponent,
    CupomComponent,
    EmptyComponent,
    FalhaComponent,
    ScreenTitleComponent,
  ],
  template: `
    <orv-screen-title title="Cupons" leftIcon="icon-arrow_back" [showActions]="true" />
    @if (cupons().length) {
      <ul>
        @for (cupom of cupons(); track cupom.id) {
          <li>
            <orv-cupom [created]="cupom.created" [validade]="cupom.validade">
              {{ formatReais(cupom.valor) }} | {{ cupom.cupom_motivo.descricao }}
            </orv-cupom>
          </li>
        }
      </ul>
    } @else if (falhou()) {
      <orv-falha
        texto="Não foi possível carregar os seus cupons."
        (repetirClick)="repetirClick.emit()"
      />
    } @else if (!loaded()) {
      <ul aria-busy="true">
        @for (lugar of [1, 2, 3]; track lugar) {
          <li><orv-base-skeleton height="7.5rem" radius="var(--corner-lg)" /></li>
        }
      </ul>
    } @else {
      <orv-empty text="Nenhum cupom encontrado" [image]="imageUrl" />
    }
  `,
  styles: `
    :host {
      display: flex;
      flex-direction: column;
      flex: 1 0 auto;
    }
    ul {
      display: grid;
      gap: var(--space-4);
      padding: var(--space-4);
      list-style: none;
    }
    @media (width >= 768px) {
      ul {
        grid-template-columns: repeat(3, 1fr);
      }
    }
  `,
})
export class CuponsComponent {
  readonly cupons = input<readonly Cupom[]>([]);
  /**
   * Starts as true, so a parent that passes nothing gets the empty message rather than skeletons.
   * A parent that loads has to pass false until the answer is in.
   */
  readonly loaded = input(true);
  /**
   * Has an effect only while cupons is empty: two coupons with falhou true still show the two
   * coupons.
   */
  readonly falhou = input(false);

  readonly repetirClick = output();

  protected readonly formatReais = formatReais;
  protected readonly imageUrl = `${inject(ImagesPath)}price-tag.svg`;
}
