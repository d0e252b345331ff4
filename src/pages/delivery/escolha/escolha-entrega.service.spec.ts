/*
 * Plays a customer who presses random buttons of the delivery choice while answers come late, fail
 * or are refused, and checks that screen, store and server still agree. `abrir` builds the page on
 * a test shop with stubbed services: `rede` steers the stubs, `server.viagem` the requests to the
 * shop's server. Time moves through `passar`, which also redraws, so a change has to be followed
 * by it before the screen is read. Each run ends on a calmer network, with one more delivery that
 * must go through.
 */
import { HttpErrorResponse } from '@angular/common/http';
import { Component, inject } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { FormaEntrega } from '@core/enums';
import type { Endereco } from '@core/records/cliente';
import type { CentroDistribuicao, ConsultaCep } from '@core/records/filial';
import { provideEffects } from '@ngrx/effects';
import { CentroDistribuicaoService } from '@services/store/centro-distribuicao.service';
import { CepApiService } from '@services/store/cep-api.service';
import { ClienteApiService } from '@services/store/cliente-api.service';
import { CarrinhoActions } from '@state/cart/carrinho/carrinho.actions';
import { CdFacade } from '@state/context/centro-distribuicao/cd.facade';
import { MigrarCdEffects } from '@state/context/centro-distribuicao/migrar-cd.effects';
import { CepEffects } from '@state/context/cep/cep.effects';
import { EnderecoFacade } from '@state/delivery/endereco/endereco.facade';
import { TipoEntregaStoreModule } from '@state/delivery/tipo-entrega/tipo-entrega-store.module';
import { TipoEntregaFacade } from '@state/delivery/tipo-entrega/tipo-entrega.facade';
import { concatMap, defer, firstValueFrom, NEVER, Observable, of, throwError, timer } from 'rxjs';
import { openCart } from '../../../testing/cart-shop';
import { seeded } from '../../../testing/seeded';
import { EnderecoEntregaRetiradaComponent } from './endereco-entrega-retirada.component';
import { CdsRetiradaService } from './cds-retirada.service';
import { ESCOLHA, EscolhaEntregaService } from './escolha-entrega.service';
// Fetched with the first action, they would come late: the test's clock runs ahead of the real one.
import '@state/delivery/endereco/endereco.effects';
import '@state/delivery/tipo-entrega/tipo-entrega-selecionada.effects';
import '@state/delivery/tipo-entrega/tipo-entrega.effects';

const centro = (id: number) =>
  ({
    id,
    nome_site: `Loja ${id}`,
    tipo_exibicao_retirada: 3,
    endereco: {},
  }) as CentroDistribuicao;
/**
 * Centre 3 is in no list of `ENTREGAM`, so it serves pickup alone: a delivery after picking it
 * needs another centre.
 */
const CENTROS = [1, 2, 3].map(centro);

/** Who delivers to a postcode; nothing where the branch doesn't. */
const ENTREGAM: Record<string, number[] | undefined> = {
  perto: [1],
  longe: [2],
  centro: [1, 2],
  ilha: [],
  fora: undefined,
};
/**
 * The title equals the postcode, so a button can be found by "longe" and a marked card compared
 * with the address. Only the first, "perto", is the main one.
 */
const ENDERECOS = Object.keys(ENTREGAM).map(
  (cep, i) => ({ id: i + 1, cep, titulo: cep, principal: !i }) as Endereco,
);

/**
 * Provides the services of the choice, which the component inside expects from a parent, and gives
 * the test the same instance.
 */
@Component({
  imports: [EnderecoEntregaRetiradaComponent],
  template: '<orv-endereco-entrega-retirada />',
  providers: [ESCOLHA],
})
class PageComponent {
  readonly escolha = inject(EscolhaEntregaService);

  constructor() {
    inject(CdsRetiradaService).buscar();
  }
}

/** The phone's page of a customer with something in the cart, and services that are as slow as asked. */
async function abrir() {
  /** Of the next call: how long it takes, and whether it fails. */
  const rede = { demora: () => 10, falha: () => false };
  // `rede` is read anew for each call, so replacing its functions midway changes the calls that
  // follow. Whether one fails is decided when its time is up, not when it starts.
  const responder = <T>(valor: () => T): Observable<T> =>
    defer(() =>
      timer(rede.demora()).pipe(
        concatMap(() =>
          rede.falha() ? throwError(() => new HttpErrorResponse({ status: 0 })) : of(valor()),
        ),
      ),
    );
  TestBed.configureTestingModule({
    imports: [TipoEntregaStoreModule],
    providers: [
      provideEffects(MigrarCdEffects, CepEffects),
      {
        provide: CepApiService,
        useValue: {
          // An empty list is truthy: "ilha" is served by the branch though no centre delivers
          // there, while "fora" isn't served at all.
          validarCepAtendidoPelaFilial: (cep: string) =>
            responder(
              () => ({ cepAtendido: !!ENTREGAM[cep], apenasRetirada: false }) as ConsultaCep,
            ),
        },
      },
      {
        provide: CentroDistribuicaoService,
        useValue: {
          getCdsRetirada: () => responder(() => ({ data: CENTROS })),
          // "longe" gives centre 2 alone, "centro" gives 1 and 2, "ilha" and "fora" give none.
          getCdsEntrega: (_: number, cep: string) =>
            responder(() => CENTROS.filter(({ id }) => ENTREGAM[cep]?.includes(id))),
          getCentroDistribuicaoById: (id = 1) => responder(() => ({ data: centro(id) })),
        },
      },
      {
        provide: ClienteApiService,
        useValue: {
          getEnderecosEntrega: () => responder(() => ENDERECOS),
          getEnderecosCliente: () => responder(() => ENDERECOS),
          buscarValidacaoPin: () => NEVER,
        },
      },
    ],
  });
  const shop = openCart();
  shop.server.encher('cliente', { 7: 3 });
  shop.login()();
  // With a branch that delivers, an address without a centre brings up the question of
  // `perguntarSemEntrega` itself, not `SO_RETIRADA`. Injecting comes after the configuration,
  // which can't be changed once the injector exists.
  vi.spyOn(TestBed.inject(TipoEntregaFacade), 'realizaEntrega').mockReturnValue(of(true));
  TestBed.inject(EnderecoFacade).getEnderecosEntrega();
  await vi.dynamicImportSettled();
  const fixture = TestBed.createComponent(PageComponent);
  const element: HTMLElement = fixture.nativeElement;
  const passar = async (ms = 1000) => {
    await shop.passar(ms);
    fixture.detectChanges();
  };
  // Far longer than the 10 ms of a stubbed answer, so the test starts with the lists loaded.
  await passar();
  const botoes = () => [...element.querySelectorAll('button')];
  return {
    ...shop,
    rede,
    passar,
    botoes,
    escolha: fixture.componentInstance.escolha,
    marcado: () =>
      [...element.querySelectorAll('orv-card-endereco-entrega [aria-pressed=true]')].map((card) =>
        card.textContent.trim(),
      ),
    async pressionar(nome: string) {
      botoes()
        .find(({ textContent }) => textContent.trim() === nome)
        ?.click();
      // The redraw brings up the buttons that the next press looks for.
      await passar(0);
    },
    /** What holds: a delivery comes from a centre that goes there, at any time. */
    async conferir() {
      const isEntrega = await firstValueFrom(TestBed.inject(TipoEntregaFacade).isEntrega$);
      const endereco = await firstValueFrom(TestBed.inject(EnderecoFacade).enderecoEntrega$);
      const cd = await firstValueFrom(TestBed.inject(CdFacade).cd$);
      if (isEntrega) expect(ENTREGAM[endereco?.cep ?? '']).toContain(cd.id);
      return { isEntrega, endereco: endereco?.titulo, cd: cd.id };
    },
  };
}

beforeEach(() => {
  // The test's browser has nothing to scroll.
  Element.prototype.scrollIntoView = vi.fn();
});

it.each([3, 5, 11, 17, 26, 31])(
  'ends, after any picks, with screen, state and server in agreement (%i)',
  async (seed) => {
    // All chance comes from this one source, so the number in a failing test's name replays the
    // same run.
    const random = seeded(seed * 20240507);
    const page = await abrir();
    const { rede, server, escolha } = page;
    rede.demora = () => random(900);
    rede.falha = () => random(6) === 0;
    // Each trip draws its own delays, so answers may overtake one another. Only the check of the
    // cart's change of centre can be refused.
    server.viagem = (nome) => ({
      ida: random(900),
      volta: random(900),
      recusa: nome === 'verificaAlteracaoCdCarrinho' && random(2) ? {} : undefined,
      semResposta: random(5) === 0,
    });
    // 0 gives "nao", 1 gives "fechou", and whatever lies beyond the array falls through to "sim".
    page.perguntar.mockImplementation(async () => (['nao', 'fechou'] as const)[random(6)] ?? 'sim');
    for (let i = 0; i < 100; i++) {
      const botoes = page.botoes();
      // A confirmation isn't awaited, so later presses fall into the middle of it. With false it
      // acts as leaving the page does, without a yes.
      if (random(4)) botoes[random(botoes.length)].click();
      else void escolha.confirmar(random(4) > 0);
      await page.passar(random(700));
      // While a choice is being applied, address and centre may have changed one without the
      // other.
      if (!escolha.isAplicando()) await page.conferir();
    }

    // Stubbed calls no longer fail, but their delays stay random.
    rede.falha = () => false;
    server.viagem = () => ({});
    // A "nao" to a question still open applies nothing, so what is in use stays as it is.
    page.perguntar.mockResolvedValue('nao');
    await page.passar(20_000);
    // As the next page does that shows the cart.
    page.store.dispatch(CarrinhoActions.getAllCarrinho());
    escolha.escolherForma(FormaEntrega.TIPO_RETIRADA);
    // Picking the form in use empties the choice, so the marks read below show what holds and not
    // a leftover pick.
    escolha.escolherForma((await page.conferir()).isEntrega ? 1 : 2);
    await page.passar();
    const antes = await page.conferir();
    expect(page.marcado()).toContain(antes.isEntrega ? antes.endereco : `Loja ${antes.cd}`);
    // A missing cart passes here; one that exists must belong to the centre in use.
    expect([undefined, antes.cd]).toContain(server.carrinhos.get('cliente')?.cdId);

    await page.pressionar('Receber em Casa');
    // Each of the two has a single centre, which `completar` fills in, so none has to be picked.
    await page.pressionar(random(2) ? 'longe' : 'perto');
    page.perguntar.mockResolvedValue('sim');
    await page.passar(5000);
    // `confirmar` does nothing while the address is still being checked, hence the wait before it.
    // It is called outright because only a wide window confirms by itself.
    void escolha.confirmar();
    await page.passar(5000);
    const { isEntrega, endereco, cd } = await page.conferir();
    expect(isEntrega).toBe(true);
    // Stricter than before: the address is the only marked card, and the server must have a cart
    // at its centre.
    expect(page.marcado()).toEqual([endereco]);
    expect(server.carrinhos.get('cliente')?.cdId).toBe(cd);
  },
);
