/*
 * Asks for the last answers of a request: the customer's remarks and, for a return, the form of
 * refund. The chosen lines, the reasons and the collection types come in as inputs, while the
 * answers live in a form here. The parent calls save() on this component, which either names a
 * missing field and returns false, or emits both answers through salvarPedido and returns true.
 * The form lasts through a change between exchange and return, and an effect switches its refund
 * control to suit.
 */
import {
  ChangeDetectorRef,
  Component,
  computed,
  effect,
  inject,
  input,
  output,
} from '@angular/core';
import { FormGroup, ReactiveFormsModule, Validators } from '@angular/forms';
import { DataPipe } from '@core/format/data.pipe';
import type { MotivoReposicao } from '@core/records/compra';
import type { TipoEntrega } from '@core/records/entrega';
import { RESSARCIMENTO_OPTIONS } from '@core/text/form-options';
import { FieldComponent } from '@ui/field/field.component';
import { OBRIGATORIO, textControl } from '@ui/form-fields/form-field';
import { MessageService } from '@ui/message/message.service';
import { SelectComponent } from '@ui/select/select.component';
import { SkeletonDirective } from '@ui/skeleton/skeleton.directive';
import { FalhaComponent } from '@widgets/listing/falha.component';
import { CardItemTrocaDevolucaoComponent } from './card-item-troca-devolucao.component';
import type { Carga } from './carga';
import type { Selecao } from './item-troca-devolucao';
import type { Revisao } from './pedido';

/** Shows what goes back and when it is collected, and asks for the customer's words. */
@Component({
  selector: 'orv-motivo-finalizacao',
  imports: [
    CardItemTrocaDevolucaoComponent,
    DataPipe,
    FalhaComponent,
    FieldComponent,
    ReactiveFormsModule,
    SelectComponent,
    SkeletonDirective,
  ],
  templateUrl: './motivo-finalizacao.component.html',
  styleUrls: ['./produtos.scss', './motivo-finalizacao.component.scss'],
  host: { '[class.desktop]': 'isDesktop()' },
})
export class MotivoFinalizacaoComponent {
  private readonly messageService = inject(MessageService);
  private readonly changeDetector = inject(ChangeDetectorRef);

  readonly isDesktop = input(false);
  readonly isDevolucao = input(false);
  readonly produtosTrocaDevolucao = input<Selecao>(new Map());
  readonly motivosReposicao = input<Carga<readonly MotivoReposicao[]>>();
  readonly tiposEntrega = input<Carga<readonly TipoEntrega[]>>();

  readonly salvarPedido = output<Revisao>();
  readonly repetir = output();

  protected readonly OBRIGATORIO = OBRIGATORIO;
  protected readonly RESSARCIMENTO_OPTIONS = RESSARCIMENTO_OPTIONS;
  /**
   * Sorted by product id, so the list does not jump with the order of picking: 9 picked before 4
   * still shows as 4, 9. The spread makes an array of its own, so sorting leaves the Map
   * untouched.
   */
  protected readonly itens = computed(() =>
    [...this.produtosTrocaDevolucao().values()].sort((a, b) => a.produto.id - b.produto.id),
  );
  /** The first slot of each type. */
  protected readonly horarios = computed(() =>
    this.tiposEntrega()?.flatMap(({ horarios_formatados: [horario] }) => horario ?? []),
  );
  protected readonly form = new FormGroup({
    observacoes_do_cliente: textControl(Validators.required),
    tipo_reposicao: textControl(Validators.required),
  });

  constructor() {
    // An exchange gives no money back; what was chosen for a return stays for one.
    effect(() => {
      // A disabled control counts neither in form.invalid nor in form.value, which is what lets an
      // exchange through save() without a form of refund.
      const { tipo_reposicao } = this.form.controls;
      if (this.isDevolucao()) tipo_reposicao.enable();
      else tipo_reposicao.disable();
    });
  }

  /**
   * Ids are compared as strings because the choice is kept as one: id 3 matches '3'. While the
   * reasons are loading, after they failed, or for an unknown id the text is empty.
   */
  protected motivoReposicao(motivo: string) {
    return this.motivosReposicao()?.find(({ id }) => String(id) === motivo)?.descricao ?? '';
  }

  /** Tells whether the values went out. */
  save(): boolean {
    const { observacoes_do_cliente: observacao } = this.form.controls;
    if (this.form.invalid) {
      // With both fields missing the message names the remarks; the form of refund is named once
      // the remarks are filled in.
      const campo = observacao.invalid ? 'Observação' : 'Forma de Ressarcimento';
      this.messageService.openErrorMessage(
        `O campo de ${campo} é obrigatório para realização da solicitação`,
        3,
      );
      this.form.markAllAsTouched();
      // The call comes from the parent and marking controls as touched does not schedule a check
      // by itself, so this view has to ask for one to show the errors.
      this.changeDetector.markForCheck();
      return false;
    }
    // For an exchange the control is disabled and missing from form.value, so '' goes out even if
    // a refund was chosen earlier for a return. Reading the control itself would send that old
    // choice.
    const tipo_reposicao = (this.form.value.tipo_reposicao ?? '') as Revisao['tipo_reposicao'];
    this.salvarPedido.emit({ tipo_reposicao, observacoes_do_cliente: observacao.value });
    return true;
  }
}
