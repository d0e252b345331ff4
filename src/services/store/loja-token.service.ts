import { Service } from '@angular/core';
import { StoredText } from '@core/storage/stored-text';

/** Token of the branch itself, with which visitors are served. */
@Service()
export class LojaTokenService {
  private readonly token = new StoredText('orv-token');

  getToken = () => this.token.get();

  setToken = (token: string) => this.token.set(token);
}
