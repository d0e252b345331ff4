import { computed, DestroyRef, inject, linkedSignal, Service } from '@angular/core';
import { takeUntilDestroyed, toSignal } from '@angular/core/rxjs-interop';
import { FormaEntrega } from '@core/enums';
import { describeFailure } from '@core/failures/failure';
import { LayoutUtilsService } from '@core/layout/layout-utils.service';
import type { Endereco } from '@core/records/cliente';
import type { CentroDistribuicao } from '@core/records/filial';
import { IsApp } from '@core/settings/tokens';
import { LoadStatus } from '@state/base/load-status';
import { CarrinhoFacade } from '@state/cart/carrinho/carrinho.facade';
import { CdFacade } from '@state/context/centro-distribuicao/cd.facade';
import { CepFacade } from '@state/context/cep/cep.facade';
import { ClienteFacade } from '@state/context/cliente/cliente.facade';
import { CompraEmProcessoFacade } from '@state/context/compra-em-processo/compra-em-processo.facade';
import { CompraEmProcessoService } from '@state/context/compra-em-processo/compra-em-processo.service';
import { FilialFacade } from '@state/context/filial/filial.facade';
import { EnderecoFacade } from '@state/delivery/endereco/endereco.facade';
import { TipoEntregaFacade } from '@state/delivery/tipo-entrega/tipo-entrega.facade';
import { DialogService } from '@ui/dialog/dialog.service';
import { MessageService } from '@ui/message/message.service';
import { catchError, filter, firstValueFrom, map, of, Subject, switchMap, take } from 'rxjs';
import { AplicarEscolhaService } from './aplicar-escolha.service';
import { CdsEntregaService } from './cds-entrega.service';
import { CdsRetiradaService } from './cds-retirada.service';
import { enderecoDoVisitante } from './endereco-do-visitante';
import { LojaAutonomaService } from './loja-autonoma.service';
import { NovoEnderecoService } from './novo-endereco.service';
import {
  CEP_NAO_ATENDIDO,
  PERGUNTAS,
  proporCd,
  SEM_ENTREGA,
  SO_RETIRADA,
} from './perguntas-da-escolha';
import { Escolha, isMesmoEndereco, Passo, proximoPasso } from './proximo-passo';

const { TIPO_ENTREGA, TIPO_RETIRADA, TIPO_AUTONOMA } = FormaEntrega;

/**
 * How, where to and from which centre the customer wants the purchase: what has been picked on the
 * page counts once it is confirmed, and once the centre has agreed.
 */
@Service({ autoProvided: false })
export class EscolhaEntregaService {
  private readonly destroyRef = inject(DestroyRef);
  private readonly layoutUtils = inject(LayoutUtilsService);
  private readonly isApp = inject(IsApp);
  private readonly dialog = inject(DialogService);
  private readonly messages = inject(MessageService);
  private readonly cepFacade = inject(CepFacade);
  private readonly cdFacade = inject(CdFacade);
  private readonly clienteFacade = inject(ClienteFacade);
  private readonly enderecoFacade = inject(EnderecoFacade);
  private readonly tipoEntregaFacade = inject(TipoEntregaFacade);
  private readonly filialFacade = inject(FilialFacade);
  private readonly novoEndereco = inject(NovoEnderecoService);
  private readonly compraService = inject(CompraEmProcessoService);
  private readonly entrega = inject(CdsEntregaService);
  private readonly retirada = inject(CdsRetiradaService);
  private readonly lojaAutonoma = inject(LojaAutonomaService);
  private readonly aplicacao = inject(AplicarEscolhaService);

  private readonly quantidade = toSignal(inject(CarrinhoFacade).qtdItensCarrinho$);
  private readonly compra = toSignal(inject(CompraEmProcessoFacade).compraEmProcesso$);
  private readonly isEntrega = toSignal(this.tipoEntregaFacade.isEntrega$);
  private readonly isLojaAutonoma = toSignal(this.cdFacade.isLojaAutonoma$);
  private readonly enderecoAtual = toSignal(this.enderecoFacade.enderecoEntrega$);
  private readonly doCliente = toSignal(this.enderecoFacade.enderecosEntregaArray$, {
    initialValue: [],
  });
  readonly isVisitante = toSignal(this.clienteFacade.isVisitante$);
  /** The record of a remembered login is on its way. */
  readonly isReconhecendo = toSignal(
    this.clienteFacade.quem$.pipe(map((cliente) => cliente === undefined)),
  );
  readonly cdAtual = toSignal(this.cdFacade.cd$);

  /** A visitor's is not that of the customer who logs in. */
  private readonly escolha = linkedSignal<unknown, Escolha>({
    source: this.isVisitante,
    computation: () => ({}),
  });
  readonly isAplicando = this.aplicacao.isAplicando;

  private readonly concluir = new Subject<void>();
  /** The choice holds, or the old one still does: whoever has asked for it may go on. */
  readonly concluida$ = this.concluir.asObservable();
  private readonly pedirLugar = new Subject<void>();
  /** The purchase is to go elsewhere: a customer adds an address, a visitor gives a postcode. */
  readonly novoLugar$ = this.pedirLugar.asObservable();

  private readonly formaAtual = computed<FormaEntrega>(() => {
    if (this.isApp && this.isLojaAutonoma()) return TIPO_AUTONOMA;
    return this.isEntrega() ? TIPO_ENTREGA : TIPO_RETIRADA;
  });
  /** No centre has pickup. */
  readonly semRetirada = computed(
    () => this.retirada.status() === LoadStatus.SUCCESS && !this.retirada.cds().length,
  );
  /** Something has been picked that doesn't count yet. */
  readonly isPendente = computed(() => Object.keys(this.escolha()).length > 0);
  readonly forma = computed(() => {
    const forma = this.escolha().forma ?? this.formaAtual();
    return forma === TIPO_RETIRADA && this.semRetirada() ? TIPO_ENTREGA : forma;
  });
  /** What is marked: the choice, else what holds. */
  readonly endereco = computed(() => {
    const { endereco, forma } = this.escolha();
    if (endereco || forma || this.formaAtual() !== TIPO_ENTREGA) return endereco;
    return this.enderecoAtual() ?? undefined;
  });
  readonly cd = computed(() => {
    const { cd, endereco, forma } = this.escolha();
    return cd ?? (forma || endereco ? undefined : this.cdAtual());
  });
  /** Where it may go to; a visitor has the one that belongs to the postcode. */
  readonly enderecos = computed(() => {
    if (!this.isVisitante()) return this.doCliente();
    return [this.endereco() ?? this.enderecoAtual()].filter((endereco) => !!endereco);
  });
  private readonly conferencia = computed(() => this.entrega.get(this.endereco()?.cep));
  /** The centres that deliver to the marked address. */
  readonly cdsEntrega = computed(() => this.conferencia()?.cds ?? []);
  readonly isConferindo = computed(() => this.entrega.isConferindo(this.endereco()?.cep));
  /** The marked address gets its deliveries, but from other centres than the marked one. */
  readonly faltaCd = computed(() => {
    const cds = this.cdsEntrega();
    return cds.length > 0 && cds.every(({ id }) => id !== this.cd()?.id);
  });

  constructor() {
    // The phone asks the back end about the centre of a QR code, and perhaps the customer, too.
    this.cdFacade.migrarCDResponseSuccess$
      .pipe(
        filter(({ cd }) => cd.loja_autonoma),
        takeUntilDestroyed(),
      )
      .subscribe(() => this.concluir.next());
  }

  escolherForma(forma: FormaEntrega) {
    if (this.isAplicando()) return;
    this.escolha.set(forma === this.formaAtual() ? {} : { forma });
  }

  /** An address counts only where the branch delivers to it. */
  async escolherEndereco(endereco: Endereco) {
    if (this.isAplicando()) return;
    const isAtual =
      this.formaAtual() === TIPO_ENTREGA && isMesmoEndereco(endereco, this.enderecoAtual());
    this.escolha.set(isAtual ? {} : { forma: TIPO_ENTREGA, endereco });
    const isAtendido = await this.conferirEndereco();
    if (isAtendido && this.cdsEntrega().length === 1) this.confirmarSemBotao();
  }

  /** Finds out who delivers to the marked address. True: somebody does. */
  async conferirEndereco(): Promise<boolean> {
    const endereco = this.endereco();
    if (!endereco) return false;
    const falha = await this.entrega.conferir(endereco.cep);
    // Another one has been picked meanwhile.
    if (this.destroyRef.destroyed || !isMesmoEndereco(endereco, this.endereco())) return false;
    const { consulta, cds } = this.conferencia() ?? {};
    if (cds?.length) return true;
    const foiEscolhido = !!this.escolha().endereco;
    // The address goes; that the customer wants a delivery stays.
    this.escolherForma(this.forma());
    if (falha) this.messages.openErrorMessage(describeFailure(falha), 2);
    else if (foiEscolhido && !consulta?.apenasRetirada)
      await this.dialog.perguntar(CEP_NAO_ATENDIDO);
    else await this.oferecerRetirada();
    return false;
  }

  /**
   * The centre in use doesn't deliver to the address in use: where only one does, it is proposed.
   */
  async conferirCd() {
    // What has been picked has been checked.
    if (this.isPendente()) return;
    const isAtendido = await this.conferirEndereco();
    if (isAtendido && this.faltaCd() && this.cdsEntrega().length === 1) this.confirmarSemBotao();
  }

  escolherCd(cd: CentroDistribuicao) {
    if (this.isAplicando()) return;
    this.escolha.update((escolha) => ({ ...escolha, cd }));
    this.confirmarSemBotao();
  }

  informarLugar() {
    if (!this.isVisitante()) this.novoEndereco.pedir();
    this.pedirLugar.next();
  }

  /** The address that the customer was sent to add counts as picked. */
  async receberEndereco() {
    const endereco = this.novoEndereco.receber();
    if (endereco) await this.escolherEndereco(endereco);
  }

  /** Goes by the postcode that the visitor has given. */
  async usarCep() {
    const { cep, apenasRetirada, enderecoDoCep } = await firstValueFrom(this.cepFacade.getData$);
    if (apenasRetirada) this.escolherForma(TIPO_RETIRADA);
    else if (cep) await this.escolherEndereco(enderecoDoVisitante(cep, enderecoDoCep));
  }

  /** Asks for what is missing, or for a yes, and then applies the choice. */
  async confirmar(confirmou = true) {
    const cd = this.cdAtual();
    if (this.isAplicando()) return;
    if (!cd || this.isConferindo()) {
      if (!confirmou) this.concluir.next();
      return;
    }
    const escolha = this.completar(confirmou);
    const passo = proximoPasso(
      escolha,
      {
        cd,
        forma: this.formaAtual(),
        endereco: this.enderecoAtual() ?? null,
        cdsEntrega: this.conferencia()?.cds,
        isVisitante: !!this.isVisitante(),
        temCompra: !!this.quantidade() || !!this.compra(),
      },
      confirmou,
    );
    if (passo === 'sair') {
      this.escolha.set({});
      this.cdFacade.confirmarCd();
      this.concluir.next();
    } else if (this.compraService.temPagamentoDigitalPendente) {
      // The purchase may be paid at any moment, and goes where it was made for.
      this.escolha.set({});
      await this.compraService.askFinalizarCompraEmProcesso();
    } else if (passo === 'aplicar' || (await this.perguntar(passo, escolha))) {
      await this.aplicar(escolha, cd);
    }
  }

  /** Nobody delivers to the address: "nao" is pickup, "sim" another address, if that may help. */
  async perguntarSemEntrega(pergunta = SEM_ENTREGA) {
    const realizaEntrega = await firstValueFrom(
      this.filialFacade.filial$.pipe(
        take(1),
        switchMap(({ id }) => this.tipoEntregaFacade.realizaEntrega(id)),
        catchError(() => of(true)),
      ),
    );
    return this.dialog.perguntar(realizaEntrega ? pergunta : SO_RETIRADA, { esperarSair: true });
  }

  lerQrCode() {
    return this.lojaAutonoma.lerQrCode();
  }

  /**
   * Where one centre alone delivers, there is nothing to choose. Who leaves without having picked
   * anything keeps the one in use.
   */
  private completar(confirmou: boolean): Escolha {
    const escolha = this.escolha();
    const [cd, outro] = this.cdsEntrega();
    const falta = !escolha.cd && (confirmou || !!escolha.endereco);
    return falta && cd && !outro ? { ...escolha, cd } : escolha;
  }

  /** A wide window has no button that confirms. */
  private confirmarSemBotao() {
    if (this.layoutUtils.isDesktop()) void this.confirmar();
  }

  /** True: the choice may be applied. */
  private async perguntar(passo: Exclude<Passo, 'aplicar' | 'sair'>, { cd }: Escolha) {
    const isProposta = passo === 'confirmarCd' && cd && !this.escolha().cd;
    const pergunta = isProposta ? proporCd(cd) : PERGUNTAS[passo];
    const resposta = await this.dialog.perguntar(pergunta, { esperarSair: true });
    switch (passo) {
      case 'escolherEndereco':
        return false;
      case 'escolherCdEntrega':
        document.getElementById('cds-entrega')?.scrollIntoView({ behavior: 'smooth' });
        return false;
      case 'escolherCdRetirada':
        if (resposta === 'nao') this.escolherForma(TIPO_ENTREGA);
        return false;
      case 'lerQrCode':
        if (resposta === 'sim') await this.lerQrCode();
        else if (resposta === 'nao') this.escolha.set({});
        return false;
      default:
        if (resposta !== 'sim') this.recuar(resposta === 'nao');
        return resposta === 'sim';
    }
  }

  private async aplicar(escolha: Escolha, cdAtual: CentroDistribuicao) {
    const { consulta } = this.entrega.get(escolha.endereco?.cep) ?? {};
    const completa = { ...escolha, forma: escolha.forma ?? this.formaAtual() };
    if (!(await this.aplicacao.aplicar(completa, cdAtual, consulta))) {
      this.recuar();
      return;
    }
    this.escolha.set({});
    this.concluir.next();
  }

  /** What has been picked stays where it can be confirmed again. */
  private recuar(desistiu = false) {
    if (desistiu || this.layoutUtils.isDesktop()) this.escolha.set({});
  }

  private async oferecerRetirada() {
    const resposta = await this.perguntarSemEntrega();
    if (resposta === 'nao') this.escolherForma(TIPO_RETIRADA);
    if (resposta === 'sim') this.informarLugar();
  }
}

/** For each page of the choice. */
export const ESCOLHA = [EscolhaEntregaService, CdsEntregaService, CdsRetiradaService];
