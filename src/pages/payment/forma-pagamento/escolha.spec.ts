/*
 * Checks two pure functions in tables: which side of payment is the only one offered, and what the
 * page's button says and leads to. Each row gives just what differs from a neutral base.
 */
import type { FormaPagamento } from '@core/records/pagamento';
import { confirmacaoDe, ladoUnico } from './escolha';

describe('the choice of a method', () => {
  it.each([
    [{ online: true, entrega: true }, null],
    [{ online: true, entrega: false }, 'online'],
    [{ online: false, entrega: true }, 'entrega'],
    [{ online: false, entrega: false }, null],
    [{ online: false, entrega: true, isLojaAutonoma: true }, 'online'],
  ] as const)('with %j offered has only the side %s', (oferta, lado) => {
    // The row's values come last in the spread, so the final row can turn the autonomous store on;
    // it then wins over an offer at the door.
    expect(ladoUnico({ isLojaAutonoma: false, ...oferta })).toBe(lado);
  });

  // A card is paid in parts and needs its details first, while the wallet and cash are ready as
  // they are.
  const VISA = { pagamento: 'Pre', carteira_digital: false } as FormaPagamento;
  const PIX = { pagamento: 'Pre', carteira_digital: true } as FormaPagamento;
  const DINHEIRO = { pagamento: 'Pos', carteira_digital: false } as FormaPagamento;
  const salvos = { temCartoesSalvos: true };

  it.each([
    ['nothing', {}, 'Confirmar', null],
    ['a kind of card', { tipo: 'Pre' }, 'Confirmar', 'cartao'],
    ['a card typed before', { tipo: 'Pre', forma: VISA }, 'Confirmar', 'cartao'],
    ['a wallet', { forma: PIX }, 'Confirmar', 'pagamento'],
    ['cash', { forma: DINHEIRO, lado: 'entrega' }, 'Confirmar', 'pagamento'],
    ['none of the saved cards', salvos, 'Adicionar novo cartão', 'tipos'],
    ['a saved card', { ...salvos, forma: VISA, cartaoSalvoId: 7 }, 'Confirmar', 'pagamento'],
    ['a new card', { ...salvos, isNovo: true }, 'Adicionar novo cartão', null],
    ['its kind', { ...salvos, tipo: 'ref' }, 'Adicionar novo cartão', 'cartao'],
    ['nothing to pay with at the door', { ...salvos, lado: 'entrega' }, 'Confirmar', null],
    ['a kind, then the door', { tipo: 'Pre', lado: 'entrega' }, 'Confirmar', null],
  ] as const)('of %s', (_, escolha, texto, destino) => {
    const nenhuma = { tipo: null, forma: null, cartaoSalvoId: null } as const;
    const base = { ...nenhuma, lado: 'online', temCartoesSalvos: false, isNovo: false } as const;
    // With a kind and VISA but no saved card, the choice isn't ready yet and leads to 'cartao';
    // with cartaoSalvoId 7 the same method goes to 'pagamento'.
    expect(confirmacaoDe({ ...base, ...escolha })).toEqual({ texto, destino });
  });
});
