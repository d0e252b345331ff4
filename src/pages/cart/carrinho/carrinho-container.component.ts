/*
 * Runs the cart page, joining the stores of the cart, its lines, the customer and the suggested
 * products to the view that `CarrinhoComponent` draws. Entering the page asks for the cart; when
 * it arrives, `receber` reads its quantity and asks either for the lines or for the suggestions.
 * Between them, a few signals compare the cart's quantity with the lines on screen to tell
 * waiting, failure and an empty cart apart. On the way to the purchase summary `continuar` looks
 * at the minimum, the token and the sign-up, in that order, and a check that says no leads to the
 * shop or to a dialog.
 */
import { AsyncPipe } from '@angular/common';
import { Component, computed, inject, linkedSignal, signal } from '@angular/core';
import { takeUntilDestroyed, toSignal } from '@angular/core/rxjs-interop';
import { Router } from '@angular/router';
import { RouterTransition } from '@core/enums';
import { LayoutUtilsService } from '@core/layout/layout-utils.service';
import { loginPage } from '@core/navigation/login-page';
import { OnePress } from '@core/navigation/one-press';
import { PageView } from '@core/navigation/page-view';
import { stillOpen } from '@core/navigation/still-open';
import type { Carrinho } from '@core/records/carrinho';
import { ClienteTokenService } from '@services/store/cliente-token.service';
import { AtualizarCarrinhoService } from '@state/cart/carrinho-itens/atualizar-carrinho.service';
import { CarrinhoItensFacade } from '@state/cart/carrinho-itens/carrinho-itens.facade';
import { CarrinhoFacade } from '@state/cart/carrinho/carrinho.facade';
import { ProdutosFavoritosStore } from '@state/catalogue/produto/produtos-favoritos.store';
import { ProdutosIndisponiveisService } from '@state/catalogue/produto/produtos-indisponiveis.service';
import { ProdutosIndisponiveisStore } from '@state/catalogue/produto/produtos-indisponiveis.store';
import { ProdutosMaisVendidosStore } from '@state/catalogue/produto/produtos-mais-vendidos.store';
import { AnalyticsFacade } from '@state/context/analytics/analytics.facade';
import { CacheUtilsService } from '@state/context/aplicativo/cache-utils.service';
import { ClienteFacade } from '@state/context/cliente/cliente.facade';
import { ConferenciaService } from '@state/context/cliente/conferencia.service';
import { DialogConfig, DialogService } from '@ui/dialog/dialog.service';
import { AdicionarNaLista } from '@widgets/product-card/adicionar-na-lista';
import { catchError, firstValueFrom, of } from 'rxjs';
import { isCarrinhoValido } from './carrinho-valido';
import { CarrinhoComponent } from './carrinho.component';

/**
 * Both buttons lead on from here: cancelling stands for the login, so only 'fechou' means that the
 * customer has chosen neither.
 */
const dialogFazerLogin: DialogConfig = {
  title: 'Faça login ou crie uma conta!',
  subTitle:
    'Para finalizar a sua compra, precisamos que você faça o login com seu usuário ou crie uma conta.',
  buttonConfirmText: 'Criar uma conta',
  buttonCancelText: 'Fazer login',
  disabled: true,
};
const dialogCadastroIncompleto: DialogConfig = {
  title: 'Cadastro incompleto',
  subTitle: 'Para finalizar sua compra, precisamos completar algumas informações do seu cadastro.',
  buttonConfirmText: 'Completar cadastro',
};

/** Opens the cart and answers what the customer does with it. */
@Component({
  selector: 'orv-carrinho-container',
  imports: [AsyncPipe, CarrinhoComponent],
  templateUrl: './carrinho-container.component.html',
  providers: [
    PageView,
    ProdutosFavoritosStore,
    ProdutosMaisVendidosStore,
    ProdutosIndisponiveisStore,
    ProdutosIndisponiveisService,
  ],
  host: { '[attr.router-transition-type]': 'routerTransition' },
})
export class CarrinhoContainerComponent {
  private readonly carrinhoFacade = inject(CarrinhoFacade);
  private readonly clienteFacade = inject(ClienteFacade);
  private readonly clienteToken = inject(ClienteTokenService);
  private readonly conferencia = inject(ConferenciaService);
  private readonly analyticsFacade = inject(AnalyticsFacade);
  private readonly cacheUtilsService = inject(CacheUtilsService);
  private readonly dialogService = inject(DialogService);
  private readonly router = inject(Router);
  protected readonly carrinhoItensFacade = inject(CarrinhoItensFacade);
  protected readonly atualizarCarrinhoService = inject(AtualizarCarrinhoService);
  protected readonly produtosIndisponiveisService = inject(ProdutosIndisponiveisService);
  protected readonly produtosFavoritosStore = inject(ProdutosFavoritosStore);
  protected readonly produtosMaisVendidosStore = inject(ProdutosMaisVendidosStore);
  protected readonly layoutUtils = inject(LayoutUtilsService);
  /**
   * Null where nothing provides it, so its users must cope without lists.
   */
  protected readonly listas = inject(AdicionarNaLista, { optional: true });

  protected readonly routerTransition = RouterTransition.BackInUp;

  /**
   * With `requireSync` Angular throws unless the stream has a value on subscription. That spares
   * readers a first undefined, but they must still expect that there is no cart.
   */
  protected readonly carrinho = toSignal(this.carrinhoFacade.carrinhoOuNada$, {
    requireSync: true,
  });
  protected readonly itens = toSignal(this.carrinhoItensFacade.itensDepartamento$, {
    initialValue: [],
  });
  /** The cart has been seen empty during this visit. */
  protected readonly carrinhoVazio = signal(false);
  private readonly saida = new OnePress();
  protected readonly isDesabilitarBtn = this.saida.isBusy;

  /**
   * These three are undefined until their streams first emit, which counts as not loading and as
   * no error.
   */
  private readonly lendoCarrinho = toSignal(this.carrinhoFacade.loading$);
  private readonly lendoItens = toSignal(this.carrinhoItensFacade.loading$);
  private readonly hasError = toSignal(this.carrinhoItensFacade.hasError$);
  /** There is no header, or it tells of an empty cart while lines are on screen. */
  private readonly semNoticia = computed(() => {
    const quantidade = this.carrinho()?.quantidade;
    // With lines on screen, a quantity of 0 or none is out of step. Without lines only an exact 0
    // is news, because it confirms the empty cart: no lines and a quantity of 3 means that the
    // lines are still to come.
    return this.itens().length ? !quantidade : quantidade !== 0;
  });
  private readonly esperando = computed(
    () => this.semNoticia() && !!(this.lendoCarrinho() || this.lendoItens()),
  );
  /** Only until the cart has been seen: no later change brings the placeholders back. */
  protected readonly isLoading = linkedSignal<boolean, boolean>({
    source: () => this.esperando() && !this.itens().length,
    // The previous value works as a latch. Readings of true, false, true give true, false, false,
    // so a later load can't hide what is already shown; only an explicit `set` opens the latch
    // again.
    computation: (isLendo, previous) => isLendo && (previous?.value ?? true),
  });
  /**
   * Waiting is split by the lines: without any the placeholders may stand in, with some only the
   * total is pending.
   */
  protected readonly lendoTotal = computed(() => this.esperando() && this.itens().length > 0);
  protected readonly falhou = computed(
    () => this.semNoticia() && !this.lendoTotal() && !!this.hasError(),
  );

  constructor() {
    const pageView = inject(PageView);
    // `takeUntilDestroyed` without an argument needs an injection context, so this subscription
    // has to be made while the class is being constructed.
    this.carrinhoFacade.carrinho$
      .pipe(pageView.whenInView(), takeUntilDestroyed())
      .subscribe((carrinho) => this.receber(carrinho));
    pageView.onEnter(() => this.carrinhoFacade.getCarrinho());
    void this.conferirCopias();
  }

  protected recarregar() {
    // Reopens the latch for a page without lines; otherwise the placeholders would stay away
    // during the new attempt. Header and lines are then both asked for, since either may be what
    // failed.
    this.isLoading.set(!this.itens().length);
    this.carrinhoFacade.getCarrinho();
    this.carrinhoItensFacade.getItensCarrinho();
  }

  protected limpar() {
    const carrinho = this.carrinho();
    if (carrinho) this.carrinhoFacade.removerCarrinho(carrinho.carrinho_id);
  }

  protected verMais(rota: string) {
    void this.router.navigateByUrl(`/${rota}`);
  }

  protected async continuar(isValido: boolean) {
    // A missing cart counts as invalid too, so it also ends up in the shop.
    if (!isValido) return this.router.navigateByUrl('/loja');
    if (!this.clienteToken.getToken()) return this.pedirLogin();
    // The record may not have been read when the shop opened.
    this.clienteFacade.init();
    // Made before the wait and asked after it, so that a customer who has gone elsewhere in the
    // meantime isn't pulled to another page.
    const isOpen = stillOpen(this.router);
    const completo = await this.saida.run(() => this.revisar(isOpen));
    // Compared with false on purpose: undefined means that the check gave no answer, and then
    // nobody is asked to complete a sign-up that may be complete.
    return completo === false && isOpen() && this.pedirCadastro();
  }

  /** Tells whether the sign-up is complete, or nothing if that can't be known. */
  private async revisar(isOpen: () => boolean) {
    // The next page asks for it, too.
    this.conferencia.telefoneValidado$.subscribe({ error: () => undefined });
    const completo = await firstValueFrom(
      // Why it failed has been told already.
      this.conferencia.cadastroCompleto$.pipe(catchError(() => of(undefined))),
    );
    // The cart is tested again because it may have changed during the wait, for instance fallen
    // below the minimum.
    if (completo && isOpen() && isCarrinhoValido(this.carrinho())) {
      void this.router.navigateByUrl('/resumo-compra');
    }
    return completo;
  }

  private receber({ quantidade }: Carrinho) {
    if (quantidade) this.carrinhoItensFacade.getItensCarrinho();
    else {
      // Suggestions are asked for only once the cart is found empty. The flag is never lowered in
      // this class, so they remain when the customer starts adding products.
      this.produtosFavoritosStore.getFavoritos();
      this.produtosMaisVendidosStore.getMaisVendidos();
      this.carrinhoVazio.set(true);
    }
    this.analyticsFacade.visualizaCarrinho();
  }

  private async pedirLogin() {
    const resposta = await this.dialogService.perguntar(dialogFazerLogin);
    // Another dialog may have taken its place.
    if (resposta === 'fechou') return false;
    // Both ways carry the same target, so signing up and logging in can each lead back to the
    // purchase.
    const redirectTo = '/resumo-compra';
    return resposta === 'sim'
      ? this.router.navigate(['/cadastrar'], { queryParams: { redirectTo } })
      : this.router.navigateByUrl(loginPage(this.router, redirectTo));
  }

  private async pedirCadastro() {
    const resposta = await this.dialogService.perguntar(dialogCadastroIncompleto);
    return resposta === 'sim' && this.router.navigateByUrl('/minha-conta/completar-cadastro');
  }

  private async conferirCopias() {
    // Only the first answer matters, and the copies are checked just for customers who aren't
    // logged in. The constructor doesn't wait for this.
    const isLogged = await firstValueFrom(this.clienteFacade.isLogged$);
    if (!isLogged) await this.cacheUtilsService.checkAplicativoFilialCache();
  }
}
