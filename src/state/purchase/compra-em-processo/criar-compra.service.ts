import { inject, Service, signal } from '@angular/core';
import { Router } from '@angular/router';
import { CarrinhoItensFacade } from '@state/cart/carrinho-itens/carrinho-itens.facade';
import { CarrinhoFacade } from '@state/cart/carrinho/carrinho.facade';
import { ExigirLoginService } from '@state/context/cliente/exigir-login.service';
import { CarteiraDigitalPendenteGuard } from '@state/context/compra-em-processo/carteira-digital-pendente.guard';
import { CompraEmProcessoFacade } from '@state/context/compra-em-processo/compra-em-processo.facade';
import { firstValueFrom, Observable } from 'rxjs';

/** The press that turns the cart into a purchase, and leads to the payment. */
@Service()
export class CriarCompraService {
  private readonly facade = inject(CompraEmProcessoFacade);
  private readonly carrinhoFacade = inject(CarrinhoFacade);
  private readonly itensFacade = inject(CarrinhoItensFacade);
  private readonly login = inject(ExigirLoginService);
  private readonly carteiraDigital = inject(CarteiraDigitalPendenteGuard);
  private readonly router = inject(Router);
  private readonly criando = signal(false);

  /** Nothing else may begin until the answer has come. */
  readonly isCriando = this.criando.asReadonly();

  async criar() {
    if (this.criando()) return;
    if (!this.login.exigir()) return;
    // The earlier purchase may be paid at any moment.
    if (this.carteiraDigital.isPendente) {
      await this.router.navigateByUrl('/pagamento');
      return;
    }
    this.criando.set(true);
    await firstValueFrom(this.itensFacade.parado$, { defaultValue: true });
    // Products that are no longer sold leave the cart first. The fee depends on what is in it.
    await Promise.all([
      responder(this.carrinhoFacade.verificarItens$, () =>
        this.carrinhoFacade.verificaItensDesativados(),
      ),
      responder(this.facade.taxaServicoResponse$, () => this.facade.getTaxaServico()),
    ]);
    await responder(this.facade.criarCompraResponse$, () => this.facade.criarCompra());
    this.criando.set(false);
  }
}

/** The answer may come at once. */
function responder(resposta$: Observable<unknown>, pedir: () => void) {
  const resposta = firstValueFrom(resposta$, { defaultValue: null });
  pedir();
  return resposta;
}
