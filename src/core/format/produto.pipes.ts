/*
 * Exposes the product functions to templates. Each pipe assigns a plain function to `transform`,
 * so the template's arguments follow the function's own order and its defaults apply to those left
 * out. The pipes are pure, as Angular's default is: `transform` runs again only when an argument
 * is a new value or another object, not when a record is changed in place.
 */
import { Pipe, PipeTransform } from '@angular/core';
import {
  isOfertaComDescontoSimples,
  mostraPrecoUnidadeProduto,
  unidadePreco,
  unidadeSigla,
  unidadeDiferente,
  quantidadeUnidadeDiferenteProduto,
  quantidadeMaximaProduto,
  quantidadeProduto,
  qtdItensProdutos,
} from './produto';

@Pipe({ name: 'isOfertaComDescontoSimples' })
export class IsOfertaComDescontoSimplesPipe implements PipeTransform {
  readonly transform = isOfertaComDescontoSimples;
}

@Pipe({ name: 'mostraPrecoUnidadeProduto' })
export class MostraPrecoUnidadeProdutoPipe implements PipeTransform {
  readonly transform = mostraPrecoUnidadeProduto;
}

@Pipe({ name: 'unidadePrecoPipe' })
export class UnidadePrecoPipe implements PipeTransform {
  readonly transform = unidadePreco;
}

@Pipe({ name: 'unidadeSigla' })
export class UnidadeSiglaPipe implements PipeTransform {
  readonly transform = unidadeSigla;
}

@Pipe({ name: 'unidadeDiferente' })
export class UnidadeDiferentePipe implements PipeTransform {
  readonly transform = unidadeDiferente;
}

@Pipe({ name: 'quantidadeUnidadeDiferenteProduto' })
export class QuantidadeUnidadeDiferenteProdutoPipe implements PipeTransform {
  readonly transform = quantidadeUnidadeDiferenteProduto;
}

@Pipe({ name: 'quantidadeMaximaProduto' })
export class QuantidadeMaximaProdutoPipe implements PipeTransform {
  readonly transform = quantidadeMaximaProduto;
}

@Pipe({ name: 'quantidadeProduto' })
export class QuantidadeProdutoPipe implements PipeTransform {
  /**
   * The cart lines have to arrive as a new object after a change, or the old quantity stays on
   * screen.
   */
  readonly transform = quantidadeProduto;
}

@Pipe({ name: 'qtdItensProdutos' })
export class QtdItensProdutosPipe implements PipeTransform {
  /**
   * Likewise, an item pushed into the same array doesn't update the count.
   */
  readonly transform = qtdItensProdutos;
}
