/*
 * Groups the slots of the given type by day and prepares their texts for display. Picking and
 * confirming are separate events: the picked slot goes to the parent, comes back as
 * horarioSelecionado, and is then checked against the slots currently on offer. When a reload
 * changes those, the days and the permission to confirm are both computed again.
 */
import { Component, computed, inject, input, output } from '@angular/core';
import { diaDeEntrega, horariosPorDia, horasDeEntrega } from '@core/format/entrega';
import type { Horario, TipoEntrega } from '@core/records/entrega';
import { ImagesPath } from '@core/settings/tokens';
import { validarHorarioSelecionadoDisponivel } from '@state/delivery/tipo-entrega/valida-entrega.service';
import { ButtonComponent } from '@ui/button/button.component';
import { EmptyComponent } from '@ui/empty-state/empty.component';
import { ScreenTitleComponent } from '@ui/screen-title/screen-title.component';
import { SelectableCardComponent } from '@ui/selectable-card/selectable-card.component';
import { FalhaComponent } from '@widgets/listing/falha.component';
import { AlterarHorariosSkeletonComponent } from './alterar-horarios-skeleton.component';

/** The slots of a type, day by day. */
@Component({
  selector: 'orv-alterar-horarios',
  imports: [
    AlterarHorariosSkeletonComponent,
    ButtonComponent,
    EmptyComponent,
    FalhaComponent,
    ScreenTitleComponent,
    SelectableCardComponent,
  ],
  templateUrl: './alterar-horarios.component.html',
  styleUrls: ['../escolha/pagina.scss', './alterar-horarios.component.scss'],
})
export class AlterarHorariosComponent {
  /**
   * Null while no type is known; horarios is then empty, and so is the list handed on for
   * grouping.
   */
  readonly tipoEntrega = input<TipoEntrega | null>(null);
  readonly horarioSelecionado = input<Horario | null>(null);
  readonly isLoading = input(false);
  readonly falhou = input(false);

  readonly horarioChange = output<Horario>();
  /**
   * Carries no slot, because the parent already has it from horarioChange.
   */
  readonly confirmClick = output();
  readonly goBackClick = output();
  readonly repetirClick = output();

  /**
   * The injected path must bring its own trailing slash.
   */
  protected readonly imagemVazio = `${inject(ImagesPath)}shopping-bag.svg`;
  /**
   * The source for both the days and the check before confirming, so the two can't disagree about
   * what is on offer.
   */
  protected readonly horarios = computed(() => this.tipoEntrega()?.horarios_formatados ?? []);
  /**
   * Each slot stays beside its formatted hours, so that the record itself, not the text, is at
   * hand for horarioChange.
   */
  protected readonly dias = computed(() =>
    horariosPorDia(this.horarios()).map(({ data, horarios }) => ({
      dia: diaDeEntrega(data),
      horarios: horarios.map((horario) => ({ horario, horas: horasDeEntrega(horario) })),
    })),
  );
  /** The chosen slot may have gone meanwhile. */
  protected readonly podeConfirmar = computed(() =>
    validarHorarioSelecionadoDisponivel(this.horarios(), this.horarioSelecionado()),
  );
}
