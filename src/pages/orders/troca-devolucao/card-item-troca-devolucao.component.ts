/*
 * Shows a line of the purchase with its price unit, the quantity bought and the quantity that goes
 * back. It doesn't keep the choice: quantity, reason and tick come in as inputs, and clicks and
 * ticks go out as events for the parent to act on. The wording of quantities is left to the
 * helpers in `item-troca-devolucao`.
 */
import {
  afterNextRender,
  Component,
  computed,
  inject,
  Injector,
  input,
  output,
  viewChild,
} from '@angular/core';
import { outputFromObservable, toSignal } from '@angular/core/rxjs-interop';
import { unidadeDiferente } from '@core/format/produto';
import { formatDecimal, formatReais } from '@core/format/text';
import type { CompraProduto } from '@core/records/compra';
import { BucketsFacade } from '@state/context/buckets/buckets.facade';
import { BucketsService } from '@state/context/buckets/buckets.service';
import { CheckboxComponent } from '@ui/checkbox/checkbox.component';
import { ImageComponent } from '@ui/image/image.component';
import { RippleDirective } from '@ui/ripple/ripple.directive';
import { Subject } from 'rxjs';
import { pesoDeUm, textoDaQuantidade } from './item-troca-devolucao';

/** A line is to be chosen, or left out. */
export interface EscolhaDaLinha {
  produto: CompraProduto;
  /**
   * What the customer asks for, not yet what holds.
   */
  check: boolean;
}

/** A line of the purchase, and how much of it goes back. */
@Component({
  selector: 'orv-card-item-troca-devolucao',
  imports: [CheckboxComponent, ImageComponent, RippleDirective],
  templateUrl: './card-item-troca-devolucao.component.html',
  styleUrl: './card-item-troca-devolucao.component.scss',
  host: { '[class.desktop]': 'isDesktop()' },
})
export class CardItemTrocaDevolucaoComponent {
  readonly isDesktop = input(false);
  readonly produtoCompra = input.required<CompraProduto>();
  /**
   * Counted in pieces, not in kilos: 2 of a line at 0.25 kg each are shown as "500g".
   */
  readonly quantidadeSelecionada = input(0);
  /** Why it goes back. */
  readonly motivo = input('');
  readonly checked = input(false);
  readonly showCheckbox = input(false);
  readonly showDelete = input(false);

  protected readonly clicks = new Subject<CompraProduto>();
  /**
   * Whatever is pushed into `clicks` leaves the component through this output.
   */
  readonly cardClick = outputFromObservable(this.clicks);
  readonly checkboxValueChange = output<EscolhaDaLinha>();

  protected readonly formatReais = formatReais;
  protected readonly formatDecimal = formatDecimal;
  protected readonly pesoDeUm = pesoDeUm;
  private readonly bucketsService = inject(BucketsService);
  private readonly bucket = toSignal(inject(BucketsFacade).bucketProduto$);
  /** The line itself goes back to the branch as it came. */
  protected readonly imagem = computed(
    () => this.bucketsService.addBucketProduto(this.produtoCompra(), this.bucket()).imagem,
  );
  /** What the price is for: "un", "200g". */
  protected readonly unidade = computed(() => {
    // A weight of 0 marks a line that is counted, hence "un".
    const peso = pesoDeUm(this.produtoCompra());
    return peso ? unidadeDiferente(peso) : 'un';
  });
  protected readonly comprada = computed(() => {
    const produto = this.produtoCompra();
    return textoDaQuantidade(produto, produto.quantidade);
  });
  protected readonly escolhida = computed(() =>
    textoDaQuantidade(this.produtoCompra(), this.quantidadeSelecionada()),
  );

  /**
   * Kept because `changeCheckbox` runs on an event, outside the injection context that
   * `afterNextRender` otherwise requires.
   */
  private readonly injector = inject(Injector);
  private readonly checkbox = viewChild(CheckboxComponent);

  /** The box follows the choice, which the customer may yet give up. */
  protected changeCheckbox(check: boolean) {
    // Runs after the emit below and the render that follows it. If the parent leaves `checked` at
    // false, the input hasn't changed and its binding wouldn't touch the box, so the tick is taken
    // back by hand.
    afterNextRender(() => this.checkbox()?.writeValue(this.checked()), { injector: this.injector });
    this.checkboxValueChange.emit({ produto: this.produtoCompra(), check });
  }
}
