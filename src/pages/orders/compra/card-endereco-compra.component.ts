/*
 * Lists the address, the delivery type and the date of an order in one card.
 * `tipo_entrega.retirada` switches the title and the date label between pickup and delivery, while
 * the fields shown stay the same. With `resumoFinal` the border gives way to the `sombra` class.
 */
import { Component, input } from '@angular/core';
import type { Compra } from '@core/records/compra';
import { applyMask, InputMasks } from '@core/text/input-masks';
import { CardBasicoComponent } from '@ui/card-basico/card-basico.component';

/** In a wide window: where an order goes or waits, how and when. */
@Component({
  selector: 'orv-card-endereco-compra',
  imports: [CardBasicoComponent],
  template: `
    @let tipo = compra().tipo_entrega;
    @let endereco = compra().endereco;
    <orv-card-basico
      icon="icon-package"
      titleSize="lg"
      padding="desktop"
      [title]="'Endereco de ' + (tipo.retirada ? 'Retirada' : 'Entrega')"
      [showHeaderDivider]="true"
      [cardBasicBorder]="!resumoFinal()"
      [disableRipple]="true"
    >
      <ul>
        <li>
          <strong>{{ endereco.titulo }}</strong>
          <p>{{ endereco.endereco_formatado }}</p>
          <p>{{ applyMask(endereco.cep, InputMasks.CEP) }}</p>
        </li>
        <li>
          <strong>{{ tipo.descricao }}</strong>
          <p>{{ tipo.resumo }}</p>
        </li>
        <li>
          <strong>{{ tipo.retirada ? 'Data de Retirada' : 'Entrega Estimada' }}</strong>
          <p>{{ compra().data_entrega_formatada }}</p>
        </li>
      </ul>
    </orv-card-basico>
  `,
  styleUrl: './card-compra.scss',
  host: { class: 'desktop', '[class.sombra]': 'resumoFinal()' },
})
export class CardEnderecoCompraComponent {
  /**
   * Its `tipo_entrega` and `endereco` are read without a null check, so both must be there.
   */
  readonly compra = input.required<Compra>();
  readonly resumoFinal = input(false);

  /**
   * A template reaches only members of its class, so the imported function and its masks are
   * repeated here.
   */
  protected readonly applyMask = applyMask;
  protected readonly InputMasks = InputMasks;
}
