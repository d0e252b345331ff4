import { inject, Service, signal } from '@angular/core';
import { CarrinhoItensFacade } from '@state/cart/carrinho-itens/carrinho-itens.facade';
import { CarrinhoFacade } from '@state/cart/carrinho/carrinho.facade';
import { ExigirLoginService } from '@state/context/cliente/exigir-login.service';
import { CompraEmProcessoFacade } from '@state/context/compra-em-processo/compra-em-processo.facade';
import { firstValueFrom } from 'rxjs';

/** The press that turns the cart into a purchase, and leads to the payment. */
@Service()
export class CriarCompraService {
  private readonly facade = inject(CompraEmProcessoFacade);
  private readonly carrinhoFacade = inject(CarrinhoFacade);
  private readonly itensFacade = inject(CarrinhoItensFacade);
  private readonly login = inject(ExigirLoginService);
  private readonly criando = signal(false);

  /** Nothing else may begin until the answer has come. */
  readonly isCriando = this.criando.asReadonly();

  async criar() {
    if (this.criando()) return;
    if (!this.login.exigir()) return;
    this.criando.set(true);
    await firstValueFrom(this.itensFacade.parado$, { defaultValue: true });
    // Products that are no longer sold leave the cart first.
    const conferido = firstValueFrom(this.carrinhoFacade.verificarItens$, { defaultValue: null });
    this.carrinhoFacade.verificaItensDesativados();
    await conferido;
    await this.facade.criarCompra();
    this.criando.set(false);
  }
}
