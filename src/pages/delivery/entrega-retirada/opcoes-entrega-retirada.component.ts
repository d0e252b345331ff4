/*
 * Offers, for one form of delivery, the addresses or centres, then the types, then the time slots.
 * An input decides between home delivery and pickup, and with it which centres and types are
 * listed. Places come from the choice services, while the selected type and slot are written
 * through the facade and come back as signals. Two instances may be alive at once over that same
 * state, which is why each has to check whether its own form is the one that holds.
 */
import { NgTemplateOutlet } from '@angular/common';
import { Component, computed, ElementRef, inject, input } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { diaDeEntrega, horasDeEntrega } from '@core/format/entrega';
import type { TipoEntrega } from '@core/records/entrega';
import { EnderecoFacade } from '@state/delivery/endereco/endereco.facade';
import { TipoEntregaFacade } from '@state/delivery/tipo-entrega/tipo-entrega.facade';
import { SelectItemEvent } from '@ui/select/select-item-event';
import { SelectComponent } from '@ui/select/select.component';
import { BaseSkeletonComponent } from '@ui/skeleton/base-skeleton.component';
import { FalhaComponent } from '@widgets/listing/falha.component';
import { CardTipoEntregaComponent } from '../escolha/card-tipo-entrega.component';
import { CdsRetiradaService } from '../escolha/cds-retirada.service';
import { EscolhaEntregaService } from '../escolha/escolha-entrega.service';
import { EscolhaTipoService } from '../escolha/escolha-tipo.service';
import { ListaEnderecosComponent } from '../escolha/lista-enderecos.component';
import { ListaExpansivel } from '../escolha/lista-expansivel';
import { ListaCdsComponent } from '../escolha/lista-cds.component';

/** Where to or where from, then how and when: all that one form of delivery asks, one below another. */
@Component({
  selector: 'orv-opcoes-entrega-retirada',
  imports: [
    BaseSkeletonComponent,
    CardTipoEntregaComponent,
    FalhaComponent,
    ListaEnderecosComponent,
    ListaCdsComponent,
    NgTemplateOutlet,
    SelectComponent,
  ],
  templateUrl: './opcoes-entrega-retirada.component.html',
  styleUrl: './opcoes-entrega-retirada.component.scss',
})
export class OpcoesEntregaRetiradaComponent {
  private readonly facade = inject(TipoEntregaFacade);
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef);
  private readonly retirada = inject(CdsRetiradaService);
  protected readonly escolha = inject(EscolhaEntregaService);
  protected readonly escolhaTipo = inject(EscolhaTipoService);

  /** Home delivery; otherwise pickup. */
  readonly isEntrega = input(true);

  private readonly horarioSelecionado = toSignal(this.facade.horarioSelecionado$);
  protected readonly tiposLidos = toSignal(this.facade.loaded$);
  protected readonly tiposFalharam = toSignal(this.facade.hasError$);
  /** Types are offered for what holds, not for what has only been picked. */
  private readonly vale = toSignal(this.facade.isEntrega$);
  private readonly enderecoFacade = inject(EnderecoFacade);
  private readonly enderecoEntrega = toSignal(this.enderecoFacade.enderecoEntrega$);
  protected readonly semEndereco = toSignal(this.enderecoFacade.semEndereco$);
  /**
   * Three things have to be true: nothing is pending, the form that holds is this instance's own,
   * and there is an address in use. With pickup in force, the instance for home delivery compares
   * false with true and shows no types. Until the facade has spoken the form is undefined and
   * matches neither.
   */
  protected readonly exibirTipos = computed(
    () =>
      !this.escolha.isPendente() && this.vale() === this.isEntrega() && !!this.enderecoEntrega(),
  );

  protected readonly enderecos = new ListaExpansivel(
    'endereços salvos',
    this.escolha.enderecos,
    this.escolha.endereco,
  );
  /**
   * Read inside computed, so the list follows the input as well as whichever service supplies the
   * centres.
   */
  protected readonly cds = new ListaExpansivel(
    'lojas',
    computed(() => (this.isEntrega() ? this.escolha.cdsEntrega() : this.retirada.cds())),
    this.escolha.cd,
  );
  protected readonly tipos = new ListaExpansivel(
    'entregas',
    computed(() =>
      this.isEntrega() ? this.escolhaTipo.tiposEntrega() : this.escolhaTipo.tiposRetirada(),
    ),
    this.escolhaTipo.selecionado,
  );
  /**
   * The key is what the select gives back, and escolherHorario finds the slot again by it. Without
   * a selected type the list is empty.
   */
  protected readonly horarios = computed(() =>
    (this.escolhaTipo.selecionado()?.horarios_formatados ?? []).map((horario) => ({
      value: horario.key,
      text: `${diaDeEntrega(horario.date)} - ${horasDeEntrega(horario).join(' ')}`,
    })),
  );
  protected readonly horario = computed(() => this.horarioSelecionado()?.key);

  /** A second press takes the choice back. */
  protected escolherTipo(tipo: TipoEntrega) {
    // Compared by id, since a reload may bring the same type as another object. With type 5
    // selected, pressing 5 skips escolher and clears the selection without scrolling. Pressing 8
    // ends at escolher if that accepts it; if not, the selection is cleared and the page scrolls
    // to the top.
    const isEscolhido = tipo.id === this.escolhaTipo.selecionado()?.id;
    if (!isEscolhido && this.escolhaTipo.escolher(tipo)) return;
    this.facade.selectTipoEntrega(null);
    // What has become of the choice stands above, and so does what else could be chosen.
    if (!isEscolhido) this.page()?.scrollTo({ top: 0, behavior: 'smooth' });
  }

  protected escolherHorario({ value }: SelectItemEvent) {
    // The slot that is already selected is not written again.
    if (value === this.horario()) return;
    const horarios = this.escolhaTipo.selecionado()?.horarios_formatados ?? [];
    // A key that no slot of the selected type carries clears the slot instead of keeping an old
    // one.
    this.facade.selectHorarioTipoEntrega(horarios.find(({ key }) => key === value) ?? null);
  }

  protected recarregarTipos() {
    this.facade.getTiposEntregasEndereco();
  }

  /**
   * The nearest ancestor with this class is the one that scrolls. It can be null, hence the
   * optional call above.
   */
  private page() {
    return this.host.nativeElement.closest('.orv-page-content');
  }
}
