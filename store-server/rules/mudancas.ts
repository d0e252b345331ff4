/*
 * Changes the carts kept in the state. Each change of a line goes through `alterar`, which checks
 * it, replaces the line and stores the cart with `guardar`; `incluir` calls it once for each
 * available line of a list. `alteradas` wraps such a change and compares the cart before and
 * after, since offers can alter lines that nobody touched. The cart object is changed in place, so
 * callers see the new lines in the one they passed.
 */
import type {
  CarrinhoItemPayload,
  CarrinhoVariosItensPayload,
  ResultadoInclusaoCarrinho,
} from '../../src/core/records/carrinho';
import { refuse, refuseWithToast } from '../answers.ts';
import { produto } from '../catalogue/products.ts';
import { filialDoCentro } from '../seed/filial.ts';
import type { CarrinhoGuardado, Linha, State } from '../state.ts';
import { acimaDoLimite, cabecalho, COMBO, type Item, item, itens, PRODUTO } from './carrinho.ts';

/** One for each owner and branch, whichever of its centres it is at. */
const isCarrinho = (dono: number | string, cdId: number | string) => (carrinho: CarrinhoGuardado) =>
  carrinho.dono === dono && filialDoCentro(carrinho.cdId) === filialDoCentro(cdId);

/** Only carts with something in them are kept: an empty one belongs to no centre yet. */
export const carrinhoDe = (
  state: State,
  dono: number | string,
  cdId: number | string,
): CarrinhoGuardado =>
  state.carrinhos.find(isCarrinho(dono, cdId)) ?? {
    id: state.proximoId++,
    dono,
    cdId: Number(cdId),
    linhas: [],
  };

/**
 * The old cart is found by owner and branch, not by its id, so a cart that moved to another centre
 * of the branch replaces its predecessor. An empty cart is just removed.
 */
export function guardar(state: State, carrinho: CarrinhoGuardado) {
  const isAntigo = isCarrinho(carrinho.dono, carrinho.cdId);
  state.carrinhos = state.carrinhos.filter((guardado) => !isAntigo(guardado));
  if (carrinho.linhas.length) state.carrinhos.push(carrinho);
}

/** Sets a line to a new total quantity; 0 takes it out. */
export function alterar(
  state: State,
  carrinho: CarrinhoGuardado,
  mudanca: CarrinhoVariosItensPayload & Partial<CarrinhoItemPayload>,
): Linha {
  // Visitors without a session would all share one cart.
  if (!carrinho.dono) refuse(400, { message: 'Sessão não iniciada' });
  const { mercadoria_id, observacao, seletor_medida_id } = mudanca;
  const tipo = produto(mercadoria_id, carrinho.cdId) ? PRODUTO : COMBO;
  // Without an `item_id` the number is NaN, which equals nothing, and the search falls back to the
  // same product and type. That keeps one product from getting two lines.
  const atual =
    carrinho.linhas.find(({ item_id }) => item_id === Number(mudanca.item_id)) ??
    carrinho.linhas.find((l) => l.mercadoria_id === mercadoria_id && l.tipo === tipo);
  // Fractions are cut and negatives become 0: 2.7 counts as 2, -1 takes the line out. A note left
  // out of the change stays, while an empty one clears it.
  const linha: Linha = {
    item_id: atual?.item_id ?? state.proximoId++,
    mercadoria_id,
    tipo,
    quantidade: Math.max(0, Math.trunc(mudanca.quantidade)),
    observacao: observacao ?? atual?.observacao ?? '',
    seletor_medida_id: seletor_medida_id ?? atual?.seletor_medida_id,
  };

  // Only an increase is checked, so that a customer can still lower or remove what has become
  // unavailable. Going from 2 to 5 tests 3 more units against the cart's limit.
  const acrescimo = linha.quantidade - (atual?.quantidade ?? 0);
  if (acrescimo > 0) {
    if (!item(linha, carrinho)?.disponivel) refuseWithToast('Produto indisponível');
    const message = acimaDoLimite(carrinho.cdId, cabecalho(carrinho).quantidade + acrescimo);
    const cheio = { limiteCarrinho: true, message: message ?? '' };
    if (message) refuse(400, { ...cheio, error: cheio });
  }

  // The changed line keeps its place; a new one goes to the end.
  const linhas = atual
    ? carrinho.linhas.map((outra) => (outra === atual ? linha : outra))
    : [...carrinho.linhas, linha];
  // A new array is assigned instead of changing the old one, because `novaCompra` puts the cart's
  // array itself into the order.
  carrinho.linhas = linhas.filter(({ quantidade }) => quantidade);
  guardar(state, carrinho);
  return linha;
}

/** The lines that are others after a change: first those that it names, then those that offers touch. */
export function alteradas(carrinho: CarrinhoGuardado, mudar: () => Linha[]): Item[] {
  // Has to be taken before `mudar` runs, as that changes the same cart. Text is compared because a
  // new price or gift quantity shows there while `item_id` stays the same.
  const antes = itens(carrinho).map((item) => JSON.stringify(item));
  const ids = mudar().map(({ item_id }) => item_id);
  const agora = itens(carrinho);
  return [
    ...agora.filter(({ item_id }) => ids.includes(item_id)),
    ...agora.filter((i) => !ids.includes(i.item_id) && !antes.includes(JSON.stringify(i))),
  ];
}

/** Adds an earlier order or a whole list to the cart, and names what can't be had. */
export function incluir(
  state: State,
  carrinho: CarrinhoGuardado,
  linhas: Omit<Linha, 'item_id'>[],
): ResultadoInclusaoCarrinho {
  const { cdId } = carrinho;
  // The 0 only fills the field for the lookup; `alterar` gives out the real number.
  const pedidas = linhas.map((linha) => ({
    linha,
    item: item({ ...linha, item_id: 0 }, carrinho),
  }));
  const disponiveis = pedidas.filter(({ item }) => item?.disponivel);
  // The whole list is measured against the limit before anything is added, so that a list that is
  // too long isn't added in part.
  const unidades = disponiveis.reduce((soma, { linha }) => soma + linha.quantidade, 0);
  const cheio = acimaDoLimite(cdId, cabecalho(carrinho).quantidade + unidades);
  if (cheio) refuse(400, cheio);

  const itemAtualizado = alteradas(carrinho, () =>
    disponiveis.map(({ linha }) => {
      const { mercadoria_id, tipo } = linha;
      const atual = carrinho.linhas.find(
        (l) => l.mercadoria_id === mercadoria_id && l.tipo === tipo,
      );
      // `alterar` expects a total, not an addition. As the line is looked up anew each time,
      // repeated products add up: 1 in the cart, then 2 and 3 from the list, make 6.
      const quantidade = linha.quantidade + (atual?.quantidade ?? 0);
      return alterar(state, carrinho, { ...linha, quantidade });
    }),
  );
  // Products that weren't found at all are in neither list; only known but unavailable ones are
  // named.
  return {
    carrinho: cabecalho(carrinho),
    itemAtualizado,
    itemNaoAtualizados: pedidas.flatMap(({ linha, item }) =>
      item && !item.disponivel ? { mercadoria: item, quantidade: linha.quantidade } : [],
    ),
  };
}
