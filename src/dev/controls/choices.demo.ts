/*
 * Lays out checkboxes, pills, radio groups and dropdown menus in their various states, with output
 * elements that print what some of them hold. Values come back in two ways: form controls are
 * bound to a few checkboxes and one radio group, while the sorting pills and the menu items report
 * through events into signals. The remaining samples have constant inputs and report nothing to
 * the class. The menus share one list of actions and one handler, which records the choice and
 * then closes the menu it was chosen from.
 */
import { Component, signal } from '@angular/core';
import { FormControl, ReactiveFormsModule } from '@angular/forms';
import { ButtonIconRoundedComponent } from '@ui/button/button-icon-rounded.component';
import { ButtonComponent } from '@ui/button/button.component';
import { CheckboxPillComponent } from '@ui/checkbox/checkbox-pill.component';
import { CheckboxComponent } from '@ui/checkbox/checkbox.component';
import { DropdownButtonDirective } from '@ui/dropdown/dropdown-button.directive';
import { DropdownContentDirective } from '@ui/dropdown/dropdown-content.directive';
import { DropdownItemComponent } from '@ui/dropdown/dropdown-item.component';
import { DropdownDirective } from '@ui/dropdown/dropdown.directive';
import { RadioButtonComponent } from '@ui/radio/radio-button.component';
import { RadioGroupComponent } from '@ui/radio/radio-group.component';
import { RadioPillComponent } from '@ui/radio/radio-pill.component';

/**
 * Each row of the orders loop is its own view, so the menu reference inside it means that row's
 * dropdown and not the one in the row of buttons above. The reference names the exported
 * directive; without that it would be the plain div, which has no close method. Within the loops
 * over actions, the loop variable action hides the signal of the same name, which is why the items
 * print action and the output outside the loop calls action().
 */
@Component({
  selector: 'orv-choices-demo',
  imports: [
    ButtonComponent,
    ButtonIconRoundedComponent,
    CheckboxComponent,
    CheckboxPillComponent,
    DropdownButtonDirective,
    DropdownContentDirective,
    DropdownDirective,
    DropdownItemComponent,
    RadioButtonComponent,
    RadioGroupComponent,
    RadioPillComponent,
    ReactiveFormsModule,
  ],
  template: `
    <h2>Caixas de seleção</h2>
    <div class="grid">
      <div>
        <orv-checkbox label="Receber ofertas por e-mail" [formControl]="offers" />
        <orv-checkbox label="Endereço principal" [checkboxValue]="true" />
        <orv-checkbox label="Só contorno" [checkboxValue]="true" [outline]="true" />
      </div>
      <div>
        <orv-checkbox label="Pequena" size="sm" labelSize="sm" />
        <orv-checkbox label="Pequena" size="sm" labelSize="sm" [checkboxValue]="true" />
        <orv-checkbox label="Letra grande" labelSize="lg" [checkboxValue]="true" />
      </div>
      <div>
        <orv-checkbox label="Desabilitada" [disabled]="true" />
        <orv-checkbox label="Desabilitada" [disabled]="true" [checkboxValue]="true" />
        <orv-checkbox [formControl]="terms">
          <span checkboxText>Li e aceito os <a href="termos">termos de uso</a></span>
        </orv-checkbox>
      </div>
    </div>
    <output>{{ offers.value }}</output>

    <h2>Pílulas</h2>
    <div class="row">
      <orv-checkbox-pill label="Entrega" [checkboxValue]="true" />
      <orv-checkbox-pill label="Retirada" />
      <orv-checkbox-pill label="Sem glúten" [rounded]="true" [checkboxValue]="true" />
      <orv-checkbox-pill label="Orgânico" [rounded]="true" labelSize="md" />
      <orv-checkbox-pill label="Esgotado" [rounded]="true" [disabled]="true" />
    </div>

    <h2>Escolha única</h2>
    <div class="grid">
      <orv-radio-group label="Nota" [formControl]="receipt">
        <orv-radio-button value="CF">Cupom fiscal</orv-radio-button>
        <orv-radio-button value="NF">Nota fiscal</orv-radio-button>
        <orv-radio-button value="X" [disabled]="true">Sem nota</orv-radio-button>
      </orv-radio-group>
      <orv-radio-group label="Embalagem" default="papel" color="secondary" direction="horizontal">
        <orv-radio-button value="papel">Papel</orv-radio-button>
        <orv-radio-button value="caixa">Caixa</orv-radio-button>
      </orv-radio-group>
      <orv-radio-group label="Desabilitado" default="sim" [disabled]="true">
        <orv-radio-button value="sim">Sim</orv-radio-button>
        <orv-radio-button value="nao">Não</orv-radio-button>
      </orv-radio-group>
    </div>
    <output>{{ receipt.value }}</output>

    <orv-radio-group aria-label="Ordenar" direction="horizontal" (valueChange)="order.set($event)">
      <orv-radio-pill label="Mais vendidos" icon="icon-star" value="vendidos" [checked]="true" />
      <orv-radio-pill label="Menor preço" value="preco" />
      <orv-radio-pill label="Ofertas" value="ofertas" count="12" />
      <orv-radio-pill label="Novidades" value="novidades" [disabled]="true" />
    </orv-radio-group>
    <output>{{ order() }}</output>

    <h2>Menus</h2>
    <div class="row">
      <div orvDropdown #menu="orvDropdown">
        <orv-button orvDropdownButton type="outline">Minha conta</orv-button>
        <div orvDropdownContent [borderInfinite]="true">
          @for (action of actions; track action) {
            <orv-dropdown-item (itemClick)="act(action, menu)">{{ action }}</orv-dropdown-item>
          }
        </div>
      </div>
      <div orvDropdown [disableDropdown]="true">
        <orv-button orvDropdownButton type="outline" [disabled]="true">Desabilitado</orv-button>
        <div orvDropdownContent></div>
      </div>
    </div>
    <output>{{ action() }}</output>

    <div class="orders" tabindex="0" role="group" aria-label="Pedidos">
      @for (number of orders; track number) {
        <div class="order">
          Pedido {{ number }}
          <div orvDropdown #menu="orvDropdown">
            <orv-button-icon-rounded
              orvDropdownButton
              type="normal"
              size="small"
              [ariaLabel]="'Opções do pedido ' + number"
            >
              <i class="icon-more_vert"></i>
            </orv-button-icon-rounded>
            <div orvDropdownContent [borderInfinite]="true">
              @for (action of actions; track action) {
                <orv-dropdown-item (itemClick)="act(action, menu)">{{ action }}</orv-dropdown-item>
              }
            </div>
          </div>
        </div>
      }
    </div>
  `,
  styles: `
    h2 {
      margin-block: var(--space-6) var(--space-4);
    }
    .grid {
      display: grid;
      grid-template-columns: repeat(auto-fill, minmax(min(18rem, 100%), 1fr));
      gap: var(--space-4);
      margin-bottom: var(--space-4);
    }
    .row {
      display: flex;
      flex-wrap: wrap;
      align-items: center;
      gap: var(--space-3);
    }
    .orders {
      max-height: 16rem;
      margin-top: var(--space-4);
      overflow: auto;
    }
    .order {
      display: flex;
      align-items: center;
      justify-content: space-between;
      border-bottom: 1px solid var(--orv-color-fourth-default-main);
    }
  `,
})
export class ChoicesDemo {
  /**
   * The output reads offers.value as a plain property and not as a signal, so its text is
   * refreshed by the change detection that follows a click. It starts out printing true.
   */
  protected readonly offers = new FormControl(true);
  /**
   * Bound to the checkbox whose label is projected, since the plain label input could not hold the
   * link to the terms.
   */
  protected readonly terms = new FormControl(false);
  /**
   * The initial value must equal the value of one of the radio buttons to select it; 'NF' matches
   * the second.
   */
  protected readonly receipt = new FormControl('NF');
  /**
   * Written only by the group's valueChange, so the checked input on the first pill does not by
   * itself fill this field. The type is unknown because the template passes the event on without
   * narrowing it.
   */
  protected readonly order = signal<unknown>('');
  /**
   * One signal serves the single menu and the menus of the orders, so the output tells which
   * action was chosen but not for which order.
   */
  protected readonly action = signal('');
  /**
   * The loops track items by their own text, so the entries must stay distinct; two equal ones
   * would give duplicate keys.
   */
  protected readonly actions = ['Repetir compra', 'Ver detalhes', 'Cancelar'];
  /**
   * Numbers 1 to 100: the index runs from 0 to 99 and one is added. That is far more than fits the
   * list's maximum height of 16rem, so these menus open from inside a scrolling box, including
   * from rows near its edges.
   */
  protected readonly orders = Array.from({ length: 100 }, (_, i) => i + 1);

  /**
   * The menu comes in as an argument because the class keeps no reference to the dropdowns, and
   * there are 101 that can call this. Choosing 'Ver detalhes' on order 7 sets the output to that
   * text and closes only the menu of order 7.
   */
  protected act(action: string, menu: DropdownDirective) {
    this.action.set(action);
    menu.close();
  }
}
