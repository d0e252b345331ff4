/*
 * Shows a button with the delivery address or the pickup place, and skeletons in its place while
 * loading. Two flags are folded into isRetirada, which picks both the caption and the icon, so the
 * two can't disagree. With isSymbol the button shrinks to a square icon, and its texts stay in the
 * page for screen readers. A click is just emitted; the parent decides what it opens.
 */
import { Component, computed, input, output } from '@angular/core';
import { BaseSkeletonComponent } from '@ui/skeleton/base-skeleton.component';

/** Where the purchase goes, or where it is picked up. */
@Component({
  selector: 'orv-location',
  imports: [BaseSkeletonComponent],
  template: `
    @if (isLoading()) {
      <orv-base-skeleton width="120px" height="14px" />
      <orv-base-skeleton width="206px" height="24px" />
    } @else {
      <button type="button" (click)="enderecoClick.emit()">
        <span class="caption" [class.orv-visually-hidden]="isSymbol()">
          {{ isRetirada() ? 'Retirar na Loja:' : 'Entregar no endereço:' }}
        </span>
        <span class="row">
          <i [class]="icon()"></i>
          <strong [class]="isSymbol() ? 'orv-visually-hidden' : 'orv-text-ellipsis'">{{
            endereco()
          }}</strong>
          @if (!isSymbol()) {
            <i class="icon-expand_more"></i>
          }
        </span>
      </button>
    }
  `,
  styles: `
    :host {
      display: grid;
      grid-template-columns: minmax(0, 1fr);
      align-content: center;
      justify-items: start;
      gap: var(--space-1);
      min-height: 3.5rem;
      padding: var(--space-2) 15px;
    }
    button {
      display: block;
      max-width: 100%;
      border-radius: var(--corner-sm);
      text-align: left;
    }
    .caption {
      display: block;
      font-size: var(--text-xs);
      color: var(--orv-color-secondary-default-main);
    }
    .row {
      display: flex;
      align-items: center;
      gap: var(--space-1);
      font-size: var(--text-sm);
    }
    i {
      font-size: 1.25rem;
      color: var(--location-color);
    }
    :host(.symbol) {
      button {
        position: relative;
        display: grid;
        place-items: center;
        width: 2.75rem;
        height: 2.75rem;
      }
      i {
        font-size: 1.5rem;
      }
    }
  `,
  host: {
    '[class.symbol]': 'isSymbol()',
    '[style.--location-color]': "'var(--orv-color-' + color() + '-main)'",
  },
})
export class LocationComponent {
  readonly retiradaLoja = input(true);
  readonly isLojaAutonoma = input(false);
  /**
   * Shown as it comes under either caption, so the parent has to pass the text that fits the
   * current mode.
   */
  readonly endereco = input('');
  /** Of the symbols: a role of the theme. */
  readonly color = input('error');
  /**
   * While true there is no button in the page, so enderecoClick can't fire.
   */
  readonly isLoading = input(false);
  /** The words are there only for those who don't see the symbol. */
  readonly isSymbol = input(false);

  readonly enderecoClick = output();

  /**
   * False only when both flags are false. With retiradaLoja false and isLojaAutonoma true it is
   * still a pickup: the caption reads 'Retirar na Loja:' and the icon is the basket.
   */
  protected readonly isRetirada = computed(() => this.retiradaLoja() || this.isLojaAutonoma());
  protected readonly icon = computed(() =>
    this.isRetirada() ? 'icon-shopping_basket' : 'icon-location_on',
  );
}
