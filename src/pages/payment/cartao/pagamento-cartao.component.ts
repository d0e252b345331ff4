/*
 * Collects and checks a new card and hands it to the shared options service as the payment of the
 * purchase. Typing the number starts the search for its brand; when the brand changes, an effect
 * writes the number in the brand's mask, mirrors the choice in its field and drops data of the
 * card before. The same happens when the customer picks a brand from the list. Whatever surrounds
 * the fields reads isValid and calls confirmar(), which stores the card only if a brand is known
 * and the form is valid.
 */
import {
  Component,
  computed,
  DestroyRef,
  effect,
  inject,
  input,
  OnInit,
  untracked,
  viewChildren,
} from '@angular/core';
import { takeUntilDestroyed, toSignal } from '@angular/core/rxjs-interop';
import { FormControl, FormGroup, ValidatorFn, Validators } from '@angular/forms';
import { LayoutUtilsService } from '@core/layout/layout-utils.service';
import { FormValidators } from '@core/text/form-validators';
import {
  applyMask,
  applyMaskByLength,
  InputMasks,
  MasksByLength,
  onlyDigits,
} from '@core/text/input-masks';
import { CompraEmProcessoFacade } from '@state/context/compra-em-processo/compra-em-processo.facade';
import { FormaPagamentosFacade } from '@state/purchase/forma-pagamentos/forma-pagamentos.facade';
import { PagamentoService } from '@state/purchase/pagamento/pagamento.service';
import { DialogService } from '@ui/dialog/dialog.service';
import { FormField, OBRIGATORIO, textControl } from '@ui/form-fields/form-field';
import { FormFieldsComponent } from '@ui/form-fields/form-fields.component';
import { ImageComponent } from '@ui/image/image.component';
import { exhaustMap, filter, map } from 'rxjs';
import { CAMPO_CVV, ligarParcelas } from '../opcoes/campos-do-cartao';
import { CamposDoPagamento, OpcoesPagamentoService } from '../opcoes/opcoes-pagamento.service';
import type { TipoCartao } from '../opcoes/tipos-cartao';
import { BandeiraDoCartao } from './bandeira-do-cartao';
import {
  mascaraDoNumero,
  MENOR_NUMERO,
  temValidade,
  validade,
  validadeDoPortador,
} from './dados-cartao';

/** What belongs to one card, besides its number. */
const DADOS = ['cc_expire_date', 'cc_cvv', 'cc_holder', 'cpf_portador'] as const;

/**
 * The fields of a new card. They stand on a page of their own or among the ways to pay, which bring
 * title and buttons. The brand, found by the number or chosen, is the method of the purchase.
 */
@Component({
  selector: 'orv-pagamento-cartao',
  imports: [FormFieldsComponent, ImageComponent],
  templateUrl: './pagamento-cartao.component.html',
  styleUrl: './pagamento-cartao.component.scss',
})
export class PagamentoCartaoComponent implements CamposDoPagamento, OnInit {
  private readonly opcoes = inject(OpcoesPagamentoService);
  private readonly compraFacade = inject(CompraEmProcessoFacade);
  private readonly formaPagamentosFacade = inject(FormaPagamentosFacade);
  private readonly dialogService = inject(DialogService);
  private readonly conta = inject(PagamentoService).conta;
  private readonly isSite = inject(LayoutUtilsService).isDesktopWithoutScreenWidth();
  private readonly formFields = viewChildren(FormFieldsComponent);

  readonly tipo = input<TipoCartao>('Pre');

  /**
   * Has to stand after tipo, whose signal it keeps, and in an initializer, where inject() works.
   */
  protected readonly bandeira = new BandeiraDoCartao(this.tipo);
  private readonly forma = this.bandeira.forma;
  /**
   * Without a brand the date is asked for if at least one brand on offer has it; a list of
   * vouchers alone hides it from the start.
   */
  private readonly comValidade = computed(() => {
    const forma = this.forma();
    return forma ? temValidade(forma) : this.bandeira.oferecidas().some(temValidade);
  });
  /**
   * The store and the acquirer of the brand both have to allow it, so it is false until a brand is
   * known.
   */
  private readonly podeSalvar = computed(
    () =>
      !!this.opcoes.permitirSalvarCartao() && !!this.forma()?.adquirente?.permitir_cofre_cartoes,
  );

  /**
   * Amex with '9999 999999 99999' needs 15 digits; without a brand 14 are enough. An empty number
   * passes, as Validators.required reports that.
   */
  private readonly numeroCompleto: ValidatorFn = ({ value }) => {
    const forma = this.forma();
    const tamanho = forma?.mascara_cartao
      ? onlyDigits(mascaraDoNumero(forma)).length
      : MENOR_NUMERO;
    return value && onlyDigits(value).length < tamanho ? { mask: true } : null;
  };
  /**
   * Reads a signal, which Angular forms don't follow: when the brand changes, the control has to
   * be validated again by hand, as mudarBandeira() does.
   */
  private readonly validadeObrigatoria: ValidatorFn = (control) =>
    this.comValidade() ? (Validators.required(control) ?? validade(control)) : null;

  protected readonly form = new FormGroup({
    cc_number: textControl(Validators.required, this.numeroCompleto),
    cc_brand: textControl(Validators.required),
    cc_expire_date: textControl(this.validadeObrigatoria),
    cc_cvv: textControl(Validators.required, Validators.minLength(3)),
    installments: textControl(),
    cc_holder: textControl(Validators.required),
    cpf_portador: textControl(Validators.required, FormValidators.cpf),
    criar_token: new FormControl(false, { nonNullable: true }),
  });
  /**
   * A signal made of the form's events, so that templates and computed values notice a change of
   * validity.
   */
  readonly isValid = toSignal(this.form.events.pipe(map(() => this.form.valid)), {
    initialValue: false,
  });

  protected readonly camposDoNumero = computed((): FormField[] => [
    {
      control: 'cc_number',
      label: 'NÚMERO DO CARTÃO*',
      type: 'tel',
      autocomplete: 'cc-number',
      // Masks with the brand known at the moment of typing; once another is found, mudarBandeira()
      // writes the number again.
      format: (texto) => this.formatarNumero(texto),
      messages: { mask: 'Número de cartão inválido', ...OBRIGATORIO },
    },
    {
      control: 'cc_brand',
      label: 'BANDEIRA DO CARTÃO*',
      options: this.bandeira
        .oferecidas()
        .map(({ id, descricao }) => ({ value: String(id), text: descricao })),
      hidden: !this.bandeira.isEscolhida(),
      messages: OBRIGATORIO,
    },
  ]);

  protected readonly outrosCampos = computed((): FormField[] => {
    const parcelas = this.conta()?.opcoesParcelas ?? [];
    return [
      {
        control: 'cc_expire_date',
        label: 'VALIDADE*',
        type: 'tel',
        autocomplete: 'cc-exp',
        format: (texto) => applyMaskByLength(onlyDigits(texto), MasksByLength.VALIDADE),
        hidden: !this.comValidade(),
        messages: { invalid: 'Data inválida', ...OBRIGATORIO },
      },
      { ...CAMPO_CVV, column: this.comValidade() ? undefined : 'span 2' },
      {
        control: 'installments',
        label: 'NÚMERO DE PARCELAS',
        options: parcelas,
        column: 'span 2',
        // The phone app asks for them when the order is sent.
        hidden: !this.isSite || !this.forma() || !parcelas.length,
      },
      {
        control: 'cc_holder',
        label: 'NOME IMPRESSO NO CARTÃO*',
        autocomplete: 'cc-name',
        column: 'span 2',
        messages: OBRIGATORIO,
      },
      {
        control: 'cpf_portador',
        label: 'CPF DO TITULAR*',
        type: 'tel',
        mask: InputMasks.CPF,
        column: 'span 2',
        messages: { invalidCpf: 'CPF inválido', ...OBRIGATORIO },
      },
      {
        control: 'criar_token',
        label: 'Deseja salvar esse cartão para compras futuras?',
        checkbox: true,
        column: 'span 2',
        hidden: !this.podeSalvar(),
      },
    ];
  });

  /** What stood in the other fields when the number changed: it may be of the card before. */
  private dadosAnteriores: Partial<Record<(typeof DADOS)[number], string>> = {};
  /**
   * Stays as it is while no brand is known, so that the next one can be compared with the last
   * that was.
   */
  private ultimaFormaId?: number;

  constructor() {
    const { cc_number, cc_brand, installments } = this.form.controls;
    cc_number.valueChanges.pipe(map(onlyDigits), takeUntilDestroyed()).subscribe((digitos) => {
      // Only other digits count as a change, so writing the same number with new spaces doesn't
      // overwrite what was noted.
      if (this.bandeira.procurar(digitos)) this.dadosAnteriores = this.form.getRawValue();
    });
    // The effect writes the id of the current brand here too; the filter lets only a different one
    // through, or each would set off the other.
    cc_brand.valueChanges
      .pipe(
        filter((id) => id !== this.formaId()),
        takeUntilDestroyed(),
      )
      .subscribe((id) => this.opcoes.escolherForma(Number(id)));

    // Depends on the brand alone. What mudarBandeira() and the validators read must not be
    // tracked, or the fields would be rewritten at other changes as well.
    effect(() => {
      this.forma();
      untracked(() => this.mudarBandeira());
    });
    const parcelas = ligarParcelas(installments);

    this.perguntarPorOutroCartao();
    // Empties everything but the instalments, which keep their linked value.
    this.compraFacade.compraRecusada$
      .pipe(takeUntilDestroyed())
      .subscribe(() => this.form.reset({ installments: parcelas() }));

    // Gives the surroundings access to isValid and confirmar().
    this.opcoes.mostrarCampos(this);
    inject(DestroyRef).onDestroy(() => this.bandeira.largar());
  }

  /** Whoever comes back finds the card that was given. */
  ngOnInit() {
    const portador = this.opcoes.portador();
    // Checked here and not in the constructor, where tipo would still be 'Pre' and the brand
    // looked for among the wrong ones. An entry with a card_id is not filled in.
    if (!portador || portador.card_id || !this.forma()) return;
    const { cc_number, cc_expire_date, cc_cvv, cc_holder, cpf_portador, criar_token } = portador;
    // Comes before the patch: the number then counts as known, and filling it in starts no search.
    this.bandeira.lembrar(onlyDigits(cc_number));
    this.form.patchValue({
      cc_number,
      cc_expire_date,
      cc_cvv,
      cc_holder,
      cpf_portador,
      criar_token,
    });
  }

  confirmar(): boolean {
    const forma = this.forma();
    // Only a complete number makes the brand urgent; before that, the number is what has to be
    // corrected.
    if (this.form.controls.cc_number.valid) this.bandeira.exigir();
    // The first wrong field gets the focus last, and keeps it.
    for (const campos of [...this.formFields()].reverse()) campos.submit();
    if (!forma || this.form.invalid) return false;
    const { cc_expire_date, criar_token, ...dados } = this.form.getRawValue();
    // Hidden fields keep their values, so they are checked again here: a voucher gets an empty
    // date, and a tick to save the card counts only if this brand allows it.
    this.opcoes.usarCartao(forma.id, {
      ...dados,
      ...validadeDoPortador(this.comValidade() ? cc_expire_date : ''),
      criar_token: criar_token && this.podeSalvar(),
    });
    return true;
  }

  /** The answer may come when the customer has long gone on to the next fields. */
  private mudarBandeira() {
    const { controls } = this.form;
    const forma = this.forma();
    // The first brand clears nothing, nor does the moment without one between two numbers.
    if (forma && this.ultimaFormaId && forma.id !== this.ultimaFormaId) {
      for (const campo of DADOS) {
        // A value equal to the one noted when the number changed wasn't touched since, so it is of
        // the old card. A CVV changed from 123 to 9876 in the meantime stays.
        if (controls[campo].value === this.dadosAnteriores[campo]) controls[campo].reset();
      }
    }
    this.ultimaFormaId = forma?.id ?? this.ultimaFormaId;

    const numero = this.formatarNumero(controls.cc_number.value);
    // Has to precede setValue(), whose event would otherwise take digits altered by the mask for
    // another number and search again.
    this.bandeira.lembrar(onlyDigits(numero));
    controls.cc_number.setValue(numero);
    controls.cc_brand.setValue(this.formaId());
    // Whether a date is needed may have changed with the brand, though its text has not.
    controls.cc_expire_date.updateValueAndValidity();
  }

  private perguntarPorOutroCartao() {
    // While the question is open, exhaustMap ignores further refusals, so dialogs don't pile up.
    // Any answer but 'sim' leaves the number as it is.
    this.formaPagamentosFacade.bandeiraNaoAtendidaDispatched$
      .pipe(
        exhaustMap(() =>
          this.dialogService.perguntar({
            title: 'Bandeira não aceita!',
            subTitle: 'Infelizmente não trabalhamos com essa bandeira de cartão.',
            buttonConfirmText: 'Adicionar outro cartão',
          }),
        ),
        filter((resposta) => resposta === 'sim'),
        takeUntilDestroyed(),
      )
      .subscribe(() => this.form.controls.cc_number.reset());
  }

  private formatarNumero(texto: string) {
    return applyMask(onlyDigits(texto), mascaraDoNumero(this.forma()));
  }

  /**
   * Text, as the options of the list have it; '' for no brand makes the required field invalid.
   */
  private formaId() {
    return String(this.forma()?.id ?? '');
  }
}
