/*
 * Puts a guard before the address page: changing an address needs a selected one, while any other
 * action may enter without it.
 */
import { inject, NgModule } from '@angular/core';
import { CanActivateFn, Router, RouterModule } from '@angular/router';
import { EnderecoFacade } from '@state/delivery/endereco/endereco.facade';
import { map, take } from 'rxjs';
import { AlterarEnderecoContainerComponent } from './alterar-endereco-container.component';

/** After a reload nobody knows which address was to be changed. */
const possuiEndereco: CanActivateFn = ({ paramMap, queryParams }) => {
  // The query parameters go along, so the page redirected to still receives them.
  const entregaRetirada = inject(Router).createUrlTree(['/entrega-retirada'], { queryParams });
  // take(1) judges the first selection emitted. With none and acao 'editar', both tests are false
  // and the redirect is returned.
  return inject(EnderecoFacade).enderecoSelecionado$.pipe(
    take(1),
    map((endereco) => !!endereco || paramMap.get('acao') !== 'editar' || entregaRetirada),
  );
};

@NgModule({
  imports: [
    RouterModule.forChild([
      {
        path: '',
        component: AlterarEnderecoContainerComponent,
        canActivate: [possuiEndereco],
      },
    ]),
  ],
})
export default class AlterarEnderecoContainerModule {}
