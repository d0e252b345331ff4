import { computed, linkedSignal, Signal } from '@angular/core';

interface Item {
  readonly id: number;
}

/** Shows one item of a list, and the others when asked to or when one of them has been chosen. */
export class ListaExpansivel<T extends Item> {
  private readonly indice = computed(() => {
    const id = this.escolhido()?.id;
    return this.itens().findIndex((item) => item.id === id);
  });
  readonly expandida = linkedSignal<boolean, boolean>({
    source: () => this.indice() > 0,
    computation: (estaAbaixo, antes) => estaAbaixo || !!antes?.value,
  });
  readonly exibidos = computed(() => {
    if (this.expandida()) return this.itens();
    const primeiro = Math.max(this.indice(), 0);
    return this.itens().slice(primeiro, primeiro + 1);
  });

  /** `nome` says what there is more of. */
  constructor(
    readonly nome: string,
    readonly itens: Signal<readonly T[]>,
    private readonly escolhido: Signal<Item | null | undefined>,
  ) {}

  alternar() {
    this.expandida.update((expandida) => !expandida);
  }
}
