/*
 * Tests the showcase page against a simulated shop server whose requests stay open until a test
 * answers or fails them. The helper abrir builds the page, and tela waits for it to settle and
 * puts title and list state into one string. The tests then compare these strings and the log of
 * requests, in which the shop comes first and any showcase ids follow.
 */
import { CUSTOM_ELEMENTS_SCHEMA } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { ActivatedRoute, Params } from '@angular/router';
import type { Produto } from '@core/records/produto';
import { provideStore } from '@ngrx/store';
import { ProdutoApiService } from '@services/store/produto-api.service';
import { VitrineApiService } from '@services/store/vitrine-api.service';
import { ProdutoFacade } from '@state/catalogue/produto/produto.facade';
import { VitrineDedicadaStoreModule } from '@state/catalogue/vitrine-dedicada/vitrine-dedicada-store.module';
import { BehaviorSubject, map } from 'rxjs';
import { openLoja } from '../../../testing/loja-server';
import { VitrinesContainerComponent } from './vitrines-container.component';

/**
 * Its id matches the route's id 7; the tests change a copy of it to rename the showcase or make it
 * a stranger.
 */
const MASSAS = { id: 7, descricao: 'Noite de Massas', perfil_ids: [] };

/** The page of showcase 7, and what it tells its listing. */
function abrir(query: Params = {}) {
  const loja = openLoja();
  const operacao = loja.operacao();
  // A subject, so that a test can change the query while the page stays open.
  const queryParams = new BehaviorSubject(query);
  TestBed.configureTestingModule({
    imports: [VitrineDedicadaStoreModule],
    providers: [
      ...loja.providers,
      provideStore(),
      {
        provide: ActivatedRoute,
        useValue: { queryParams, snapshot: { params: { id: '7' }, queryParams: query } },
      },
      { provide: ProdutoFacade, useValue: { enviaImpressao: vi.fn() } },
      {
        provide: VitrineApiService,
        useValue: {
          // The simulated replies wrap their content in data; this operation hands out the content
          // alone, while the product operations pass the reply on as it is.
          getVitrines: (...loja: unknown[]) =>
            operacao(...loja).pipe(map(({ data }: { data: unknown }) => data)),
        },
      },
      {
        provide: ProdutoApiService,
        useValue: { getVitrinesDedicadas: operacao, getVitrinesEspecificas: operacao },
      },
    ],
  }).overrideComponent(VitrinesContainerComponent, {
    set: { imports: [], schemas: [CUSTOM_ELEMENTS_SCHEMA] },
  });
  const fixture = TestBed.createComponent(VitrinesContainerComponent);
  // With the real imports taken away, orv-listagem is a plain element on which Angular sets the
  // bound properties, so title and lista can be read straight from it.
  const listagem = fixture.nativeElement.querySelector('orv-listagem');

  return {
    ...loja,
    queryParams,
    // Reads lista at the time of the call, since the binding may not be set when the page is
    // created.
    recarregar: () => listagem.lista.repetir(),
    /** As the customer sees it. */
    async tela() {
      // Waiting also lets the page send its next request, which has to exist before a test can
      // answer it.
      await fixture.whenStable();
      const { title, lista } = listagem;
      const ids = lista.produtos().map(({ id }: Produto) => id);
      // Ids are joined with commas, so an empty success leaves nothing after the colon. A status
      // other than error or success shows as "…".
      return `${title}: ${{ error: 'falhou', success: ids }[lista.status() as string] ?? '…'}`;
    },
  };
}

it('a dedicated showcase is looked up first, in each shop anew', async () => {
  const pagina = abrir();
  expect(await pagina.tela()).toBe(': …');
  pagina.responder([MASSAS]);
  expect(await pagina.tela()).toBe('Noite de Massas: …');
  pagina.responder([{ id: 1 }, { id: 2 }]);
  expect(await pagina.tela()).toBe('Noite de Massas: 1,2');

  // Changing the shop drops title and products, and the lookup starts over.
  pagina.selecionar(2);
  expect(await pagina.tela()).toBe(': …');
  pagina.responder([{ ...MASSAS, descricao: 'Massas' }]);
  await pagina.tela();
  pagina.responder([{ id: 3 }]);
  expect(await pagina.tela()).toBe('Massas: 3');
  // "1" is the lookup in shop 1 and "1 7" the products of showcase 7 there; shop 2 repeats both.
  expect(pagina.pedidos()).toEqual(['1', '1 7', '2', '2 7']);
});

it('an unknown showcase is asked for once in each shop', async () => {
  const pagina = abrir();
  await pagina.tela();
  // Id 77 is not the wanted 7, so no products are requested and the list ends empty under the
  // general title.
  pagina.responder([{ ...MASSAS, id: 77 }]);
  expect(await pagina.tela()).toBe('Vitrines: ');
  pagina.selecionar(2);
  await pagina.tela();
  pagina.responder([]);
  expect(await pagina.tela()).toBe('Vitrines: ');
  expect(pagina.pedidos()).toEqual(['1', '2']);
});

it('what has failed is asked for again when the customer wants it', async () => {
  const pagina = abrir();
  await pagina.tela();
  pagina.falhar();
  expect(await pagina.tela()).toBe('Vitrines: falhou');
  // The lookup failed, so the lookup is what gets repeated.
  pagina.recarregar();
  pagina.responder([MASSAS]);
  await pagina.tela();
  pagina.falhar();
  expect(await pagina.tela()).toBe('Noite de Massas: falhou');
  // Now only the products failed: the title stays, and a single reply with products is enough.
  pagina.recarregar();
  pagina.responder([{ id: 1 }]);
  expect(await pagina.tela()).toBe('Noite de Massas: 1');
});

it('several showcases of the home come as one list', async () => {
  const query = { type: 'vitrine-especifica', vitrine_ids: '3,4', title: 'Frutas & Verduras' };
  const pagina = abrir(query);
  await pagina.tela();
  pagina.responder([{ id: 1 }]);
  expect(await pagina.tela()).toBe('Frutas & Verduras: 1');
  // The ids from the query go straight into the request, with no lookup before it.
  expect(pagina.pedidos()).toEqual(['1 3,4']);

  // The page kit keeps one page for one path.
  pagina.queryParams.next({ vitrine_ids: '' });
  // The new query leads back to the showcase of the path, which has to be looked up first.
  expect(await pagina.tela()).toBe(': …');
  pagina.responder([MASSAS]);
  expect(await pagina.tela()).toBe('Noite de Massas: …');
});
