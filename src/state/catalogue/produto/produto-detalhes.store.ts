import { inject, Service } from '@angular/core';
import { Router } from '@angular/router';
import { Failure, getFailureMessage } from '@core/failures/failure';
import { PageView } from '@core/navigation/page-view';
import type {
  Avaliacao,
  Banner,
  Combo,
  ProdutoComentario,
  ProdutoDetalhes,
  ProdutoDetalhesResposta,
} from '@core/records/produto';
import { tapResponse } from '@ngrx/operators';
import { ProdutoApiService } from '@services/store/produto-api.service';
import { ProdutoWsService } from '@services/ws/produto-ws.service';
import { LoadStatus, pending } from '@state/base/load-status';
import type { Loja } from '@state/context/centro-distribuicao/loja-selecionada';
import { MessageService } from '@ui/message/message.service';
import { catchError, combineLatestWith, Observable, of, switchMap, tap, throwError } from 'rxjs';
import { IndisponivelService } from './indisponivel.service';
import { ListagemStore } from './listagem.store';

interface PaginaProduto {
  detalhes: ProdutoDetalhes | null;
  /** The combo offer to which the product belongs. */
  combo: Combo | null;
  avaliacao: Avaliacao | null;
}

const VAZIA: PaginaProduto = { detalhes: null, combo: null, avaliacao: null };

/** The one product that a page shows. */
@Service({ autoProvided: false })
export class ProdutoDetalhesStore extends ListagemStore<PaginaProduto> {
  private readonly api = inject(ProdutoApiService);
  private readonly ws = inject(ProdutoWsService);
  private readonly router = inject(Router);
  private readonly messageService = inject(MessageService);
  private readonly indisponivel = inject(IndisponivelService);
  private readonly pageView = inject(PageView, { optional: true });

  readonly detalhes$ = this.select(({ data }) => data.detalhes);
  readonly combo$ = this.select(({ data }) => data.combo);
  readonly avaliacao$ = this.select(({ data }) => data.avaliacao);

  readonly getDetalhes = this.load(
    (loja, produtoId) =>
      this.api
        .getDetalhes(...loja, produtoId)
        .pipe(catchError((failure: Failure) => this.sairDaPagina(failure))),
    ({ data }, bucket) => ({ detalhes: this.comSlides(data, bucket) }),
  );

  readonly getCombo = this.load(
    (loja, produtoId) => this.api.getCombo(...loja, produtoId),
    ({ data }, bucket) => ({
      combo: data?.produtos ? this.buckets.addBucketCombo(data, bucket) : null,
    }),
  );

  readonly getAvaliacao = this.load(
    ([filialId], produtoId) => this.api.getAvaliacoes(filialId, produtoId),
    ({ data }) => ({ avaliacao: data }),
  );

  /** The review shows once the store has approved it. */
  readonly addAvaliacao = this.effect<ProdutoComentario>((avaliacoes$) =>
    avaliacoes$.pipe(
      tap(() => this.updateStatus(LoadStatus.LOADING)),
      switchMap((avaliacao) =>
        this.ws.addAvaliacao(avaliacao).pipe(
          tapResponse({
            next: ({ produtoComentario, message }) => {
              if (produtoComentario?.id) {
                const text = message || 'Comentário cadastrado com sucesso';
                this.messageService.openSuccessMessage(text, 1.5);
              } else {
                this.messageService.openErrorMessage(
                  message || 'Erro ao cadastrar comentário',
                  1.5,
                );
              }
              this.updateStatus(LoadStatus.SUCCESS);
            },
            error: (failure: Failure) => this.updateError(getFailureMessage(failure)),
          }),
        ),
      ),
    ),
  );

  constructor() {
    super(VAZIA);
  }

  /** Before another product is asked for. */
  resetDetalhes() {
    this.mudar(({ data }) => ({ data: { ...data, detalhes: null } }));
  }

  protected esvaziar() {
    this.setState(pending(VAZIA));
  }

  private load<R>(
    request: (loja: Loja, produtoId: number) => Observable<R>,
    ler: (resposta: R, bucket: string) => Partial<PaginaProduto>,
  ) {
    return this.effect<{ produtoId: number }>((chamadas$) =>
      chamadas$.pipe(
        combineLatestWith(this.contexto$),
        switchMap(([{ produtoId }, [loja, bucket]]) =>
          this.pedir(
            loja,
            (loja) => request(loja, produtoId),
            (resposta) =>
              this.mudar(({ data }) => ({
                data: { ...data, ...ler(resposta, bucket) },
                status: LoadStatus.SUCCESS,
              })),
          ),
        ),
      ),
    );
  }

  /** A page beneath another one is left when the customer comes back to it. */
  private sairDaPagina(failure: Failure): Observable<never> {
    const failure$ = of(failure);
    return (this.pageView ? failure$.pipe(this.pageView.whenInView()) : failure$).pipe(
      tap(() => {
        if (!this.router.url.includes('produto')) return;
        this.indisponivel.sair(failure, {
          title: 'Produto Indisponível',
          subTitle: 'Infelizmente este produto não está disponível na Loja selecionada',
        });
      }),
      switchMap(() => throwError(() => failure)),
    );
  }

  private comSlides(resposta: ProdutoDetalhesResposta, bucket: string): ProdutoDetalhes {
    const { produto, imagens, videos, familia } = resposta;
    return {
      ...resposta,
      produto: this.mapProdutos(produto, bucket),
      familia: (familia ?? [])
        .filter(({ produto_id }) => produto_id !== produto.produto_id)
        .map((parente) => this.mapProdutos(parente, bucket)),
      imagens: imagens?.map(({ id, filename }) =>
        slide(id, `${bucket}/250x250/${filename}`, produto.descricao, false),
      ),
      videos: videos?.map(({ id, url, descricao }) => slide(id, url || '', descricao || '', true)),
    };
  }
}

const slide = (id: number, src: string, description: string, is_video: boolean): Banner => ({
  id,
  src,
  description,
  details: { is_video },
  seconds: 0,
  nova_janela: false,
  model: '',
});
