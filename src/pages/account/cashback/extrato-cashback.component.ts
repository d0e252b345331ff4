/*
 * Shows the balance and a growing part of the statement. The lines shown are limited here, while
 * the container decides which movements are loaded; one button serves both, showing more lines and
 * asking for older ones where there may be some. The number of parts is kept when the statement is
 * loaded again, so the list does not shrink back.
 */
import { Component, computed, inject, input, output, signal } from '@angular/core';
import { DataPipe } from '@core/format/data.pipe';
import { formatReais } from '@core/format/text';
import { ImagesPath } from '@core/settings/tokens';
import type { ExtratoCashbackItem } from '@state/purchase/cashback/extrato-cashback';
import { ButtonComponent } from '@ui/button/button.component';
import { EmptyComponent } from '@ui/empty-state/empty.component';
import { ScreenTitleComponent } from '@ui/screen-title/screen-title.component';
import { SkeletonDirective } from '@ui/skeleton/skeleton.directive';
import { TimelineCashbackComponent } from './timeline-cashback.component';

/** The customer's balance and its movements. */
@Component({
  selector: 'orv-extrato-cashback',
  imports: [
    ButtonComponent,
    DataPipe,
    EmptyComponent,
    ScreenTitleComponent,
    SkeletonDirective,
    TimelineCashbackComponent,
  ],
  templateUrl: './extrato-cashback.component.html',
  styleUrl: './extrato-cashback.component.scss',
  host: { '[class.desktop]': 'isDesktop()' },
})
export class ExtratoCashbackComponent {
  protected readonly imagesPath = inject(ImagesPath);

  /** The customer has no access to the cashback, or it could not be read. */
  readonly erro = input(false);
  /** Trying again may help. */
  readonly podeRepetir = input(false);
  readonly loading = input(false);
  /** In reais. */
  readonly saldo = input(0);
  /** None before the balance has been read. */
  readonly ultimaAtualizacao = input<Date | null>(null);
  readonly extrato = input<readonly ExtratoCashbackItem[]>([]);
  /** There may be older movements. */
  readonly exibirCarregarMais = input(false);
  readonly exibirAlterarSenha = input(false);
  readonly isDesktop = input(false);

  readonly alterarSenha = output();
  readonly carregarMais = output();
  readonly faleConosco = output();
  readonly repetir = output();

  private readonly partes = signal(1);
  /**
   * Wide windows show 5 lines a part, narrow ones 10. With 12 movements on a wide one, the limits
   * are 5, 10 and then 15, which shows them all.
   */
  protected readonly limit = computed(() => this.partes() * (this.isDesktop() ? 5 : 10));
  /**
   * The button also stays for a short list while older periods may hold more.
   */
  protected readonly temMais = computed(
    () => this.exibirCarregarMais() || this.extrato().length > this.limit(),
  );
  protected readonly valor = computed(() => formatReais(this.saldo()));

  protected mostrarMais() {
    // The limit grows at once, so lines already loaded appear without waiting; those from the
    // request fill the rest when they arrive.
    this.partes.update((partes) => partes + 1);
    if (this.exibirCarregarMais()) this.carregarMais.emit();
  }
}
