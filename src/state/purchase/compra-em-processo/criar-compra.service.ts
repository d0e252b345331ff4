import { inject, Service, signal } from '@angular/core';
import { Router } from '@angular/router';
import { ClienteTokenService } from '@services/store/cliente-token.service';
import { CarrinhoFacade } from '@state/cart/carrinho/carrinho.facade';
import { CompraEmProcessoFacade } from '@state/context/compra-em-processo/compra-em-processo.facade';
import { firstValueFrom } from 'rxjs';

/** The press that turns the cart into a purchase, and leads to the payment. */
@Service()
export class CriarCompraService {
  private readonly facade = inject(CompraEmProcessoFacade);
  private readonly carrinhoFacade = inject(CarrinhoFacade);
  private readonly clienteToken = inject(ClienteTokenService);
  private readonly router = inject(Router);
  private readonly criando = signal(false);

  /** Nothing else may begin until the answer has come. */
  readonly isCriando = this.criando.asReadonly();

  async criar() {
    if (this.criando()) return;
    if (!this.clienteToken.getToken()) {
      await this.router.navigate(['/login'], { queryParams: { redirectTo: this.router.url } });
      return;
    }
    this.criando.set(true);
    // Products that are no longer sold leave the cart first.
    const conferido = firstValueFrom(this.carrinhoFacade.verificarItens$, { defaultValue: null });
    this.carrinhoFacade.verificaItensDesativados();
    await conferido;
    const resposta = firstValueFrom(this.facade.criarCompraResponse$, { defaultValue: null });
    this.facade.criarCompra();
    await resposta;
    this.criando.set(false);
  }
}
