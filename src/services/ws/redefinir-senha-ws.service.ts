/*
 * Checks the key of a password link and then sets the new password with it. Both calls use the
 * same address, GET to check and POST to change. Neither uses `refuseWhen`, so the caller has to
 * read the outcome from the answer.
 */
import { inject, Service } from '@angular/core';
import type {
  ChaveAcessoResposta,
  RedefinirSenhaParams,
  RedefinirSenhaResposta,
} from '@core/records/cliente';
import { namedByAddress, quietly } from '../clients/http-error.interceptor';
import { path } from '../clients/path';
import { WsService } from '../clients/ws.service';

/** A new password by the link that the customer received. `chave` is the link's last part. */
@Service()
export class RedefinirSenhaWsService {
  private readonly ws = inject(WsService);

  verificaChaveAcesso = (chave: string) =>
    this.ws
      .get<ChaveAcessoResposta>(
        'verificaChaveAcesso',
        path`/loja/clientes/redefinir-senha/${chave}`,
        {},
      )
      .pipe(namedByAddress(chave));

  /**
   * The key goes into the path and isn't added to `body`.
   */
  redefinirSenha = (body: RedefinirSenhaParams, chave: string) =>
    this.ws
      .post<RedefinirSenhaResposta>(
        'redefinirSenha',
        path`/loja/clientes/redefinir-senha/${chave}`,
        body,
        {},
      )
      .pipe(quietly);
}
