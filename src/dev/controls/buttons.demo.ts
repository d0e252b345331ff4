/*
 * Lays out the buttons, badges, toggles, switches and ripples in their variants, to be looked at
 * and tried by hand. The template loops over the lists in the class, so a new entry there adds its
 * samples without a change to the markup. The buttons that are wired up share one counter, shown
 * at the top, which tells whether a press came through. Toggles, switches and ripples leave that
 * counter alone and show their state only by themselves.
 */
import { Component, signal } from '@angular/core';
import { BadgeComponent } from '@ui/badge/badge.component';
import { ButtonIconRoundedComponent } from '@ui/button/button-icon-rounded.component';
import { ButtonComponent } from '@ui/button/button.component';
import { RippleDirective } from '@ui/ripple/ripple.directive';
import { SwitchComponent } from '@ui/switch/switch.component';
import { ToggleComponent } from '@ui/toggle/toggle.component';

/**
 * In the first grid each type is drawn enabled and disabled, both wired to the counter, so a
 * disabled button that still emitted would be noticed. The disabled samples further down have no
 * handler and show looks only. The status role lets a screen reader announce the new count after a
 * press. Round buttons hold just an icon, hence the `ariaLabel` on each, such as "Adicionar,
 * raised, small".
 */
@Component({
  selector: 'orv-buttons-demo',
  imports: [
    BadgeComponent,
    ButtonComponent,
    ButtonIconRoundedComponent,
    RippleDirective,
    SwitchComponent,
    ToggleComponent,
  ],
  template: `
    <h2>Botões</h2>
    <p role="status">Toques: {{ presses() }}</p>
    <div class="grid">
      @for (type of types; track type) {
        <figure>
          <orv-button [type]="type" (btnClick)="press()">Continuar</orv-button>
          <orv-button [type]="type" [disabled]="true" (btnClick)="press()">Continuar</orv-button>
          <figcaption>{{ type }}</figcaption>
        </figure>
      }
      @for (size of sizes; track size) {
        <figure>
          <orv-button [size]="size" (btnClick)="press()">
            <i class="icon-shopping_cart"></i> Ver carrinho
          </orv-button>
          <figcaption>{{ size }}</figcaption>
        </figure>
      }
      <figure>
        <orv-button customRounded="border-radius: 100px" (btnClick)="press()">Entrar</orv-button>
        <figcaption>customRounded</figcaption>
      </figure>
      <figure>
        <orv-button [btnBordNoneDesktop]="true" (btnClick)="press()">Ver todos</orv-button>
        <orv-button [btnBordNoneDesktop]="true" [disabled]="true">Ver todos</orv-button>
        <figcaption>btnBordNoneDesktop</figcaption>
      </figure>
    </div>

    <h2>Botões redondos</h2>
    <div class="grid">
      @for (type of roundTypes; track type) {
        <figure>
          <div class="row">
            @for (size of sizes; track size) {
              <orv-button-icon-rounded
                [type]="type"
                [size]="size"
                [ariaLabel]="'Adicionar, ' + type + ', ' + size"
                (btnClick)="press()"
              >
                <i class="icon-add"></i>
              </orv-button-icon-rounded>
            }
            <orv-button-icon-rounded ariaLabel="Remover" [type]="type" [disabled]="true">
              <i class="icon-minimize"></i>
            </orv-button-icon-rounded>
          </div>
          <figcaption>{{ type }}</figcaption>
        </figure>
      }
      <figure>
        <div class="row">
          <orv-button-icon-rounded ariaLabel="Adicionar" [isLoading]="true">
            <i class="icon-add"></i>
          </orv-button-icon-rounded>
        </div>
        <figcaption>isLoading</figcaption>
      </figure>
      <figure>
        <div class="row">
          @for (position of positions; track position) {
            <span class="anchor">
              <i class="icon-notifications"></i>
              <orv-badge number="5" [position]="position" />
            </span>
          }
        </div>
        <figcaption>orv-badge: center, end, before</figcaption>
      </figure>
    </div>

    <h2>Ligar e desligar</h2>
    <div class="grid">
      @for (isDesktop of [false, true]; track isDesktop) {
        <figure>
          <div class="row">
            <orv-toggle [isDesktopView]="isDesktop">Usar cashback</orv-toggle>
            <orv-toggle [isDesktopView]="isDesktop" [checked]="true">Ligado</orv-toggle>
          </div>
          <div class="row">
            <orv-toggle [isDesktopView]="isDesktop" [disabled]="true">Desabilitado</orv-toggle>
            <orv-toggle
              [isDesktopView]="isDesktop"
              [checked]="true"
              [disabled]="true"
              ariaLabel="Sem texto"
            />
          </div>
          <figcaption>{{ isDesktop ? 'isDesktopView' : 'orv-toggle' }}</figcaption>
        </figure>
      }
    </div>

    <h2>Como deseja receber a sua compra:</h2>
    <div class="grid">
      <figure>
        <orv-switch [firstOption]="entrega" [secondOption]="retirada" [optionChecked]="entrega" />
        <figcaption>duas opções</figcaption>
      </figure>
      <figure>
        <orv-switch
          [firstOption]="entrega"
          [secondOption]="retirada"
          [thirdOption]="fechada"
          [optionChecked]="retirada"
        />
        <figcaption>três, uma desabilitada</figcaption>
      </figure>
      <figure>
        <orv-switch [firstOption]="entrega" [secondOption]="fechada" [optionChecked]="entrega" />
        <figcaption>só uma possível</figcaption>
      </figure>
    </div>

    <h2>Toque</h2>
    <div class="grid">
      <figure>
        <div class="surface" orvRipple>orvRipple</div>
        <figcaption>a cor do texto</figcaption>
      </figure>
      <figure>
        <div class="surface" orvRipple rippleColor="color-error-main" [rippleOpacity]="0.4">
          <div class="surface" orvRipple rippleColor="color-primary-main">dentro de outro</div>
        </div>
        <figcaption>só responde o de dentro</figcaption>
      </figure>
    </div>
  `,
  styleUrl: './samples.scss',
})
export class ButtonsDemo {
  /**
   * The literal types kept by `as const` let a strictly checked template compare each entry with
   * what the input accepts; a plain string array would lose them. Entries also serve as track keys
   * and captions, so they have to be unique.
   */
  protected readonly types = ['raised', 'outline', 'normal', 'underline'] as const;
  /**
   * Kept apart from the list above because the two differ in their last entry: "mini-fab" here,
   * "underline" there.
   */
  protected readonly roundTypes = ['raised', 'outline', 'normal', 'mini-fab'] as const;
  /**
   * Used by both kinds of button: once each for the plain ones, and again within every round type,
   * which makes 4 × 4 = 16 enabled round samples.
   */
  protected readonly sizes = ['ex-small', 'small', 'medium', 'large'] as const;
  /**
   * The caption under the badges spells these out by hand, so it has to be changed along with the
   * list.
   */
  protected readonly positions = ['center', 'end', 'before'] as const;

  /**
   * The template passes this same object as an option and as `optionChecked`, so the two match
   * even if compared by reference.
   */
  protected readonly entrega = { label: 'Entrega', icon: 'icon-local_shipping' };
  protected readonly retirada = { label: 'Retirada', icon: 'icon-house' };
  /**
   * As a third option it leaves two to choose from; as the second of two it leaves only `entrega`.
   */
  protected readonly fechada = { label: 'Autônoma', icon: 'icon-qr_code_scanner', disabled: true };

  /**
   * A signal, so the count in the template is refreshed whenever a press changes it.
   */
  protected readonly presses = signal(0);

  protected press() {
    // Works from the current value, so presses in quick succession all count.
    this.presses.update((presses) => presses + 1);
  }
}
