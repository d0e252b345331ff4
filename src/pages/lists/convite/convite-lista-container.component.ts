/*
 * Presents an invitation to a shared list and lets the customer join it. Each entry reported by
 * PageView looks the list up by its slug; the first press then joins, and a press after that opens
 * the list. Both requests go through quietly, and their failures are handled here: one without an
 * answer leaves the invitation open, while an answered one settles it. Whenever it is settled,
 * concluido is emitted before any navigation, so that a host can close what it has opened.
 */
import {
  Component,
  computed,
  DestroyRef,
  inject,
  input,
  OnInit,
  output,
  signal,
} from '@angular/core';
import { ActivatedRoute, Router } from '@angular/router';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { describeFailure, Failure, getFailureMessage, semResposta } from '@core/failures/failure';
import { LayoutUtilsService } from '@core/layout/layout-utils.service';
import { PageView } from '@core/navigation/page-view';
import type { Lista } from '@core/records/lista';
import { IsApp } from '@core/settings/tokens';
import { quietly } from '@services/clients/http-error.interceptor';
import { CodigoCompartilhamentoService } from '@state/context/cliente/codigo-compartilhamento.service';
import { FilialFacade } from '@state/context/filial/filial.facade';
import { ListaFacade } from '@state/lists/lista/lista.facade';
import { ButtonComponent } from '@ui/button/button.component';
import { MessageService } from '@ui/message/message.service';
import { ScreenTitleComponent } from '@ui/screen-title/screen-title.component';
import { BaseSkeletonComponent } from '@ui/skeleton/base-skeleton.component';
import { SkeletonDirective } from '@ui/skeleton/skeleton.directive';
import { FalhaComponent } from '@widgets/listing/falha.component';
import { finalize, switchMap, take } from 'rxjs';

/**
 * Compared with the whole message of a failure, so other wording or punctuation from the sender
 * would make it an ordinary error.
 */
const JA_PARTICIPA = 'Cliente já cadastrado.';

/** Who invites the customer to which list, and the way into it. */
@Component({
  selector: 'orv-convite-lista-container',
  imports: [
    BaseSkeletonComponent,
    ButtonComponent,
    FalhaComponent,
    ScreenTitleComponent,
    SkeletonDirective,
  ],
  templateUrl: './convite-lista-container.component.html',
  styleUrl: './convite-lista-container.component.scss',
  providers: [PageView],
})
export class ConviteListaContainerComponent implements OnInit {
  private readonly router = inject(Router);
  private readonly route = inject(ActivatedRoute);
  private readonly listaFacade = inject(ListaFacade);
  /**
   * Limited to one value because the requests hang on it by switchMap: without the limit, a later
   * change of branch would send the joining again.
   */
  private readonly filialId$ = inject(FilialFacade).filialId$.pipe(take(1));
  private readonly codigoCompartilhamento = inject(CodigoCompartilhamentoService);
  private readonly messageService = inject(MessageService);
  private readonly layoutUtils = inject(LayoutUtilsService);

  private readonly pageView = inject(PageView);
  private readonly destroyRef = inject(DestroyRef);

  /** Unless given, the one of the address. */
  readonly slug = input('');
  /** Nothing is left to be asked. */
  readonly concluido = output();

  protected readonly isApp = inject(IsApp);
  protected readonly isDesktop = computed(() => this.layoutUtils.isDesktop());
  /**
   * Null until a lookup succeeds. A failed repeat leaves the earlier list in place, since only
   * success writes here.
   */
  protected readonly lista = signal<Pick<Lista, 'id' | 'nome' | 'slug' | 'cliente'> | null>(null);
  protected readonly falhou = signal(false);
  protected readonly enviando = signal(false);
  protected readonly estaParticipando = signal(false);

  /**
   * The subscription waits for ngOnInit because the slug input has no bound value yet in the
   * constructor.
   */
  ngOnInit() {
    this.pageView
      .entries$()
      .pipe(takeUntilDestroyed(this.destroyRef))
      .subscribe(() => this.buscar());
  }

  protected buscar() {
    this.falhou.set(false);
    // The input wins when the component is opened with a slug; as a routed page it gets none and
    // reads the address.
    const slug = this.slug() || this.route.snapshot.params['slug'];
    this.filialId$
      .pipe(switchMap((id) => this.listaFacade.getListaPerSlug(id, slug).pipe(quietly)))
      .subscribe({
        next: (lista) => this.lista.set(lista),
        error: (failure: Failure) => {
          // Only a failure without an answer is worth another try, so it alone raises the flag; an
          // answered one is final.
          if (semResposta(failure)) this.falhou.set(true);
          else this.recusar(failure);
        },
      });
  }

  /**
   * Membership is looked at first, so that the same button turns from joining into opening.
   * Presses during a running request do nothing, which keeps the joining from being sent twice.
   */
  protected handleConviteClick({ id, slug }: Pick<Lista, 'id' | 'slug'>) {
    if (this.estaParticipando()) this.acessarLista(id);
    else if (!this.enviando()) this.participarLista(id, slug);
  }

  private participarLista(id: number, slug: string) {
    // Raised before the request and lowered in finalize, which runs after success and failure
    // alike, so the button can't stay blocked.
    this.enviando.set(true);
    this.filialId$
      .pipe(
        switchMap((filialId) => this.listaFacade.participarLista(filialId, { slug }).pipe(quietly)),
        finalize(() => this.enviando.set(false)),
      )
      .subscribe({
        next: () => this.estaParticipando.set(true),
        error: (failure: Failure) => {
          // Somebody who already belongs to the list gets no error: the press simply leads to the
          // list.
          if (getFailureMessage(failure) !== JA_PARTICIPA) {
            this.messageService.openErrorMessage(describeFailure(failure), 2);
          }
          // The invitation stands: nobody has said no.
          if (semResposta(failure)) return;
          this.codigoCompartilhamento.clearCodigo();
          this.acessarLista(id);
        },
      });
  }

  private acessarLista(id: number) {
    this.concluido.emit();
    const listas = this.isApp ? '/minhas-listas' : '/minha-conta/minhas-listas';
    // In the app the invitation is a page of its own and is replaced, so going back doesn't return
    // to it. For id 7 the address is /minhas-listas/detalhes/7 there and
    // /minha-conta/minhas-listas/detalhes/7 in the storefront.
    void this.router.navigateByUrl(`${listas}/detalhes/${id}`, { replaceUrl: this.isApp });
  }

  /** Nobody knows such an invitation. */
  private recusar(failure: Failure) {
    this.messageService.openErrorMessage(
      getFailureMessage(failure) ||
        'Este convite não vale mais. Peça um novo a quem convidou você.',
    );
    this.concluido.emit();
    // Only the app has a page to leave here; in the storefront the home already lies beneath.
    if (this.isApp) void this.router.navigateByUrl('/', { replaceUrl: true });
  }
}
