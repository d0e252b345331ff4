/*
 * Presents the customer's data and reports each wish of the customer as an output, without
 * injecting a service or navigating itself. The personal and business data are computed as groups
 * of label and value pairs, and the grouping depends on `isDesktop`. They follow the inputs, so a
 * new customer or a change of layout rebuilds them.
 */
import { I18nPluralPipe } from '@angular/common';
import { Component, computed, input, output } from '@angular/core';
import { SexoCliente, TipoCliente } from '@core/enums';
import type { Cliente, Endereco } from '@core/records/cliente';
import { applyMask, InputMasks } from '@core/text/input-masks';
import { ButtonComponent } from '@ui/button/button.component';
import { CardBasicoComponent } from '@ui/card-basico/card-basico.component';
import { ScreenTitleComponent } from '@ui/screen-title/screen-title.component';
import { SkeletonDirective } from '@ui/skeleton/skeleton.directive';
import { FalhaComponent } from '@widgets/listing/falha.component';
import { CardDadosComponent, Dado } from './card-dados.component';
import { EnderecoItemComponent } from './endereco-item.component';

/**
 * Partial, so that a lookup may miss and the caller has to supply a fallback.
 */
const SEXOS: Partial<Record<string, string>> = {
  [SexoCliente.MASCULINO]: 'Masculino',
  [SexoCliente.FEMININO]: 'Feminino',
};

/** What the branch knows of the customer, in cards that lead to the pages where it is changed. */
@Component({
  selector: 'orv-perfil',
  imports: [
    ButtonComponent,
    CardBasicoComponent,
    CardDadosComponent,
    EnderecoItemComponent,
    FalhaComponent,
    I18nPluralPipe,
    ScreenTitleComponent,
    SkeletonDirective,
  ],
  templateUrl: './perfil.component.html',
  styleUrl: './perfil.component.scss',
  host: { '[class.desktop]': 'isDesktop()' },
})
export class PerfilComponent {
  readonly cliente = input.required<Cliente>();
  /** Undefined until they are known. */
  readonly enderecos = input<readonly Endereco[]>();
  readonly enderecosFalharam = input(false);
  /** How many can be spent; undefined until that is known. */
  readonly cupons = input<number>();
  readonly cuponsFalharam = input(false);
  readonly isDesktop = input(false);
  readonly semEcommerce = input(false);

  readonly editarDados = output();
  readonly editarDadosComerciais = output();
  readonly alterarSenha = output();
  readonly visualizarCupons = output();
  readonly adicionarEndereco = output();
  readonly editarEndereco = output<Endereco>();
  readonly excluirConta = output();
  readonly repetir = output();

  /**
   * For the plural pipe: an exact `=n` key wins over `other`, and # is replaced by the number, so
   * 3 gives "Você possui 3 cupons disponíveis".
   */
  protected readonly quantidadeCupomMaps = {
    '=0': 'Nenhum cupom disponível',
    '=1': 'Você possui 1 cupom disponível',
    other: 'Você possui # cupons disponíveis',
  };
  protected readonly isEmpresa = computed(
    () => this.cliente().tipo_cliente === TipoCliente.PESSOA_JURIDICA,
  );

  /**
   * Each inner array is one group of the card. The narrow layout has groups of 2, 2 and 1 entries,
   * the desktop layout groups of 4 and 3, with the same masked values in both.
   */
  protected readonly dadosPessoais = computed((): Dado[][] => {
    const cliente = this.cliente();
    const cpf = mascarado('CPF', cliente.cpf, InputMasks.CPF);
    const nascimento: Dado = ['Data de Nascimento', cliente.data_nascimento_formatada ?? ''];
    const celular = mascarado('Celular', cliente.telefone_celular, InputMasks.CELULAR);
    const email: Dado = ['E-mail', cliente.email];
    const telefone = mascarado('Telefone', cliente.telefone_fixo, InputMasks.TELEFONE);
    // Name and sex are left out of the narrow groups; only the desktop rows below add them.
    if (!this.isDesktop()) return [[cpf, nascimento], [celular, telefone], [email]];
    // The inner fallback only makes the key a string; whatever SEXOS has no entry for reads "Não
    // informado".
    const sexo = SEXOS[cliente.sexo ?? ''] ?? 'Não informado';
    return [
      [['Nome', cliente.nome_completo], cpf, nascimento, ['Sexo', sexo]],
      [celular, email, telefone],
    ];
  });

  /**
   * On the desktop all four entries form one group. Otherwise the two names get a group each, and
   * CNPJ and state registration share the third.
   */
  protected readonly dadosComerciais = computed((): Dado[][] => {
    const cliente = this.cliente();
    const razaoSocial: Dado = ['Razão Social', cliente.razao_social];
    const nomeFantasia: Dado = ['Nome Fantasia', cliente.nome_fantasia];
    // Without `as const` the second pair would widen to a plain array and no longer fit the tuple
    // type `Dado`.
    const registro = [
      mascarado('CNPJ', cliente.cnpj, InputMasks.CNPJ),
      ['Inscrição Estadual', cliente.inscricao_estadual] as const,
    ];
    return this.isDesktop()
      ? [[razaoSocial, nomeFantasia, ...registro]]
      : [[razaoSocial], [nomeFantasia], registro];
  });
}

/**
 * Defined after the class that uses it, which works because the computed values first run after
 * the module has been evaluated. A null value is masked as an empty text, so its label stays in
 * the card.
 */
const mascarado = (label: string, digits: string | null, mask: string): Dado => [
  label,
  applyMask(digits ?? '', mask),
];
