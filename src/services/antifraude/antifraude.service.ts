import { DOCUMENT, inject, Service } from '@angular/core';
import { Antifraude } from '@core/enums';
import { ENVIRONMENT } from '@core/settings/environment';
import { EMPTY, forkJoin, map, switchMap } from 'rxjs';
import { LojaApiService } from '../store/loja-api.service';

/** Takes commands before its script has loaded, which then works them off. */
interface Csdp {
  (...comando: string[]): void;
  q: string[][];
  l: number;
}

type AntifraudeWindow = Window & { CsdpObject: string; csdp: Csdp };

/** Where the outside script leaves the number that it gives this device. */
export const CAMPO_SESSAO = 'fpSessionId';

/** The outside service that recognises devices, for branches that check their payments with it. */
@Service()
export class AntifraudeService {
  private readonly settings = inject(ENVIRONMENT);
  private readonly document = inject(DOCUMENT);
  private readonly lojaApi = inject(LojaApiService);
  /** Which of the outside services the branch has switched on. */
  private antifraudesAtivos: Partial<Record<Antifraude, boolean>> = {};

  private recebido?: { compraId: number; numero: string };

  /** Needs the field on the page. What goes wrong here stops nobody from paying. */
  iniciar() {
    if (!this.settings.antifraudeUrl) return;
    forkJoin({
      [Antifraude.CLEARSALE]: this.isAtivo(Antifraude.CLEARSALE),
      [Antifraude.EMAILAGE]: this.isAtivo(Antifraude.EMAILAGE),
    })
      .pipe(
        switchMap((ativos) => {
          this.antifraudesAtivos = ativos;
          return ativos.ClearSale ? this.lojaApi.getAppId(Antifraude.CLEARSALE) : EMPTY;
        }),
      )
      .subscribe({ next: ({ data }) => this.carregar(data ?? ''), error: () => undefined });
  }

  /** Once received for a purchase it stays the same, also on a page that has yet to receive one. */
  getSessionId(compraId: number): string | undefined {
    const campo = this.document.getElementById(CAMPO_SESSAO) as HTMLInputElement | null;
    if (campo?.value && this.recebido?.compraId !== compraId) {
      this.recebido = { compraId, numero: campo.value };
    }
    if (!this.antifraudesAtivos.ClearSale) return undefined;
    return this.recebido?.compraId === compraId ? this.recebido.numero : '';
  }

  private isAtivo(provider: Antifraude) {
    return this.lojaApi
      .getAntifraudeFlag(provider)
      .pipe(map(({ success, data }) => !!success && !!data));
  }

  private carregar(appId: string) {
    const window = this.document.defaultView as unknown as AntifraudeWindow;
    const csdp: Csdp = Object.assign((...comando: string[]) => void csdp.q.push(comando), {
      q: [],
      l: Date.now(),
    });
    window.CsdpObject = 'csdp';
    window.csdp = csdp;
    csdp('app', appId);
    csdp('outputsessionid', CAMPO_SESSAO);
    const script = this.document.createElement('script');
    script.async = true;
    script.src = this.settings.antifraudeUrl ?? '';
    this.document.head.append(script);
  }
}
