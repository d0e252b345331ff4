import { ComponentRef, inject, OutputRef, Service, Type } from '@angular/core';
import { ComponentInjector, setInputs } from '@core/overlays/component-injector';
import { endWith, firstValueFrom, map, merge, Observable, Subject } from 'rxjs';
import { ModalComponent } from './modal.component';

export interface ModalSettings {
  disabled?: boolean;
  bottom?: boolean;
  showCloseButton?: boolean;
  fullscreen?: boolean;
  large?: boolean;
  ultraLarge?: boolean;
  paddingZoom?: boolean;
  ariaLabel?: string;
}

const DEFAULTS: Required<ModalSettings> = {
  disabled: false,
  bottom: false,
  showCloseButton: true,
  fullscreen: false,
  large: false,
  ultraLarge: false,
  paddingZoom: false,
  ariaLabel: '',
};

/** What closing changes. */
const CLOSED = { open: false, ultraLarge: false, paddingZoom: false };

/** The closing animation may never report its end: reduced motion, a hidden tab. */
const LONGEST_CLOSING = 300;

type OutputNames<C> = {
  [K in keyof C]: C[K] extends OutputRef<unknown> ? K : never;
}[keyof C];
type OutputValue<O> = O extends OutputRef<infer V> ? V : never;

/** One modal for the whole program, which hosts whatever component it is given. */
@Service()
export class ModalService {
  private readonly componentInjector = inject(ComponentInjector);
  private modalComponent?: ComponentRef<ModalComponent>;
  /** Counts the openings, so that a late closing empties nothing newer than itself. */
  private openings = 0;
  private turn?: Promise<void>;

  /** The user closed the modal; made anew by each `openModal`, and ends with what it was made for. */
  closeClick = new Subject<void>();
  contentRef?: ComponentRef<unknown>;

  openModal<C>(
    component: Type<C>,
    settings: ModalSettings = {},
    inputs: Record<string, unknown> = {},
  ): ComponentRef<C> {
    this.modalComponent ??= this.createModal();
    const modal = this.modalComponent;
    const container = modal.instance.modalContainer();
    container.clear();
    this.openings++;
    this.closeClick.complete();
    this.closeClick = new Subject();
    setInputs(modal, { ...DEFAULTS, ...settings });
    const content = container.createComponent(component);
    setInputs(content, inputs);
    this.contentRef = content;
    modal.setInput('open', true);
    return content;
  }

  /**
   * Opens the modal, waits for the answer that the component gives by the named output, and closes
   * it again. No answer means that the modal was closed, or that another has taken its place. One
   * that can't be dismissed keeps its place: what comes later waits.
   */
  perguntar<C, K extends OutputNames<C>>(
    component: Type<C>,
    inputs: Record<string, unknown>,
    answer: K,
    settings: ModalSettings = {},
  ): Promise<OutputValue<C[K]> | undefined> {
    return this.inTurn(!!settings.disabled, async () => {
      const { instance } = this.openModal(component, settings, inputs);
      const { closeClick } = this;
      const answer$ = new Observable<OutputValue<C[K]>>((subscriber) =>
        (instance[answer] as OutputRef<OutputValue<C[K]>>).subscribe((value) =>
          subscriber.next(value),
        ),
      );
      const closed$ = closeClick.pipe(
        map(() => undefined),
        endWith(undefined),
      );
      const value = await firstValueFrom(merge(answer$, closed$));
      if (closeClick === this.closeClick) await this.clearModal();
      return value;
    });
  }

  /**
   * Shows a component, which can't be dismissed, for as long as something is at work. The next modal
   * waits until this one has closed; whoever has called goes on at once, as the customer does.
   */
  mostrarEnquanto<T>(
    component: Type<unknown>,
    inputs: Record<string, unknown>,
    tarefa: () => Promise<T>,
    settings?: ModalSettings,
  ): Promise<T> {
    return new Promise((resolve) => {
      void this.inTurn(true, async () => {
        this.openModal(component, { ...settings, disabled: true, showCloseButton: false }, inputs);
        const resultado = tarefa();
        resolve(resultado);
        await Promise.allSettled([resultado]);
        await this.clearModal();
      });
    });
  }

  async clearModal(): Promise<true> {
    const modal = this.modalComponent;
    if (!modal || !this.isOpened()) return true;
    const closed = this.closed(modal.instance);
    setInputs(modal, { ...CLOSED, large: false });
    this.closeClick.complete();
    await closed;
    return true;
  }

  isOpened() {
    return this.modalComponent?.instance.open() ?? false;
  }

  canClose() {
    return !!this.modalComponent && !this.modalComponent.instance.disabled();
  }

  async clearIfAllowed() {
    if (this.canClose()) await this.clearModal();
  }

  /** At once, or after a modal that can't be dismissed and those that have waited for it. */
  private inTurn<T>(isFirm: boolean, task: () => Promise<T>): Promise<T> {
    const result = this.turn ? this.turn.then(task) : task();
    if (this.turn || isFirm) {
      const free = () => {
        if (this.turn === turn) this.turn = undefined;
      };
      const turn = (this.turn = result.then(free, free));
    }
    return result;
  }

  private createModal() {
    const modal = this.componentInjector.createComponentInApplication(ModalComponent);
    modal.changeDetectorRef.detectChanges();
    modal.instance.closeClick.subscribe(() => {
      // An input that was last set to true can't be set to true again, whatever the modal has made of it.
      setInputs(modal, CLOSED);
      void this.closed(modal.instance);
      this.closeClick.next();
    });
    return modal;
  }

  /** Waits for the end of the closing animation and empties the modal. */
  private async closed(modal: ModalComponent) {
    const opening = this.openings;
    await new Promise<void>((resolve) => {
      const subscription = modal.afterClose.subscribe(done);
      const timer = setTimeout(done, LONGEST_CLOSING);
      function done() {
        clearTimeout(timer);
        subscription.unsubscribe();
        resolve();
      }
    });
    if (opening === this.openings) modal.modalContainer().clear();
  }
}
