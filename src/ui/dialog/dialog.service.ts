import { ComponentRef, inject, Service } from '@angular/core';
import { ComponentInjector, setInputs } from '@core/overlays/component-injector';
import { firstValueFrom, map, merge, Subject } from 'rxjs';
import { DialogComponent } from './dialog.component';

export interface DialogConfig {
  open?: boolean;
  title?: string;
  /** HTML: insert values with `texto`. */
  subTitle?: string;
  /** The user can't dismiss it. */
  disabled?: boolean;
  bottom?: boolean;
  buttonConfirmText?: string;
  buttonConfirmIcon?: string;
  buttonCancelText?: string;
  buttonCancelIcon?: string;
  showCloseButton?: boolean;
}

export type Resposta = 'sim' | 'nao' | 'fechou';

/** From the start of the closing until the dialog is gone. */
const CLOSING_TIME = 250;

/** Asks the customer, one question at a time. */
@Service()
export class DialogService {
  private readonly componentInjector = inject(ComponentInjector);
  private dialogComponent?: ComponentRef<DialogComponent>;

  /** The button pressed, true for the confirming one; made anew by each `openDialog`. */
  dialogClick = new Subject<boolean>();
  /** The user dismissed the dialog; made anew by each `openDialog`. */
  closeClick = new Subject<void>();

  /**
   * One question, one answer, nothing left behind. With `esperarSair` the answer comes when the
   * dialog has left the screen, in time for another overlay.
   */
  async perguntar(config: DialogConfig, { esperarSair = false } = {}): Promise<Resposta> {
    this.openDialog({ ...config, open: true });
    const dialog = this.dialogComponent;
    const answer = await firstValueFrom<Resposta, Resposta>(
      merge(
        this.dialogClick.pipe(map((confirmed) => (confirmed ? 'sim' : 'nao'))),
        this.closeClick.pipe(map(() => 'fechou' as const)),
      ),
      { defaultValue: 'fechou' },
    );
    const gone = dialog === this.dialogComponent && this.clearDialog();
    if (esperarSair) await gone;
    return answer;
  }

  openDialog({ open = false, ...config }: DialogConfig, clearOnClick = false) {
    void this.clearDialog();
    const dialogClick = (this.dialogClick = new Subject());
    const closeClick = (this.closeClick = new Subject());
    const dialog = this.componentInjector.show(DialogComponent, config);
    this.dialogComponent = dialog;
    dialog.instance.dialogClick.subscribe((confirmed) => {
      dialogClick.next(confirmed);
      if (clearOnClick && dialog === this.dialogComponent) void this.clearDialog();
    });
    dialog.instance.closeClick.subscribe(() => closeClick.next());
    // Drawn closed first, so that it can be seen opening.
    dialog.changeDetectorRef.detectChanges();
    setInputs(dialog, { open });
  }

  async clearDialog(): Promise<true> {
    const dialog = this.dialogComponent;
    if (!dialog) return true;
    this.dialogComponent = undefined;
    dialog.setInput('open', false);
    this.dialogClick.complete();
    this.closeClick.complete();
    await this.componentInjector.remove(dialog, CLOSING_TIME);
    return true;
  }

  isOpened() {
    return this.dialogComponent?.instance.open() ?? false;
  }

  canClose() {
    return !!this.dialogComponent && !this.dialogComponent.instance.disabled();
  }

  clearIfAllowed() {
    if (this.canClose()) void this.clearDialog();
  }
}
