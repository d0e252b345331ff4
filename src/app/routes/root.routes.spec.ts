/*
 * Walks through the real route table with its real guards and looks for redirects that go round in
 * circles. The pages are swapped for an empty component, the lazy part is put in place, and one
 * fake facade answers for the whole state. For every combination of the switches each address is
 * visited, with the navigations it sets off counted. An address that needs more than ten is
 * reported together with its switches.
 */
import { Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { NavigationStart, provideRouter, Route, Router, Routes } from '@angular/router';
import { IsApp } from '@core/settings/tokens';
import { Store } from '@ngrx/store';
import { LateCodeService } from '@services/program/late-code.service';
import { ClienteTokenService } from '@services/store/cliente-token.service';
import { AplicativoFacade } from '@state/context/aplicativo/aplicativo.facade';
import { CdFacade } from '@state/context/centro-distribuicao/cd.facade';
import { ClienteFacade } from '@state/context/cliente/cliente.facade';
import { ConferenciaService } from '@state/context/cliente/conferencia.service';
import { CompraEmProcessoFacade } from '@state/context/compra-em-processo/compra-em-processo.facade';
import { CompraEmProcessoService } from '@state/context/compra-em-processo/compra-em-processo.service';
import { FilialFacade } from '@state/context/filial/filial.facade';
import { ParametrosFacade } from '@state/context/parametros/parametros.facade';
import { defer, of } from 'rxjs';
import { ACCOUNT_ROUTES } from './account.routes';
import { ROOT_ROUTES } from './root.routes';
import { STORE_ROUTES } from './store.routes';

@Component({ template: '' })
class PageComponent {}

/** The table with its guards, and nothing to load. */
const withoutPages = (routes: Routes): Routes =>
  routes.map(({ loadChildren, loadComponent: _, component: __, children, ...route }) => {
    // No page, but all that comes after the first screen.
    if (loadChildren && !route.data) {
      // page() gives its rows a data object, even an empty one, so a row that loads children and
      // has no data is the one for the late routes.
      return { path: '', children: withoutPages([...STORE_ROUTES, ...ACCOUNT_ROUTES]) };
    }
    if (children) return { ...route, children: withoutPages(children) };
    // A redirect stays as it is: the router refuses a row that has both redirectTo and a
    // component.
    return route.redirectTo === undefined ? { ...route, component: PageComponent } : route;
  });

const addresses = (routes: Routes, parent = ''): string[] =>
  routes.flatMap(({ path, children }: Route) => {
    // Parameters and the catch-all become '1', so 'validar-telefone/:tipo-validacao' gives
    // 'validar-telefone/1'. The hyphen in the pattern is needed for that name.
    const address = [parent, path]
      .filter(Boolean)
      .join('/')
      .replace(/:[\w-]+|\*\*/g, '1');
    return children ? addresses(children, address) : address;
  });

const SWITCHES = [
  'em_manutencao',
  'filial_sem_ecommerce',
  'exibe_home_omni',
  'exige_autenticacao',
  'selecao_cd_obrigatorio',
] as const;

it.each([
  ['phone app', true],
  ['storefront', false],
])(
  'whatever the branch has switched on, each address of the %s ends somewhere',
  async (_, isApp) => {
    // Reassigned for each combination. The facade reads it through defer() and a getter, so guards
    // see the present switches although the facade is built once.
    let on: Partial<Record<(typeof SWITCHES)[number], boolean>> = {};
    const facade = {
      filial$: defer(() => of({ id: 5, ...on })),
      exigeAutenticacao$: defer(() => of(!!on.exige_autenticacao)),
      selecaoCdObrigatorio$: defer(() => of(!!on.selecao_cd_obrigatorio)),
      multiplosCds$: of(true),
      cdConfirmado$: of(false),
      compraEmProcesso$: of(null),
      isLoaded$: of(true),
      hasError$: of(false),
      get filial() {
        return on;
      },
    };
    const facades = [
      AplicativoFacade,
      CdFacade,
      ClienteFacade,
      CompraEmProcessoFacade,
      FilialFacade,
      ParametrosFacade,
    ];
    const table = withoutPages(ROOT_ROUTES);
    TestBed.configureTestingModule({
      providers: [
        provideRouter(table),
        facades.map((provide) => ({ provide, useValue: facade })),
        { provide: IsApp, useValue: isApp },
        { provide: ConferenciaService, useValue: {} },
        { provide: ClienteTokenService, useValue: { getToken: () => '' } },
        { provide: CompraEmProcessoService, useValue: {} },
        { provide: LateCodeService, useValue: { insist: () => new Promise(() => undefined) } },
        { provide: Store, useValue: { select: () => of(0) } },
      ],
    });
    const router = TestBed.inject(Router);
    let steps = 0;
    router.events.subscribe((event) => {
      // A guard's redirect starts a navigation of its own, while redirectTo is resolved within
      // one. Without the abort a circle would never let the awaited promise settle.
      if (event instanceof NavigationStart && ++steps > 10) router.currentNavigation()?.abort();
    });

    const circles: string[] = [];
    for (let mask = 0; mask < 2 ** SWITCHES.length; mask++) {
      // Bit i of the mask is switch i: mask 5 is binary 00101, which turns on em_manutencao and
      // exibe_home_omni.
      on = Object.fromEntries(SWITCHES.map((name, i) => [name, !!(mask & (1 << i))]));
      for (const address of addresses(table)) {
        steps = 0;
        await router.navigateByUrl(`/${address}`);
        if (steps > 10) circles.push(`${address}: ${JSON.stringify(on)}`);
      }
    }
    expect(circles).toEqual([]);
  },
);
