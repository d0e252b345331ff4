/*
 * Builds the notifications in customers' inboxes. `notificacao` fills in a complete record that
 * points to the cart, and whatever the caller passes on top decides where it leads and when it
 * ends. `deTodoTipo` uses it for a full set of twelve, one day apart. Dates are counted from the
 * moment of the call, and values of the customers' module are read only then, because the two
 * modules import each other.
 */
import { TipoOferta } from '../../src/core/enums.ts';
import type { Notificacao } from '../../src/core/records/atendimento';
import type { Json } from '../../src/core/records/comum';
import { KITS } from '../catalogue/offers.ts';
import { dias } from './clientes.ts';
import { CHURRASCO, MES } from './listas.ts';

type Alvo = Partial<Json<Notificacao>>;

/** Sent as many days ago as its id says, unless `mais` says otherwise. */
export const notificacao = (
  id: number,
  titulo: string,
  descricao: string,
  visualizada: boolean,
  mais: Alvo,
): Json<Notificacao> => ({
  id,
  titulo,
  descricao,
  created: dias(-id),
  modified: dias(-id),
  data_envio: dias(-id),
  data_final: dias(30 - id),
  cliente_notificacoes: [{ visualizada }],
  model: 'Carrinho',
  foreign_key: null,
  ...mais,
});

/** Of every kind and age, the latest first. */
export function deTodoTipo(compraId: number): Json<Notificacao>[] {
  // This end belongs to the collection, not to the notification: the barbecue week ended
  // yesterday, while the message about it runs for another thirty days.
  const colecao = (data_final: string): Alvo => ({
    model: 'Colecao',
    colecao: { id: 1, slug: 'churrasco', data_final },
  });
  const oferta = (oferta_id: number, tipo_oferta_id: TipoOferta, tag: string): Alvo => ({
    model: 'Oferta',
    oferta: { oferta_id, tipo_oferta_id, tag, data_final: dias(5) },
  });
  const { COMBO_DE_PRODUTOS, CATEGORIA_DE_PRODUTOS } = TipoOferta;
  const enviadas: [titulo: string, descricao: string, visualizada: boolean, mais: Alvo][] = [
    [
      'Seu pedido foi entregue',
      'Conte para a gente como foi.',
      false,
      { model: 'DetalheDoPedido', foreign_key: compraId },
    ],
    [
      'Noite da pizza',
      'Duas pizzas e um refrigerante.',
      false,
      // It opens as one of its products.
      oferta(KITS[1].itens[0].item.id, COMBO_DE_PRODUTOS, 'combo-orv'),
    ],
    // Sent to everybody: nobody is asked whether they have read it.
    [
      'Feira fresquinha',
      'Frutas e legumes com 20% de desconto.',
      false,
      { ...oferta(12, CATEGORIA_DE_PRODUTOS, 'feira-da-semana'), cliente_notificacoes: [] },
    ],
    ['Tudo para o churrasco', 'Da picanha ao carvão.', true, colecao(dias(5))],
    ['Semana do churrasco', 'A semana já acabou.', false, colecao(dias(-1))],
    ['Promoção relâmpago', 'Só até a meia-noite!', false, { data_final: dias(-3) }],
    [
      'Arroz mais barato',
      'Aproveite para encher a despensa.',
      true,
      { model: 'Produto', produto: { id: MES[0], link: 'arroz' } },
    ],
    [
      'Chegou o que você esperava',
      'A picanha está de volta.',
      false,
      { model: 'ProdutoDetalhe', foreign_key: CHURRASCO[0] },
    ],
    ['Receita do domingo', 'Farofa de banana.', true, { model: 'Receita', foreign_key: 1 }],
    ['Convide amigos', 'Vocês dois ganham R$ 15,00.', true, { model: 'Indicacoes' }],
    [
      'Você ganhou um desconto',
      'Um amigo fez a primeira compra.',
      true,
      { model: 'IndicacoesDescontos' },
    ],
    ['Seu carrinho está esperando', 'Os preços podem mudar.', true, {}],
  ];
  // Ids start at 101, and by the default in `notificacao` that would mean sent 101 days ago, so
  // the sending date is set from the position instead. `mais` comes last to keep an end of its
  // own: the sixth, id 106, was sent five days ago and ended three days ago, not in thirty days.
  return enviadas.map(([titulo, descricao, visualizada, mais], idade) =>
    notificacao(101 + idade, titulo, descricao, visualizada, {
      data_envio: dias(-idade),
      data_final: dias(30),
      ...mais,
    }),
  );
}
