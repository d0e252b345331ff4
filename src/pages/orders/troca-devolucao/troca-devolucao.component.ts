/*
 * Leads through the type, the products and the review to the closing screen. passo counts 1 to 3
 * and moves with nextStep and backStep, while step, which the rest of the class asks, jumps to 4
 * as soon as the isFinished input is true. A picked type goes up through optionChange, its reasons
 * come back as an input, and their change empties the selection. On the third step nextStep moves
 * nothing but calls save() on the review component.
 */
import {
  afterRenderEffect,
  Component,
  computed,
  ElementRef,
  inject,
  input,
  linkedSignal,
  output,
  signal,
  viewChild,
} from '@angular/core';
import { outputFromObservable, toObservable } from '@angular/core/rxjs-interop';
import { CompraTipo } from '@core/enums';
import type { Compra, MotivoReposicao } from '@core/records/compra';
import type { TipoEntrega } from '@core/records/entrega';
import { backByStep } from '@services/phone/back-by-step';
import { StepperDesktopComponent } from '@ui/stepper-desktop/stepper-desktop.component';
import { StepperPageComponent } from '@ui/stepper/stepper-page.component';
import type { Carga } from './carga';
import type { Selecao } from './item-troca-devolucao';
import { MotivoFinalizacaoComponent } from './motivo-finalizacao.component';
import { getStepper, PASSOS_DESKTOP } from './passos';
import type { Revisao } from './pedido';
import { SelecionarProdutosComponent } from './selecionar-produtos.component';
import {
  SelecionarTrocaDevolucaoComponent,
  type Termos,
} from './selecionar-troca-devolucao.component';

/**
 * passo does not get this far, since nextStep stops counting at 3; the number comes from
 * isFinished.
 */
const FINAL = 4;

/** Asks what goes back and why: the type, the products, the review, and the end. */
@Component({
  selector: 'orv-troca-devolucao',
  imports: [
    MotivoFinalizacaoComponent,
    SelecionarProdutosComponent,
    SelecionarTrocaDevolucaoComponent,
    StepperDesktopComponent,
    StepperPageComponent,
  ],
  templateUrl: './troca-devolucao.component.html',
  styleUrl: './troca-devolucao.component.scss',
  host: { '[class.desktop]': 'isDesktop()' },
})
export class TrocaDevolucaoComponent {
  readonly isDesktop = input(false);
  readonly textoTroca = input<Carga<Termos>>();
  readonly textoDevolucao = input<Carga<Termos>>();
  readonly compra = input<Compra>();
  /** Of the picked type. */
  readonly motivosReposicao = input<Carga<readonly MotivoReposicao[]>>();
  readonly tiposEntrega = input<Carga<readonly TipoEntrega[]>>();
  readonly enviando = input(false);
  readonly isFinished = input(false);

  readonly goCancel = output();
  readonly optionChange = output<CompraTipo>();
  readonly salvarPedido = output<Revisao>();
  readonly verSolicitacoes = output();
  /** Something that a step needs could not be loaded. */
  readonly repetir = output();

  protected readonly PASSOS_DESKTOP = PASSOS_DESKTOP;
  protected readonly tipo = signal<CompraTipo | undefined>(undefined);
  protected readonly isDevolucao = computed(() => this.tipo() === CompraTipo.DEVOLUCAO);
  private readonly passo = signal(1);
  protected readonly step = computed(() => (this.isFinished() ? FINAL : this.passo()));
  protected readonly steps = computed(() => getStepper(this.isDevolucao(), this.isDesktop()));

  /** Reasons belong to a type: with others the choice begins anew. */
  protected readonly itensSelecionados = linkedSignal<unknown, Selecao>({
    source: this.motivosReposicao,
    // Runs at each change of the reasons, so also when they turn undefined for a new load or null
    // after a failure. Between such changes the signal can be written, and the picks stay.
    computation: () => new Map(),
  });
  /**
   * Passes on the emptied selection as well as the picks, so the container's copy does not keep
   * lines from a former type. toObservable emits by way of an effect, a little after the change
   * and not during it.
   */
  readonly itensParaTrocaDevolucao = outputFromObservable(toObservable(this.itensSelecionados));

  /**
   * Step 1 needs a type, steps 2 and 3 at least one line. On step 3 the button also locks while
   * the request is being sent, so a second press does not send it twice.
   */
  protected readonly disableBtnNext = computed(() => {
    if (this.step() === FINAL) return false;
    if (this.step() === 1) return !this.tipo();
    return !this.itensSelecionados().size || (this.step() === 3 && this.enviando());
  });

  /**
   * True on steps 2 and 3. After the end there is no way back into a request that was sent.
   */
  readonly hasStepBefore = computed(() => this.step() > 1 && this.step() < FINAL);

  /**
   * Being required, this throws if the review is not rendered when nextStep reads it on step 3.
   */
  private readonly revisao = viewChild.required(MotivoFinalizacaoComponent);

  constructor() {
    // The same condition and action that the container's arrow uses, so that both ways back agree.
    backByStep(this.hasStepBefore, () => this.backStep());
    const { nativeElement } = inject<ElementRef<HTMLElement>>(ElementRef);
    // Each step is read from its beginning.
    afterRenderEffect(() => {
      // Reading step() here makes the effect run after the render of each new step. Step 1 is left
      // out, so opening the page does not scroll it. The optional call allows for surroundings
      // without scrollIntoView.
      if (this.step() > 1) nativeElement.scrollIntoView?.();
    });
  }

  protected handleTipoDevolucao(tipo: CompraTipo) {
    this.tipo.set(tipo);
    // Sent even if the type is the same as before: the signal above then stays unchanged, but the
    // container asks for the reasons again.
    this.optionChange.emit(tipo);
  }

  protected nextStep() {
    // Holds for calls that do not come from the disabled button too.
    if (this.disableBtnNext()) return;
    // Goes 1, 2, 3 and then stays at 3 while save() checks and emits the answers; a refused or
    // failed sending thus leaves the customer on the review.
    if (this.passo() < 3) this.passo.update((passo) => passo + 1);
    else this.revisao().save();
  }

  /**
   * Has no lower bound of its own, so call it just while hasStepBefore is true: from step 1 it
   * would lead to 0.
   */
  backStep() {
    this.passo.update((passo) => passo - 1);
  }
}
