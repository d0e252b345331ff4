/*
 * Renders one order in both layouts and expects the same bill from each: the single lines, the
 * total and the text of the instalments.
 */
import { TestBed } from '@angular/core/testing';
import { MotivoDesconto } from '@core/enums';
import type { Compra } from '@core/records/compra';
import { CompraDesktopComponent } from './compra-desktop.component';
import { CompraComponent } from './compra.component';

/**
 * The amounts fit together: 90 + 2.90 + 9.90 + 3.50 - 6.30 = 100, less the coupon of 20 is 80. The
 * payment gives the same 80, as 76.50 plus 3.50 of interest. Change one and the others must
 * follow.
 */
const compra = {
  id: 70,
  produtos: [
    { produto_id: 1, descricao: 'Picanha', unidade_sigla: 'KG', quantidade: 1, preco: 90 },
  ],
  compra_pagamentos: [
    {
      valor: 76.5,
      juros: 3.5,
      parcelas: 2,
      forma_pagamento: { descricao: 'Visa', pagamento: 'Pre', parcelas_sem_juros: 1, juros: 2 },
    },
  ],
  tipo_entrega: { descricao: 'Agendada', frete: 9.9, retirada: false },
  endereco: { titulo: 'Casa', cep: '04101300' },
  valor_inicial: 90,
  frete: 9.9,
  taxa_de_servico: 2.9,
  valor_acrescimos: 3.5,
  valor_alteracoes: -6.3,
  valor_descontos: 20,
  compra_descontos: [{ motivo: MotivoDesconto.MOTIVO_CUPOM, valor: 20 }],
} as unknown as Compra;

it.each([CompraComponent, CompraDesktopComponent])(
  'an order shows the bill that was paid: %o',
  async (component) => {
    const fixture = TestBed.createComponent<CompraComponent | CompraDesktopComponent>(component);
    fixture.componentRef.setInput('compra', compra);
    await fixture.whenStable();
    const host: HTMLElement = fixture.nativeElement;
    const textos = (selector: string) =>
      [...host.querySelectorAll(selector)].map(({ textContent }) => comBrancos(textContent));
    expect(textos('orv-card-detalhes-cobranca dd')).toEqual([
      'R$ 90,00',
      'R$ 2,90',
      'R$ 9,90',
      'R$ 3,50',
      '-R$ 6,30',
      'R$ 100,00',
      '-R$ 20,00',
    ]);
    expect(textos('.total strong')).toEqual(['R$ 80,00']);
    // 80 in 2 instalments is 40 each. Only 1 instalment is free of interest, so 2 of them name the
    // rate.
    expect(comBrancos(host.textContent)).toContain('2x de R$ 40,00 com juros de 2% a.m.');
  },
);

/**
 * `\s` also matches no-break spaces, as currency formatting puts them after "R$", so the expected
 * texts can be typed with plain ones.
 */
const comBrancos = (texto: string) => texto.replace(/\s+/g, ' ').trim();
