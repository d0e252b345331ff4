/*
 * Holds what one product page shows: the details, the combo offer and the reviews, each fetched by
 * its own effect and merged into a single state through guardar. The effects are built by pedidos,
 * which joins the latest product id with the selected centre and bucket and repeats the request
 * when either changes. A failure of the details is passed on and may take the customer off the
 * page, while failures of the combo and the reviews end quietly. Sending a review goes another
 * way: it reports through messages and a boolean and doesn't touch the state.
 */
import { inject, Service } from '@angular/core';
import { Router } from '@angular/router';
import { Failure, semResposta } from '@core/failures/failure';
import { PageView } from '@core/navigation/page-view';
import type {
  Avaliacao,
  Banner,
  Combo,
  ProdutoComentario,
  ProdutoDetalhes,
  ProdutoDetalhesResposta,
} from '@core/records/produto';
import { ProdutoApiService } from '@services/store/produto-api.service';
import { ProdutoWsService } from '@services/ws/produto-ws.service';
import { LoadStatus, pending } from '@state/base/load-status';
import type { Centro } from '@state/context/centro-distribuicao/centro-selecionado';
import { MessageService } from '@ui/message/message.service';
import {
  catchError,
  combineLatestWith,
  EMPTY,
  firstValueFrom,
  map,
  Observable,
  of,
  switchMap,
  tap,
  throwError,
} from 'rxjs';
import { IndisponivelService, PRODUTO_INDISPONIVEL } from './indisponivel.service';
import { ListagemStore } from './listagem.store';

interface PaginaProduto {
  detalhes: ProdutoDetalhes | null;
  /** The combo offer to which the product belongs; undefined until that is known. */
  combo?: Combo | null;
  /** Null when nobody has reviewed the product; undefined until that is known. */
  avaliacao?: Avaliacao | null;
}

/**
 * Combo and review are left out on purpose of the type: reading them gives undefined, which stands
 * for not known yet. guardar copies this object and doesn't write into it, so it can be reused.
 */
const VAZIA: PaginaProduto = { detalhes: null };

/** The one product that a page shows. The status is that of its details. */
@Service({ autoProvided: false })
export class ProdutoDetalhesStore extends ListagemStore<PaginaProduto> {
  private readonly api = inject(ProdutoApiService);
  private readonly ws = inject(ProdutoWsService);
  private readonly router = inject(Router);
  private readonly messageService = inject(MessageService);
  private readonly indisponivel = inject(IndisponivelService);
  /**
   * Without a PageView there is no visibility to wait for, and sairDaPagina acts at once.
   */
  private readonly pageView = inject(PageView, { optional: true });

  readonly detalhes$ = this.select(({ data }) => data.detalhes);
  readonly combo$ = this.select(({ data }) => data.combo);
  readonly avaliacao$ = this.select(({ data }) => data.avaliacao);

  readonly getDetalhes = this.pedidos((centro, produtoId, bucket) =>
    this.pedir(
      centro,
      (centro) =>
        this.api
          .getDetalhes(...centro, produtoId)
          .pipe(catchError((failure: Failure) => this.sairDaPagina(failure))),
      ({ data }) => {
        // The details go in before the status changes, so whoever reacts to SUCCESS finds them
        // there.
        this.guardar({ detalhes: this.comSlides(data, bucket) });
        this.updateStatus(LoadStatus.SUCCESS);
      },
      !!this.get().data.detalhes,
    ),
  );

  /**
   * The failure is turned into null before the tap, so that it is stored as well and the combo
   * doesn't stay undefined. Catching it inside the inner request also keeps the effect alive for
   * the next product.
   */
  readonly getCombo = this.pedidos((centro, produtoId, bucket) =>
    this.api.getCombo(...centro, produtoId).pipe(
      map(({ data }) => (data?.produtos ? this.buckets.addBucketCombo(data, bucket) : null)),
      catchError(() => of(null)),
      tap((combo) => this.guardar({ combo })),
    ),
  );

  /**
   * A failure stores nothing here, because null would claim that nobody has reviewed the product.
   */
  readonly getAvaliacao = this.pedidos(([filialId], produtoId) =>
    this.api.getAvaliacoes(filialId, produtoId).pipe(
      tap(({ data }) => this.guardar({ avaliacao: data })),
      catchError(() => EMPTY),
    ),
  );

  constructor() {
    super(VAZIA);
  }

  /** Answers whether the branch has taken the review. It shows once it has been approved. */
  async addAvaliacao(avaliacao: ProdutoComentario): Promise<boolean> {
    // A failed request and one that ends without a value both reject, and become null. The caller
    // then gets false, and no message is opened here.
    const resposta = await firstValueFrom(this.ws.addAvaliacao(avaliacao)).catch(() => null);
    if (!resposta) return false;
    const { produtoComentario, message } = resposta;
    // The id decides, not the text: an empty `produtoComentario` with the message 'Já avaliado' is
    // a refusal that shows that message.
    const isAceita = !!produtoComentario?.id;
    if (isAceita) {
      const text = message || 'Comentário cadastrado com sucesso';
      this.messageService.openSuccessMessage(text, 1.5);
    } else {
      this.messageService.openErrorMessage(message || 'Erro ao cadastrar comentário', 1.5);
    }
    return isAceita;
  }

  /**
   * Replaces the state as a whole, so the combo and reviews of the former product go together with
   * its details.
   */
  protected esvaziar() {
    this.setState(pending(VAZIA));
  }

  /** The latest product counts; it is asked for again when another centre is selected. */
  private pedidos(
    request: (centro: Centro, produtoId: number, bucket: string) => Observable<unknown>,
  ) {
    // Nothing is asked until both a product and a context have arrived. switchMap drops the
    // request under way, so a late answer for product 1 can't overwrite product 2; without a
    // centre, EMPTY cancels it and asks nothing.
    return this.effect<{ produtoId: number }>((chamadas$) =>
      chamadas$.pipe(
        combineLatestWith(this.contexto$),
        switchMap(([{ produtoId }, [centro, bucket]]) =>
          centro ? request(centro, produtoId, bucket) : EMPTY,
        ),
      ),
    );
  }

  private guardar(parte: Partial<PaginaProduto>) {
    this.mudar(({ data }) => ({ data: { ...data, ...parte } }));
  }

  /**
   * The branch doesn't have the product. A page beneath another one is left when the customer comes
   * back to it.
   */
  private sairDaPagina(failure: Failure): Observable<never> {
    // No answer says nothing about the product, so the failure goes on and the customer stays
    // where a retry is possible.
    if (semResposta(failure)) return throwError(() => failure);
    const failure$ = of(failure);
    // The failure is thrown on after the wait, so a page out of view also learns of its error when
    // it is back in view.
    return (this.pageView ? failure$.pipe(this.pageView.whenInView()) : failure$).pipe(
      tap(() => {
        // The address is read after the wait, as the customer may have moved on meanwhile.
        // '/produto/1' splits into '', 'produto' and '1', so index 1 is the first segment; for
        // '/lista' it is 'lista' and nobody is sent away.
        if (this.router.url.split(/[/?#]/)[1] !== 'produto') return;
        this.indisponivel.sair(failure, PRODUTO_INDISPONIVEL);
      }),
      switchMap(() => throwError(() => failure)),
    );
  }

  /**
   * Turns the answer into what the page shows. The spread comes first so that the mapped fields
   * replace the raw ones. Image names are completed with the bucket, whereas video addresses are
   * used as they come.
   */
  private comSlides(resposta: ProdutoDetalhesResposta, bucket: string): ProdutoDetalhes {
    const { produto, imagens, videos, familia } = resposta;
    return {
      ...resposta,
      produto: this.mapProdutos(
        { ...produto, disponivel: produto.disponivel || !!produto.produto_disponivel },
        bucket,
      ),
      familia: familia
        .filter(({ produto_id }) => produto_id !== produto.produto_id)
        .map((parente) => this.mapProdutos(parente, bucket)),
      imagens: imagens.map(({ id, filename }) =>
        slide(id, `${bucket}/250x250/${filename}`, produto.descricao, false),
      ),
      videos: videos.map(({ id, url, descricao }) => slide(id, url, descricao, true)),
    };
  }
}

/**
 * Gives photos and videos the same Banner shape, with neutral values for the fields they don't
 * use; `is_video` tells them apart.
 */
const slide = (id: number, src: string, description: string, is_video: boolean): Banner => ({
  id,
  src,
  description,
  details: { is_video },
  seconds: 0,
  nova_janela: false,
  model: '',
});
