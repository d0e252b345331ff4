import {
  ApplicationRef,
  ComponentRef,
  createComponent,
  DOCUMENT,
  EnvironmentInjector,
  inject,
  Service,
  Type,
} from '@angular/core';

/** Element beside the root component that holds what lies above all screens. */
const TARGET_ID = 'component-injector-target';

/** Puts components on the page that outlive a change of route: toasts, dialogs, modals. */
@Service()
export class ComponentInjector {
  private readonly application = inject(ApplicationRef);
  private readonly environmentInjector = inject(EnvironmentInjector);
  private readonly document = inject(DOCUMENT);

  createComponentInApplication<C>(component: Type<C>, text?: string): ComponentRef<C> {
    const ref = createComponent(component, {
      environmentInjector: this.environmentInjector,
      projectableNodes: text === undefined ? undefined : [[this.document.createTextNode(text)]],
    });
    this.application.attachView(ref.hostView);
    this.document.getElementById(TARGET_ID)?.append(ref.location.nativeElement);
    return ref;
  }

  destroyComponentInApplication(ref: ComponentRef<unknown>) {
    this.application.detachView(ref.hostView);
    ref.destroy();
  }

  /** Creates a component with its inputs set. */
  show<C>(component: Type<C>, inputs: Record<string, unknown> = {}): ComponentRef<C> {
    const ref = this.createComponentInApplication(component);
    setInputs(ref, inputs);
    return ref;
  }

  /** Destroys a component once its leave animation of `wait` milliseconds is over. */
  async remove(ref: ComponentRef<unknown>, wait = 0): Promise<void> {
    if (wait) await new Promise((resolve) => setTimeout(resolve, wait));
    this.destroyComponentInApplication(ref);
  }
}

export function setInputs(ref: ComponentRef<unknown>, inputs: Record<string, unknown>) {
  for (const [name, value] of Object.entries(inputs)) ref.setInput(name, value);
}
