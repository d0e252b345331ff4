/*
 * Lays out a picture and a description side by side for one node of the classification, with the
 * picture's size following from the level of the node.
 */
import { Component, input } from '@angular/core';
import type { ClassificacaoMercadologica } from '@core/records/produto';
import { ImageComponent } from '@ui/image/image.component';

/** A department or a section as a row. */
@Component({
  selector: 'orv-classificacao-mercadologica-item',
  imports: [ImageComponent],
  template: `
    <orv-image size="sm" [imageUrl]="item().imagem" />
    <span class="orv-text-ellipsis">{{ item().descricao }}</span>
  `,
  styles: `
    :host {
      display: flex;
      align-items: center;
      gap: var(--space-3);
      padding: var(--space-3);
      border: 1px solid var(--orv-color-fourth-default-main);
      border-radius: var(--corner-md);
    }
    :host(:not(.departamento)) {
      --picture: 3.125rem;
    }
    orv-image {
      flex: none;
      width: var(--picture, 1.5rem);
      height: var(--picture, 1.5rem);
    }
  `,
  host: { '[class.departamento]': 'isDepartamento()' },
})
export class ClassificacaoMercadologicaItemComponent {
  /**
   * True leaves the size to the surroundings, which may set --picture, with 1.5rem where they
   * don't. False makes the host set 3.125rem itself, over an inherited value.
   */
  readonly isDepartamento = input(true);
  readonly item = input.required<ClassificacaoMercadologica>();
}
