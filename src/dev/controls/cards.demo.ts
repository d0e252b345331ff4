/*
 * Shows the basic card, the selectable card, a breadcrumb and the two full-window screens with
 * fixed sample inputs, so their states can be compared and pressed by hand. Events from the
 * breadcrumb, the basic cards and the first pair of selectable cards go through one method into a
 * signal that the status line at the top prints. A second signal decides which full-window screen,
 * if either, lies over the page: two buttons fill it and Escape empties it. The signals are
 * independent, so opening or closing a screen leaves the last reported press as it was.
 */
import { Component, signal } from '@angular/core';
import { BreadcrumbComponent } from '@ui/breadcrumb/breadcrumb.component';
import { ButtonComponent } from '@ui/button/button.component';
import { CardBasicoComponent } from '@ui/card-basico/card-basico.component';
import { LoadingComponent } from '@ui/loading/loading.component';
import { SemConexaoComponent } from '@ui/loading/sem-conexao.component';
import { SelectableCardComponent } from '@ui/selectable-card/selectable-card.component';

/**
 * In the selectable cards checked is bound to a constant, so a press reaches this class only as
 * text: a changed event carrying false is printed as 'changed: false'. The error, disabled,
 * noShadow and expanded samples bind no output, so pressing them leaves the status line alone.
 */
@Component({
  selector: 'orv-cards-demo',
  imports: [
    BreadcrumbComponent,
    ButtonComponent,
    CardBasicoComponent,
    LoadingComponent,
    SelectableCardComponent,
    SemConexaoComponent,
  ],
  template: `
    <orv-breadcrumb [breadcrumbs]="crumbs" (breadCrumbClick)="tell($event)" />
    <p role="status">Último toque: {{ last() }}</p>

    <h2>Cartão básico</h2>
    <div class="grid">
      <figure>
        <orv-card-basico
          title="Endereço de entrega"
          icon="icon-location_on"
          sideButton="Alterar"
          [launchIcon]="true"
          [showHeaderDivider]="true"
          (cardClick)="tell('cardClick')"
          (sideButtonClick)="tell('sideButtonClick')"
          (launchClick)="tell('launchClick')"
        >
          <p>Rua das Flores, 120, Centro</p>
        </orv-card-basico>
        <figcaption>sideButton, launchIcon, showHeaderDivider</figcaption>
      </figure>
      <figure>
        <orv-card-basico
          title="Formas de pagamento"
          icon="icon-credit_card"
          quantity="2"
          button="Adicionar cartão"
          buttonIcon="icon-add"
          (buttonClick)="tell('buttonClick')"
        >
          <p>Cartão de crédito **** 4321</p>
        </orv-card-basico>
        <figcaption>quantity, button</figcaption>
      </figure>
      <figure>
        <orv-card-basico
          title="Detalhes da cobrança"
          titleSize="lg"
          padding="desktop"
          button="Concluir compra"
          buttonType="raised"
          [accordion]="true"
          (cardClick)="tell('cardClick')"
        >
          <div expandedContent>
            <p>Compra: R$ 128,90</p>
            <p>Entrega: Grátis</p>
          </div>
          <strong alwaysShowContent>Total: R$ 128,90</strong>
        </orv-card-basico>
        <figcaption>accordion</figcaption>
      </figure>
    </div>

    <h2>Cartões de escolha</h2>
    <div class="grid">
      <figure>
        <orv-selectable-card [checked]="true" (changed)="tell('changed: ' + $event)">
          <span title>Entrega expressa</span>
          <span body>Hoje, das 14h às 16h</span>
        </orv-selectable-card>
        <orv-selectable-card (changed)="tell('changed: ' + $event)">
          <span title>Entrega agendada</span>
          <span body>Amanhã, das 8h às 12h</span>
        </orv-selectable-card>
        <figcaption>checked, e não</figcaption>
      </figure>
      <figure>
        <orv-selectable-card [error]="true"
          ><span title>Entrega expressa</span></orv-selectable-card
        >
        <orv-selectable-card [disabled]="true">
          <span title>Loja Centro</span>
          <span body>Fechada aos domingos</span>
        </orv-selectable-card>
        <figcaption>error, disabled</figcaption>
      </figure>
      <figure>
        <orv-selectable-card
          [noShadow]="true"
          [showControl]="true"
          [showIcon]="false"
          [changeTextColor]="true"
        >
          <span title>Casa</span>
          <span body>Rua das Flores, 120</span>
          <strong control>R$ 9,90</strong>
        </orv-selectable-card>
        <figcaption>noShadow, showControl, changeTextColor</figcaption>
      </figure>
      <figure>
        <div class="row">
          <orv-selectable-card [expanded]="true" [fullWidth]="false" [checked]="true">
            <span title>Pessoa Física</span>
          </orv-selectable-card>
          <orv-selectable-card [expanded]="true" [fullWidth]="false">
            <span title>Pessoa Jurídica</span>
          </orv-selectable-card>
        </div>
        <figcaption>expanded</figcaption>
      </figure>
    </div>

    <h2>Tela inteira</h2>
    <div class="grid">
      <orv-button type="outline" (btnClick)="covered.set('carregando')">orv-loading</orv-button>
      <orv-button type="outline" (btnClick)="covered.set('sem conexão')"
        >orv-sem-conexao</orv-button
      >
    </div>
    @switch (covered()) {
      @case ('carregando') {
        <orv-loading textLoading="Carregando tipos de entrega" />
      }
      @case ('sem conexão') {
        <orv-sem-conexao />
      }
    }
  `,
  styleUrl: './samples.scss',
  // Nothing on what covers the window can be pressed.
  host: { '(document:keydown.escape)': "covered.set('')" },
})
export class CardsDemo {
  /**
   * Clicking a crumb only reports the event's payload through tell; this class does no routing of
   * its own with the links.
   */
  protected readonly crumbs = [
    { label: 'Início', link: '/home' },
    { label: 'Mercearia', link: '/departamento/mercearia' },
    { label: 'Café torrado e moído', link: '/produto/1' },
  ];
  /**
   * Starts as 'nenhum' so that the status line has text before the first press.
   */
  protected readonly last = signal('nenhum');
  /**
   * The template's switch compares this with 'carregando' and 'sem conexão', so the text set by a
   * button must match its case exactly, accents included. The empty string matches neither case
   * and therefore renders no screen, which is how Escape closes whichever one is open.
   */
  protected readonly covered = signal('');

  /**
   * A signal ignores a value equal to its current one, so two presses in a row that send the same
   * text look like one on the status line.
   */
  protected tell(press: string) {
    this.last.set(press);
  }
}
