import { Component, computed, input } from '@angular/core';
import { formatReais } from '@core/format/text';
import { CardBasicoComponent } from '@ui/card-basico/card-basico.component';
import { StepperDesktopComponent } from '@ui/stepper-desktop/stepper-desktop.component';
import { ListagemCarrinhoDesktopComponent } from '../listagem-carrinho-desktop/listagem-carrinho-desktop.component';
import { CarrinhoAntigoBaseDirective } from './carrinho-antigo-base.directive';
import { EscolhaCarrinhoComponent } from './escolha-carrinho.component';

@Component({
  selector: 'orv-carrinho-antigo-desktop',
  imports: [
    CardBasicoComponent,
    EscolhaCarrinhoComponent,
    ListagemCarrinhoDesktopComponent,
    StepperDesktopComponent,
  ],
  templateUrl: './carrinho-antigo-desktop.component.html',
  styleUrl: './carrinho-antigo-desktop.component.scss',
  providers: [
    { provide: CarrinhoAntigoBaseDirective, useExisting: CarrinhoAntigoDesktopComponent },
  ],
})
export class CarrinhoAntigoDesktopComponent extends CarrinhoAntigoBaseDirective {
  readonly url_google = input<string | null>('');
  readonly logoSrc = input<string | null>('');
  readonly fallbackImageUrl = input<string | null>();
  /** The store that the old cart belongs to. */
  readonly cdNome = input<string | null>('');

  protected readonly formatReais = formatReais;
  protected readonly carrinho = computed(() => ({
    itens: this.produtos().flatMap(({ produtos }) => produtos),
  }));
  protected readonly totalValorCarrinho = computed(() =>
    this.carrinho().itens.reduce((total, { preco, quantidade }) => total + preco * quantidade, 0),
  );
}
