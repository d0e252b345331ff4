import { Pipe, PipeTransform } from '@angular/core';

/** Tells in how many days an exchange or a return can be asked for. */
@Pipe({ name: 'TextoTrocaDevolucaoPipe' })
export class TextoTrocaDevolucaoPipe implements PipeTransform {
  transform({ prazoTroca, prazoDevolucao }: { prazoTroca: number; prazoDevolucao: number }) {
    return prazoTroca === prazoDevolucao
      ? `Só é possível realizar trocas/devoluções para compras feitas nos últimos ${prazoTroca} dias.`
      : `Só é possível realizar trocas para compras feitas nos últimos ${prazoTroca} dias e devoluções para compras feitas nos últimos ${prazoDevolucao} dias.`;
  }
}
