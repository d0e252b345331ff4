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

interface Options {
  /** The answer comes when the dialog has left the screen, in time for another overlay. */
  esperarSair?: boolean;
  /** Takes the question back, which then counts as closed. */
  signal?: AbortSignal;
}

interface Question {
  config: DialogConfig;
  dialogClick: Subject<boolean>;
  closeClick: Subject<void>;
  /** Once it is on screen. */
  dialog?: ComponentRef<DialogComponent>;
}

/** From the start of the closing until the dialog is gone. */
const CLOSING_TIME = 250;

/**
 * Asks the customer, one question at a time. A new question takes the place of the one on screen,
 * unless that one can't be dismissed: then it waits.
 */
@Service()
export class DialogService {
  private readonly componentInjector = inject(ComponentInjector);
  private current?: Question;
  private waiting: Question[] = [];

  /** The button pressed, true for the confirming one; made anew by each `openDialog`. */
  dialogClick = new Subject<boolean>();
  /** The user dismissed the dialog; made anew by each `openDialog`. */
  closeClick = new Subject<void>();

  /** One question, one answer, nothing left behind. */
  async perguntar(
    config: DialogConfig,
    { esperarSair = false, signal }: Options = {},
  ): Promise<Resposta> {
    const question = this.ask({ ...config, open: true });
    signal?.addEventListener('abort', () => void this.withdraw(question), { once: true });
    const answer = await firstValueFrom<Resposta, Resposta>(
      merge(
        question.dialogClick.pipe(map((confirmed) => (confirmed ? 'sim' : 'nao'))),
        question.closeClick.pipe(map(() => 'fechou' as const)),
      ),
      { defaultValue: 'fechou' },
    );
    const gone = this.withdraw(question);
    if (esperarSair) await gone;
    return answer;
  }

  openDialog(config: DialogConfig, clearOnClick = false) {
    const question = this.ask(config);
    if (clearOnClick) question.dialogClick.subscribe(() => void this.withdraw(question));
  }

  async clearDialog(): Promise<true> {
    if (this.current) await this.withdraw(this.current);
    return true;
  }

  isOpened() {
    return this.current?.dialog?.instance.open() ?? false;
  }

  canClose() {
    return !!this.current && !this.current.config.disabled;
  }

  clearIfAllowed() {
    if (this.canClose()) void this.clearDialog();
  }

  private ask(config: DialogConfig): Question {
    const question = {
      config,
      dialogClick: new Subject<boolean>(),
      closeClick: new Subject<void>(),
    };
    ({ dialogClick: this.dialogClick, closeClick: this.closeClick } = question);
    if (this.current?.config.disabled || this.waiting.length) this.waiting.push(question);
    else {
      void this.clearDialog();
      this.show(question);
    }
    return question;
  }

  private show(question: Question) {
    const { open = false, ...config } = question.config;
    const dialog = this.componentInjector.show(DialogComponent, config);
    question.dialog = dialog;
    this.current = question;
    dialog.instance.dialogClick.subscribe((confirmed) => question.dialogClick.next(confirmed));
    dialog.instance.closeClick.subscribe(() => question.closeClick.next());
    // Drawn closed first, so that it can be seen opening.
    dialog.changeDetectorRef.detectChanges();
    setInputs(dialog, { open });
  }

  private async withdraw(question: Question) {
    const { dialog } = question;
    this.waiting = this.waiting.filter((other) => other !== question);
    if (question === this.current) {
      this.current = undefined;
      const next = this.waiting.shift();
      if (next) this.show(next);
    }
    question.dialogClick.complete();
    question.closeClick.complete();
    if (!dialog) return;
    question.dialog = undefined;
    dialog.setInput('open', false);
    await this.componentInjector.remove(dialog, CLOSING_TIME);
  }
}
