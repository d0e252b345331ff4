/*
 * Places, reads, repeats and cancels orders through ApiService. Where an answer carries whole
 * orders, it passes through mapCompra before a subscriber sees it, so that dates and delivery fee
 * have the same form whichever method fetched it. The order lists share the private lista, which
 * adds the branch to the address and does this mapping; the methods for it differ in the letters
 * and statuses they put into the path. The rest, such as fees, questions and deadlines, goes
 * through unchanged.
 */
import { inject, Service } from '@angular/core';
import { CompraStatus } from '@core/enums';
import { ResultadoInclusaoCarrinho } from '@core/records/carrinho';
import {
  Compra,
  type CompraEmProcesso,
  type CriarCompraPayload,
  type PrazoTrocaDevolucao,
  type TaxaServico,
} from '@core/records/compra';
import type { ApiResponse, Json } from '@core/records/comum';
import { Pergunta } from '@core/records/entrega';
import { orNull } from '@core/records/shape';
import { map } from 'rxjs';
import { ApiService, mapData } from '../clients/api.service';
import { withDates } from '../clients/dates';
import { quietly } from '../clients/http-error.interceptor';
import { path } from '../clients/path';
import { WAITS_FOR_BANKS } from '../clients/rest-client';

/** The delivery type of an order carries today's fee; what counts is the fee of the order. */
const mapCompra = <T extends Json<Compra>>(compra: T) => ({
  ...withDates(compra, 'created', 'data_entrega', 'data_entregue'),
  tipo_entrega: { ...compra.tipo_entrega, frete: compra.frete, desconto: 0 },
});

/**
 * Gives each order of a list the treatment of a single one. An order with frete 12 whose
 * tipo_entrega says frete 8 and desconto 3 comes out with 12 and 0 in tipo_entrega. An empty list
 * stays empty.
 */
const mapCompras = (compras: Json<Compra>[]): Compra[] => compras.map(mapCompra);

@Service()
export class CompraApiService {
  private readonly api = inject(ApiService);

  /**
   * Passes WAITS_FOR_BANKS along, which the other calls of this class do without. The mapping
   * gives the new purchase the same form as getCompraEmProcesso, so a caller can put one in the
   * place of the other.
   */
  criarCompra = (filialId: number, cdId: number, pedido: CriarCompraPayload) =>
    this.api
      .post<Json<CompraEmProcesso>>(
        'criarCompra',
        this.api.filialAndCdUrl(filialId, cdId) + '/compras/add',
        pedido,
        Compra,
        WAITS_FOR_BANKS,
      )
      .pipe(
        quietly,
        mapData((compra): CompraEmProcesso => mapCompra(compra)),
      );

  /** Nothing when no purchase is in progress. */
  getCompraEmProcesso = (filialId: number) =>
    this.api
      .get<Json<CompraEmProcesso> | null>(
        'getCompraEmProcesso',
        this.api.filialUrl(filialId) + '/compra-em-processo',
        orNull(Compra),
      )
      .pipe(
        map((answer): ApiResponse<CompraEmProcesso> | null =>
          answer.data ? { ...answer, data: mapCompra(answer.data) } : null,
        ),
      );

  /**
   * Names no status, unlike the three lists below, and is the only one of them with pages. Without
   * a page it asks for the first, as page=1.
   */
  getCompras = (filialId: number, page = 1) =>
    this.lista('getCompras', filialId, path`/compras/N?page=${page}`);

  /**
   * The statuses in the address are those of orders already over, not of the open ones.
   */
  getComprasEmAberto = (filialId: number) =>
    this.lista('getComprasEmAberto', filialId, '/compras/N/' + this.getStatusCompraFinalizada());

  /** The requests for exchanges and returns. */
  getTrocaDevolucao = (filialId: number) =>
    this.lista('getTrocaDevolucao', filialId, '/compras/T,D/' + this.getStatusCompraFinalizada());

  /**
   * Asks for N, T and D at once, so that purchases and requests for exchanges or returns come as
   * one list and need no merging here.
   */
  getComprasTrocasDevolucao = (filialId: number) =>
    this.lista(
      'getComprasTrocasDevolucao',
      filialId,
      '/compras/N,T,D/' + this.getStatusCompraFinalizada(),
    );

  /**
   * Goes through mapCompra like the lists, so an order shows the same fee in its details as in a
   * list.
   */
  getCompra = (filialId: number, compraId: number) =>
    this.api
      .get<Json<Compra>>(
        'getCompra',
        this.api.filialUrl(filialId) + path`/compra/${compraId}`,
        Compra,
      )
      .pipe(mapData((compra): Compra => mapCompra(compra)));

  getPerguntasCompraComResposta = (filialId: number, compraId: number) =>
    this.api.get<Pergunta[]>(
      'getPerguntasCompraComResposta',
      this.api.filialUrl(filialId) + path`/clientes/perguntas/compra-respostas/${compraId}`,
      [Pergunta],
    );

  /** The answer is a text for the customer. */
  cancelarCompra = (filialId: number, compraId: number, observacao: string) =>
    this.api.post<string>(
      'cancelarCompra',
      this.api.filialUrl(filialId) + path`/compras/delete/${compraId}`,
      { observacao },
      '',
    );

  /** Puts the products of an order into the cart. */
  repetirCompra = (filialId: number, cdId: number, compraId: number) =>
    this.api.post<ResultadoInclusaoCarrinho>(
      'repetirCompra',
      this.api.filialAndCdUrl(filialId, cdId) + '/carrinhos/incluir_compra_anterior',
      { compra_id: compraId },
      ResultadoInclusaoCarrinho,
    );

  /** Makes a cart again of the purchase in progress. */
  continuarComprando = (filialId: number, compraId: number) =>
    this.api
      .post(
        'continuarComprando',
        this.api.filialUrl(filialId) + path`/compras/continuar-comprando/${compraId}`,
        {},
      )
      .pipe(quietly);

  /**
   * An amount of 0 counts as missing, like null and undefined: the address then ends in
   * /taxa_servico/, while 50 gives /taxa_servico/?valorCompra=50. The amount comes before the ids,
   * and as all three are numbers the compiler does not notice a swap.
   */
  getTaxaServico = (valorCompra: number | null | undefined, filialId: number, cdId: number) =>
    this.api.getData<TaxaServico>(
      'getTaxaServico',
      this.api.filialAndCdUrl(filialId, cdId) +
        '/taxa_servico/' +
        (valorCompra ? path`?valorCompra=${valorCompra}` : ''),
      {},
    );

  getPrazoTrocaDevolucao = () =>
    this.api.get<PrazoTrocaDevolucao>(
      'getPrazoTrocaDevolucao',
      '/loja/compras/prazo-troca-devolucao',
      {},
    );

  /**
   * Joins the statuses with commas into one segment of the path. Three of the lists above append
   * it, so a status added here changes what all of them ask for.
   */
  getStatusCompraFinalizada() {
    return [CompraStatus.CANCELADA, CompraStatus.FINALIZADA, CompraStatus.ENTREGUE].join(',');
  }

  /**
   * The parameter path hides the imported tag of that name inside this method. Callers therefore
   * build their part beforehand and hand over finished text with its leading slash.
   */
  private lista(label: string, filialId: number, path: string) {
    return this.api
      .get<Json<Compra>[]>(label, this.api.filialUrl(filialId) + path, [Compra])
      .pipe(mapData(mapCompras));
  }
}
