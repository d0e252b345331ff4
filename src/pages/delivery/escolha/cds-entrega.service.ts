/*
 * Finds out whether a postcode is served and which centres deliver there, and remembers it by
 * postcode. Requests are kept as promises, so callers that ask at the same time share one, while
 * the answers lie in a signal that views can read. Failures come back as values and are not
 * remembered, so the next call tries again.
 */
import { inject, Service, signal } from '@angular/core';
import type { Failure } from '@core/failures/failure';
import type { CentroDistribuicao, ConsultaCep } from '@core/records/filial';
import { CdFacade } from '@state/context/centro-distribuicao/cd.facade';
import { CepFacade } from '@state/context/cep/cep.facade';
import { FilialFacade } from '@state/context/filial/filial.facade';
import { firstValueFrom, switchMap, take } from 'rxjs';

interface Conferencia {
  consulta: ConsultaCep;
  cds: readonly CentroDistribuicao[];
}

/** Who delivers to a postcode. What is known, or on its way, is not asked for again. */
@Service({ autoProvided: false })
export class CdsEntregaService {
  private readonly cepFacade = inject(CepFacade);
  private readonly cdFacade = inject(CdFacade);
  private readonly filialFacade = inject(FilialFacade);

  /** By postcode, like the answers. */
  private readonly pedidos = new Map<string, Promise<Failure | undefined>>();
  private readonly conferencias = signal<Readonly<Partial<Record<string, Conferencia>>>>({});
  /**
   * The postcodes being asked about now; several may be on their way at once.
   */
  private readonly conferindo = signal<readonly string[]>([]);

  /** Nothing while nobody knows. */
  get(cep = ''): Conferencia | undefined {
    return this.conferencias()[cep];
  }

  isConferindo(cep = '') {
    return this.conferindo().includes(cep);
  }

  /** What is known holds until it is asked about again. */
  envelhecer() {
    // Only the requests are forgotten. The answers stay readable until new ones replace them.
    this.pedidos.clear();
  }

  /** Gives what went wrong. */
  conferir(cep: string): Promise<Failure | undefined> {
    // The promise is stored before it settles, which is what lets a second caller join it.
    const pedido = this.pedidos.get(cep) ?? this.perguntar(cep);
    this.pedidos.set(cep, pedido);
    return pedido;
  }

  private async perguntar(cep: string): Promise<Failure | undefined> {
    this.conferindo.update((outros) => [...outros, cep]);
    try {
      const { consulta, falha } = await this.cepFacade.consultar(cep);
      // Thrown into the catch below, so a failed lookup and a failed search for centres end the
      // same way.
      if (!consulta) throw falha;
      const isAtendido = consulta.cepAtendido && !consulta.apenasRetirada;
      // A postcode that is not served, or for pickup only, gets an empty list without asking for
      // centres.
      const cds = isAtendido ? await this.buscar(cep) : [];
      this.conferencias.update((outras) => ({ ...outras, [cep]: { consulta, cds } }));
      return undefined;
    } catch (falha) {
      this.pedidos.delete(cep);
      return falha as Failure;
    } finally {
      this.conferindo.update((todos) => todos.filter((outro) => outro !== cep));
    }
  }

  /**
   * The branch is read once: a later change of branch does not repeat the search.
   */
  private buscar(cep: string): Promise<CentroDistribuicao[]> {
    return firstValueFrom(
      this.filialFacade.filial$.pipe(
        take(1),
        switchMap(({ id }) => this.cdFacade.getCentroDistribuicaoEntrega(id, cep)),
      ),
    );
  }
}
