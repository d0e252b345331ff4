import { Service } from '@angular/core';
import { CODIGO_COMPARTILHAMENTO_LISTA_KEY } from '@core/storage/storage';
import { StoredText } from '@core/storage/stored-text';

/** Invitation to a shared list, kept while the visitor logs in or signs up. */
@Service()
export class CodigoCompartilhamentoService {
  private readonly codigo = new StoredText(CODIGO_COMPARTILHAMENTO_LISTA_KEY);

  getCodigo = () => this.codigo.get();

  setCodigo = (codigo: string) => this.codigo.set(codigo);

  clearCodigo = () => this.codigo.remove();
}
