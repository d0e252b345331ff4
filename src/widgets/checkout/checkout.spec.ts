/*
 * Checks what two of the checkout cards render, by comparing the visible text of paragraphs,
 * amounts and buttons with whole lists. `open` creates a card, fills its inputs and waits for it
 * to settle; the tables below then supply inputs and expected texts. Since whole lists are
 * compared, a line too many or in the wrong order fails just as a wrong amount does.
 */
import { Type } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { MotivoDesconto } from '@core/enums';
import type { CompraDesconto, CompraProduto } from '@core/records/compra';
import type { TipoEntrega } from '@core/records/entrega';
import { CardDetalhesCobrancaComponent } from './card-detalhes-cobranca.component';
import { CardEntregaRetiradaComponent } from './card-entrega-retirada.component';

/**
 * The names in `inputs` must be inputs of the component, as `setInput` goes by name and the record
 * type checks neither names nor values.
 */
async function open<T>(component: Type<T>, inputs: Record<string, unknown>) {
  const fixture = TestBed.createComponent(component);
  for (const [name, value] of Object.entries(inputs)) fixture.componentRef.setInput(name, value);
  // Nothing calls `detectChanges`, so this wait is what lets the template render with the inputs
  // set above.
  await fixture.whenStable();
  const element: HTMLElement = fixture.nativeElement;
  // Line breaks and indentation from the templates shrink to one space. `\s` also matches a
  // no-break space, so the expected amounts can be typed with a plain one.
  const texts = (selector: string) =>
    [...element.querySelectorAll(selector)].map(({ textContent }) =>
      textContent.replace(/\s+/g, ' ').trim(),
    );
  return { element, fixture, texts };
}

describe('how a purchase reaches the customer', () => {
  const endereco = {
    titulo: 'Casa',
    logradouro: 'Rua Vergueiro',
    numero: '2949',
    complemento: 'Apto 82',
    bairro: 'Vila Mariana',
  };
  // The fee less its discount, 12 - 2, is the R$ 10,00 expected below.
  const tipo = { descricao: 'Agendada', frete: 12, desconto: 2 } as TipoEntrega;
  // Here the discount equals the fee, 12 - 12, which must read Grátis. The pickup address is given
  // in its string form.
  const retirada = { ...tipo, desconto: 12, endereco_retirada: 'Balcão' };

  // Each row holds a name, the inputs, the paragraphs and the buttons. Rows without `isRetirada`
  // rely on its default of true. The last row sets it to false and still expects the pickup place,
  // because `isLojaAutonoma` is enough for that.
  it.each([
    [
      'at home, without a type',
      { isRetirada: false },
      ['Entregar em Casa', 'Rua Vergueiro, 2949', 'Apto 82, Vila Mariana'],
      ['Alterar', 'Escolher e Agendar Entrega'],
    ],
    [
      'at home',
      { isRetirada: false, tipoEntrega: tipo, dataEntregaFormatada: 'Amanhã', editable: false },
      [
        'Entregar em Casa',
        'Rua Vergueiro, 2949',
        'Apto 82, Vila Mariana',
        'Agendada',
        'Amanhã',
        'R$ 10,00',
      ],
      [],
    ],
    [
      'where the type says',
      { tipoEntrega: retirada },
      ['Retirar em Balcão', 'Agendada', '', 'Grátis'],
      ['Alterar', 'Alterar'],
    ],
    [
      'at the store',
      { centroDistribuicao: { endereco: { logradouro: 'Rua A', numero: '7' } } },
      ['Retirar em Rua A, 7'],
      ['Alterar', 'Escolher e Agendar Retirada'],
    ],
    [
      'on the spot',
      { isLojaAutonoma: true, isRetirada: false, tipoEntrega: retirada, editable: false },
      ['Retirar em Balcão'],
      [],
    ],
  ])('%s', async (_, inputs, lines, buttons) => {
    const { texts } = await open(CardEntregaRetiradaComponent, { endereco, ...inputs });
    expect(texts('p')).toEqual(lines);
    expect(texts('button')).toEqual(buttons);
  });
});

describe('what a purchase costs', () => {
  // The cast allows a discount with just the two fields the card reads.
  const desconto = (motivo: MotivoDesconto, valor: number) => ({ motivo, valor }) as CompraDesconto;
  const { MOTIVO_PROMOCAO, MOTIVO_CUPOM, MOTIVO_CASHBACK, MOTIVO_FIDELIDADE } = MotivoDesconto;

  // Each row holds the inputs, the amounts from top to bottom and the total. A missing fee reads
  // "a calcular", while a service fee with a null value has no line. In the last row promotion 10
  // and coupon 5 share the line of 15, and 50 off a bill of 40 ends at R$ 0,00.
  it.each([
    [
      { valorCompra: 40, taxaServico: { valor_taxa: 2.9, mensagem: '' } },
      ['R$ 40,00', 'R$ 2,90', 'a calcular', 'R$ 42,90'],
      'R$ 42,90',
    ],
    [
      { valorCompra: 40, taxaEntrega: 5, taxaEntregaAnterior: 9, valorAlteracoes: -3.5 },
      ['R$ 40,00', 'a calcular', 'R$ 9,00 R$ 5,00', '-R$ 3,50', 'R$ 41,50'],
      'R$ 41,50',
    ],
    [
      {
        valorCompra: 40,
        taxaEntrega: 0,
        taxaServico: { valor_taxa: null, mensagem: '' },
        valorDescontos: 50,
        descontos: [
          desconto(MOTIVO_PROMOCAO, 10),
          desconto(MOTIVO_CUPOM, 5),
          desconto(MOTIVO_CASHBACK, 20),
          desconto(MOTIVO_FIDELIDADE, 15),
        ],
      },
      ['R$ 40,00', 'Grátis', 'R$ 40,00', '-R$ 15,00', '-R$ 20,00', '-R$ 15,00'],
      'R$ 0,00',
    ],
  ])('%#: line by line', async (inputs, lines, total) => {
    const { texts } = await open(CardDetalhesCobrancaComponent, inputs);
    expect(texts('dd')).toEqual(lines);
    expect(texts('strong')).toEqual([total]);
    // `isDesktop` is left at false, and a narrow window gets no buttons from this card.
    expect(texts('orv-button')).toEqual([]);
  });

  // The buttons follow from `produtos`, the confirm inputs and the order inputs. The product
  // carries `unidade_sigla` because the product list upper-cases it and would throw without it.
  it.each([
    [{}, ['Concluir compra']],
    [
      { confirmButtonText: 'Ir para pagamento', showContinuarComprando: true },
      ['Ir para pagamento', 'Continuar comprando'],
    ],
    [
      { produtos: [{ produto_id: 1, unidade_sigla: 'UN' } as CompraProduto] },
      ['Fazer uma nova compra'],
    ],
    [
      { hideConfirmButton: true, isCompraLayout: true, comprar_novamente: true },
      ['Repetir compra', 'Rastrear compra'],
    ],
  ])('leads on in a wide window (%j)', async (inputs, buttons) => {
    const { texts } = await open(CardDetalhesCobrancaComponent, { isDesktop: true, ...inputs });
    expect(texts('orv-button')).toEqual(buttons);
  });
});
