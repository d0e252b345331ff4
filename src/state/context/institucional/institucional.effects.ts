/*
 * Fetches the institutional pages of the current branch once they are asked for, and again when
 * the branch changes. The answer is joined with a page made from the branch's own record and sent
 * to the store as a success; an error becomes a failure action.
 */
import { inject, Service } from '@angular/core';
import { TipoPaginaInstitucional } from '@core/enums';
import type { Failure } from '@core/failures/failure';
import type { PaginaInstitucional } from '@core/records/atendimento';
import type { Filial } from '@core/records/filial';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import { mapResponse } from '@ngrx/operators';
import { InstitucionalWsService } from '@services/ws/institucional-ws.service';
import { loadFor } from '@state/base/load-for';
import { FilialFacade } from '../filial/filial.facade';
import { InstitucionalActions } from './institucional.actions';

@Service()
export class InstitucionalEffects {
  private readonly actions$ = inject(Actions);
  private readonly ws = inject(InstitucionalWsService);
  private readonly filialFacade = inject(FilialFacade);

  /** Once asked for, the pages follow the branch. */
  readonly init$ = createEffect(() =>
    this.actions$.pipe(
      ofType(InstitucionalActions.getPaginasInstitucionais),
      loadFor(this.filialFacade.filial$, (filial) =>
        this.ws.getPaginasInstitucionais(filial.id).pipe(
          mapResponse({
            // The page made by sobre comes first and is there even if the service returns an empty
            // list. It has no aplicacao, so getPaginasSite leaves it out.
            next: ({ paginas }) =>
              InstitucionalActions.getPaginasInstitucionaisSuccess({
                paginas: [sobre(filial), ...paginas],
              }),
            // One branch may fail and the next still load, since the error is turned into an
            // action before it can reach the outer stream.
            error: (error: Failure) =>
              InstitucionalActions.getPaginasInstitucionaisFailure({ error }),
          }),
        ),
      ),
    ),
  );
}

/** Every branch has this one, made of its record. */
const sobre = ({ id, texto_rodape }: Filial): PaginaInstitucional => ({
  id: 99,
  filial_id: id,
  titulo: 'Sobre',
  slug: 'sobre',
  conteudo: texto_rodape,
  exibir_aplicativo: true,
  tipo: TipoPaginaInstitucional.INTERNA,
});
