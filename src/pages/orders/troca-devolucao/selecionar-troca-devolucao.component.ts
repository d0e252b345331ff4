/*
 * Offers exchange and return as cards, each with the branch's terms as its body. The two texts
 * load apart from each other, so a card appears as soon as its own text is there, followed by a
 * skeleton, a failure or an empty message depending on the rest. A click just reports the type;
 * the parent keeps the pick and hands it back through tipo, which is why the cards do not toggle
 * themselves.
 */
import { Component, computed, input, output } from '@angular/core';
import { CompraTipo } from '@core/enums';
import { EmptyComponent } from '@ui/empty-state/empty.component';
import { SelectableCardSkeletonComponent } from '@ui/selectable-card/selectable-card-skeleton.component';
import { SelectableCardComponent } from '@ui/selectable-card/selectable-card.component';
import { FalhaComponent } from '@widgets/listing/falha.component';
import type { Carga } from './carga';

/** What the branch says of a type; HTML. */
export interface Termos {
  texto: string;
}

/** Exchange or return? The branch offers the types that it has terms for. */
@Component({
  selector: 'orv-selecionar-troca-devolucao',
  imports: [
    EmptyComponent,
    FalhaComponent,
    SelectableCardComponent,
    SelectableCardSkeletonComponent,
  ],
  template: `
    @for (opcao of opcoes(); track opcao.tipo) {
      <orv-selectable-card
        [fullHeight]="true"
        [checked]="opcao.tipo === tipo()"
        [disableAutoToggle]="true"
        (changed)="optionChange.emit(opcao.tipo)"
      >
        <strong title><i [class]="opcao.icon" aria-hidden="true"></i> {{ opcao.titulo }}</strong>
        <div body [innerHTML]="opcao.texto"></div>
      </orv-selectable-card>
    }
    @if (carregando()) {
      <orv-selectable-card-skeleton [quantity]="2 - opcoes().length" />
    } @else if (falhou()) {
      <orv-falha
        texto="Não foi possível carregar todas as opções."
        (repetirClick)="repetir.emit()"
      />
    } @else if (!opcoes().length) {
      <orv-empty
        text="Esta loja não faz trocas nem devoluções por aqui. Entre em contato pelo Fale Conosco."
      />
    }
  `,
  styles: `
    :host {
      display: grid;
      gap: var(--space-4);
    }
    :host(.desktop) {
      grid-template-columns: repeat(auto-fit, minmax(18rem, 1fr));
    }
    /* Its cards stand where the others will. */
    orv-selectable-card-skeleton {
      display: contents;
    }
    strong {
      display: flex;
      align-items: center;
      gap: var(--space-2);
    }
    i {
      font-size: 1.5rem;
      color: var(--orv-color-primary-main);
    }
  `,
  host: { '[class.desktop]': 'isDesktop()' },
})
export class SelecionarTrocaDevolucaoComponent {
  readonly isDesktop = input(false);
  /**
   * For both texts undefined means still loading and null means failed.
   */
  readonly textoTroca = input<Carga<Termos>>();
  readonly textoDevolucao = input<Carga<Termos>>();
  /** The current pick. */
  readonly tipo = input<CompraTipo>();

  /** Each pick, also of the same type. */
  readonly optionChange = output<CompraTipo>();
  readonly repetir = output();

  /**
   * Side by side, so that the two questions below cover either text.
   */
  private readonly textos = computed(() => [this.textoTroca(), this.textoDevolucao()]);
  /**
   * True while at least one text is on its way. The template asks this before falhou, so with one
   * failed and one pending the skeleton shows, and the failure follows once both loads have ended.
   */
  protected readonly carregando = computed(() => this.textos().includes(undefined));
  protected readonly falhou = computed(() => this.textos().includes(null));
  /**
   * The filter drops a type whose text is undefined, be it pending, failed or without terms; the
   * order of the others stays. With one text loaded and one pending there is one card and 2 - 1 =
   * 1 skeleton card, so the grid keeps two places.
   */
  protected readonly opcoes = computed(() =>
    [
      {
        tipo: CompraTipo.TROCA,
        titulo: 'Troca',
        icon: 'icon-compare_arrows',
        texto: this.textoTroca()?.texto,
      },
      {
        tipo: CompraTipo.DEVOLUCAO,
        titulo: 'Devolução',
        icon: 'icon-package',
        texto: this.textoDevolucao()?.texto,
      },
    ].filter(({ texto }) => texto !== undefined),
  );
}
