/*
 * Loads the cashback balance and statement each time the page is entered and turns the facade's
 * state into what the view needs. The statement is read backwards in periods of 90 days: buscar
 * reads anew from today, and carregarMais adds the period before those already read. Both count
 * with lidos, which combines deUmaVez with the facade's count of periods. dataFinal stays fixed
 * between two runs of buscar, so that neighbouring periods meet at the same moment.
 */
import { Component, computed, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { Router } from '@angular/router';
import { LayoutUtilsService } from '@core/layout/layout-utils.service';
import { PageView } from '@core/navigation/page-view';
import { IsApp } from '@core/settings/tokens';
import { ClienteFacade } from '@state/context/cliente/cliente.facade';
import { CashbackFacade } from '@state/purchase/cashback/cashback.facade';
import { subDays } from 'date-fns';
import { ExtratoCashbackComponent } from './extrato-cashback.component';

/** In days. */
const PERIODO = 90;

@Component({
  selector: 'orv-extrato-cashback-container',
  imports: [ExtratoCashbackComponent],
  template: `
    <orv-extrato-cashback
      [erro]="semAcesso() || falhou()"
      [podeRepetir]="!semAcesso()"
      [loading]="loading()"
      [saldo]="saldo()"
      [ultimaAtualizacao]="ultimaAtualizacao()"
      [extrato]="extrato()"
      [exibirCarregarMais]="!extratoCompleto()"
      [exibirAlterarSenha]="exibirAlterarSenha()"
      [isDesktop]="layoutUtils.isDesktop()"
      (alterarSenha)="alterarSenha()"
      (carregarMais)="carregarMais()"
      (faleConosco)="faleConosco()"
      (repetir)="buscar()"
    />
  `,
  providers: [PageView],
  host: { class: 'orv-page-content', role: 'main' },
})
export class ExtratoCashbackContainerComponent {
  private readonly router = inject(Router);
  private readonly isApp = inject(IsApp);
  private readonly facade = inject(CashbackFacade);
  protected readonly layoutUtils = inject(LayoutUtilsService);

  /**
   * requireSync makes toSignal throw if the stream has no value at once, and keeps undefined out
   * of the type.
   */
  protected readonly saldo = toSignal(this.facade.saldoCashback$, { requireSync: true });
  protected readonly ultimaAtualizacao = toSignal(this.facade.ultimaAtualizacaoSaldo$, {
    requireSync: true,
  });
  protected readonly extrato = toSignal(this.facade.extratoCashback$, { requireSync: true });
  protected readonly extratoCompleto = toSignal(this.facade.extratoCompleto$);
  protected readonly exibirAlterarSenha = toSignal(this.facade.isAlterarSenhaAtivo$, {
    requireSync: true,
  });
  private readonly periodos = toSignal(this.facade.periodosExtrato$, { requireSync: true });
  private readonly emAndamento = toSignal(this.facade.loading$);
  /** The balance may arrive long before the statement. */
  protected readonly loading = computed(() => !!this.emAndamento() || !this.periodos());

  private readonly cliente = toSignal(inject(ClienteFacade).cliente$);
  private readonly saldoError = toSignal(this.facade.saldoCashbackError$, { requireSync: true });
  private readonly extratoError = toSignal(this.facade.extratoCashbackError$);
  /** The partner doesn't know the customer. */
  protected readonly semAcesso = computed(() => {
    // A text as the balance's error means no access, and so does a loaded customer without the
    // informacoes_cashback key. While the customer is not loaded yet, the missing key proves
    // nothing.
    const cliente = this.cliente();
    return (
      typeof this.saldoError() === 'string' || (!!cliente && !('informacoes_cashback' in cliente))
    );
  });
  /** When only older days could not be read, the others stay. */
  protected readonly falhou = computed(
    () => this.saldoError() !== null || (!!this.extratoError() && !this.periodos()),
  );

  /** The end of the statement, as it was read last, and how many periods were read at once then. */
  private dataFinal = new Date();
  /**
   * Zero until the first buscar, so a new page starts with one period whatever count the facade
   * still holds.
   */
  private deUmaVez = 0;

  constructor() {
    inject(PageView).onEnter(() => this.buscar());
  }

  /** As many movements as before. */
  protected buscar() {
    // lidos must come first, since it depends on the old deUmaVez and on the count before the new
    // request. After two periods, one request covers the last 180 days.
    this.deUmaVez = Math.max(1, this.lidos());
    this.dataFinal = new Date();
    this.facade.getSaldoCashback();
    this.facade.getExtratoCashback(...this.getPeriodo(0, this.deUmaVez));
  }

  protected carregarMais() {
    // The number of periods read is also the index of the next one: after one, index 1 gives the
    // days from 180 to 90 before dataFinal.
    this.facade.carregarMaisExtratoCashback(...this.getPeriodo(this.lidos()));
  }

  protected alterarSenha() {
    // The app has the cashback pages at the root, the site below the customer's account.
    const conta = this.isApp ? '' : '/minha-conta';
    void this.router.navigateByUrl(`${conta}/cashback/alterar-senha`);
  }

  protected faleConosco() {
    void this.router.navigateByUrl('/fale-conosco');
  }

  private lidos() {
    // The first request counts as one period but may span several. With deUmaVez 2 and a count of
    // 1 this gives 2; after one carregarMais the count is 2 and this gives 3.
    return this.deUmaVez && this.deUmaVez - 1 + this.periodos();
  }

  /** Counted from the latest. */
  private getPeriodo(periodo: number, quantos = 1): [string, string] {
    // Returns start and end as ISO texts, the start quantos periods before the end.
    const fim = subDays(this.dataFinal, periodo * PERIODO);
    return [subDays(fim, quantos * PERIODO).toISOString(), fim.toISOString()];
  }
}
