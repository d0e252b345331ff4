/*
 * Maintenance screen that prefers the branch's message and otherwise builds a default one, with a
 * code made from the origin and status of the failure. The reassuring second line appears only
 * with the default text.
 */
import { Component, computed, inject, input } from '@angular/core';
import { ImagesPath } from '@core/settings/tokens';
import { ImageComponent } from '@ui/image/image.component';

/** Where a failure came from and its status, 0 for no connection. */
export interface Falha {
  rota?: string;
  error?: number;
}

@Component({
  selector: 'orv-manutencao',
  imports: [ImageComponent],
  template: `
    <orv-image [imageUrl]="image" [alt]="mensagem()" />
    <h1>{{ mensagem() || defaultMessage() }}</h1>
    @if (!mensagem()) {
      <p>Mas fique tranquilo, em breve estaremos de volta!</p>
    }
    <ng-content />
  `,
  styleUrl: './manutencao.component.scss',
  host: { role: 'main' },
})
export class ManutencaoComponent {
  readonly mensagem = input('');
  readonly error = input<Falha>({});

  protected readonly image = `${inject(ImagesPath)}maintenance.svg`;
  protected readonly defaultMessage = computed(() => getDefaultMessage(this.error()));
}

/** The code tells support where to look. */
export function getDefaultMessage({ rota, error = -1 }: Falha) {
  // The default of -1 tells a missing status from 0, which is a real one. So 'app' with 503 gives
  // (SE5), 'filial' with 0 gives (FI0), and 'filial' without a status gives no code.
  const code = rota && error >= 0 ? `(${rota === 'app' ? 'SE' : 'FI'}${getKind(error)})` : '';
  return `No momento nossa loja está em manutenção ${code}`;
}

function getKind(status: number) {
  // The checks run from the highest down, so each needs only its lower bound: 404 fails the first
  // and stops at '4'.
  if (status >= 500) return '5';
  if (status >= 400) return '4';
  if (status >= 200) return 'SF';
  // What is left lies between 0 and 199, and only 0 gets its own sign.
  return status ? 'NR' : '0';
}
