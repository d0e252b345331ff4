import { inject, Service, signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { Router } from '@angular/router';
import { quantidadeMaximaProduto } from '@core/format/produto';
import { texto } from '@core/html/texto';
import type { ItemNaoAtualizado } from '@core/records/carrinho';
import type { Produto } from '@core/records/produto';
import { Actions, ofType } from '@ngrx/effects';
import { ClienteActions } from '@state/context/cliente/cliente.actions';
import { DialogService } from '@ui/dialog/dialog.service';
import { firstValueFrom } from 'rxjs';
import { CarrinhoItensActions } from '../carrinho-itens/carrinho-itens.actions';
import { CarrinhoItensFacade } from '../carrinho-itens/carrinho-itens.facade';
import { SelecaoCdFacade } from '../selecao-cd/selecao-cd.facade';

/** A product with how many of it the cart could not take. */
export type ProdutoIndisponivel = Produto & { quantidade: number };

/** A product with how many of it the customer takes in the place of a missing one. */
export type ProdutoSubstituto = Produto & { quantidade: number };

/** "recusou": the customer wants no substitutes. Whoever just leaves has said nothing. */
export type FimDaSubstituicao = 'substituiu' | 'recusou' | 'saiu';

/** Asks the customer what should take the place of products that can't be had. */
@Service()
export class SubstituirProdutoService {
  private readonly actions$ = inject(Actions);
  private readonly router = inject(Router);
  private readonly dialog = inject(DialogService);
  private readonly selecaoCdFacade = inject(SelecaoCdFacade);
  private readonly carrinhoItensFacade = inject(CarrinhoItensFacade);
  private readonly produtosNoCarrinho = toSignal(this.carrinhoItensFacade.produtosNoCarrinho$);

  private readonly indisponiveis = signal<readonly ProdutoIndisponivel[]>([]);
  /** What the page asks about. */
  readonly produtosIndisponiveis = this.indisponiveis.asReadonly();
  private responder?: (fim: FimDaSubstituicao) => void;

  /** Answers when all is over, the cart's answer to the substitutes included. */
  async openSubstituirProdutos(itens: readonly ItemNaoAtualizado[]): Promise<FimDaSubstituicao> {
    if (itens.length === 1) {
      const resposta = await this.perguntarPorUm(itens[0].mercadoria);
      if (resposta !== 'sim') return resposta === 'nao' ? 'recusou' : 'saiu';
    }
    this.terminar('saiu');
    this.indisponiveis.set(
      itens.map(({ mercadoria, quantidade }) => ({ ...mercadoria, quantidade })),
    );
    const fim = new Promise<FimDaSubstituicao>((resolve) => (this.responder = resolve));
    if (!(await this.router.navigateByUrl('/substituir-produto'))) this.terminar('saiu');
    return fim;
  }

  /** To be called by the page, however it is left; the first answer counts. */
  terminar(fim: FimDaSubstituicao) {
    this.responder?.(fim);
    this.responder = undefined;
    this.indisponiveis.set([]);
  }

  /** Puts what was chosen into the cart. */
  async substituir(substitutos: readonly ProdutoSubstituto[]) {
    const responder = this.responder;
    this.responder = undefined;
    if (substitutos.length) {
      this.selecaoCdFacade.permitirAtualizarCarrinho(true);
      const resposta = firstValueFrom(
        this.actions$.pipe(
          ofType(
            CarrinhoItensActions.setListaItensCarrinhoSuccess,
            CarrinhoItensActions.setListaItensCarrinhoFailure,
            ClienteActions.logoutSuccess,
          ),
        ),
      );
      this.carrinhoItensFacade.setListaItensCarrinho(this.totais(substitutos), true);
      await resposta;
    }
    responder?.('substituiu');
  }

  /** The cart takes totals: what it holds counts too, and so does a second missing product. */
  private totais(substitutos: readonly ProdutoSubstituto[]) {
    const ids = new Set(substitutos.map(({ produto_id }) => produto_id));
    return [...ids].map((mercadoria_id) => {
      const escolhas = substitutos.filter(({ produto_id }) => produto_id === mercadoria_id);
      const noCarrinho = this.produtosNoCarrinho()?.[mercadoria_id]?.quantidade ?? 0;
      const quantidade = escolhas.reduce((soma, escolha) => soma + escolha.quantidade, noCarrinho);
      const maxima = quantidadeMaximaProduto(escolhas[0]) || Infinity;
      return {
        mercadoria_id,
        quantidade: Math.min(quantidade, maxima),
        tipo: escolhas[0].tipo ?? 1,
      };
    });
  }

  private perguntarPorUm({ descricao }: Produto) {
    return this.dialog.perguntar({
      title: 'Produto Indisponível',
      subTitle: texto`O produto <b>“${descricao}”</b> está indisponível, deseja substituí-lo por outro item semelhante?`,
      buttonConfirmText: 'Sim, desejo substituí-lo!',
      buttonCancelText: 'Não, obrigado!',
      showCloseButton: true,
    });
  }
}
