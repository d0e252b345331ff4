/*
 * Renders the list with a faked facade, clicks its single card, and checks the day it shows and
 * the calls the click causes. `tap` does the setup and the click and returns the day's text, so a
 * test states just the fields it is about. The clock stands still at noon, which makes "Hoje",
 * "Ontem" and the expiry repeatable.
 */
import { TestBed } from '@angular/core/testing';
import { provideRouter } from '@angular/router';
import type { Notificacao } from '@core/records/atendimento';
import { NotificacaoFacade } from '@state/context/notificacao/notificacao.facade';
import { of } from 'rxjs';
import { NotificacoesContainerComponent } from './notificacoes-container.component';

/**
 * Months count from 0, so this is 3 January 2027.
 */
const AGORA = new Date(2027, 0, 3, 12);

/**
 * Describes a notification that is read and not yet over. `mais` is spread last, so that a test's
 * fields replace the defaults.
 */
const notificacao = (mais: Partial<Notificacao>): Notificacao => ({
  id: 1,
  titulo: 'Oi',
  descricao: '',
  created: AGORA,
  modified: AGORA,
  data_envio: AGORA,
  data_final: new Date(2027, 1, 1),
  cliente_notificacoes: [{ visualizada: true }],
  model: 'Carrinho',
  foreign_key: null,
  ...mais,
});

describe('NotificacoesContainerComponent', () => {
  // Shared by the tests, so the calls have to be cleared before each one for the "exactly once"
  // checks to hold.
  const registrarNotificacaoVisualizada = vi.fn();
  const abrirPaginaNotificacao = vi.fn();

  async function tap(mais: Partial<Notificacao>) {
    // `of` emits on subscription, as the component's `requireSync` signals demand.
    TestBed.configureTestingModule({
      providers: [
        provideRouter([]),
        {
          provide: NotificacaoFacade,
          useValue: {
            notificacoes$: of([notificacao(mais)]),
            loaded$: of(true),
            hasError$: of(false),
            getNotificacoes: vi.fn(),
            registrarNotificacaoVisualizada,
            abrirPaginaNotificacao,
          },
        },
      ],
    });
    const fixture = TestBed.createComponent(NotificacoesContainerComponent);
    await fixture.whenStable();
    const card = (fixture.nativeElement as HTMLElement).querySelector(
      'orv-notificacao-card button',
    );
    // The inner button is clicked; the list's handler sits on the card element around it and is
    // reached by bubbling.
    (card as HTMLElement).click();
    return card?.querySelector('.dia')?.textContent;
  }

  beforeEach(() => {
    vi.resetAllMocks();
    // Only Date is faked. Timers stay real, so waiting for the fixture to settle is not held up.
    vi.useFakeTimers({ now: AGORA, toFake: ['Date'] });
  });

  // Calendar days count, not hours: 23:59 on 2 January is about twelve hours before the fixed noon
  // and still "Ontem".
  it.each([
    [new Date(2027, 0, 3, 0, 5), 'Hoje'],
    [new Date(2027, 0, 2, 23, 59), 'Ontem'],
    [new Date(2027, 0, 1, 9), 'Sexta-feira, 01/01/2027'],
    [new Date(NaN), ''],
  ])('one of %s says "%s"', async (data_envio, texto) => {
    expect(await tap({ data_envio })).toBe(texto);
  });

  // The first three send `foreign_key` under a field chosen by the model; "Produto" sends its
  // object as JSON.
  it.each<[Partial<Notificacao>, object]>([
    [{ model: 'DetalheDoPedido', foreign_key: 4999 }, { compra: 4999 }],
    [{ model: 'ProdutoDetalhe', foreign_key: 12 }, { produto: 12 }],
    [{ model: 'Receita', foreign_key: 3 }, { receita: 3 }],
    [{ model: 'Produto', produto: { id: 5, link: 'uva' } }, { produto: '{"id":5,"link":"uva"}' }],
  ])('%j opens by what it is about', async (mais, alvo) => {
    await tap(mais);
    expect(abrirPaginaNotificacao).toHaveBeenCalledExactlyOnceWith(
      expect.objectContaining({ id: 1, model: mais.model, ...alvo }),
    );
    expect(registrarNotificacaoVisualizada).not.toHaveBeenCalled();
  });

  it('one that is over is marked as read, but opens nothing', async () => {
    // One minute before the fixed now.
    const data_final = new Date(AGORA.getTime() - 60_000);
    expect(await tap({ data_final, cliente_notificacoes: [{ visualizada: false }] })).toBe(
      'Expirado',
    );
    expect(registrarNotificacaoVisualizada).toHaveBeenCalledExactlyOnceWith(1);
    expect(abrirPaginaNotificacao).not.toHaveBeenCalled();
  });
});
