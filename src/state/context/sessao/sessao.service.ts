import { Service } from '@angular/core';
import { StoredText } from '@core/storage/stored-text';

/** Id of the back end's session on which an anonymous cart hangs. It goes with every request. */
@Service()
export class SessaoService {
  private readonly sessaoId = new StoredText('sessao-id');

  getSessaoId = () => this.sessaoId.get();

  setSessaoId = (sessaoId: string) => this.sessaoId.set(sessaoId);
}
