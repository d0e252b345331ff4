/*
 * Shows the step controls in several states: the wizard twice, with isDesktop off and on, then the
 * progress rings and the bars of the purchase. Both wizards are bound to the same step signal and
 * the same list of steps, so a press in one moves the other as well. Their outputs just set
 * signals of this component; nothing is loaded or saved, and the rings and bars have fixed values.
 */
import { Component, signal } from '@angular/core';
import { StepperStatus } from '@core/enums';
import {
  StepperDesktopComponent,
  StepperDesktopStep,
} from '@ui/stepper-desktop/stepper-desktop.component';
import { ProgressCircleComponent } from '@ui/stepper/progress-circle.component';
import { StepperPageComponent, StepperStep } from '@ui/stepper/stepper-page.component';

/**
 * Short names for the members, so that the rows of statuses further down read like a table.
 */
const { ACTIVE, COMPLETED, PENDING } = StepperStatus;
/**
 * The picture travels inside its own address and needs no file. The encoding matters: a bare # in
 * the fill colour would start the fragment of the address and cut the image off there.
 */
const LOGO = `data:image/svg+xml,${encodeURIComponent(
  '<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 180 44"><text x="0" y="32" font-family="sans-serif" font-size="30" font-weight="800" fill="#0e3e86">mercado</text></svg>',
)}`;

@Component({
  selector: 'orv-steps-demo',
  imports: [ProgressCircleComponent, StepperDesktopComponent, StepperPageComponent],
  template: `
    <h2>Assistente</h2>
    <div class="pair">
      @for (isDesktop of [false, true]; track isDesktop) {
        <div class="screen">
          <orv-stepper-page
            title="Criar conta"
            lastBtnLabel="Ir para a loja"
            [steps]="steps"
            [step]="step()"
            [isDesktop]="isDesktop"
            [pinAtivo]="true"
            [timeToFinal]="0"
            (goNext)="step.set(step() + 1)"
            (goBack)="step.set(step() - 1)"
            (goCancel)="message.set('Cancelado')"
            (goFinal)="step.set(1)"
          >
            <p class="form">O formulário do passo {{ step() }}.</p>
          </orv-stepper-page>
        </div>
      }
    </div>
    <p role="status">{{ message() }}</p>

    <h2>Anel de progresso</h2>
    <div class="row">
      @for (value of [1, 2, 3, 4]; track value) {
        <orv-progress-circle [maxValue]="3" [currentValue]="value" [showIconCompleted]="true"
          >{{ value }} de 3</orv-progress-circle
        >
      }
      <orv-progress-circle size="small" colorScheme="success" [currentValue]="87"
        >87%</orv-progress-circle
      >
      <orv-progress-circle size="small" colorScheme="primary" [currentValue]="40"
        >40%</orv-progress-circle
      >
    </div>

    <h2>Passos da compra</h2>
    <div class="wide" tabindex="0">
      @for (steps of checkouts; track steps) {
        <div class="bar">
          <orv-stepper-desktop url_google="#" [logoSrc]="logo" [steps]="steps" />
        </div>
      }
      <div class="bar">
        <orv-stepper-desktop
          [mostrarHeader]="false"
          [stepsWithoutLink]="returnSteps"
          [stepActive]="3"
        />
      </div>
    </div>
  `,
  styles: `
    h2 {
      margin: var(--space-6) 0 var(--space-4);
    }
    .pair {
      display: grid;
      grid-template-columns: repeat(auto-fit, minmax(min(100%, 22rem), 1fr));
      gap: var(--space-5);
    }
    .screen {
      display: flex;
      height: 26rem;
      border: 1px solid var(--orv-color-fourth-default-main);
      border-radius: var(--corner-lg);
    }
    .form {
      display: grid;
      place-items: center;
      height: 8rem;
      border-radius: var(--corner-md);
      background: var(--orv-color-complementary-main);
    }
    .row {
      display: flex;
      flex-wrap: wrap;
      gap: var(--space-4);
    }
    .wide {
      overflow-x: auto;
    }
    /* Holds what would otherwise be fixed to the window. */
    .bar {
      contain: layout;
      min-width: 60rem;
      height: 5.5rem;
    }
  `,
})
export class StepsDemo {
  protected readonly logo = LOGO;
  /**
   * Begins at 1, and goFinal puts it back there, so the wizard can be walked through again without
   * a reload.
   */
  protected readonly step = signal(1);
  /**
   * Empty until goCancel sets it. The paragraph with the status role is in the page from the
   * start, so a screen reader can announce the text when it arrives.
   */
  protected readonly message = signal('');
  /**
   * Some subtitles hold markup and the third step has none, so both cases can be seen.
   */
  protected readonly steps: StepperStep[] = [
    { title: 'Seus dados', subtitle: 'Como na sua <b>identidade</b>.' },
    { title: 'Seu endereço', subtitle: 'Para sabermos <b>onde entregar</b>.' },
    { title: 'Aceite os termos de uso' },
    { title: 'Conta criada!', subtitle: 'Boas compras.' },
  ];
  /**
   * Two rows of statuses become two bars, the status at place i going to the title at place i: in
   * the first bar Entrega is active and the others wait, in the second only Revisão is active. A
   * row shorter than the titles would leave the last steps with an undefined status.
   */
  protected readonly checkouts: StepperDesktopStep[][] = [
    [ACTIVE, PENDING, PENDING],
    [COMPLETED, COMPLETED, ACTIVE],
  ].map((statuses) =>
    ['Entrega', 'Pagamento', 'Revisão'].map((title, i) => ({
      title,
      link: '',
      status: statuses[i],
    })),
  );
  /**
   * These carry no status of their own; the template says beside them, with stepActive, which one
   * is active.
   */
  protected readonly returnSteps = [
    { title: 'Produtos' },
    { title: 'Motivo' },
    { title: 'Retirada' },
    { title: 'Resumo' },
  ];
}
