/*
 * Creates toasts, stacks them without overlap and takes them away after a time, a press or a
 * change of page. The public methods for each kind of message all end in openMessage, and every
 * way out ends in clearMessage. A map from each toast on screen to a record of its content serves
 * both to refuse repetitions and to find a free place. A toast is entered there once it has its
 * place and leaves as soon as it starts to close.
 */
import { ComponentRef, inject, Service } from '@angular/core';
import { NavigationStart, Router } from '@angular/router';
import { ComponentInjector } from '@core/overlays/component-injector';
import { filter, firstValueFrom } from 'rxjs';
import { MessageType } from './message-base.directive';
import { MessageComponent } from './message.component';

export interface MessageData {
  type: MessageType;
  icon: string;
  position?: string;
  title?: string;
  /** Shown when there is no message text. */
  subtitle?: string;
}

const ANIMATION_TIME = 500;

const ERROR: MessageData = {
  type: 'error',
  icon: 'icon-error_filled',
  title: 'Tem algo de errado!',
};
const SUCCESS: MessageData = { type: 'success', icon: 'icon-check_circle_filled' };
const INFO: MessageData = { type: 'info', icon: 'icon-info_filled' };

/** Short messages above whatever is on screen. */
@Service()
export class MessageService {
  private readonly componentInjector = inject(ComponentInjector);
  private readonly router = inject(Router);

  /** What is on screen is not repeated. */
  private readonly shown = new Map<ComponentRef<MessageComponent>, string>();

  openErrorMessage(message: string, seconds = 6, position = 'top', title = ERROR.title) {
    void this.openMessage({ ...ERROR, position, title }, message, seconds);
  }

  openSuccessMessage(message: string, seconds = 6, title?: string) {
    void this.openMessage({ ...SUCCESS, title }, message, seconds);
  }

  /** A success that is told no longer than its page is open: the next one has buttons in that place. */
  async openPageMessage(message: string, seconds = 6) {
    const ref = await this.openMessage(SUCCESS, message, seconds);
    const leave$ = this.router.events.pipe(filter((event) => event instanceof NavigationStart));
    // The default value keeps this from failing if the router's events end first. If the toast has
    // already gone by then, or was never opened, clearMessage does nothing more.
    await firstValueFrom(leave$, { defaultValue: null });
    this.clearMessage(ref);
  }

  openInfoMessage(message: string, seconds = 6, title?: string) {
    return this.openMessage({ ...INFO, title }, message, seconds);
  }

  /** Answers nothing when the toast is a repetition. */
  async openMessage(
    { position = 'top', ...data }: MessageData,
    message: string,
    seconds: number,
  ): Promise<ComponentRef<MessageComponent> | undefined> {
    // Position is part of the record, so the same text may stand at two positions at once. How
    // long it is shown makes no difference.
    const record = JSON.stringify([data.type, data.icon, position, data.title, message]);
    if ([...this.shown.values()].includes(record)) return;

    const ref = this.componentInjector.show(MessageComponent, {
      type: data.type,
      icon: data.icon,
      position,
      title: data.title ?? '',
      subtitle: message || data.subtitle || '',
    });
    // The text has to be rendered before its height can be measured for the place.
    ref.changeDetectorRef.detectChanges();
    // Comes before the toast enters the map: otherwise it would find itself in its own way.
    ref.setInput('totalOpenMessages', this.findPlace(ref.instance.countPlaces()));
    this.shown.set(ref, record);

    // One second is added to the time asked for: the usual 6 give 7000 ms.
    const timer = setTimeout(() => this.clearMessage(ref), (seconds + 1) * 1000);
    // Also covers a toast that is destroyed by other means: no timer is left behind, and its place
    // is free again.
    ref.onDestroy(() => {
      clearTimeout(timer);
      this.shown.delete(ref);
    });
    ref.instance.messageClick.subscribe(() => this.clearMessage(ref));
    ref.instance.closeClick.subscribe(() => this.clearMessage(ref));
    return ref;
  }

  clearMessage(ref?: ComponentRef<MessageComponent>) {
    if (!ref) return;
    // Done at once and not after the animation, so the same message can be opened again while the
    // old one is still sliding out.
    this.shown.delete(ref);
    // One tap can bring both closeClick and messageClick; the second call stops here, so the
    // removal is started once.
    if (ref.instance.isLeaveAnimation()) return;
    ref.setInput('isLeaveAnimation', true);
    void this.componentInjector.remove(ref, ANIMATION_TIME);
  }

  /** The first place from the top where a toast covers no other. */
  private findPlace(count: number) {
    const taken = [...this.shown.keys()].map(({ instance }) => {
      const start = instance.totalOpenMessages();
      return { start, end: start + instance.countPlaces() };
    });
    let place = 0;
    // Two ranges overlap when each starts before the other ends. With 0 to 2 and 3 to 4 taken, a
    // toast of one place gets 2, while one of two places doesn't fit the gap and gets 4. With
    // nothing taken the answer is 0.
    while (taken.some(({ start, end }) => place < end && place + count > start)) place++;
    return place;
  }
}
