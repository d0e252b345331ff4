import { inject, Service } from '@angular/core';
import {
  Carrinho,
  CarrinhoItem,
  type CarrinhoItemPayload,
  type CarrinhoVariosItensPayload,
  type ResultadoInclusaoCarrinho,
  SituacaoCarrinhoSessao,
} from '@core/records/carrinho';
import { CentroDistribuicao } from '@core/records/filial';
import { ApiService } from '../clients/api.service';
import { quietly } from '../clients/http-error.interceptor';
import { path } from '../clients/path';
import { OUTLIVES_PAGE } from '../clients/rest-client';

/** The cart of the customer, or of the session while nobody is logged in. */
@Service()
export class CarrinhoService {
  private readonly api = inject(ApiService);

  getCarrinho = (filialId: number, cdId: number) =>
    this.api.get<Carrinho>(
      'getCarrinho',
      this.api.filialAndCdUrl(filialId, cdId) + '/carrinhos',
      Carrinho,
    );

  getItensCarrinho = (filialId: number, cdId: number) =>
    this.api.get<CarrinhoItem[]>(
      'getItensCarrinho',
      this.api.filialAndCdUrl(filialId, cdId) + '/carrinhos/itens-completo',
      [CarrinhoItem],
    );

  /** The answer holds the changed lines, the one asked for first. */
  setItemCarrinho = (filialId: number, cdId: number, linha: CarrinhoItemPayload) =>
    this.api
      .postData<CarrinhoItem[]>(
        'setItemCarrinho',
        this.api.filialAndCdUrl(filialId, cdId) + '/carrinhos/atualizar_item/omnichannel',
        linha,
        [CarrinhoItem],
        OUTLIVES_PAGE,
      )
      .pipe(quietly);

  setListaItensCarrinho = (filialId: number, cdId: number, linhas: CarrinhoVariosItensPayload[]) =>
    this.api
      .postData<Pick<ResultadoInclusaoCarrinho, 'carrinho' | 'itemAtualizado'>>(
        'setListaItensCarrinho',
        this.api.filialAndCdUrl(filialId, cdId) + '/carrinhos/atualizar_varios/omnichannel',
        linhas,
        { carrinho: Carrinho, itemAtualizado: [CarrinhoItem] },
      )
      .pipe(quietly);

  /** `itemId` is the line's, not the product's. */
  removeItemCarrinho = (filialId: number, cdId: number, itemId: number) =>
    this.api.delete<{ itens_atualizados: CarrinhoItem[] }>(
      'removeItemCarrinho',
      this.api.filialAndCdUrl(filialId, cdId) + path`/carrinhos/remover_item/${itemId}`,
      { itens_atualizados: [CarrinhoItem] },
      OUTLIVES_PAGE,
    );

  removeCarrinho = (carrinhoId: number) =>
    this.api.delete('removeCarrinho', path`/loja/carrinhos/${carrinhoId}`);

  /** Moves the cart to another centre, where prices and stock differ. */
  verificaAlteracaoCdCarrinho = (filialId: number, cdAtualId: number, novoCdId: number) =>
    this.api
      .post(
        'verificaAlteracaoCdCarrinho',
        this.api.filialAndCdUrl(filialId, cdAtualId) +
          '/carrinhos/alterar_centro_distribuicao/omnichannel',
        { novo_cd_id: novoCdId },
      )
      .pipe(quietly);

  situacaoCarrinhoSessaoCliente = (filialId: number, cdId: number) =>
    this.api.get<SituacaoCarrinhoSessao>(
      'situacaoCarrinhoSessaoCliente',
      this.api.filialAndCdUrl(filialId, cdId) + '/carrinhos/situacao_carrinho_sessao_cliente',
      SituacaoCarrinhoSessao,
    );

  /** Drops the session's cart; the answer holds the centre of the customer's own. */
  manterCarrinhoCliente = (filialId: number) =>
    this.api.post<{ cd: CentroDistribuicao }>(
      'manterCarrinhoCliente',
      this.api.filialUrl(filialId) + '/carrinhos/mantem_apenas_carrinho_cliente_logado',
      undefined,
      { cd: CentroDistribuicao },
    );

  /** Gives the session's cart to the customer; a purchase in progress may be cancelled by it. */
  manterCarrinhoSessao = (filialId: number, cdId: number) =>
    this.api.post<{ pedido_cancelado: number | null }>(
      'manterCarrinhoSessao',
      this.api.filialAndCdUrl(filialId, cdId) + '/carrinhos/sincroniza_carrinho_sessao_cliente',
      undefined,
      {},
    );

  /** Lines whose products are no longer sold leave the cart; `mensagem` tells the customer. */
  verificaItensDesativados = (filialId: number, cdId: number) =>
    this.api
      .postData<{ mensagem: string | null }>(
        'verificaItensDesativados',
        this.api.filialAndCdUrl(filialId, cdId) + '/carrinhos/verifica_itens_desativados',
        {},
        {},
      )
      .pipe(quietly);
}
