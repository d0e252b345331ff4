/*
 * Makes the payment texts usable in templates: each pipe holds a plain function as its
 * `transform`, which works because those functions don't use `this`.
 */
import { Pipe, PipeTransform } from '@angular/core';
import { pagamentoTexto, parcelasTexto, valorFrete } from './pagamento';

@Pipe({ name: 'pagamentoTextoPipe' })
export class PagamentoTextoPipe implements PipeTransform {
  readonly transform = pagamentoTexto;
}

@Pipe({ name: 'parcelasTextoPipe' })
export class ParcelasTextoPipe implements PipeTransform {
  readonly transform = parcelasTexto;
}

@Pipe({ name: 'valorFrete' })
export class ValorFretePipe implements PipeTransform {
  readonly transform = valorFrete;
}
