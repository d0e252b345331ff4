import {
  booleanAttribute,
  Component,
  computed,
  DestroyRef,
  ElementRef,
  inject,
  input,
  linkedSignal,
  OnDestroy,
  output,
  viewChild,
} from '@angular/core';
import { SeletorDePeso } from '@core/enums';
import { unidadeDiferente } from '@core/format/produto';
import { LayoutUtilsService } from '@core/layout/layout-utils.service';
import { type EventoNoCard, eventoSemInclusao } from '@state/cart/carrinho-itens/mudanca';
import { DialogService } from '@ui/dialog/dialog.service';
import { MessageService } from '@ui/message/message.service';
import { RippleDirective } from '@ui/ripple/ripple.directive';
import { confirmarRemocao } from './confirmar-remocao';
import { SeletorDePesoComponent } from './seletor-de-peso.component';
import type { SpinChangedEvent } from './spin-changed-event';

/** How long a host may take to show a change; after that it has refused it. */
const ESPERA = 5000;

/** These end a burst. A press elsewhere does so by the focus, too, but Safari gives buttons none. */
const LEAVING = ['pagehide', 'visibilitychange', 'pointerdown'];

/**
 * Chooses how many of a product: a round "+" that opens into minus, quantity and plus. It shows a
 * press at once and tells of a burst of presses together, after a short pause.
 */
@Component({
  selector: 'orv-spin',
  imports: [RippleDirective, SeletorDePesoComponent],
  templateUrl: './spin.component.html',
  styleUrl: './spin.component.scss',
  host: {
    '[class]': 'size()',
    '[class.large]': 'large()',
    '[class.round]': 'large() && !squared() && layoutUtils.isDesktop()',
    '[class.soft]': 'styleSpin()',
    // What lies under the spinner must not open, whichever spot of it was pressed.
    '(click)': '$event.stopPropagation()',
    '(focusout)': 'handleFocusOut($event)',
  },
})
export class SpinComponent implements OnDestroy {
  private readonly dialogService = inject(DialogService);
  private readonly messageService = inject(MessageService);
  private readonly destroyRef = inject(DestroyRef);
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  protected readonly layoutUtils = inject(LayoutUtilsService);

  /** How many the cart, or whatever the host fills, holds. */
  readonly quantity = input<number>();
  /** Nothing and 0 mean no limit. */
  readonly max = input(999, {
    transform: (max: number | string | null | undefined) => parseInt(String(max), 10) || Infinity,
  });
  /** It is in stock; if not, there can only be fewer of it. */
  readonly disponivel = input(true);
  readonly disabled = input(false, { transform: booleanAttribute });
  /** "+" looks disabled where it does nothing. In any case a press tells why. */
  readonly disableOnMax = input(true);
  /** Asked at each press, before it shows. Who says no explains it. */
  readonly podeAlterar = input<() => boolean>(() => true);
  readonly size = input<'ex-small' | 'small' | 'medium'>('medium');
  /** As wide as its place, with a label on the button that adds. */
  readonly large = input(false);
  /** The large form without round buttons, also on the desktop. */
  readonly squared = input(false);
  readonly addIcon = input('icon-add');
  readonly addLabel = input('Adicionar');
  /** Minus and plus on a ground of their own. */
  readonly styleSpin = input(false);

  /** Ask before the last one goes. */
  readonly confimDeletion = input(false);
  readonly titleModalConfimDeletion = input('Deseja realmente remover o item?');
  /** Name of the product; screen readers say it with each button. */
  readonly subTitleModalConfimDeletion = input('');

  /** How much one is, for products that are weighed; 0 shows a count. */
  readonly quantityUnity = input(0);
  readonly unityMeasureAbbreviation = input('kg');
  readonly possuiUnidadeDiferente = input(false);
  readonly seletorDePesoHabilitado = input(false);
  readonly tipoDeMedida = input<SeletorDePeso | null>();
  /** A pack that can be added in one press. */
  readonly volumePrincipal = input<{ quantidade: number } | null>();
  /** On the product's page the measure can be chosen before the first one is added. */
  readonly hasDetailProduct = input(false);
  readonly isTablet = input(false);
  /** Milliseconds without a press after which a burst is told; with 0 each press is told at once. */
  readonly debounceTime = input(300);

  readonly changed = output<SpinChangedEvent>();
  readonly openedConfirmDeleteModal = output<boolean>();
  /** Each press that adds, for the reports of sponsored products. */
  readonly adsClick = output();

  /** The last press that the host has not been told of. */
  private press?: EventoNoCard;
  private timer?: ReturnType<typeof setTimeout>;
  /** What the customer asked for, until the host answers. A new press outlives an old answer. */
  private readonly asked = linkedSignal<number | undefined, number | undefined>({
    source: this.quantity,
    computation: (_, previous) => (this.press ? previous?.value : undefined),
  });
  /** The number on screen. */
  readonly quantityEvent = computed(() => this.asked() ?? this.quantity() ?? 0);
  /** The customer's choice, until the cart counts in another one. */
  private readonly medida = linkedSignal(() =>
    this.tipoDeMedida() === SeletorDePeso.PESO ? SeletorDePeso.PESO : SeletorDePeso.UNIDADE,
  );

  protected readonly SeletorDePeso = SeletorDePeso;
  private readonly plus = viewChild.required<ElementRef<HTMLElement>>('plus');

  protected readonly isOpen = computed(() => this.quantityEvent() > 0);
  protected readonly hasLabel = computed(() => this.large() && !this.isOpen());
  protected readonly isLastItem = computed(() => this.quantityEvent() <= 1);
  private readonly maximo = computed(() => `A quantidade máxima é de ${this.max()} unidades`);
  /** Why "+" does nothing. */
  protected readonly limite = computed(() => {
    if (!this.disponivel()) return 'Produto indisponível';
    return this.quantityEvent() >= this.max() ? this.maximo() : null;
  });
  protected readonly isFull = computed(() => this.disableOnMax() && !!this.limite());
  protected readonly showsSelector = computed(
    () =>
      this.possuiUnidadeDiferente() &&
      this.seletorDePesoHabilitado() &&
      (this.isOpen() || this.hasDetailProduct()),
  );
  protected readonly defaultSelection = computed(() =>
    this.medida() === SeletorDePeso.PESO ? 'weight' : 'unit',
  );
  protected readonly quantityText = computed(() => {
    const quantity = this.quantityEvent();
    const showsWeight = this.showsSelector()
      ? this.medida() === SeletorDePeso.PESO
      : this.tipoDeMedida() !== SeletorDePeso.UNIDADE;
    return this.quantityUnity() && showsWeight
      ? unidadeDiferente(quantity * this.quantityUnity(), this.unityMeasureAbbreviation(), true)
      : String(quantity);
  });

  ngOnDestroy() {
    this.tellPending();
    clearTimeout(this.timer);
  }

  /** What is pressed next may rest on the choice made here. */
  protected handleFocusOut({ relatedTarget }: FocusEvent) {
    if (!this.host.contains(relatedTarget as Node | null)) this.tellPending();
  }

  protected increment(event: MouseEvent, step = 1) {
    // A press of the Enter key is a click too, but not of a pointer.
    if (event.detail) this.adsClick.emit();
    if (this.limite()) this.showMaxReachedMessage();
    else if (this.podeAlterar()()) this.change(this.quantityEvent() + step, event);
  }

  protected handleAddVolumeClick(event: MouseEvent, step: number) {
    if (this.quantityEvent() + step < this.max()) this.increment(event, step);
    else this.showMaxReachedMessage();
  }

  protected async handleDecrementClick() {
    if (!this.podeAlterar()()) return;
    if (this.isLastItem() && this.confimDeletion()) await this.confirmDeleteItemClick();
    else this.decrement();
  }

  protected choose(medida: SeletorDePeso) {
    if (this.isOpen() && !this.podeAlterar()()) return;
    this.medida.set(medida);
    const type = medida === SeletorDePeso.PESO ? 'pesoSelecionado' : 'unidadeSelecionada';
    if (this.isOpen()) this.tell(eventoSemInclusao(type));
  }

  private async confirmDeleteItemClick() {
    this.openedConfirmDeleteModal.emit(true);
    const confirmed = await confirmarRemocao(
      this.dialogService,
      this.subTitleModalConfimDeletion(),
      this.titleModalConfimDeletion(),
    );
    if (this.destroyRef.destroyed) return;
    this.openedConfirmDeleteModal.emit(false);
    if (!confirmed) return;
    this.decrement();
    this.medida.set(SeletorDePeso.UNIDADE);
  }

  private decrement() {
    if (!this.isOpen()) return;
    this.change(this.quantityEvent() - 1, eventoSemInclusao('decrementClick'));
    // The button pressed goes with the last one.
    if (!this.isOpen()) this.plus().nativeElement.focus({ preventScroll: true });
  }

  private showMaxReachedMessage() {
    void this.messageService.openInfoMessage(this.limite() ?? this.maximo(), 1.5);
  }

  private change(quantity: number, event: EventoNoCard) {
    this.asked.set(quantity);
    if (!this.debounceTime()) return this.tell(event);
    this.press = event;
    clearTimeout(this.timer);
    this.timer = setTimeout(this.tellPending, this.debounceTime());
    // A page that is left or put aside may never come to the end of the pause.
    for (const type of LEAVING) window.addEventListener(type, this.onLeave, true);
  }

  private readonly onLeave = (event: Event) => {
    if (!event.composedPath().includes(this.host)) this.tellPending();
  };

  private readonly tellPending = () => {
    if (this.press) this.tell(this.press);
  };

  private tell(event: EventoNoCard) {
    const quantity = this.quantityEvent();
    this.press = undefined;
    clearTimeout(this.timer);
    for (const type of LEAVING) window.removeEventListener(type, this.onLeave, true);
    this.timer = setTimeout(() => this.asked.set(undefined), ESPERA);
    this.changed.emit({ event, quantity, seletor_medida_id: this.medida() });
  }
}
