/*
 * Loads the department tree through the facade from a simulated shop, then selects another centre
 * whose request fails. The tree must still be the one loaded before.
 */
import { TestBed } from '@angular/core/testing';
import type { ClassificacaoMercadologica } from '@core/records/produto';
import { provideStore } from '@ngrx/store';
import { ClassificacaoMercadologicaApiService } from '@services/store/classificacao-mercadologica-api.service';
import { openLoja } from '../../../testing/loja-server';
import { ClassificacaoMercadologicaStoreModule } from './classificacao-mercadologica-store.module';
import { ClassificacaoMercadologicaFacade } from './classificacao-mercadologica.facade';

it('the department tree follows the shop, and outlives a failure', () => {
  const loja = openLoja();
  TestBed.configureTestingModule({
    imports: [ClassificacaoMercadologicaStoreModule],
    providers: [
      ...loja.providers,
      provideStore(),
      {
        provide: ClassificacaoMercadologicaApiService,
        useValue: { loadArvore: loja.operacao() },
      },
    ],
  });
  const facade = TestBed.inject(ClassificacaoMercadologicaFacade);
  let arvore: ClassificacaoMercadologica[] = [];
  facade.arvore$.subscribe((atual) => (arvore = atual));
  facade.loadArvore();
  loja.responder([{ imagem: 'a.png', children: [{ imagem: 'b.png' }] }, { imagem: '' }]);
  // The top picture gets the bucket in front, the child's 'b.png' stays as it is, and the empty
  // one stays empty.
  const esperada = [{ imagem: 'c:/a.png', children: [{ imagem: 'b.png' }] }, { imagem: '' }];
  expect(arvore).toEqual(esperada);
  // Selecting a centre is enough to send the second request; loadArvore is not called again.
  loja.selecionar(2);
  loja.falhar();
  expect(loja.pedidos()).toEqual(['1', '2']);
  // The failure of centre 2 leaves the tree of centre 1.
  expect(arvore).toEqual(esperada);
});
