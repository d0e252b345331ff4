/*
 * Lists the customer's notifications and handles a click on one. Entering the view and the retry
 * button both ask the facade to load, and its observables bring back the items, the loaded flag
 * and the failure flag as signals. A click marks an unread notification as read and, unless it is
 * over, hands the facade a payload in the shape of a push message, with the target's id under a
 * field that depends on the model.
 */
import { Component, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { expiredDueDate } from '@core/format/cupom';
import { LayoutUtilsService } from '@core/layout/layout-utils.service';
import { PageView } from '@core/navigation/page-view';
import type { Notificacao } from '@core/records/atendimento';
import { NotificacaoFacade } from '@state/context/notificacao/notificacao.facade';
import { isNaoLida } from '@state/context/notificacao/notificacao.selectors';
import { ScreenTitleComponent } from '@ui/screen-title/screen-title.component';
import { ListaDaContaComponent } from '../lista-da-conta.component';
import { NotificacaoCardComponent } from './notificacao-card.component';

/** Push messages name what they are about by a field of its own; the list has one for all. */
const CAMPO_DO_ALVO = new Map([
  ['DetalheDoPedido', 'compra'],
  ['ProdutoDetalhe', 'produto'],
  ['Receita', 'receita'],
]);

/** What the branch has told the customer, read anew at each visit. */
@Component({
  selector: 'orv-notificacoes-container',
  imports: [ListaDaContaComponent, NotificacaoCardComponent, ScreenTitleComponent],
  template: `
    <orv-screen-title title="Notificações" leftIcon="icon-arrow_back" [showActions]="true" />
    <orv-lista-da-conta
      textoFalha="Não foi possível carregar as suas notificações."
      textoVazio="Você não possui notificações"
      image="bell.svg"
      alturaDoItem="5.75rem"
      [temItens]="!!notificacoes().length"
      [loaded]="loaded()"
      [falhou]="falhou()"
      (repetirClick)="buscar()"
    >
      @for (notificacao of notificacoes(); track notificacao.id) {
        <li>
          <orv-notificacao-card
            [notificacao]="notificacao"
            [isDesktop]="layoutUtils.isDesktop()"
            (click)="handleClick(notificacao)"
          />
        </li>
      }
    </orv-lista-da-conta>
  `,
  providers: [PageView],
  host: { class: 'orv-page-content', role: 'main' },
})
export class NotificacoesContainerComponent {
  private readonly notificacaoFacade = inject(NotificacaoFacade);
  protected readonly layoutUtils = inject(LayoutUtilsService);

  /**
   * `requireSync` keeps undefined out of the type, but makes toSignal throw if the stream has no
   * value at subscription. The facade's three streams must therefore emit at once.
   */
  protected readonly notificacoes = toSignal(this.notificacaoFacade.notificacoes$, {
    requireSync: true,
  });
  protected readonly loaded = toSignal(this.notificacaoFacade.loaded$, { requireSync: true });
  protected readonly falhou = toSignal(this.notificacaoFacade.hasError$, { requireSync: true });

  constructor() {
    inject(PageView).onEnter(() => this.buscar());
  }

  protected buscar() {
    this.notificacaoFacade.getNotificacoes();
  }

  protected handleClick(notificacao: Notificacao) {
    // Comes before the expiry check and apart from it, so that an expired notification is still
    // marked as read although nothing opens.
    if (isNaoLida(notificacao)) {
      this.notificacaoFacade.registrarNotificacaoVisualizada(notificacao.id);
    }
    if (!expiredDueDate(notificacao.data_final)) this.abrirPagina(notificacao);
  }

  private abrirPagina(notificacao: Notificacao) {
    const { id, model, foreign_key, produto, colecao, oferta } = notificacao;
    // Undefined for a model the map lacks, such as "Produto", whose target travels as an object.
    const campo = CAMPO_DO_ALVO.get(model);
    // The spread comes last so that the id wins over the JSON field of the same name:
    // "ProdutoDetalhe" with `foreign_key` 12 sends `produto: 12`. Without a field the spread adds
    // nothing, and a null id becomes undefined. JSON.stringify leaves an undefined object
    // undefined, and `void` shows that the click does not wait for the result.
    void this.notificacaoFacade.abrirPaginaNotificacao({
      id,
      model,
      produto: JSON.stringify(produto),
      colecao: JSON.stringify(colecao),
      oferta: JSON.stringify(oferta),
      ...(campo && { [campo]: foreign_key ?? undefined }),
    });
  }
}
