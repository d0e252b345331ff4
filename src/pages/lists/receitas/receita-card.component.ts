/*
 * Draws a recipe as a link to its own page, with picture, description and number of ingredients. A
 * recipe without a picture shows its icon in that place.
 */
import { Component, computed, input } from '@angular/core';
import { RouterLink } from '@angular/router';
import type { Receita } from '@core/records/lista';
import { ImageComponent } from '@ui/image/image.component';
import { RippleDirective } from '@ui/ripple/ripple.directive';

@Component({
  selector: 'orv-receita-card',
  imports: [ImageComponent, RippleDirective, RouterLink],
  template: `
    <a orvRipple [routerLink]="['/receita', receita().id]">
      <orv-image [imageUrl]="receita().imagem || receita().icone" alt="" />
      <strong>{{ receita().descricao }}</strong>
      <span>
        <i class="icon-local_dining" aria-hidden="true"></i>
        {{ ingredientes() }}
      </span>
    </a>
  `,
  styleUrl: './receita-card.component.scss',
})
export class ReceitaCardComponent {
  readonly receita = input.required<Receita>();

  /**
   * A missing count is taken as 0. Only 1 has the singular: 0 gives '0 Ingredientes', 1 gives '1
   * Ingrediente' and 5 gives '5 Ingredientes'.
   */
  protected readonly ingredientes = computed(() => {
    const quantidade = this.receita().qtd_ingredientes || 0;
    return `${quantidade} Ingrediente${quantidade === 1 ? '' : 's'}`;
  });
}
