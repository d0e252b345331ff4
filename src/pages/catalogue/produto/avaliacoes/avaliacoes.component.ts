/*
 * Shows the comments on a product, folded to the first few, and opens a dialog for writing a
 * review. The input with the reviews feeds the computed list and the button text, and one signal
 * folds and unfolds both. The review form is created here and lent to the dialog, while the page
 * above supplies the function that sends it.
 */
import { Component, computed, inject, input, signal } from '@angular/core';
import { DataPipe } from '@core/format/data.pipe';
import type { Avaliacao } from '@core/records/produto';
import { ButtonComponent } from '@ui/button/button.component';
import { ClassificacaoComponent } from '@ui/classificacao/classificacao.component';
import { ModalService } from '@ui/modal/modal.service';
import { ProgressCircleComponent } from '@ui/stepper/progress-circle.component';
import {
  AvaliarProdutoComponent,
  EnviarAvaliacao,
  novaAvaliacao,
} from './avaliar-produto.component';

/** Shown before the list is unfolded. */
const PRIMEIROS = 2;

/** What customers say of a product, and the way to say it too. */
@Component({
  selector: 'orv-avaliacoes',
  imports: [ButtonComponent, ClassificacaoComponent, DataPipe, ProgressCircleComponent],
  templateUrl: './avaliacoes.component.html',
  styleUrl: './avaliacoes.component.scss',
  host: { '[class.desktop]': 'isDesktop()' },
})
export class AvaliacoesComponent {
  private readonly modal = inject(ModalService);

  /** Null when there is none yet. */
  readonly avaliacao = input.required<Avaliacao | null>();
  readonly usuarioLogado = input(false);
  readonly isDesktop = input(false);
  readonly enviar = input.required<EnviarAvaliacao>();

  /**
   * True while the list is unfolded, when the button offers to show less.
   */
  protected readonly isVerMenos = signal(false);
  /**
   * Of five comments, two are shown while folded and all five once unfolded. Without any review
   * the list is empty.
   */
  protected readonly comentarios = computed(() => {
    const comentarios = this.avaliacao()?.comentarios ?? [];
    return this.isVerMenos() ? comentarios : comentarios.slice(0, PRIMEIROS);
  });
  /**
   * With exactly two comments nothing is hidden, so this turns true from the third on.
   */
  protected readonly hasMais = computed(
    () => (this.avaliacao()?.comentarios.length ?? 0) > PRIMEIROS,
  );
  protected readonly textoVerMais = computed(() => {
    if (this.isVerMenos()) return this.isDesktop() ? 'Ver menos comentários' : 'Ver menos';
    return this.isDesktop() ? 'Veja todos os comentários' : 'Ver mais';
  });
  /**
   * Lives as long as this component, so a dialog closed halfway finds the typed text again when
   * reopened.
   */
  private readonly form = novaAvaliacao();

  /**
   * Hands the dialog the shared form and the current `enviar`, and names the output that the
   * dialog emits once a review is accepted.
   */
  protected avaliar() {
    const inputs = { form: this.form, enviar: this.enviar() };
    return this.modal.perguntar(AvaliarProdutoComponent, inputs, 'enviada', {
      ariaLabel: 'Avaliar o produto',
    });
  }

  protected verTodosComentarios() {
    this.isVerMenos.update((isVerMenos) => !isVerMenos);
  }
}
