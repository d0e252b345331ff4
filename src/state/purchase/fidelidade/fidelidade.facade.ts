/*
 * Derives from the stored loyalty discounts and the branch's state whether loyalty is on, how much
 * comes off the purchase and which products get cheaper. The selectors above the class do the work
 * and the facade offers them as streams. Nothing here dispatches: the effects fill the slice.
 */
import { inject, Service } from '@angular/core';
import type { CompraProduto } from '@core/records/compra';
import type { DescontoFidelidade } from '@core/records/pagamento';
import { createFeatureSelector, createSelector, Store } from '@ngrx/store';
import { BaseSelectors } from '@state/base/base-selectors';
import { FILIAL_KEY, FilialState } from '@state/context/filial/filial.reducer';
import { FIDELIDADE_KEY, FidelidadeState } from './fidelidade.reducer';

const selectors = new BaseSelectors<FidelidadeState>(FIDELIDADE_KEY);

/**
 * Lives in the branch's slice, not in this one; a missing branch or missing settings both end up
 * as null.
 */
const getConfiguracoes = createSelector(
  createFeatureSelector<FilialState>(FILIAL_KEY),
  ({ fidelidade }) => fidelidade?.configuracoes ?? null,
);
/**
 * Products without a discount are left out here, for the total and the product list alike. Before
 * any data there is an empty list.
 */
const getProdutos = createSelector(selectors.getData(), (data) =>
  (data?.produtos ?? []).filter(({ descontos }) => descontos.length > 0),
);
/**
 * Discounts on the purchase count once, those on a product once per unit. With 5 and 3 off the
 * purchase and 2 off each of 3 units, the total is 5 + 3 + 6 = 14.
 */
const getTotal = createSelector(selectors.getData(), getProdutos, (data, produtos) => {
  const daCompra = (data?.descontos ?? []).map(({ valor }) => valor);
  const dosProdutos = produtos.flatMap(({ descontos }) =>
    descontos.map(({ descontoUnitario, quantidade }) => descontoUnitario * quantidade),
  );
  // The starting 0 is also the result when there is nothing to add; without it, reduce throws on
  // an empty list.
  return [...daCompra, ...dosProdutos].reduce((total, valor) => total + valor, 0);
});

/** The loyalty partners of the branch, and what they take off the purchase in progress. */
@Service()
export class FidelidadeFacade {
  private readonly store = inject(Store);

  /** By the partner's name; null until the branch has loaded. */
  readonly fidelidadeConfiguracoes$ = this.store.select(getConfiguracoes);
  /** Only this partner's offers are known to the branch. */
  readonly isFidelidadeAtivo$ = this.store.select(
    createSelector(getConfiguracoes, (configuracoes) => !!configuracoes?.['propz']?.ativo),
  );
  readonly loading$ = this.store.select(selectors.isLoading());
  readonly totalDescontoFidelidade$ = this.store.select(getTotal);
  readonly produtosDescontoFidelidade$ = this.store.select(
    createSelector(getProdutos, (produtos) => produtos.map(asProdutoCompra)),
  );
}

/** A product that costs less is shown like any other of the purchase. */
const asProdutoCompra = (produto: DescontoFidelidade['produtos'][number]): CompraProduto => {
  const { id, descricao, imagem, quantidade, preco, descontos } = produto;
  // Several discounts on one product add up per unit. With a price of 10, discounts of 1 and 2 and
  // a quantity of 3, `preco_total` is 30 and `desconto` is 7: the unit price that is left, not the
  // amount taken off.
  const aMenos = descontos.reduce((total, { descontoUnitario }) => total + descontoUnitario, 0);
  return {
    id,
    produto_id: id,
    descricao,
    imagem,
    quantidade,
    preco,
    preco_venda: preco,
    preco_total: preco * quantidade,
    desconto: preco - aMenos,
    brinde: false,
    departamento: null,
    possui_unidade_diferente: false,
    quantidade_unidade_diferente: 1,
    disponivel: true,
    link: '',
    unidade_sigla: 'UN',
  };
};
