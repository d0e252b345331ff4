/*
 * Loads the branches as soon as it is created, lets the operator pick one, and finds customers
 * through the facade. Typed text goes through digitar into texto, from which termo is derived.
 * buscar remembers that term and sends it to the facade, whose answer comes back through
 * encontrados. The list is visible while the current term equals the remembered one, and escolher
 * hands the choice to the parent.
 */
import { Component, computed, inject, output, signal, viewChild } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import type { ClienteTelevendas, FilialTelevendas } from '@core/records/atendimento';
import { TelevendasFacade } from '@state/context/televendas/televendas.facade';
import { ButtonComponent } from '@ui/button/button.component';
import { RippleDirective } from '@ui/ripple/ripple.directive';
import { SearchComponent } from '@ui/search/search.component';
import { SelectComponent } from '@ui/select/select.component';
import { SkeletonDirective } from '@ui/skeleton/skeleton.directive';
import { FalhaComponent } from '@widgets/listing/falha.component';
import { formatarBusca, mensagemNaoEncontrado, termoDaBusca } from './busca-de-clientes';

/** Whom the operator buys for; without a customer, somebody who is still to sign up. */
export interface EscolhaDeCliente {
  cliente?: ClienteTelevendas;
  filial?: FilialTelevendas;
}

/** The operator chooses a branch and finds the customer who is calling. */
@Component({
  selector: 'orv-selecionar-cliente-televendas',
  imports: [
    ButtonComponent,
    FalhaComponent,
    RippleDirective,
    SearchComponent,
    SelectComponent,
    SkeletonDirective,
  ],
  templateUrl: './selecionar-cliente-televendas.component.html',
  styleUrl: './selecionar-cliente-televendas.component.scss',
})
export class SelecionarClienteTelevendasComponent {
  private readonly facade = inject(TelevendasFacade);
  private readonly search = viewChild(SearchComponent);

  readonly itemSelected = output<EscolhaDeCliente>();

  private readonly data = toSignal(this.facade.filiaisTelevendas$);
  private readonly encontrados = toSignal(this.facade.clientesTelevenda$);
  protected readonly hasError = toSignal(this.facade.hasError$);
  private readonly filiais = computed(() => this.data()?.filiais);
  /**
   * Stays undefined until the facade has delivered the branches; a branch without a name gets an
   * empty label.
   */
  protected readonly filiaisOptions = computed(() =>
    this.filiais()?.map(({ id, nome }) => ({ value: id, text: nome ?? '' })),
  );
  private readonly filialId = signal<unknown>(undefined);
  protected readonly filial = computed(() =>
    this.filiais()?.find(({ id }) => id === this.filialId()),
  );

  protected readonly texto = signal('');
  /** What has been searched for last; its answer counts for no other text. */
  private readonly buscado = signal('');
  private readonly termo = computed(() => termoDaBusca(this.texto()));
  /** Undefined until they are known. */
  protected readonly clientes = computed(() => {
    // Without a usable term no answer is pending, hence an empty list and not undefined.
    if (!this.termo()) return [];
    return this.termo() === this.buscado() ? this.encontrados() : undefined;
  });
  /**
   * Three cases: a usable term gives the not-found text, text too short for one gives the hint,
   * and an empty field gives no message.
   */
  protected readonly mensagem = computed(() => {
    if (this.termo()) return mensagemNaoEncontrado(this.texto());
    return this.texto() ? 'Mínimo de 3 caracteres para a busca' : '';
  });

  constructor() {
    this.getFiliais();
  }

  protected getFiliais() {
    this.facade.getFiliaisTelevendas();
  }

  protected selectedFilial(id: unknown) {
    this.filialId.set(id);
    // Taking the branch back also empties the search field.
    if (id === undefined) this.limpar();
  }

  protected digitar(texto: string) {
    const formatado = formatarBusca(texto);
    this.texto.set(formatado);
    // Text that formatting leaves unchanged is already what the field shows, so nothing is written
    // back into it.
    if (formatado === texto) return;
    // The field itself knows only what was typed.
    const search = this.search();
    search?.value.set(formatado);
    const input = search?.input()?.nativeElement;
    if (input) input.value = formatado;
  }

  protected buscar() {
    const termo = this.termo();
    if (!termo) return;
    // Set before the request goes out, so that even an immediate answer is matched with this term.
    this.buscado.set(termo);
    this.facade.getClienteTelevendas(termo);
  }

  protected limpar() {
    this.search()?.clear();
  }

  protected escolher(cliente?: ClienteTelevendas) {
    // Called without a customer, this still emits the branch, which is undefined when none is
    // selected.
    this.itemSelected.emit({ cliente, filial: this.filial() });
  }
}
