/*
 * Lists a product's tags as links to their tag pages, at first only as many as PRIMEIRAS allows.
 * The button flips one signal, from which the visible tags follow.
 */
import { Component, computed, input, signal } from '@angular/core';
import { RouterLink } from '@angular/router';
import type { TagProduto } from '@core/records/produto';

/** As many as there is a place for. */
const PRIMEIRAS = 5;

/** The words under which a product is found, each with a way to the others of its kind. */
@Component({
  selector: 'orv-tags-produto',
  imports: [RouterLink],
  template: `
    @for (tag of visiveis(); track tag.id) {
      <a class="pill" [routerLink]="['/tag', tag.descricao, tag.id]">{{ tag.descricao }}</a>
    }
    @if (tags().length > PRIMEIRAS) {
      <button type="button" class="pill" (click)="mostraTodas.set(!mostraTodas())">
        {{ mostraTodas() ? 'Ver menos' : 'Ver mais' }}
      </button>
    }
  `,
  styles: `
    :host {
      display: flex;
      flex-wrap: wrap;
      gap: var(--space-2);
    }
    .pill {
      padding: var(--space-2) var(--space-4);
      border: 1px solid var(--orv-color-fourth-default-main);
      border-radius: var(--corner-full);
      color: inherit;
      font-size: var(--text-sm);
      text-decoration: none;
    }
    button {
      color: var(--orv-color-primary-main);
    }
  `,
})
export class TagsProdutoComponent {
  readonly tags = input.required<readonly TagProduto[]>();

  /**
   * A copy of the constant on the class, because the template cannot see module constants.
   */
  protected readonly PRIMEIRAS = PRIMEIRAS;
  protected readonly mostraTodas = signal(false);
  /**
   * With 7 tags, 5 are shown until the button brings all 7. With 5 or fewer the slice already
   * holds everything and no button appears.
   */
  protected readonly visiveis = computed(() =>
    this.mostraTodas() ? this.tags() : this.tags().slice(0, PRIMEIRAS),
  );
}
