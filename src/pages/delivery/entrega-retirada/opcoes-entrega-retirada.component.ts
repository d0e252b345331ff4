import { NgTemplateOutlet } from '@angular/common';
import { Component, computed, inject, input } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { Router } from '@angular/router';
import { diaDeEntrega, horasDeEntrega } from '@core/format/entrega';
import type { TipoEntrega } from '@core/records/entrega';
import { EnderecoFacade } from '@state/delivery/endereco/endereco.facade';
import { TipoEntregaFacade } from '@state/delivery/tipo-entrega/tipo-entrega.facade';
import { SelectItemEvent } from '@ui/select/select-item-event';
import { SelectComponent } from '@ui/select/select.component';
import { FalhaComponent } from '@widgets/listing/falha.component';
import { CardTipoEntregaComponent } from '../escolha/card-tipo-entrega.component';
import { EscolhaEntregaService } from '../escolha/escolha-entrega.service';
import { EscolhaTipoService } from '../escolha/escolha-tipo.service';
import { ListaEnderecosComponent } from '../escolha/lista-enderecos.component';
import { ListaExpansivel } from '../escolha/lista-expansivel';
import { ListaLojasComponent } from '../escolha/lista-lojas.component';

/** Where to or where from, then how and when: all that one form of delivery asks, one below another. */
@Component({
  selector: 'orv-opcoes-entrega-retirada',
  imports: [
    CardTipoEntregaComponent,
    FalhaComponent,
    ListaEnderecosComponent,
    ListaLojasComponent,
    NgTemplateOutlet,
    SelectComponent,
  ],
  templateUrl: './opcoes-entrega-retirada.component.html',
  styleUrl: './opcoes-entrega-retirada.component.scss',
})
export class OpcoesEntregaRetiradaComponent {
  private readonly router = inject(Router);
  private readonly facade = inject(TipoEntregaFacade);
  protected readonly escolha = inject(EscolhaEntregaService);
  protected readonly escolhaTipo = inject(EscolhaTipoService);

  /** Home delivery; otherwise pickup. */
  readonly isEntrega = input(true);

  private readonly horarioSelecionado = toSignal(this.facade.horarioSelecionado$);
  protected readonly tiposFalharam = toSignal(this.facade.error$);
  /** Types are offered for what holds, not for what has only been picked. */
  private readonly vale = toSignal(this.facade.isEntrega$);
  private readonly enderecoEntrega = toSignal(inject(EnderecoFacade).enderecoEntrega$);
  protected readonly exibirTipos = computed(
    () => this.vale() === this.isEntrega() && !!this.enderecoEntrega(),
  );

  protected readonly enderecos = new ListaExpansivel(
    'endereços salvos',
    this.escolha.enderecos,
    this.escolha.endereco,
  );
  protected readonly lojas = new ListaExpansivel(
    'lojas',
    computed(() => (this.isEntrega() ? this.escolha.cdsEntrega() : this.escolha.cdsRetirada())),
    this.escolha.cd,
  );
  protected readonly tipos = new ListaExpansivel(
    'entregas',
    computed(() =>
      this.isEntrega() ? this.escolhaTipo.tiposEntrega() : this.escolhaTipo.tiposRetirada(),
    ),
    this.escolhaTipo.selecionado,
  );
  protected readonly horarios = computed(() =>
    (this.escolhaTipo.selecionado()?.horarios_formatados ?? []).map((horario) => ({
      value: horario.key,
      text: `${diaDeEntrega(horario.date)} - ${horasDeEntrega(horario).join(' ')}`,
    })),
  );
  protected readonly horario = computed(() => this.horarioSelecionado()?.key);

  protected novoEndereco() {
    if (!this.escolha.isLogged()) void this.escolha.informarCep();
    else {
      void this.router.navigate(['/entrega-retirada/endereco/novo'], {
        queryParamsHandling: 'merge',
      });
    }
  }

  /** A second press takes the choice back. */
  protected escolherTipo(tipo: TipoEntrega) {
    const isEscolhido = tipo.id === this.escolhaTipo.selecionado()?.id;
    if (isEscolhido || !this.escolhaTipo.escolher(tipo)) this.facade.selectTipoEntrega(null);
  }

  protected escolherHorario({ value }: SelectItemEvent) {
    if (value === this.horario()) return;
    const horarios = this.escolhaTipo.selecionado()?.horarios_formatados ?? [];
    this.facade.selectHorarioTipoEntrega(horarios.find(({ key }) => key === value) ?? null);
  }

  protected recarregarTipos() {
    this.facade.getTiposEntregasEndereco();
  }
}
