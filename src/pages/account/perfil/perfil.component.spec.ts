import { TestBed } from '@angular/core/testing';
import { provideRouter } from '@angular/router';
import { IsApp } from '@core/settings/tokens';
import { LoadStatus } from '@state/base/load-status';
import { ClienteFacade } from '@state/context/cliente/cliente.facade';
import { FilialFacade } from '@state/context/filial/filial.facade';
import { EnderecoFacade } from '@state/delivery/endereco/endereco.facade';
import { CupomFacade } from '@state/purchase/cupom/cupom.facade';
import { addDays } from 'date-fns';
import { of } from 'rxjs';
import { PerfilContainerComponent } from './perfil-container.component';

const cupom = (compra_id: number | null, dias: number | null) => ({
  compra_id,
  validade: dias && addDays(new Date(), dias),
});
const bom = cupom(null, 1);

const CUPONS = 'Não foi possível carregar os seus cupons.';
const ENDERECOS = 'Não foi possível carregar os seus endereços.';

it.each([
  ['nothing is claimed before it is known', [], LoadStatus.LOADING, [], [/Nenhum|Não foi/]],
  ['a failure is told as such', [], LoadStatus.ERROR, [CUPONS, ENDERECOS], ['Nenhum cupom']],
  ['what is there outlives a failure', [bom], LoadStatus.ERROR, ['Você possui 1 cupom'], [CUPONS]],
  ['none', [], LoadStatus.SUCCESS, ['Nenhum cupom disponível'], []],
  [
    'neither spent nor expired coupons count',
    [bom, cupom(7, 1), cupom(null, -1), cupom(null, null)],
    LoadStatus.SUCCESS,
    ['Você possui 2 cupons disponíveis'],
    [],
  ],
])('%s', async (_, cupons, status, said, unsaid) => {
  const loaded = status === LoadStatus.SUCCESS || status === LoadStatus.ERROR;
  TestBed.configureTestingModule({
    providers: [
      provideRouter([]),
      { provide: IsApp, useValue: true },
      { provide: ClienteFacade, useValue: { cliente$: of({ nome: 'Ana' }) } },
      { provide: FilialFacade, useValue: { filial$: of({}) } },
      {
        provide: EnderecoFacade,
        useValue: { enderecosArray$: of([]), enderecosStatus$: of(status), getEnderecos: vi.fn() },
      },
      {
        provide: CupomFacade,
        useValue: {
          meusCupons$: of(cupons),
          loaded$: of(loaded),
          hasError$: of(status === LoadStatus.ERROR),
          getCupons: vi.fn(),
        },
      },
    ],
  });
  const fixture = TestBed.createComponent(PerfilContainerComponent);
  await fixture.whenStable();
  const { textContent } = fixture.nativeElement as HTMLElement;
  for (const text of said) expect(textContent).toContain(text);
  for (const text of unsaid) expect(textContent).not.toMatch(text);
});
