import { inject, Service } from '@angular/core';
import type { Aplicativo, CorTema, Tema } from '@core/records/aplicativo';
import type { ApiResponse } from '@core/records/comum';
import { complete, NEEDED, type Shape } from '@core/records/shape';
import { EnvironmentService } from '@core/settings/environment.service';
import { DEFAULT_THEME } from '@ui/theme/default-theme';
import { path } from './path';
import { RestClient } from './rest-client';

type Answer = ApiResponse<{ aplicativo: Aplicativo }>;

const { color, component } = DEFAULT_THEME;

/** The built-in text goes with the built-in ground; on any other it is derived. */
const comTexto = ({ main, contrast }: CorTema) => ({
  main,
  darken: '',
  contrast: (proprio: string | null | undefined, cor: CorTema) =>
    proprio ?? (cor.main === main ? contrast : ''),
});

/** Colours that the branch has not chosen are the built-in ones. */
const TEMA: Shape<Tema> = {
  color: {
    ...color,
    complementary: comTexto(color.complementary),
    complementarySecond: comTexto(color.complementarySecond),
  },
  component: {
    ...component,
    bottomNavigation: {
      type: component.bottomNavigation.type,
      // Whoever names some tabs wants no others.
      buttons: (buttons) => buttons ?? component.bottomNavigation.buttons,
    },
  },
};

const shape: Shape<Answer> = {
  success: true,
  data: {
    aplicativo: {
      filiais: [{ id: NEEDED }],
      tema: (tema) => complete<Tema>(tema, TEMA),
    },
  },
};

/** Client of the service that configures the chain's apps. */
@Service()
export class AplicativoApiService extends RestClient {
  private readonly environment = inject(EnvironmentService);

  getAplicativo = (id: number) =>
    this.request<Answer>('getAplicativo', 'GET', path`/aplicativos/${id}`, { shape });

  /** `id` is the maker's id of a branch. */
  getAplicativoFromOrvalisFilialId = (id: number) =>
    this.request<Answer>(
      'getAplicativoFromOrvalisFilialId',
      'GET',
      path`/aplicativos/filiais/${id}/aplicativos`,
      { shape },
    );

  protected override baseUrl = () => this.environment.getApiAplicativosUrl();

  protected override headers = () => ({ 'Content-Type': 'application/json' });
}
