/*
 * Tests which forms the container shows, where it leads after a save, and when it holds a save
 * back. `open` builds the container with faked facades and returns the inner form component, whose
 * output stands for a finished form. The container awaits several steps before it calls
 * `editCliente`, so the cases poll with `eventually`. The arguments of that call are the result
 * under test.
 */
import { TestBed } from '@angular/core/testing';
import { By } from '@angular/platform-browser';
import { provideRouter, Router } from '@angular/router';
import { LayoutUtilsService } from '@core/layout/layout-utils.service';
import { ENVIRONMENT } from '@core/settings/environment';
import { IsApp } from '@core/settings/tokens';
import { LoadStatus } from '@state/base/load-status';
import { CacheUtilsService } from '@state/context/aplicativo/cache-utils.service';
import { ClienteFacade } from '@state/context/cliente/cliente.facade';
import { FilialFacade } from '@state/context/filial/filial.facade';
import { ParametrosFacade } from '@state/context/parametros/parametros.facade';
import { EnderecoFacade } from '@state/delivery/endereco/endereco.facade';
import { BehaviorSubject, of } from 'rxjs';
import { eventually } from '../../../testing/eventually';
import { MeusDadosContainerComponent } from './meus-dados-container.component';
import { MeusDadosComponent } from './meus-dados.component';

/**
 * The record and the default save share this number, so a plain `save()` counts as unchanged.
 */
const CELULAR = '(11) 97777-6666';

/**
 * By default a person uses the app in a narrow window, has one address that is already loaded, and
 * codes are off. `desktop` switches the layout and `IsApp` together.
 */
function open({
  url = '/minha-conta/dados-cadastrais',
  desktop = false,
  empresa = false,
  enderecos = [{}] as object[],
  status = LoadStatus.SUCCESS as LoadStatus,
  pinAtivo = false,
  copiaValida = true,
} = {}) {
  // Subjects rather than fixed values, so that a test can let the addresses arrive after the save
  // has begun.
  const enderecosStatus$ = new BehaviorSubject(status);
  const enderecosArray$ = new BehaviorSubject(enderecos);
  const editCliente = vi.fn();
  const checkAplicativoFilialCache = vi.fn().mockResolvedValue(copiaValida);
  const cliente = {
    tipo_cliente: empresa ? 'PJ' : 'PF',
    email: 'elisa@loja.localhost',
    telefone_celular_formatado: CELULAR,
  };
  TestBed.configureTestingModule({
    providers: [
      provideRouter([]),
      { provide: ENVIRONMENT, useValue: {} },
      { provide: IsApp, useValue: !desktop },
      {
        provide: LayoutUtilsService,
        useValue: {
          isDesktop: () => desktop,
          isMobile: () => !desktop,
          isDesktopResponsive: vi.fn(),
        },
      },
      {
        provide: ClienteFacade,
        useValue: {
          cliente$: of(cliente),
          loading$: of(false),
          editCliente,
          relerCliente: vi.fn(),
        },
      },
      { provide: FilialFacade, useValue: { filial$: of({ exibe_sexo: true }) } },
      { provide: ParametrosFacade, useValue: { pinAtivo$: of(pinAtivo) } },
      { provide: CacheUtilsService, useValue: { checkAplicativoFilialCache } },
      {
        provide: EnderecoFacade,
        useValue: { enderecosStatus$, enderecosArray$, getEnderecos: vi.fn() },
      },
    ],
  });
  // Has to come before the component is created, which reads the address once while it is
  // constructed.
  vi.spyOn(TestBed.inject(Router), 'url', 'get').mockReturnValue(url);
  const fixture = TestBed.createComponent(MeusDadosContainerComponent);
  fixture.detectChanges();
  const tela: MeusDadosComponent = fixture.debugElement.query(
    By.directive(MeusDadosComponent),
  ).componentInstance;
  return {
    checkAplicativoFilialCache,
    editCliente,
    enderecosArray$,
    enderecosStatus$,
    fixture,
    tela,
    // Emits straight from the inner component, past its fields and the password. The data carry no
    // e-mail, so the container has to take it from the record.
    save: (telefone_celular = CELULAR) =>
      tela.saveMeusDados.emit({ telefone_celular, password: 'x' }),
  };
}

const cadastrais = '/minha-conta/dados-cadastrais';
const comerciais = '/minha-conta/dados-comerciais';
const completar = '/minha-conta/completar-cadastro';
const semEndereco = '/minha-conta/endereco?completar-cadastro=true';

// The third column follows three rules. In a narrow window a loaded but empty list leads to the
// address page, even from `completar-cadastro`. Otherwise that page leads to the purchase summary.
// The rest return to the account, whose address differs between app and browser. The row with
// `ERROR` shows that a failed load is not taken for an empty list.
it.each([
  [{ url: cadastrais }, 'PF', '/minha-conta'],
  [{ url: cadastrais, enderecos: [] }, 'PF', semEndereco],
  [{ url: cadastrais, enderecos: [], status: LoadStatus.ERROR }, 'PF', '/minha-conta'],
  [{ url: comerciais, empresa: true }, 'PJ', '/minha-conta'],
  [{ url: completar }, 'PF', '/resumo-compra'],
  [{ url: completar, empresa: true }, 'AMBOS', '/resumo-compra'],
  [{ url: completar, enderecos: [] }, 'PF', semEndereco],
  [{ url: cadastrais, desktop: true, enderecos: [] }, 'PF', '/minha-conta/perfil'],
  [{ url: comerciais, desktop: true, empresa: true }, 'AMBOS', '/minha-conta/perfil'],
  [{ url: completar, desktop: true, enderecos: [] }, 'PF', '/resumo-compra'],
])('%o shows the forms %s and leads on to %s', async (shop, tipo, url) => {
  const { editCliente, save, tela } = open(shop);
  expect(tela.tipoDeEdicao()).toBe(tipo);
  save();
  await eventually(() => expect(editCliente).toHaveBeenCalledOnce());
  // The e-mail is the record's, filled in by the container.
  expect(editCliente.mock.lastCall).toEqual([
    { telefone_celular: CELULAR, password: 'x', email: 'elisa@loja.localhost' },
    url,
  ]);
});

it('waits for the addresses before it says that there is none', async () => {
  const { editCliente, enderecosArray$, enderecosStatus$, fixture, save, tela } = open({
    enderecos: [],
    status: LoadStatus.LOADING,
  });
  save();
  await fixture.whenStable();
  // The status is still `LOADING`, so the save waits and the form stays busy.
  expect(editCliente).not.toHaveBeenCalled();
  expect(tela.salvando()).toBe(true);
  // The status changes while the list is still empty, and the address follows at once. The
  // container resumes in a later microtask and finds it, so it leads to the account and not to the
  // address page.
  enderecosStatus$.next(LoadStatus.SUCCESS);
  enderecosArray$.next([{}]);
  await eventually(() => expect(editCliente.mock.lastCall?.[1]).toBe('/minha-conta'));
});

// The branch copy is outdated in all three rows. It matters in the first alone, where codes are on
// and the number differs; the other two are saved without asking for it.
it.each([
  ['another number with an outdated branch', '(11) 96666-5555', true, 0],
  ['the same number', CELULAR, true, 1],
  ['another number where codes are off', '(11) 96666-5555', false, 1],
])('saves %s or not', async (_, celular, pinAtivo, times) => {
  const { editCliente, fixture, save, tela } = open({ pinAtivo, copiaValida: false });
  save(celular);
  // Waiting for the form to be free again means that the save has run its course, so a count of
  // zero is final. `salvando` is an input and needs change detection to be refreshed.
  await eventually(() => {
    fixture.detectChanges();
    expect(tela.salvando()).toBe(false);
  });
  expect(editCliente).toHaveBeenCalledTimes(times);
});
