import { computed, inject, Service } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { excedeLimite, freteCobrado, ordenarTipos } from '@core/format/entrega';
import type { TipoEntrega } from '@core/records/entrega';
import { CarrinhoFacade } from '@state/cart/carrinho/carrinho.facade';
import { CompraEmProcessoProviderFacade } from '@state/context/compra-em-processo/compra-em-processo-provider.facade';
import { TipoEntregaFacade } from '@state/delivery/tipo-entrega/tipo-entrega.facade';
import { MessageService } from '@ui/message/message.service';

/** The ways of receiving a purchase, as far as the cart allows them. */
@Service()
export class EscolhaTipoService {
  private readonly facade = inject(TipoEntregaFacade);
  private readonly messages = inject(MessageService);
  private readonly quantidade = toSignal(inject(CarrinhoFacade).qtdItensCarrinho$, {
    initialValue: 0,
  });
  private readonly oferecidos = toSignal(this.facade.tiposEntregas$, { initialValue: [] });
  private readonly isLoading = toSignal(this.facade.loading$);

  readonly selecionado = toSignal(this.facade.tipoEntregaSelecionado$, { initialValue: null });
  private readonly compra = toSignal(inject(CompraEmProcessoProviderFacade).compraEmProcesso$);
  /** What is being paid has a known fee; a purchase that was made without one keeps its type. */
  readonly tipos = computed(() => {
    const atualId = this.compra()?.tipo_entrega.id;
    return ordenarTipos(this.oferecidos()).filter(
      (tipo) => !atualId || tipo.id === atualId || freteCobrado(tipo) !== undefined,
    );
  });
  readonly tiposEntrega = computed(() => this.tipos().filter((tipo) => !tipo.retirada_loja));
  readonly tiposRetirada = computed(() => this.tipos().filter((tipo) => tipo.retirada_loja));
  /** The chosen type turned out to have no slot. */
  readonly isSemHorarios = computed(
    () => !this.isLoading() && this.selecionado()?.horarios_formatados?.length === 0,
  );

  /** Tells where the cart holds too much for the type, which is not chosen then. */
  escolher(tipo: TipoEntrega): boolean {
    const cabe = !excedeLimite(tipo, this.quantidade());
    if (!cabe) {
      this.messages.openErrorMessage(
        'Você excedeu o limite de itens permitidos para esse tipo de entrega.',
        5,
      );
    } else if (tipo.id !== this.selecionado()?.id) {
      // Chosen anew, it would lose its slot.
      this.facade.selectTipoEntrega(tipo.id);
    }
    return cabe;
  }
}
