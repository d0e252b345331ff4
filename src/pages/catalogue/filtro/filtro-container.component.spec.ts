/*
 * Drives the filter screen through its rendered buttons against the real filter state, with the
 * filter API, the dialog and the step back replaced. The helper open prepares a listing with
 * filters already applied, or none, and returns the means to press buttons and to read what the
 * listing would ask for. The cases then tell pending choices from applied ones.
 */
import { TestBed } from '@angular/core/testing';
import { provideRouter } from '@angular/router';
import { PaginaFiltro } from '@core/enums';
import { StepBackService } from '@core/navigation/step-back.service';
import type { Filtro } from '@core/records/produto';
import { provideStore } from '@ngrx/store';
import { FiltroApiService } from '@services/store/filtro-api.service';
import { FiltroStoreModule } from '@state/catalogue/filtro/filtro-store.module';
import { FiltroFacade } from '@state/catalogue/filtro/filtro.facade';
import { DialogService } from '@ui/dialog/dialog.service';
import { openLoja } from '../../../testing/loja-server';
import { FiltroContainerComponent } from './filtro-container.component';

const filtro = (name: string, multiple: boolean, opcoes: Record<string, number>): Filtro => ({
  name,
  label: name,
  type: 'INTERNAL',
  multiple,
  options: Object.entries(opcoes).map(([label, value]) => ({ label, value, checked: !value })),
});

function open(pagina?: PaginaFiltro) {
  TestBed.configureTestingModule({
    imports: [FiltroStoreModule],
    providers: [
      provideStore(),
      provideRouter([]),
      ...openLoja().providers,
      { provide: FiltroApiService, useValue: {} },
      { provide: DialogService, useValue: { perguntar: () => Promise.resolve('sim') } },
    ],
  });
  const facade = TestBed.inject(FiltroFacade);
  // Without a page nothing is made active or applied, which is the state that the modal case
  // starts from.
  if (pagina) {
    facade.setFiltroAtivo(pagina);
    const filtros = [
      filtro('departamento', false, { Todos: 0, Padaria: 3 }),
      filtro('marca', true, { Aveiral: 12, Mimosela: 40 }),
      facade.filtroOrdenacao,
    ];
    facade.aplicarFiltro(filtros, pagina);
  }
  // Replaced so that no navigation happens and the calls can be counted.
  const back = vi.spyOn(TestBed.inject(StepBackService), 'back').mockReturnValue();
  const fixture = TestBed.createComponent(FiltroContainerComponent);
  fixture.detectChanges();
  const host: HTMLElement = fixture.nativeElement;
  // Kept current by the subscription below, so aplicados reads the applied filters at the moment
  // it is called.
  let filtros: Filtro[] = [];
  facade.filtroAtivo$.subscribe((ativos) => (filtros = ativos));

  return {
    back,
    fixture,
    /** What the listing asks for. */
    aplicados: () => facade.getQueryParams(filtros),
    // Presses the buttons one after another, each found by the start of its aria-label or, without
    // one, of its text. A beginning is enough because a label may carry a count behind it. A name
    // that matches nothing is passed over without an error.
    async pressionar(...nomes: string[]) {
      for (const nome of nomes) {
        // Looked up anew for each name, since the press before may have changed what is rendered.
        const botoes = [...host.querySelectorAll<HTMLElement>('label, button, [role=button]')];
        botoes
          .find((botao) => (botao.ariaLabel || botao.textContent?.trim())?.startsWith(nome))
          ?.click();
        await fixture.whenStable();
      }
    },
  };
}

describe('the filter screen', () => {
  // The last column is the text after applying. A brand alone brings the order by name along, a
  // chosen price order is kept, and a brand pressed twice is unchecked again and so brings no
  // order: "departamento=3".
  it.each([
    ['nothing', [], 'departamento=0'],
    ['a department', ['Padaria'], 'departamento=3'],
    ['a brand, by name', ['Mimosela'], 'departamento=0&marca=40&orderby=produto.descricao:asc'],
    [
      'a brand in an order',
      ['Aveiral', 'Menor Preço'],
      'departamento=0&marca=12&orderby=produto.preco:asc',
    ],
    ['a choice taken back', ['Aveiral', 'Padaria', 'Aveiral'], 'departamento=3'],
    ['no choice any more', ['Aveiral', 'Padaria', 'Limpar filtros'], 'departamento=0'],
  ])('applies %s and goes back', async (_, nomes, aplicados) => {
    const tela = open(PaginaFiltro.busca);
    await tela.pressionar(...nomes);
    // Pressing choices must leave the listing alone until "Aplicar".
    expect(tela.aplicados()).toBe('departamento=0');
    await tela.pressionar('Aplicar');
    expect(tela.aplicados()).toBe(aplicados);
    expect(tela.back).toHaveBeenCalledTimes(1);
  });

  it('leaves the listing as it was when it is closed', async () => {
    const tela = open(PaginaFiltro.colecao);
    await tela.pressionar('Aveiral', 'Limpar filtros', 'Fechar');
    expect(tela.aplicados()).toBe('departamento=0');
    expect(tela.back).toHaveBeenCalledTimes(1);
  });

  it('in a modal only tells that it is done, also without a listing', async () => {
    const tela = open();
    const feito = vi.fn();
    // Switches off the step back, which leaves the output as the sole sign that the screen is
    // done.
    tela.fixture.componentRef.setInput('navegacaoConfirma', false);
    tela.fixture.componentInstance.filtroAplicado.subscribe(feito);
    await tela.pressionar('Aplicar');
    expect(feito).toHaveBeenCalledTimes(1);
    expect(tela.back).not.toHaveBeenCalled();
  });
});
