/*
 * Drives the desktop card as a customer would, through its toggle, field and buttons. A host
 * component plays the purchase: it records each amount the card asks for and feeds the applied
 * part back as input. The tests compare what the screen shows and the list of requests, so a
 * rejected amount must leave no entry there.
 */
import { Component, signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { CardCashbackDesktopComponent } from './card-cashback-desktop.component';

@Component({
  imports: [CardCashbackDesktopComponent],
  template: `
    <orv-card-cashback-desktop
      [editable]="true"
      [saldoCashback]="saldo()"
      [valorMinimoCashback]="minimo()"
      [totalCompra]="total() - aplicado()"
      [cashbackAplicado]="aplicado()"
      (alterarValorCashbackClick)="usar($event)"
    />
  `,
})
class HostComponent {
  /**
   * The card's totalCompra is what is left: a total of 200 with 20 applied gives 180.
   */
  readonly saldo = signal(50);
  readonly minimo = signal(0.01);
  readonly total = signal(200);
  readonly aplicado = signal(0);
  pedidos: number[] = [];

  /** As the purchase does: it takes no more than it costs. */
  usar(valor: number) {
    // Recorded before the cap, so pedidos holds what the card asked for and not what was granted.
    this.pedidos.push(valor);
    this.aplicado.set(Math.min(valor, this.total()));
  }
}

describe('cashback', () => {
  async function create() {
    const fixture = TestBed.createComponent(HostComponent);
    await fixture.whenStable();
    const element: HTMLElement = fixture.nativeElement;
    const find = <E extends HTMLElement>(selector: string) => element.querySelector<E>(selector);
    // The first wait lets signals set by the test reach the card before the press, the second
    // shows its effect. A missing button is passed over silently.
    const press = async (selector: string) => {
      await fixture.whenStable();
      find(selector)?.click();
      await fixture.whenStable();
    };
    return {
      host: fixture.componentInstance,
      ligar: () => press('[role=switch]'),
      editar: () => press('button[aria-label^=Editar]'),
      // Without an amount it submits what the field already holds. Setting the value fires no
      // event, so one is sent for the form to notice.
      ativar: async (valor?: string) => {
        const input = find<HTMLInputElement>('#inputSaldo');
        if (input && valor) {
          input.value = valor;
          input.dispatchEvent(new Event('input'));
        }
        await press('form button');
      },
      // White space in the message, non-breaking included, becomes plain spaces, so it can equal
      // the constants below.
      tela: () => ({
        ligado: find<HTMLInputElement>('[role=switch]')?.checked,
        digitando: !!find('form'),
        erro: find('.error .message')?.textContent?.replace(/\s/g, ' '),
      }),
    };
  }

  const MINIMO = 'Valor mínimo de R$ 0,01.';
  const MAXIMO = 'O cashback deve ser menor ou igual ao valor disponível.';
  const APLICADO = { ligado: true, digitando: false, erro: undefined };
  const DESLIGADO = { ligado: false, digitando: false, erro: undefined };

  // Turning on submits at once. The first time nothing is remembered, so 0 fails the minimum and
  // the form stays open; after 50 was turned off, 50 is asked for again without typing. The 60
  // exceeds the balance and is never sent.
  it('is typed, changed, turned off and remembered', async () => {
    const { host, ligar, ativar, editar, tela } = await create();
    await ligar();
    expect(tela()).toEqual({ ligado: true, digitando: true, erro: MINIMO });
    await ativar('R$ 20,00');
    expect(tela()).toEqual(APLICADO);
    await editar();
    await ativar('R$ 60,00');
    expect(tela()).toEqual({ ligado: true, digitando: true, erro: MAXIMO });
    await ativar('R$ 50,00');
    await ligar();
    expect(tela()).toEqual(DESLIGADO);
    await ligar();
    expect(tela()).toEqual(APLICADO);
    expect(host.pedidos).toEqual([20, 50, 0, 50]);
  });

  it('follows the latest limits while it is typed', async () => {
    const { host, ligar, ativar, tela } = await create();
    host.minimo.set(0.5);
    await ligar();
    await ativar('0,40');
    expect(tela().erro).toBe('Valor mínimo de R$ 0,50.');
    host.minimo.set(0.1);
    await ativar('40,00');
    await ligar();
    host.saldo.set(30);
    // The remembered 40 is above the new balance of 30, so it waits in the form. With 60 it
    // becomes valid and goes out untouched.
    await ligar();
    expect(tela()).toEqual({ ligado: true, digitando: true, erro: MAXIMO });
    host.saldo.set(60);
    await ativar();
    expect(host.pedidos).toEqual([40, 0, 40]);
  });

  // With all 30 paid by cashback nothing is left, but the applied 30 still counts as payable, so
  // 10 is accepted. Once the total is 0 with none applied, a valid 10 turns cashback off and sends
  // 0.
  it('can pay for less after it has paid for all, and for nothing when nothing is due', async () => {
    const { host, ligar, ativar, editar, tela } = await create();
    host.total.set(30);
    await ligar();
    await ativar('30,00');
    await editar();
    await ativar('10,00');
    expect(host.aplicado()).toBe(10);

    await ligar();
    host.total.set(0);
    await ligar();
    await ativar('10,00');
    expect(tela()).toEqual(DESLIGADO);
    expect(host.pedidos).toEqual([30, 10, 0, 0]);
  });

  // A balance of 0 makes podeUsar false, so the press neither opens the form nor sends a request.
  it('can’t be used without a balance', async () => {
    const { host, ligar, tela } = await create();
    host.saldo.set(0);
    await ligar();
    expect(tela()).toEqual(DESLIGADO);
    expect(host.pedidos).toEqual([]);
  });
});
