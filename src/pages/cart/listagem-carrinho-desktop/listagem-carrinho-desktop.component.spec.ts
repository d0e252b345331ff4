/*
 * Checks the wide cart list by drawing it with a stubbed dialog: the grouping into departments,
 * the unit price column, the notes sent with a change and the question before emptying. Each test
 * calls `open`, which builds a fresh component and hands back the means to read and press it.
 */
import { TestBed } from '@angular/core/testing';
import { By } from '@angular/platform-browser';
import { provideRouter } from '@angular/router';
import type { CarrinhoItem } from '@core/records/carrinho';
import { DialogService } from '@ui/dialog/dialog.service';
import { DestinoDasQuantidades } from '@widgets/spin/destino-das-quantidades';
import { ProdutoSpinComponent } from '@widgets/spin/produto-spin.component';
import { eventually } from '../../../testing/eventually';
import { ListagemCarrinhoDesktopComponent } from './listagem-carrinho-desktop.component';

/**
 * The product id equals the line id, and `mais` comes last so that it can replace any default.
 */
const linha = (item_id: number, departamento?: string, mais: Partial<CarrinhoItem> = {}) =>
  ({
    item_id,
    produto_id: item_id,
    descricao: `Produto ${item_id}`,
    preco: 2,
    quantidade: 3,
    unidade_sigla: 'UN',
    departamento: departamento ? { descricao: departamento } : null,
    ...mais,
  }) as CarrinhoItem;

/**
 * Two products, so that the notes have to arrive as a record by product id rather than as one
 * text.
 */
const combo = {
  nome: 'Café',
  preco_oferta: 9,
  produtos: [
    { produto_id: 12, observacao: '', imagem: '' },
    { produto_id: 5, observacao: 'moído', imagem: '' },
  ],
};

async function open(inputs: Record<string, unknown> = {}) {
  // Says yes unless a test queues another answer.
  const perguntar = vi.fn().mockResolvedValue('sim');
  TestBed.configureTestingModule({
    providers: [
      provideRouter([]),
      { provide: DialogService, useValue: { perguntar } },
      { provide: DestinoDasQuantidades, useValue: {} },
    ],
  });
  const fixture = TestBed.createComponent(ListagemCarrinhoDesktopComponent);
  // The departments are interleaved so that the grouping shows: 1 and 3 must end up together,
  // before 2. The combo is added last, yet has to come first.
  const itens = [linha(1, 'Bebidas'), linha(2, 'Padaria'), linha(3, 'Bebidas')];
  fixture.componentRef.setInput('carrinho', {
    carrinho_id: 7,
    itens: [...itens, linha(4, undefined, { combo })],
  });
  // Set after the default cart, so a test may replace that too.
  for (const [name, value] of Object.entries(inputs)) fixture.componentRef.setInput(name, value);
  await fixture.whenStable();
  const element: HTMLElement = fixture.nativeElement;
  const texts = (selector: string) =>
    [...element.querySelectorAll(selector)].map(({ textContent }) => textContent.trim());
  return { element, fixture, page: fixture.componentInstance, perguntar, texts };
}

it('has a tab for each department, combos first', async () => {
  const { texts } = await open();
  expect(texts('orv-tab-item')).toEqual(['Combos', 'Bebidas', 'Padaria']);
  expect(texts('h3')).toEqual(['Combos', 'Bebidas', 'Padaria']);
  expect(texts('.descricao')).toEqual(['Produto 4', 'Produto 1', 'Produto 3', 'Produto 2']);
});

it.each([
  [true, 5],
  [false, 0],
])('with showPrecoUnitario %s the heading and four lines name it %i times', async (show, times) => {
  const { element } = await open({ showPrecoUnitario: show });
  // `match` gives null when nothing is found, hence the empty list for the case of 0.
  expect(element.textContent.match(/preço unitário/gi) ?? []).toHaveLength(times);
});

it('tells of a combo with the notes of all its products', async () => {
  const { fixture, page } = await open();
  const changes: unknown[] = [];
  page.produtoChanged.subscribe(({ produto }) => changes.push(produto.observacao));
  // Combos are drawn first, so the first two spins belong to the combo and to an ordinary line,
  // whose note stays a plain text.
  for (const spin of fixture.debugElement.queryAll(By.directive(ProdutoSpinComponent)).slice(0, 2))
    spin.componentInstance.changed.emit({ event: new Event('click'), quantity: 4 });
  expect(changes).toEqual([{ 12: '', 5: 'moído' }, '']);
});

it('empties the cart only after a yes', async () => {
  const { element, page, perguntar } = await open();
  const emptied: number[] = [];
  page.deleteCarrinhoClick.subscribe((id) => emptied.push(id));
  const press = () => element.querySelector<HTMLElement>('header button')?.click();
  perguntar.mockResolvedValueOnce('nao');
  press();
  // Lets the refusal arrive before the second press, so that the two questions don't overlap.
  await perguntar.mock.results[0].value;
  press();
  // The event follows several awaits, so it is polled for. The single 7, the cart's id, also
  // proves that the refusal emitted nothing.
  await eventually(() => expect(emptied).toEqual([7]));
  expect(perguntar).toHaveBeenCalledTimes(2);
});
