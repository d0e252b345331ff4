import { inject, Service } from '@angular/core';
import { OnePress } from '@core/navigation/one-press';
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
  private readonly press = new OnePress();

  /** Nothing else may begin until the payment is on screen, or what keeps it from opening. */
  readonly isCriando = this.press.isBusy;

  criar() {
    return this.press.run(() => this.conferirECriar());
  }

  private async conferirECriar() {
    if (!this.login.exigir()) return;
    await firstValueFrom(this.itensFacade.parado$, { defaultValue: true });
    // Products that are no longer sold leave the cart first.
    const conferido = firstValueFrom(this.carrinhoFacade.verificarItens$, { defaultValue: null });
    this.carrinhoFacade.verificaItensDesativados();
    await conferido;
    await this.facade.criarCompra();
  }
}
