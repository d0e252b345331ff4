/*
 * Keeps carts in memory by owner and answers the cart's requests from them. Every request goes
 * through `responder`, which waits for `ida`, lets the operation read or change the cart, waits
 * for `volta` and then hands over the answer or the failure. `abrir` finds or makes the cart and
 * `alterar` writes a line in it, on the same `carrinhos` that a test reads with `quantidades` and
 * fills with `encher`. Delays, refusals and lost answers must be planned before the request is
 * subscribed to, as its plan is taken at that moment.
 */
import { HttpErrorResponse } from '@angular/common/http';
import type {
  Carrinho,
  CarrinhoItem,
  CarrinhoItemPayload,
  CarrinhoVariosItensPayload,
  SituacaoCarrinhoSessao,
} from '@core/records/carrinho';
import type { CompraEmProcesso } from '@core/records/compra';
import { concatMap, defer, map, Observable, timer } from 'rxjs';

/** What happens to one call: how long it travels, and what becomes of it. */
interface Viagem {
  ida?: number;
  volta?: number;
  /** The server says no. */
  recusa?: { status?: number; error?: object };
  /** The server has done it, and nobody hears of it. */
  semResposta?: boolean;
}

interface Guardado {
  id: number;
  cdId: number;
  linhas: CarrinhoItem[];
}

const VIAGEM = { ida: 10, volta: 10 };

/** Stands in for `CarrinhoService`, and for what the cart asks of `CompraApiService`: carts by owner, and answers that travel as a test says. */
export class CartServer {
  private proximoId = 100;
  readonly carrinhos = new Map<string, Guardado>();
  /** The calls, with the quantities that they carry. */
  log: string[] = [];
  /**
   * Plans by method name, used up from the front: each call takes one, and once the list is empty
   * `viagem` decides.
   */
  viagens: Partial<Record<string, Viagem[]>> = {};
  /** For calls without a plan. */
  viagem: (nome: string) => Viagem = () => VIAGEM;
  /**
   * Whose cart the next calls touch. A call that is already under way keeps the owner it started
   * with.
   */
  dono = 'visitante';
  mensagem: string | null = null;
  /**
   * What a test sets here wins over the values that `situacaoCarrinhoSessaoCliente` works out from
   * the carts.
   */
  situacao: Partial<SituacaoCarrinhoSessao> = {};
  compraEmProcesso: Partial<CompraEmProcesso> | null = null;

  quantidades = (dono = this.dono) =>
    Object.fromEntries(
      (this.carrinhos.get(dono)?.linhas ?? []).map((l) => [l.mercadoria_id, l.quantidade]),
    );

  getCarrinho = (_: number, cdId: number) =>
    this.responder('getCarrinho', (dono) => ({ data: this.cabecalho(this.abrir(dono, cdId)) }));

  getItensCarrinho = (_: number, cdId: number) =>
    this.responder('getItensCarrinho', (dono) => ({ data: this.abrir(dono, cdId).linhas }));

  setItemCarrinho = (_: number, cdId: number, payload: CarrinhoItemPayload) =>
    this.responder(
      'setItemCarrinho',
      (dono) => [this.alterar(this.abrir(dono, cdId), payload)],
      `${payload.mercadoria_id}=${payload.quantidade}`,
    );

  setListaItensCarrinho = (_: number, cdId: number, lista: CarrinhoVariosItensPayload[]) =>
    this.responder('setListaItensCarrinho', (dono) => {
      const carrinho = this.abrir(dono, cdId);
      const itemAtualizado = lista.map((payload) => this.alterar(carrinho, payload));
      return { carrinho: this.cabecalho(carrinho), itemAtualizado };
    });

  removeItemCarrinho = (_: number, cdId: number, itemId: number) =>
    this.responder(
      'removeItemCarrinho',
      (dono) => {
        const carrinho = this.abrir(dono, cdId);
        // A new array, not a change in place, because an answer still on its way may hold the old
        // one.
        carrinho.linhas = carrinho.linhas.filter(({ item_id }) => item_id !== itemId);
        return { data: { itens_atualizados: [] } };
      },
      `${itemId}`,
    );

  removeCarrinho = (id: number) =>
    this.responder('removeCarrinho', (dono) => {
      // An id that is not that of the owner's present cart removes nothing, and the call still
      // succeeds.
      if (this.carrinhos.get(dono)?.id === id) this.carrinhos.delete(dono);
      return {};
    });

  situacaoCarrinhoSessaoCliente = () =>
    this.responder('situacaoCarrinhoSessaoCliente', (dono) => ({
      data: {
        possui_carrinho_cliente: !!this.carrinhos.get(dono)?.linhas.length,
        pedido_em_processo: !!this.compraEmProcesso,
        bebida_alcoolica_menor_idade_removida: false,
        itensCarrinhoAntigo: this.carrinhos.get(dono)?.linhas ?? [],
        ...this.situacao,
      },
    }));

  getCompraEmProcesso = () =>
    this.responder('getCompraEmProcesso', () => ({ data: this.compraEmProcesso }));

  manterCarrinhoSessao = () =>
    this.responder('manterCarrinhoSessao', (dono) => {
      // The visitor's cart replaces the customer's whole cart; lines are not merged. Without a
      // visitor's cart the customer's stays as it was.
      const doVisitante = this.carrinhos.get('visitante');
      if (doVisitante) this.carrinhos.set(dono, doVisitante);
      this.carrinhos.delete('visitante');
      return { data: { pedido_cancelado: null } };
    });

  manterCarrinhoCliente = () =>
    this.responder('manterCarrinhoCliente', (dono) => {
      this.carrinhos.delete('visitante');
      // If the customer has no cart, the id is undefined and gets lost in the JSON copy, so `cd`
      // arrives as an empty object.
      return { data: { cd: { id: this.carrinhos.get(dono)?.cdId } } };
    });

  verificaItensDesativados = () =>
    this.responder('verificaItensDesativados', () => {
      // Read before it is cleared, so that a message is told once and the next call gets null.
      const { mensagem } = this;
      this.mensagem = null;
      return { mensagem };
    });

  verificaAlteracaoCdCarrinho = (_: number, _de: number, para: number) =>
    this.responder('verificaAlteracaoCdCarrinho', () => this.mover(para) ?? {}, `${para}`);

  /** Fills a cart behind the program's back. */
  encher(dono: string, quantidades: Record<number, number>, cdId = 1) {
    // Without this, `abrir` would go on with the old lines, or refuse if the old cart lay in
    // another centre.
    this.carrinhos.delete(dono);
    const carrinho = this.abrir(dono, cdId);
    for (const [mercadoria_id, quantidade] of Object.entries(quantidades)) {
      this.alterar(carrinho, { mercadoria_id: Number(mercadoria_id), quantidade, tipo: 1 });
    }
    return carrinho;
  }

  /** The cart moves to another centre. */
  mover(cdId: number) {
    const carrinho = this.carrinhos.get(this.dono);
    if (carrinho) carrinho.cdId = cdId;
  }

  /** A cart with goods belongs to its centre; calls for another one are refused. */
  private abrir(dono: string, cdId: number): Guardado {
    const carrinho = this.carrinhos.get(dono);
    // A cart without lines counts as none and is replaced, whatever its centre. Two calls of
    // `getCarrinho` for a new owner therefore answer with cart 100 and then 101.
    if (!carrinho?.linhas.length) {
      const novo = { id: this.proximoId++, cdId, linhas: [] };
      this.carrinhos.set(dono, novo);
      return novo;
    }
    if (carrinho.cdId !== cdId) {
      // The refusal carries the cart as it stands: with goods in centre 1, a call for centre 2
      // gets status 400 and `centro_distribuicao_id` 1.
      const { id: carrinho_id, cdId: centro_distribuicao_id, linhas: itens } = carrinho;
      const error = { error: { carrinho_id, centro_distribuicao_id, itens, loja_autonoma: false } };
      throw new HttpErrorResponse({ status: 400, error });
    }
    return carrinho;
  }

  private alterar(
    carrinho: Guardado,
    payload: CarrinhoVariosItensPayload & Partial<CarrinhoItemPayload>,
  ): CarrinhoItem {
    const { mercadoria_id, quantidade, tipo } = payload;
    // A known product keeps its `item_id` and its place in the list. The quantity is the new
    // total, not a difference, and 0 leaves a line with 0 in the cart.
    const atual = carrinho.linhas.find((linha) => linha.mercadoria_id === mercadoria_id);
    const linha = {
      item_id: atual?.item_id ?? this.proximoId++,
      mercadoria_id,
      produto_id: mercadoria_id,
      descricao: `Produto ${mercadoria_id}`,
      imagem: 'p.png',
      quantidade,
      observacao: payload.observacao ?? '',
      tipo,
    } as CarrinhoItem;
    // The array is replaced because `responder` copies an answer at the end of its way back; a
    // change in place would show up in answers given earlier.
    carrinho.linhas = atual
      ? carrinho.linhas.map((outra) => (outra === atual ? linha : outra))
      : [...carrinho.linhas, linha];
    return linha;
  }

  private cabecalho({ id, linhas }: Guardado) {
    // One unit costs 1, so price and quantity are equal: lines of 3 and 2 give 5 for both.
    const quantidade = linhas.reduce((soma, linha) => soma + linha.quantidade, 0);
    return { carrinho_id: id, quantidade, preco: quantidade, itens: linhas } as Carrinho;
  }

  private responder<T>(nome: string, fazer: (dono: string) => T, carga = ''): Observable<T> {
    return defer(() => {
      // Taken at subscription, before the way out: a login while the call travels does not change
      // whose cart it touches. Thanks to `defer`, a second subscription is a new call with its own
      // log entry and plan.
      const { dono } = this;
      this.log.push(`${nome} ${carga}`.trim());
      // A plan needs to name only what differs: `{ volta: 50 }` still takes 10 ms on the way out.
      const { ida, volta, recusa, semResposta } = {
        ...VIAGEM,
        ...(this.viagens[nome]?.shift() ?? this.viagem(nome)),
      };
      return timer(ida).pipe(
        map(() => {
          // Returned and not thrown, so that a refusal also takes its time on the way back. The
          // operation is not run, and the carts stay as they are.
          if (recusa) return new HttpErrorResponse({ status: 400, ...recusa });
          try {
            return fazer(dono);
          } catch (failure) {
            return failure as HttpErrorResponse;
          }
        }),
        concatMap((resposta) => timer(volta).pipe(map(() => structuredCopy(resposta)))),
        map((resposta) => {
          if (resposta instanceof HttpErrorResponse) throw resposta;
          // By now the operation has changed the cart, but the caller sees status 0, as when the
          // connection fails.
          if (semResposta) throw new HttpErrorResponse({ status: 0 });
          return resposta;
        }),
      );
    });
  }
}

/** The program freezes what it receives. */
const structuredCopy = <T>(value: T): T =>
  value instanceof HttpErrorResponse ? value : (JSON.parse(JSON.stringify(value)) as T);
