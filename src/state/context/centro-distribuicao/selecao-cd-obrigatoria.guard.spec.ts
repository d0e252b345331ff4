/*
 * Puts the guard before visitors of different kinds and checks its answer, whether the postcode
 * modal is asked for and how often the cache check runs. The facades are replaced by fixed values,
 * while the router and `EntregaRetiradaUtilsService` are real, so the address and the announcement
 * are the ones that the program would produce.
 */
import { TestBed } from '@angular/core/testing';
import { ActivatedRouteSnapshot, provideRouter, RouterStateSnapshot } from '@angular/router';
import { IsApp } from '@core/settings/tokens';
import { ClienteTokenService } from '@services/store/cliente-token.service';
import { firstValueFrom, of } from 'rxjs';
import { eventually } from '../../../testing/eventually';
import { CacheUtilsService } from '../aplicativo/cache-utils.service';
import { FilialFacade } from '../filial/filial.facade';
import { ParametrosFacade } from '../parametros/parametros.facade';
import { CdFacade } from './cd.facade';
import { CentrosConfirmadosService } from './centros-confirmados.service';
import { EntregaRetiradaUtilsService } from './entrega-retirada-utils.service';
import { SelecaoCdObrigatoriaGuard } from './selecao-cd-obrigatoria.guard';

// The defaults further down describe a visitor who must choose, so a row names just what departs
// from them. The first seven each have one reason to pass; the last two have none and differ in
// `isApp`.
it.each([
  { who: 'a customer', token: 'abc', isApp: true, answer: 'true', asks: null },
  { who: 'one centre only', multiplos: false, isApp: true, answer: 'true', asks: null },
  { who: 'a free choice', obrigatorio: false, isApp: true, answer: 'true', asks: null },
  {
    who: 'a branch that sells nothing',
    semEcommerce: true,
    isApp: true,
    answer: 'true',
    asks: null,
  },
  { who: 'a visitor who has to log in', exige: true, isApp: false, answer: 'true', asks: null },
  { who: 'a confirmed centre', confirmado: true, isApp: true, answer: 'true', asks: null },
  { who: 'a centre of an earlier visit', lembrado: 7, isApp: true, answer: 'true', asks: null },
  {
    who: 'a visitor of the app',
    isApp: true,
    answer: '/entrega-retirada?goBack=%2Fofertas',
    asks: null,
  },
  { who: 'a visitor of the storefront', isApp: false, answer: 'true', asks: true },
])('SelecaoCdObrigatoriaGuard answers $answer for $who', async (given) => {
  // False makes the guard note that the customer has been told, which the end of the test relies
  // on.
  const checkAplicativoFilialCache = vi.fn().mockResolvedValue(false);
  TestBed.configureTestingModule({
    providers: [
      provideRouter([]),
      { provide: IsApp, useValue: given.isApp },
      { provide: ClienteTokenService, useValue: { getToken: () => given.token ?? '' } },
      { provide: CacheUtilsService, useValue: { checkAplicativoFilialCache } },
      { provide: CdFacade, useValue: { cdConfirmado$: of(given.confirmado ?? false) } },
      { provide: CentrosConfirmadosService, useValue: { getCdId: () => given.lembrado } },
      {
        provide: FilialFacade,
        useValue: { filial$: of({ id: 5, filial_sem_ecommerce: given.semEcommerce }) },
      },
      {
        provide: ParametrosFacade,
        useValue: {
          exigeAutenticacao$: of(given.exige ?? false),
          multiplosCds$: of(given.multiplos ?? true),
          selecaoCdObrigatorio$: of(given.obrigatorio ?? true),
        },
      },
    ],
  });
  const guard = TestBed.inject(SelecaoCdObrigatoriaGuard);
  const canActivate = () =>
    guard.canActivate(
      {} as ActivatedRouteSnapshot,
      { url: '/ofertas?cd=10' } as RouterStateSnapshot,
    );
  const answer = await firstValueFrom(canActivate());
  // A `UrlTree` turns into its address as a string. From `/ofertas?cd=10` the way back keeps
  // `/ofertas` but loses the centre.
  expect(String(answer)).toBe(given.answer);
  const { openModalSolicitarCep$ } = TestBed.inject(EntregaRetiradaUtilsService);
  // The subject behind it starts with null, so this resolves at once even when nothing was asked.
  expect(await firstValueFrom(openModalSolicitarCep$)).toBe(given.asks);

  // A visitor who passes without being asked never gets as far as the cache check.
  if (answer === true && !given.asks) return;
  // The service is imported when first needed, so the call comes some time after the answer.
  await eventually(() => expect(checkAplicativoFilialCache).toHaveBeenCalledOnce());
  // Once told that the services are away, nobody is told again.
  await firstValueFrom(canActivate());
  // Gives a second check the time to show up; without the wait the count would prove nothing.
  await new Promise((resolve) => setTimeout(resolve));
  expect(checkAplicativoFilialCache).toHaveBeenCalledOnce();
});
