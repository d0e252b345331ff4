import { Component, computed, input, output } from '@angular/core';
import { outputFromObservable } from '@angular/core/rxjs-interop';
import { PerguntaTipo } from '@core/enums';
import type { Pergunta } from '@core/records/entrega';
import type { Respostas } from '@state/purchase/perguntas/perguntas.actions';
import { CardBasicoComponent } from '@ui/card-basico/card-basico.component';
import { SkeletonDirective } from '@ui/skeleton/skeleton.directive';
import { Subject } from 'rxjs';
import { ModalPerguntasComponent } from './modal-perguntas.component';
import { PerguntasFormularioComponent } from './perguntas-formulario.component';

/** What the customer has told the branch about a purchase, or may tell it right here. */
@Component({
  selector: 'orv-card-perguntas-sobre-compra',
  imports: [
    CardBasicoComponent,
    ModalPerguntasComponent,
    PerguntasFormularioComponent,
    SkeletonDirective,
  ],
  templateUrl: './card-perguntas-sobre-compra.component.html',
  styleUrl: './card-perguntas-sobre-compra.component.scss',
  host: { '[class.sombra]': 'hasSombra()' },
})
export class CardPerguntasSobreCompraComponent {
  readonly perguntas = input<readonly Pergunta[]>([]);
  readonly button = input('');
  readonly sideButton = input('');
  readonly isDesktop = input(false);
  readonly isLoading = input(false);
  /** The card stands at the end of a purchase: a wide window asks there what is still open. */
  readonly resumoFinal = input(false);
  readonly perguntasRespondidas = input(false);

  /** Either button. */
  readonly buttonClick = output();
  protected readonly respostas = new Subject<Respostas>();
  readonly responderPerguntas = outputFromObservable(this.respostas);

  protected readonly hasSombra = computed(
    () => this.isDesktop() && (this.resumoFinal() || this.isLoading()),
  );
  protected readonly modo = computed(() => {
    const perguntas = this.perguntas();
    if (this.isDesktop()) {
      return this.resumoFinal() && !this.perguntasRespondidas() ? 'formulario' : 'lista';
    }
    // A single choice needs no page of its own, where someone takes the answer.
    const isEscolha = perguntas.length === 1 && perguntas[0].tipo === PerguntaTipo.LISTA;
    return isEscolha && this.respostas.observed ? 'escolha' : 'lista';
  });
}
