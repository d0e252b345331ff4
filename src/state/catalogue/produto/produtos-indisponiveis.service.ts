import { inject, Service } from '@angular/core';
import { ExigirLoginService } from '@state/context/cliente/exigir-login.service';
import { map } from 'rxjs';
import { ProdutosIndisponiveisStore } from './produtos-indisponiveis.store';

/** Tells the customer when a product is back. */
@Service()
export class ProdutosIndisponiveisService {
  private readonly produtosIndisponiveis = inject(ProdutosIndisponiveisStore);
  private readonly login = inject(ExigirLoginService);

  readonly aviseMeEnviados$ = this.produtosIndisponiveis.aviseMeEnviados$;

  /** A visitor logs in first, and then presses again. */
  sendAviseMeProdutoIndisponivel(produtoId: number) {
    if (!this.login.exigir()) return;
    this.produtosIndisponiveis.sendAviseMeProdutoIndisponivel({ produtoId });
  }

  getAviseMeEnviadoById$(produtoId: number) {
    return this.aviseMeEnviados$.pipe(map((enviados) => !!enviados[produtoId]));
  }
}
