import { inject, Service, signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { Router } from '@angular/router';
import { quantidadeMaximaProduto } from '@core/format/produto';
import { texto } from '@core/html/texto';
import type { ItemNaoAtualizado } from '@core/records/carrinho';
import type { Produto } from '@core/records/produto';
import { DialogService } from '@ui/dialog/dialog.service';
import { CarrinhoItensFacade } from '../carrinho-itens/carrinho-itens.facade';
import { SelecaoCdFacade } from '../selecao-cd/selecao-cd.facade';

/** A product with how many of it the cart could not take. */
export type ProdutoIndisponivel = Produto & { quantidade: number };

/** A product with how many of it the customer takes in the place of a missing one. */
export type ProdutoSubstituto = Produto & { quantidade: number };

/** Asks the customer what should take the place of products that can't be had. */
@Service()
export class SubstituirProdutoService {
  private readonly router = inject(Router);
  private readonly dialog = inject(DialogService);
  private readonly selecaoCdFacade = inject(SelecaoCdFacade);
  private readonly carrinhoItensFacade = inject(CarrinhoItensFacade);
  private readonly produtosNoCarrinho = toSignal(this.carrinhoItensFacade.produtosNoCarrinho$);

  private readonly indisponiveis = signal<readonly ProdutoIndisponivel[]>([]);
  /** What the page asks about. */
  readonly produtosIndisponiveis = this.indisponiveis.asReadonly();
  private responder?: () => void;
  private envio?: Promise<boolean>;
  /** How many substitutes have gone in. */
  private incluidos = 0;

  /** Answers when all is over, whichever way, with how many substitutes the cart has taken. */
  async openSubstituirProdutos(itens: readonly ItemNaoAtualizado[]): Promise<number> {
    if (itens.length === 1 && (await this.perguntarPorUm(itens[0].mercadoria)) !== 'sim') return 0;
    this.terminar();
    this.incluidos = 0;
    this.indisponiveis.set(
      itens.map(({ mercadoria, quantidade }) => ({ ...mercadoria, quantidade })),
    );
    const fim = new Promise<void>((resolve) => (this.responder = resolve));
    if (!(await this.router.navigateByUrl('/substituir-produto'))) this.terminar();
    await fim;
    // Whoever leaves while the substitutes are on their way hears of them, too.
    await this.envio;
    return this.incluidos;
  }

  /** To be called by the page, however it is left. */
  terminar() {
    this.responder?.();
    this.responder = undefined;
    this.indisponiveis.set([]);
  }

  /** How many of it the cart still takes. */
  limite(produto: Produto) {
    const maxima = quantidadeMaximaProduto(produto) || Infinity;
    return Math.max(0, maxima - this.noCarrinho(produto.produto_id));
  }

  /** Puts what was chosen into the cart. Tells whether it is there; why not is told by the cart. */
  substituir(substitutos: readonly ProdutoSubstituto[]): Promise<boolean> {
    return (this.envio = this.enviar(substitutos));
  }

  private async enviar(substitutos: readonly ProdutoSubstituto[]): Promise<boolean> {
    if (!substitutos.length) return true;
    this.selecaoCdFacade.permitirAtualizarCarrinho(true);
    const totais = this.totais(substitutos);
    const entraram = await this.carrinhoItensFacade.setListaItensCarrinho(totais, true);
    if (entraram) this.incluidos += totais.length;
    return entraram;
  }

  /** The cart takes totals: what it holds counts too, and so does a second missing product. */
  private totais(substitutos: readonly ProdutoSubstituto[]) {
    const ids = new Set(substitutos.map(({ produto_id }) => produto_id));
    return [...ids].map((mercadoria_id) => {
      const escolhas = substitutos.filter(({ produto_id }) => produto_id === mercadoria_id);
      const escolhidos = escolhas.reduce((soma, { quantidade }) => soma + quantidade, 0);
      return {
        mercadoria_id,
        quantidade: this.noCarrinho(mercadoria_id) + Math.min(escolhidos, this.limite(escolhas[0])),
        tipo: escolhas[0].tipo ?? 1,
      };
    });
  }

  private noCarrinho(produtoId: number) {
    return this.produtosNoCarrinho()?.[produtoId]?.quantidade ?? 0;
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
