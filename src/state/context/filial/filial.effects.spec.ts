/*
 * Drives the branch store through its facade, with real effects, reducer and browser storage, and
 * a mocked API in place of the network. `load` queues one answer and asks for a branch; the
 * answers are synchronous, so many results can be checked on the next line. The cases follow a
 * branch from loading to its stored copy, its failures, and the special treatment of a branch that
 * an operator has picked. The outcome is read from the facade, the storage keys, and the
 * navigation and restart mocks.
 */
import { HttpErrorResponse } from '@angular/common/http';
import { TestBed } from '@angular/core/testing';
import { Meta } from '@angular/platform-browser';
import { provideRouter, Router } from '@angular/router';
import { CacheStorageKey } from '@core/enums';
import { Refusal } from '@core/failures/failure';
import { StartAnew } from '@core/navigation/start-anew';
import type { ContextoFilial } from '@core/records/filial';
import { ENVIRONMENT } from '@core/settings/environment';
import { Actions, ofType } from '@ngrx/effects';
import { provideStore } from '@ngrx/store';
import { WsService } from '@services/clients/ws.service';
import { OmnichannelApiService } from '@services/store/omnichannel-api.service';
import { TelevendasTokenService } from '@services/store/televendas-token.service';
import { MessageService } from '@ui/message/message.service';
import { firstValueFrom, Observable, of, throwError } from 'rxjs';
import { BucketsFacade } from '../buckets/buckets.facade';
import { ParametrosFacade } from '../parametros/parametros.facade';
import { FilialStoreModule } from './filial-store.module';
import { FilialActions } from './filial.actions';
import { FilialFacade } from './filial.facade';

/**
 * The branch's own `id` is 5 whatever is asked for, while `orvalis_filial_id` follows the
 * argument, so a mix-up of the two ids shows. The empty title is there to call up the default one.
 */
const contexto = (orvalisFilialId: number, em_manutencao = false) =>
  ({
    filial: {
      id: 5,
      orvalis_filial_id: orvalisFilialId,
      titulo_site: '',
      descricao_site: 'Feira',
      em_manutencao,
    },
    fidelidade: { configuracoes: {} },
    possui_loja_autonoma: true,
    localizacaoArquivos: [{ model: 'Produto', localizacao: 'https://fotos' }],
    parametros: { exige_autenticacao: false },
  }) as unknown as ContextoFilial;

const answer = (data: ContextoFilial) => of({ success: true, data });
const noConnection = throwError(() => new HttpErrorResponse({ status: 0 }));
/**
 * An answer that says no, unlike `noConnection`, where none came. Both may be bridged by the
 * stored copy, but they differ in what happens to the tokens.
 */
const refused = throwError(() => new Refusal({ error: 'Filial inativa' }));

describe('the branch', () => {
  let filialFacade: FilialFacade;
  let navigate: ReturnType<typeof vi.spyOn>;
  const get = vi.fn<(id: number) => Observable<unknown>>();
  const startAnew = vi.fn();

  const stored = (name: string) => localStorage.getItem(name);
  // The answer has to be queued before the call, which may reach the API at once. If the facade
  // skips the request, the answer stays queued for the next one.
  const load = (id: number, answer$: Observable<unknown>) => {
    get.mockReturnValueOnce(answer$);
    filialFacade.getFilialPorOrvalisFilialId(id);
  };

  beforeEach(() => {
    // `get` and `startAnew` are shared by all the cases, so their calls and queued answers have to
    // go before each one.
    vi.resetAllMocks();
    TestBed.configureTestingModule({
      imports: [FilialStoreModule],
      providers: [
        provideStore(),
        provideRouter([]),
        { provide: ENVIRONMENT, useValue: {} },
        { provide: StartAnew, useValue: startAnew },
        { provide: OmnichannelApiService, useValue: { getFilialPorOrvalisFilialId: get } },
      ],
    });
    filialFacade = TestBed.inject(FilialFacade);
    // No routes are provided, so navigation is replaced by a spy that resolves.
    navigate = vi.spyOn(TestBed.inject(Router), 'navigateByUrl').mockResolvedValue(true);
  });

  it('brings its buckets, parameters and WS header before it is announced', async () => {
    // The subscription has to exist before `load`, because the action stream does not replay what
    // has passed.
    const seen = firstValueFrom(
      TestBed.inject(Actions).pipe(ofType(FilialActions.getFilialPorOrvalisFilialIdSuccess)),
    ).then(async () => ({
      bucket: await firstValueFrom(TestBed.inject(BucketsFacade).bucketProduto$),
      exige: await firstValueFrom(TestBed.inject(ParametrosFacade).exigeAutenticacao$),
      ws: TestBed.inject(WsService).filialId(),
    }));
    load(90, answer(contexto(90)));
    // The header takes the branch's own id 5, not the 90 that was asked for.
    expect(await seen).toEqual({ bucket: 'https://fotos', exige: false, ws: 5 });
    expect(document.title).toBe('Quitandix');
    expect(TestBed.inject(Meta).getTag('name="og:description"')?.content).toBe('Feira');
  });

  it.each([
    ['without a connection', noConnection],
    ['when the store refuses', refused],
  ])('is the stored copy %s, but never that of another branch', (_, failure) => {
    // The first load leaves a copy of branch 90, which the failed second load then gives back
    // marked with `fromCache`.
    load(90, answer(contexto(90)));
    load(90, failure);
    expect(filialFacade.filial).toMatchObject({ orvalis_filial_id: 90, fromCache: true });
    expect(navigate).not.toHaveBeenCalled();

    // The copy is of 90 and does not match 91, so this load fails: 90 stays in the state and the
    // customer is led away once.
    load(91, failure);
    expect(filialFacade.filial?.orvalis_filial_id).toBe(90);
    expect(navigate).toHaveBeenCalledOnce();
  });

  it.each([
    [500, 'old'],
    [404, null],
  ])('that can’t be had (%i) stops the shop, and lives on', (status, token) => {
    localStorage.setItem('orv-token', 'old');
    localStorage.setItem('cliente-token', 'old');
    load(
      90,
      throwError(() => new HttpErrorResponse({ status })),
    );
    // `rota` and `error` come from the effect; the rest is what `ParadaService` adds. A 500 leaves
    // both tokens alone, a 404 removes them.
    const state = { rota: 'filial', error: status, pedida: '' };
    expect(navigate).toHaveBeenCalledWith('/manutencao', { replaceUrl: true, state });
    expect([stored('orv-token'), stored('cliente-token')]).toEqual([token, token]);

    // Shows that the effect still listens after an error, which has to be caught inside the inner
    // stream for that.
    load(90, answer(contexto(90)));
    expect(filialFacade.filial?.id).toBe(5);
    expect(stored(CacheStorageKey.FILIAL_ID)).toContain('timestamp');
  });

  it('is not loaded again while an operator sells from it', async () => {
    load(90, answer(contexto(90)));
    vi.spyOn(TestBed.inject(TelevendasTokenService), 'isTelevendas').mockReturnValue(true);
    // The id comes as text on purpose: '90' has to match the number 90, or the branch would be
    // requested a second time.
    filialFacade.getFilialPorOrvalisFilialId('90' as unknown as number);
    expect(get).toHaveBeenCalledOnce();
    expect(await firstValueFrom(filialFacade.isLoaded$)).toBe(true);

    // Another branch than the one in use is requested even for an operator.
    load(91, answer(contexto(91)));
    expect(filialFacade.filial?.orvalis_filial_id).toBe(91);
  });

  it.each([
    ['can’t be read', refused],
    ['is closed', answer(contexto(91, true))],
  ])('stays in use where the one that an operator has picked %s', async (_, picked) => {
    localStorage.setItem('orv-token', 'loja');
    load(90, answer(contexto(90)));
    vi.spyOn(TestBed.inject(TelevendasTokenService), 'isTelevendas').mockReturnValue(true);
    const tell = vi.spyOn(TestBed.inject(MessageService), 'openErrorMessage');
    // Branch 91 either fails or is turned down as closed. Because 90 is in use, the operator gets
    // a message, and neither the navigation nor the removal of the token takes place.
    load(91, picked);
    expect(filialFacade.filial?.orvalis_filial_id).toBe(90);
    expect(await firstValueFrom(filialFacade.aberta$)).toBe(true);
    expect(tell).toHaveBeenCalledOnce();
    expect(navigate).not.toHaveBeenCalled();
    expect(stored('orv-token')).toBe('loja');
  });

  it('is forgotten with its customer where an operator comes back to it and finds it closed', () => {
    localStorage.setItem('operador-filial', '91');
    localStorage.setItem('cliente-token', 'ana');
    // No branch is loaded yet, so the stored key '91' alone marks it as picked. The closed branch
    // is then refused, the keys are removed and the app starts anew.
    load(91, answer(contexto(91, true)));
    expect(filialFacade.filial).toBeNull();
    expect([stored('operador-filial'), stored('cliente-token')]).toEqual([null, null]);
    expect(startAnew).toHaveBeenCalledOnce();

    // The shop's own has a page that says so.
    load(90, answer(contexto(90, true)));
    // The key is gone by now, so 90 does not count as picked and is loaded although it is closed.
    expect(filialFacade.filial?.em_manutencao).toBe(true);
    expect(startAnew).toHaveBeenCalledOnce();
  });
});
