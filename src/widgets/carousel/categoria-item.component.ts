/*
 * Shows a department's picture and description as one button, and hands the whole record to the
 * parent when pressed.
 */
import { Component, input, output } from '@angular/core';
import type { ClassificacaoMercadologica } from '@core/records/produto';
import { ImageComponent } from '@ui/image/image.component';

/** A department as a small tile. */
@Component({
  selector: 'orv-categoria-item',
  imports: [ImageComponent],
  template: `
    @if (item(); as item) {
      <button type="button" (click)="categoriaItemClick.emit(item)">
        <orv-image size="sm" [imageUrl]="item.imagem" />
        <span>{{ item.descricao }}</span>
      </button>
    }
  `,
  styleUrl: './categoria-item.component.scss',
})
export class CategoriaItemComponent {
  /**
   * Without it nothing is drawn, so a press can't emit undefined.
   */
  readonly item = input<ClassificacaoMercadologica>();

  readonly categoriaItemClick = output<ClassificacaoMercadologica>();
}
