/*
 * Fetches an order's details for an exchange or a return, lists the reasons to choose from and
 * sends the request. The details pass through `mapPedidoToCompra`, so callers get an ordinary
 * `Compra` and needn't know how this answer is laid out. The reasons are unwrapped, too, while the
 * accepted request is returned whole.
 */
import { inject, Service } from '@angular/core';
import type { CompraTipo } from '@core/enums';
import {
  Compra,
  type CompraProduto,
  MotivoReposicao,
  type PedidoTrocaDevolucao,
} from '@core/records/compra';
import type { Json } from '@core/records/comum';
import { map } from 'rxjs';
import { withDates } from '../clients/dates';
import { quietly } from '../clients/http-error.interceptor';
import { path } from '../clients/path';
import { errorOrNoSuccess, WsAnswer, WsService } from '../clients/ws.service';

/**
 * The order as JSON, with its lines in `produtos_formatados`. `mapPedidoToCompra` spreads the line
 * after its product, so the line wins where both have a field: `{ id: 9, produto: { id: 4, nome:
 * 'X' } }` gives `id` 9 and `nome` 'X', and still holds `produto`.
 */
interface Pedido extends Json<Compra> {
  produtos_formatados: (CompraProduto & { produto: Partial<CompraProduto> })[];
}

/** A request that the branch has taken on. */
export interface PedidoAceito extends WsAnswer {
  pedido: { tipo_compra: CompraTipo };
}

/** The lines of this answer keep the product apart; on an order they are one record. */
const mapPedidoToCompra = (pedido: Pedido): Compra => ({
  ...withDates(pedido, 'created', 'data_entrega', 'data_entregue'),
  produtos: pedido.produtos_formatados.map((linha) => ({ ...linha.produto, ...linha })),
});

/** Exchanges and returns. */
@Service()
export class TrocaDevolucaoService {
  private readonly ws = inject(WsService);

  /**
   * `Compra` serves as a value here, spread into the shape. `produtos_formatados` is added because
   * `mapPedidoToCompra` calls `map` on it and would throw without a list.
   */
  getDetalhesDaCompra = (filialId: number, compraId: number) =>
    this.ws
      .get<{ pedido: Pedido }>(
        'getDetalhesDaCompra',
        path`/loja/compras/detalhe-troca-devolucao/${filialId}/${compraId}`,
        { pedido: { ...Compra, produtos_formatados: [{ produto: {} }] } },
      )
      .pipe(map(({ pedido }) => mapPedidoToCompra(pedido)));

  confirmaTrocaDevolucao = (filialId: number, cdId: number, payload: PedidoTrocaDevolucao) =>
    this.ws
      .post<PedidoAceito>(
        'confirmaTrocaDevolucao',
        path`/loja/compras/add/${filialId}/${cdId}`,
        payload,
        { pedido: {} },
      )
      .pipe(this.ws.refuseWhen(errorOrNoSuccess), quietly);

  /**
   * The reasons are listed by kind of order, so those for one kind don't stand for another.
   */
  getMotivos = (tipo: CompraTipo) =>
    this.ws
      .get<{ compraReposicaoMotivos: MotivoReposicao[] }>(
        'getMotivos',
        path`/loja/compra-reposicao-motivos/index/${tipo}`,
        { compraReposicaoMotivos: [MotivoReposicao] },
      )
      .pipe(map(({ compraReposicaoMotivos }) => compraReposicaoMotivos));
}
