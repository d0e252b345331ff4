/*
 * Shows one of two sets of questions and sends the answers to the matching facade action. The
 * insercao route parameter decides both, once, when the component is built. Questions are
 * requested on entry and arrive through the facade's signals, beside its loading and error states.
 */
import { Component, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { ActivatedRoute } from '@angular/router';
import { InsercaoPergunta } from '@core/enums';
import { PageView } from '@core/navigation/page-view';
import { StepBackService } from '@core/navigation/step-back.service';
import type { Respostas } from '@state/purchase/perguntas/perguntas.actions';
import { PerguntasFacade } from '@state/purchase/perguntas/perguntas.facade';
import { ButtonComponent } from '@ui/button/button.component';
import { EmptyComponent } from '@ui/empty-state/empty.component';
import { ScreenTitleComponent } from '@ui/screen-title/screen-title.component';
import { SkeletonDirective } from '@ui/skeleton/skeleton.directive';
import { PerguntasFormularioComponent } from '@widgets/checkout/perguntas-formulario.component';
import { FalhaComponent } from '@widgets/listing/falha.component';

/** The branch's questions about a purchase that is being made, or about an order. */
@Component({
  selector: 'orv-perguntas-container',
  imports: [
    ButtonComponent,
    EmptyComponent,
    FalhaComponent,
    PerguntasFormularioComponent,
    ScreenTitleComponent,
    SkeletonDirective,
  ],
  templateUrl: './perguntas-container.component.html',
  styleUrl: './perguntas-container.component.scss',
  providers: [PageView],
})
export class PerguntasContainerComponent {
  protected readonly facade = inject(PerguntasFacade);
  private readonly stepBack = inject(StepBackService);
  /**
   * A snapshot does not follow later parameter changes, so the choice of set holds for the
   * component's whole life.
   */
  private readonly route = inject(ActivatedRoute).snapshot;

  /**
   * Any value other than RESUMO, a missing one included, selects the payment questions.
   */
  private readonly isResumo = this.route.paramMap.get('insercao') === InsercaoPergunta.RESUMO;
  protected readonly perguntas = toSignal(
    this.isResumo ? this.facade.perguntasDoResumo$ : this.facade.perguntasDoPagamento$,
    { initialValue: [] },
  );
  protected readonly loading = toSignal(this.facade.loading$);
  protected readonly hasError = toSignal(this.facade.hasError$);

  constructor() {
    inject(PageView).onEnter(() => this.facade.getPerguntas());
  }

  /**
   * Only the RESUMO answers carry the purchase id from the idCompra query parameter, as an empty
   * string when it is absent. The step back follows at once, without awaiting an outcome of the
   * sending.
   */
  protected salvarFormulario(respostas: Respostas) {
    const idCompra = this.route.queryParamMap.get('idCompra');
    if (this.isResumo) this.facade.responderPerguntasResumo(respostas, idCompra ?? '');
    else this.facade.responderPerguntas(respostas);
    this.stepBack.back();
  }
}
