/*
 * Drives the modal, the form and the card with small made-up questions and checks what they emit
 * and what they say. The modal's cases go through the rendered page: `abrir` sets the inputs,
 * collects the emissions and offers a way to type. The form's case works on its signal directly,
 * and the card's cases press a radio button.
 */
import { TestBed } from '@angular/core/testing';
import type { Pergunta } from '@core/records/entrega';
import { CardPerguntasSobreCompraComponent } from './card-perguntas-sobre-compra.component';
import { ModalPerguntasComponent } from './modal-perguntas.component';
import { PerguntasFormularioComponent } from './perguntas-formulario.component';

const FALTA = 'Preenchimento obrigatório';
const NENHUMA = 'Por favor forneça pelo menos uma resposta';

const escolha = (mais: Partial<Pergunta> = {}): Pergunta => ({
  id: 1,
  pergunta: 'E se faltar?',
  tipo: 'lista',
  insercao: 'pagamento',
  obrigatoria: true,
  cliente_pergunta_opcoes: [{ valor: 'Trocar' }, { valor: 'Retirar' }],
  ...mais,
});
/**
 * Builds on `escolha` but takes id 2, so that both can stand in one form, whose controls are named
 * by id.
 */
const texto = (mais: Partial<Pergunta> = {}): Pergunta => ({
  ...escolha(),
  id: 2,
  pergunta: 'Recomendações?',
  tipo: 'texto',
  obrigatoria: false,
  cliente_pergunta_opcoes: [],
  ...mais,
});
/**
 * Only the part with the given answer, to be spread over a question through `mais`.
 */
const com = (id: number, resposta: string) => ({
  cliente_pergunta_resposta: { cliente_pergunta_id: id, resposta },
});

function abrir(exibeNaCompra: boolean, perguntas: Pergunta[]) {
  const fixture = TestBed.createComponent(ModalPerguntasComponent);
  fixture.componentRef.setInput('exibeNaCompra', exibeNaCompra);
  fixture.componentRef.setInput('perguntas', perguntas);
  // Keeps each emission, so [] proves that nothing was sent and [{}] that one empty set was.
  const enviadas: unknown[] = [];
  fixture.componentInstance.salvarPerguntas.subscribe((respostas) => enviadas.push(respostas));
  const pagina: HTMLElement = fixture.nativeElement;
  const digitar = (valor: string) => {
    const campo = pagina.querySelector('textarea');
    if (!campo) return;
    campo.value = valor;
    // A value set by script fires no event of its own. This one has to bubble, because the modal
    // listens on the form's host element, above the field.
    campo.dispatchEvent(new Event('input', { bubbles: true }));
  };
  return { fixture, enviadas, pagina, digitar };
}

describe('the questions about a purchase', () => {
  // Each row holds the title, the moment, the questions, the typed text, the expected emissions
  // and the last alert. In the last row question 1 is mandatory and open, yet the partial form
  // sends { 1: null, 2: 'Oi' } while the field still complains.
  it.each([
    ['a mandatory one left open', 'antes', [escolha(), texto()], '', [], FALTA],
    [
      'the answer given before',
      'antes',
      [escolha(com(1, 'Trocar')), texto()],
      '',
      [{ 1: 'Trocar', 2: null }],
      '',
    ],
    ['nothing answered', 'antes', [texto()], '', [{ 2: null }], ''],
    ['a text', 'antes', [texto({ obrigatoria: true })], 'Portão azul', [{ 2: 'Portão azul' }], ''],
    ['nothing answered after the order', 'depois', [escolha(), texto()], '', [], NENHUMA],
    [
      'one answer after the order',
      'depois',
      [escolha(), texto()],
      'Oi',
      [{ 1: null, 2: 'Oi' }],
      FALTA,
    ],
  ])('%s', async (_, quando, perguntas, digitado, vai, diz) => {
    const { fixture, enviadas, pagina, digitar } = abrir(quando === 'antes', perguntas);
    await fixture.whenStable();
    // An open mandatory question must not complain before the customer has tried to send.
    expect(pagina.querySelector('[role=alert]')).toBeNull();
    if (digitado) digitar(digitado);
    // Unlike `submit()`, this fires the submit event that the form listens to.
    pagina.querySelector('form')?.requestSubmit();
    await fixture.whenStable();
    expect(enviadas).toEqual(vai);
    const avisos = [...pagina.querySelectorAll('[role=alert]')].map((aviso) => aviso.textContent);
    // Field and modal may both complain at once; the modal's alert stands after the fields, so the
    // last one is compared.
    expect(avisos.at(-1) ?? '').toBe(diz);
  });

  it('are skipped without sending what was typed', async () => {
    const { fixture, enviadas, pagina, digitar } = abrir(true, [texto()]);
    // A press on a button submits a form only while that form is in the document, and only then
    // would a lost `preventDefault` show as a second emission.
    document.body.append(pagina);
    await fixture.whenStable();
    digitar('Não');
    [...pagina.querySelectorAll('button')].find((b) => b.textContent?.includes('Pular'))?.click();
    expect(enviadas).toEqual([{}]);
  });

  it('keep what is being typed when they are read anew, unless the answer has changed', async () => {
    const fixture = TestBed.createComponent(PerguntasFormularioComponent);
    const mostrar = (...perguntas: Pergunta[]) =>
      fixture.componentRef.setInput('perguntas', perguntas);
    const { formGroup } = fixture.componentInstance;
    mostrar(texto());
    // The signal is lazy: this read builds the form for the first list, and without it there would
    // be no earlier value to carry over.
    formGroup().controls[2].setValue('Port');
    mostrar(escolha(), texto());
    // Question 2 has no stored answer in either list, so 'Port' moves into the new form, while
    // question 1 starts empty.
    expect(formGroup().value).toEqual({ 1: null, 2: 'Port' });
    // The stored answer goes from none to 'Portão azul', and so wins over the typed 'Port'.
    mostrar(texto(com(2, 'Portão azul')));
    expect(formGroup().value).toEqual({ 2: 'Portão azul' });
  });

  it.each([
    ['one choice', [escolha()], true, ['Trocar']],
    ['one choice that nobody takes', [escolha()], false, []],
    ['two questions', [escolha(), texto()], true, []],
  ])('on the card: %s', async (_, perguntas, isOuvido, esperadas) => {
    const fixture = TestBed.createComponent(CardPerguntasSobreCompraComponent);
    const respostas: unknown[] = [];
    if (isOuvido) {
      fixture.componentInstance.responderPerguntas.subscribe((r) => respostas.push(r[1]));
    }
    fixture.componentRef.setInput('perguntas', perguntas);
    await fixture.whenStable();
    const opcao = fixture.nativeElement.querySelector('input[type=radio]');
    opcao?.click();
    // A radio button that is already chosen fires no change, so the second press must add no
    // answer.
    opcao?.click();
    expect(respostas).toEqual(esperadas);
    if (!opcao) expect(fixture.nativeElement.textContent).toContain('Sem resposta');
  });
});
