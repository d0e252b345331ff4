/*
 * Tests the note component with a mocked ModalService, whose perguntar resolves to prepared
 * answers in place of real dialogs. One test follows which notes are emitted, the other which text
 * the form is opened with.
 */
import { TestBed } from '@angular/core/testing';
import { ModalService } from '@ui/modal/modal.service';
import { eventually } from '../../testing/eventually';
import { CardProdutoObservacaoComponent } from './card-produto-observacao.component';

// Each row holds the present note, the dialogs' answers in order and the notes emitted. With a
// note the button asks for a choice first, so 'edit' needs a second answer; without one the form
// opens at once.
it.each([
  ['Moído', ['edit', 'Em grãos'], ['Em grãos']],
  ['Moído', ['edit', undefined], []],
  ['Moído', ['remove'], ['']],
  ['Moído', [undefined], []],
  ['', ['Em grãos'], ['Em grãos']],
])('with the note "%s", the answers %j tell %j', async (observacao, answers, expected) => {
  const perguntar = vi.fn();
  answers.forEach((answer) => perguntar.mockResolvedValueOnce(answer));
  TestBed.configureTestingModule({
    providers: [{ provide: ModalService, useValue: { perguntar } }],
  });
  const fixture = TestBed.createComponent(CardProdutoObservacaoComponent);
  fixture.componentRef.setInput('observacao', observacao);
  await fixture.whenStable();
  const told: string[] = [];
  fixture.componentInstance.changeObservacao.subscribe((note) => told.push(note));
  fixture.nativeElement.querySelector('button').click();
  // The second dialog is asked for only after the first has answered, so the test waits for the
  // full number of calls.
  await eventually(() => expect(perguntar).toHaveBeenCalledTimes(answers.length));
  await fixture.whenStable();
  expect(told).toEqual(expected);
});

it('offers again what the cart has refused, and otherwise the note as it is', async () => {
  const perguntar = vi.fn().mockResolvedValue('Em grãos');
  TestBed.configureTestingModule({
    providers: [{ provide: ModalService, useValue: { perguntar } }],
  });
  const fixture = TestBed.createComponent(CardProdutoObservacaoComponent);
  // The input is set by hand: the second '' plays a cart that didn't take "Em grãos".
  for (const [observacao, oferecida] of [
    ['', ''],
    ['', 'Em grãos'],
    ['Em grãos', 'Em grãos'],
    ['Moído', 'Moído'],
  ]) {
    fixture.componentRef.setInput('observacao', observacao);
    await fixture.whenStable();
    // Answers the choice that comes first when there is a note; the form then gets the default
    // answer.
    if (observacao) perguntar.mockResolvedValueOnce('edit');
    fixture.nativeElement.querySelector('button').click();
    await fixture.whenStable();
    expect(perguntar.mock.lastCall?.[1]).toMatchObject({ fieldValue: oferecida });
  }
});
