import {
  afterNextRender,
  Component,
  DestroyRef,
  ElementRef,
  inject,
  input,
  model,
  output,
  viewChild,
} from '@angular/core';
import { SkeletonDirective } from '../skeleton/skeleton.directive';
import { SearchEvent } from './search-event';

/** The page may still be moving in; a focus given earlier is lost on phones. */
const FOCUS_DELAY = 500;

@Component({
  selector: 'orv-search',
  imports: [SkeletonDirective],
  templateUrl: './search.component.html',
  styleUrl: './search.component.scss',
})
export class SearchComponent {
  readonly placeholder = input('');
  /** What stands in the field: bound both ways, it never falls behind what is being typed. */
  readonly value = model('');
  /** Pause in typing, in milliseconds, after which the search begins by itself. */
  readonly debounceTime = input(500);
  readonly searchTermMinLength = input(3);
  readonly focusOnInit = input(false);
  readonly isLoading = input(false);
  readonly typeInput = input<'normal' | 'retangle'>('normal');
  readonly disabled = input(false);
  /** Neither magnifying glass nor cross. */
  readonly isTelevendas = input(false);

  // eslint-disable-next-line @angular-eslint/no-output-native -- its text box sends no such event
  readonly search = output<SearchEvent>();
  readonly clearEmitter = output();
  readonly focusOnInitChange = output<boolean>();

  readonly input = viewChild<ElementRef<HTMLInputElement>>('input');

  private pause?: ReturnType<typeof setTimeout>;
  private isInUse = false;

  constructor() {
    let start: ReturnType<typeof setTimeout>;
    afterNextRender(() => (start = setTimeout(() => this.setFirstFocus(), FOCUS_DELAY)));
    inject(DestroyRef).onDestroy(() => {
      clearTimeout(start);
      clearTimeout(this.pause);
    });
  }

  clear() {
    clearTimeout(this.pause);
    this.value.set('');
    // On a busy phone the next letter comes before the field is drawn again.
    const input = this.input()?.nativeElement;
    if (input) input.value = '';
    this.clearEmitter.emit();
  }

  protected clearByIcon() {
    this.clear();
    this.input()?.nativeElement.focus();
  }

  protected markInUse() {
    this.isInUse = true;
  }

  protected onInput(event: Event) {
    this.markInUse();
    this.value.set((event.target as HTMLInputElement).value);
    clearTimeout(this.pause);
    this.pause = setTimeout(() => {
      const { length } = this.value();
      if (!length || length >= this.searchTermMinLength()) this.report('debounce', event);
    }, this.debounceTime());
  }

  protected onEnter(event: Event) {
    clearTimeout(this.pause);
    this.input()?.nativeElement.blur();
    this.report('enter', event);
  }

  private report(kind: 'debounce' | 'enter', event: Event) {
    this.search.emit(new SearchEvent(kind, this.value(), event));
  }

  private setFirstFocus() {
    const input = this.input()?.nativeElement;
    if (this.isInUse) return;
    if (this.focusOnInit()) input?.focus();
    else input?.blur();
  }
}
