import { Component, inject, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { AbrirLoja, ParadaService } from '@core/navigation/parada.service';
import { AppViewService } from '@services/phone/app-view.service';
import { NetworkService } from '@services/phone/network.service';
import { FilialFacade } from '@state/context/filial/filial.facade';
import { ButtonComponent } from '@ui/button/button.component';
import { filter, interval, merge } from 'rxjs';

const HALF_MINUTE = 30_000;
/** A press is seen to do something, however fast it fails. */
const SHORTEST = 1000;

/**
 * Stands on the pages that stand for the shop. It tries to open the shop again, by itself and when
 * pressed; once there is one, the page that was asked for opens.
 */
@Component({
  selector: 'orv-tentar-novamente',
  imports: [ButtonComponent],
  template: `
    <orv-button type="outline" (btnClick)="pressionar()">
      {{ tentando() ? 'Tentando…' : 'Tentar novamente' }}
    </orv-button>
  `,
  styles: `
    :host {
      display: block;
      width: min(100%, 16rem);
      margin-top: var(--space-5);
      pointer-events: auto;
    }
  `,
})
export class TentarNovamenteComponent {
  private readonly abrirLoja = inject(AbrirLoja);
  private readonly parada = inject(ParadaService);

  protected readonly tentando = signal(false);
  private tentativa?: Promise<void>;

  constructor() {
    merge(
      interval(HALF_MINUTE),
      inject(NetworkService).connected$,
      inject(AppViewService).returned$,
    )
      .pipe(takeUntilDestroyed())
      .subscribe(() => void this.tentar());
    // Also when it was an earlier attempt that took its time.
    inject(FilialFacade)
      .aberta$.pipe(filter(Boolean), takeUntilDestroyed())
      .subscribe(() => void this.parada.retomar());
  }

  protected async pressionar() {
    this.tentando.set(true);
    await Promise.all([this.tentar(), new Promise((resolve) => setTimeout(resolve, SHORTEST))]);
    this.tentando.set(false);
  }

  /** One attempt at a time, whoever asks for it. */
  private tentar() {
    this.tentativa ??= this.abrirLoja().finally(() => (this.tentativa = undefined));
    return this.tentativa;
  }
}
