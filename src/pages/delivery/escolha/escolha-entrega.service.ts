import { computed, DestroyRef, inject, Service, signal } from '@angular/core';
import { takeUntilDestroyed, toSignal } from '@angular/core/rxjs-interop';
import { Router } from '@angular/router';
import { FormaEntrega } from '@core/enums';
import { describeFailure, Failure } from '@core/failures/failure';
import { LayoutUtilsService } from '@core/layout/layout-utils.service';
import type { Endereco } from '@core/records/cliente';
import type { CentroDistribuicao, ConsultaCep } from '@core/records/filial';
import { IsApp } from '@core/settings/tokens';
import { applyMask, InputMasks } from '@core/text/input-masks';
import { CodeScannerService } from '@services/phone/code-scanner.service';
import { LoadStatus } from '@state/base/load-status';
import { CarrinhoFacade } from '@state/cart/carrinho/carrinho.facade';
import { CdFacade } from '@state/context/centro-distribuicao/cd.facade';
import { CepFacade } from '@state/context/cep/cep.facade';
import { ClienteFacade } from '@state/context/cliente/cliente.facade';
import { PreferenciasService } from '@state/context/cliente/preferencias.service';
import { CarteiraDigitalPendenteGuard } from '@state/context/compra-em-processo/carteira-digital-pendente.guard';
import { CompraEmProcessoFacade } from '@state/context/compra-em-processo/compra-em-processo.facade';
import { CompraEmProcessoService } from '@state/context/compra-em-processo/compra-em-processo.service';
import { FilialFacade } from '@state/context/filial/filial.facade';
import { EnderecoFacade } from '@state/delivery/endereco/endereco.facade';
import { TipoEntregaFacade } from '@state/delivery/tipo-entrega/tipo-entrega.facade';
import { DialogService } from '@ui/dialog/dialog.service';
import { MessageService } from '@ui/message/message.service';
import { filter, firstValueFrom, map, Subject } from 'rxjs';
import { ValidarCepContainerService } from '../validar-cep/validar-cep-container.service';
import {
  CARRINHO_SERA_PERDIDO,
  CEP_NAO_ATENDIDO,
  PERGUNTAS,
  SEM_ENTREGA,
} from './perguntas-da-escolha';
import { Escolha, isMesmoEndereco, Passo, proximoPasso } from './proximo-passo';

const { TIPO_ENTREGA, TIPO_RETIRADA, TIPO_AUTONOMA } = FormaEntrega;

/** Who delivers to a postcode. */
interface Conferencia {
  consulta: ConsultaCep;
  cds: readonly CentroDistribuicao[];
}

/**
 * How, where to and from which centre the customer wants the purchase: what has been picked on the
 * page counts once it is confirmed, and once the centre has agreed. Each page provides its own.
 */
@Service({ autoProvided: false })
export class EscolhaEntregaService {
  private readonly router = inject(Router);
  private readonly destroyRef = inject(DestroyRef);
  private readonly layoutUtils = inject(LayoutUtilsService);
  private readonly isApp = inject(IsApp);
  private readonly dialog = inject(DialogService);
  private readonly messages = inject(MessageService);
  private readonly codeScanner = inject(CodeScannerService);
  private readonly cepFacade = inject(CepFacade);
  private readonly cdFacade = inject(CdFacade);
  private readonly clienteFacade = inject(ClienteFacade);
  private readonly enderecoFacade = inject(EnderecoFacade);
  private readonly tipoEntregaFacade = inject(TipoEntregaFacade);
  private readonly preferencias = inject(PreferenciasService);
  private readonly validarCep = inject(ValidarCepContainerService);
  private readonly compraFacade = inject(CompraEmProcessoFacade);
  private readonly compraService = inject(CompraEmProcessoService);
  private readonly carteiraDigital = inject(CarteiraDigitalPendenteGuard);

  private readonly filial = toSignal(inject(FilialFacade).filial$);
  private readonly quantidade = toSignal(inject(CarrinhoFacade).qtdItensCarrinho$);
  private readonly compra = toSignal(this.compraFacade.compraEmProcesso$);
  private readonly isEntrega = toSignal(this.tipoEntregaFacade.isEntrega$);
  private readonly isLojaAutonoma = toSignal(this.cdFacade.isLojaAutonoma$);
  private readonly enderecoAtual = toSignal(this.enderecoFacade.enderecoEntrega$);
  private readonly doCliente = toSignal(this.enderecoFacade.enderecosEntregaArray$, {
    initialValue: [],
  });
  private readonly cdsStatus = toSignal(this.cdFacade.todosCdsStatus$);
  readonly cdsRetirada = toSignal(this.cdFacade.todosCds$, { initialValue: [] });
  readonly isLogged = toSignal(this.clienteFacade.isLogged$);
  /** Neither a visitor nor a customer yet: the record of a remembered login is on its way. */
  readonly isReconhecendo = toSignal(
    this.clienteFacade.quem$.pipe(map((cliente) => cliente === undefined)),
  );
  readonly cdAtual = toSignal(this.cdFacade.cd$);

  private readonly escolha = signal<Escolha>({});
  /** By postcode, like the answers. */
  private readonly pedidos = new Map<string, Promise<Failure | undefined>>();
  private readonly conferencias = signal<Readonly<Partial<Record<string, Conferencia>>>>({});
  /** Postcodes that are being asked about. */
  private readonly conferindo = signal<readonly string[]>([]);
  /** The centre is being asked whether it takes the cart. */
  readonly isAplicando = signal(false);

  private readonly concluir = new Subject<void>();
  /** The choice holds, or the old one still does: whoever has asked for it may go on. */
  readonly concluida$ = this.concluir.asObservable();

  private readonly formaAtual = computed<FormaEntrega>(() => {
    if (this.isApp && this.isLojaAutonoma()) return TIPO_AUTONOMA;
    return this.isEntrega() ? TIPO_ENTREGA : TIPO_RETIRADA;
  });
  /** No centre has pickup. */
  readonly semRetirada = computed(
    () => this.cdsStatus() === LoadStatus.SUCCESS && !this.cdsRetirada().length,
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
    if (this.isLogged()) return this.doCliente();
    return [this.endereco() ?? this.enderecoAtual()].filter((endereco) => !!endereco);
  });
  private readonly conferencia = computed(() => this.conferencias()[this.endereco()?.cep ?? '']);
  /** Those that deliver to the marked address. */
  readonly cdsEntrega = computed(() => this.conferencia()?.cds ?? []);
  readonly isConferindo = computed(() => this.conferindo().includes(this.endereco()?.cep ?? ''));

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
    const falha = await this.conferir(endereco.cep);
    // Another one has been picked meanwhile.
    if (this.destroyRef.destroyed || !isMesmoEndereco(endereco, this.endereco())) return false;
    const { consulta, cds } = this.conferencia() ?? {};
    if (cds?.length) return true;
    const foiEscolhido = !!this.escolha().endereco;
    this.escolha.set({});
    if (falha) this.messages.openErrorMessage(describeFailure(falha), 2);
    else if (foiEscolhido && !consulta?.apenasRetirada)
      await this.dialog.perguntar(CEP_NAO_ATENDIDO);
    else await this.oferecerRetirada();
    return false;
  }

  /**
   * The centre in use doesn't deliver to the address in use: where only one does, it is proposed.
   */
  async conferirLoja() {
    const isAtendido = await this.conferirEndereco();
    const [cd, outro] = this.cdsEntrega();
    if (isAtendido && !outro && cd.id !== this.cdAtual()?.id) this.confirmarSemBotao();
  }

  escolherCd(cd: CentroDistribuicao) {
    if (this.isAplicando()) return;
    this.escolha.update((escolha) => ({ ...escolha, cd }));
    this.confirmarSemBotao();
  }

  /** The visitor's postcode stands in for an address. */
  async informarCep(isObrigatorio = false) {
    const entrega = await this.validarCep.validarCep('', isObrigatorio);
    if (this.destroyRef.destroyed || entrega === undefined) return;
    await this.usarCep();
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
    const escolha = confirmou ? this.completar() : this.escolha();
    const passo = proximoPasso(
      escolha,
      {
        cd,
        forma: this.formaAtual(),
        endereco: this.enderecoAtual() ?? null,
        lojas: this.conferencia()?.cds,
        isLogged: !!this.isLogged(),
        temCompra: !!this.quantidade() || !!this.compra(),
      },
      confirmou,
    );
    if (passo === 'sair') {
      this.escolha.set({});
      this.cdFacade.confirmarCd();
      this.concluir.next();
    } else if (this.carteiraDigital.isPendente) {
      // The purchase may be paid at any moment, and goes where it was made for.
      this.escolha.set({});
      await this.compraService.askFinalizarCompraEmProcesso();
    } else if (passo === 'aplicar' || (await this.perguntar(passo))) {
      await this.aplicar(escolha, cd);
    }
  }

  async lerQrCode() {
    try {
      const text = await this.codeScanner.scanQRCode();
      if (!text) return;
      const cdId = parseInt(new URL(text).pathname.split('/').at(-1) ?? '', 10);
      if (!cdId) this.messages.openErrorMessage('QR Code inválido', 2);
      else if (!this.quantidade() || (await this.dialog.perguntar(CARRINHO_SERA_PERDIDO)) === 'sim')
        this.cdFacade.validarCentroDistribuicaoAutonomo(cdId);
    } catch {
      this.messages.openErrorMessage('Ocorreu um erro ao ler o código, tente novamente.', 1.5);
    }
  }

  /** Where one centre alone delivers, there is nothing to choose. */
  private completar(): Escolha {
    const escolha = this.escolha();
    const [cd, outro] = this.cdsEntrega();
    return escolha.cd || !cd || outro ? escolha : { ...escolha, cd };
  }

  /** A wide window has no button that confirms. */
  private confirmarSemBotao() {
    if (this.layoutUtils.isDesktop()) void this.confirmar();
  }

  /** Gives what went wrong. What is known, or on its way, is not asked for again. */
  private conferir(cep: string): Promise<Failure | undefined> {
    const pedido = this.pedidos.get(cep) ?? this.perguntarQuemEntrega(cep);
    this.pedidos.set(cep, pedido);
    return pedido;
  }

  private async perguntarQuemEntrega(cep: string): Promise<Failure | undefined> {
    this.conferindo.update((outros) => [...outros, cep]);
    try {
      const { consulta, falha } = await this.cepFacade.consultar(cep);
      if (!consulta) throw falha;
      const atendido = consulta.cepAtendido && !consulta.apenasRetirada;
      const cds = atendido ? await this.buscar(cep) : [];
      this.conferencias.update((outras) => ({ ...outras, [cep]: { consulta, cds } }));
      return undefined;
    } catch (falha) {
      this.pedidos.delete(cep);
      return falha as Failure;
    } finally {
      this.conferindo.update((todos) => todos.filter((outro) => outro !== cep));
    }
  }

  private buscar(cep: string): Promise<CentroDistribuicao[]> {
    return firstValueFrom(this.cdFacade.getCentroDistribuicaoEntrega(this.filial()?.id ?? 0, cep));
  }

  /** True: the choice may be applied. */
  private async perguntar(passo: Exclude<Passo, 'aplicar' | 'sair'>) {
    const resposta = await this.dialog.perguntar(PERGUNTAS[passo], { esperarSair: true });
    switch (passo) {
      case 'escolherEndereco':
        return false;
      case 'escolherLoja':
        document.getElementById('cds-entrega')?.scrollIntoView({ behavior: 'smooth' });
        return false;
      case 'escolherLojaRetirada':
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

  /** The centre agrees first: a refused change leaves all as it was. */
  private async aplicar(escolha: Escolha, cdAtual: CentroDistribuicao) {
    const { forma = this.formaAtual(), endereco, cd = cdAtual } = escolha;
    const isMesmaLoja = cd.id === cdAtual.id;
    if (!(await (isMesmaLoja ? this.encerrarCompra() : this.migrar(cdAtual, cd)))) {
      this.recuar();
      return;
    }
    if (endereco && this.isLogged()) {
      this.enderecoFacade.selectEnderecoEntrega(endereco.id);
      this.preferencias.setEnderecoEntrega(endereco);
    } else if (endereco) this.enderecoFacade.setEnderecoCep(endereco);
    const { consulta } = this.conferencias()[endereco?.cep ?? ''] ?? {};
    if (endereco && consulta) this.cepFacade.setConsulta(endereco.cep, consulta);
    this.tipoEntregaFacade.setFormaEntrega(forma === TIPO_ENTREGA);
    this.cdFacade.confirmarCd();
    this.escolha.set({});
    this.concluir.next();
  }

  /** A purchase in progress goes on to its own address, whatever is chosen: it has to end. */
  private async encerrarCompra() {
    if (!this.compra()) return true;
    this.isAplicando.set(true);
    const encerrou = await this.compraFacade.encerrarCompra();
    this.isAplicando.set(false);
    return encerrou;
  }

  /** Why a centre refuses a cart is told where it is asked. */
  private async migrar(cdAtual: CentroDistribuicao, cd: CentroDistribuicao) {
    this.isAplicando.set(true);
    const mudou = await this.cdFacade.migrarCentroDistribuicao(cdAtual.id, cd);
    this.isAplicando.set(false);
    return mudou;
  }

  /** What has been picked stays where it can be confirmed again. */
  private recuar(desistiu = false) {
    if (desistiu || this.layoutUtils.isDesktop()) this.escolha.set({});
  }

  private async oferecerRetirada() {
    const resposta = await this.dialog.perguntar(SEM_ENTREGA, { esperarSair: true });
    if (resposta === 'nao') this.escolherForma(TIPO_RETIRADA);
    if (resposta !== 'sim') return;
    if (this.isLogged()) void this.router.navigateByUrl('/minha-conta/endereco');
    else await this.informarCep();
  }
}

/** All that is known of where a visitor lives. */
function enderecoDoVisitante(cep: string, lugar?: ConsultaCep['endereco']): Endereco {
  const { logradouro = '', bairro = '', cidade = '', sigla = '' } = lugar ?? {};
  const partes = [logradouro, bairro, [cidade, sigla].filter(Boolean).join('/')];
  return {
    id: 1,
    titulo: applyMask(cep, InputMasks.CEP),
    cep,
    logradouro,
    numero: '',
    complemento: '',
    bairro,
    cidade,
    sigla,
    referencia: '',
    principal: true,
    desativado: false,
    endereco_formatado: partes.filter(Boolean).join(' - '),
  };
}
