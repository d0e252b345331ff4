/*
 * Renders the container with its real child view over faked facades and checks the text on screen.
 * Each row sets the coupons and one status, which the addresses share while their list stays
 * empty, so a single row drives both cards. The sample coupon expired in 1970, so counting it
 * shows that no local date check hides it.
 */
import { TestBed } from '@angular/core/testing';
import { provideRouter } from '@angular/router';
import { IsApp } from '@core/settings/tokens';
import { LoadStatus } from '@state/base/load-status';
import { ClienteFacade } from '@state/context/cliente/cliente.facade';
import { FilialFacade } from '@state/context/filial/filial.facade';
import { EnderecoFacade } from '@state/delivery/endereco/endereco.facade';
import { CupomFacade } from '@state/purchase/cupom/cupom.facade';
import { of } from 'rxjs';
import { PerfilContainerComponent } from './perfil-container.component';

/** The clock of the device is fast. */
const cupom = { validade: new Date(0) };

const CUPONS = 'Não foi possível carregar os seus cupons.';
const ENDERECOS = 'Não foi possível carregar seus endereços.';

// Columns: name, coupons, status, texts that must appear, texts that must not. In the third row
// the addresses do fail, so only the coupon message is ruled out.
it.each([
  ['nothing is claimed before it is known', [], LoadStatus.LOADING, [], [/Nenhum|Não foi/]],
  ['a failure is told as such', [], LoadStatus.ERROR, [CUPONS, ENDERECOS], ['Nenhum cupom']],
  [
    'what is there outlives a failure',
    [cupom],
    LoadStatus.ERROR,
    ['Você possui 1 cupom'],
    [CUPONS],
  ],
  ['none', [], LoadStatus.SUCCESS, ['Nenhum cupom disponível'], []],
  ['what the branch offers counts', [cupom], LoadStatus.SUCCESS, ['Você possui 1 cupom'], []],
])('%s', async (_, cupons, status, said, unsaid) => {
  // `of` emits on subscription, which the container's `requireSync` signal needs: a late source
  // would throw.
  TestBed.configureTestingModule({
    providers: [
      provideRouter([]),
      { provide: IsApp, useValue: true },
      {
        provide: ClienteFacade,
        useValue: { cliente$: of({ nome: 'Ana' }), relerCliente: vi.fn() },
      },
      { provide: FilialFacade, useValue: { filial$: of({}) } },
      {
        provide: EnderecoFacade,
        useValue: { enderecosArray$: of([]), enderecosStatus$: of(status), getEnderecos: vi.fn() },
      },
      {
        provide: CupomFacade,
        useValue: {
          cuponsDisponiveis$: of({ data: cupons, status }),
          getCuponsDisponiveis: vi.fn(),
        },
      },
    ],
  });
  const fixture = TestBed.createComponent(PerfilContainerComponent);
  await fixture.whenStable();
  const { textContent } = fixture.nativeElement as HTMLElement;
  for (const text of said) expect(textContent).toContain(text);
  // `toMatch` takes strings and patterns, so /Nenhum|Não foi/ rules out the empty and the failure
  // message at once.
  for (const text of unsaid) expect(textContent).not.toMatch(text);
});
