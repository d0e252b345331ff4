import { inject, Service } from '@angular/core';
import { Router } from '@angular/router';
import { ClienteFacade } from '@state/context/cliente/cliente.facade';
import { map, take } from 'rxjs';
import { ProdutosIndisponiveisStore } from './produtos-indisponiveis.store';

/** Tells the customer when a product is back. */
@Service()
export class ProdutosIndisponiveisService {
  private readonly produtosIndisponiveis = inject(ProdutosIndisponiveisStore);
  private readonly router = inject(Router);

  readonly aviseMeEnviados$ = this.produtosIndisponiveis.aviseMeEnviados$;
  readonly isLogged$ = inject(ClienteFacade).isLogged$;

  /** A visitor logs in first, and then presses again. */
  sendAviseMeProdutoIndisponivel(produtoId: number) {
    this.isLogged$.pipe(take(1)).subscribe((isLogged) => {
      if (isLogged) this.produtosIndisponiveis.sendAviseMeProdutoIndisponivel({ produtoId });
      else void this.router.navigateByUrl('/login');
    });
  }

  getAviseMeEnviadoById$(produtoId: number) {
    return this.aviseMeEnviados$.pipe(map((enviados) => !!enviados[produtoId]));
  }
}
