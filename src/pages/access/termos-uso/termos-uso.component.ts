/*
 * Displays the terms with their loading and error states, and reports what the user does through
 * outputs. It calls no service; the parent does the loading, the approving and the leaving. Its
 * one piece of own state is the acceptance mark.
 */
import { Component, input, output, signal } from '@angular/core';
import type { TermosUso } from '@core/records/atendimento';
import { ButtonIconRoundedComponent } from '@ui/button/button-icon-rounded.component';
import { ButtonComponent } from '@ui/button/button.component';
import { CheckboxComponent } from '@ui/checkbox/checkbox.component';
import { HtmlComponent } from '@ui/html/html.component';
import { ScreenTitleComponent } from '@ui/screen-title/screen-title.component';
import { SkeletonDirective } from '@ui/skeleton/skeleton.directive';
import { FalhaComponent } from '@widgets/listing/falha.component';

/** The branch's terms of use, to be read or to be accepted. */
@Component({
  selector: 'orv-termos-uso',
  imports: [
    ButtonComponent,
    ButtonIconRoundedComponent,
    CheckboxComponent,
    FalhaComponent,
    HtmlComponent,
    ScreenTitleComponent,
    SkeletonDirective,
  ],
  templateUrl: './termos-uso.component.html',
  styleUrl: './termos-uso.component.scss',
  host: { '[class.modal]': 'isDesktopModal()' },
})
export class TermosUsoComponent {
  /** It came from below, and goes the same way. */
  readonly openAsModal = input(false);
  /**
   * Independent of openAsModal: a page opened with "?page=cadastro" has openAsModal true and this
   * false, so the host gets no "modal" class.
   */
  readonly isDesktopModal = input(false);
  readonly loading = input(false);
  readonly error = input<unknown>();
  readonly aprovacaoPendente = input(false);
  readonly termosUso = input<TermosUso | null>();

  readonly goBack = output();
  readonly confirm = output();
  readonly repetirClick = output();

  /**
   * Starts unset in each new instance, so an earlier acceptance is not carried over.
   */
  protected readonly aceiteTermosUso = signal(false);
}
