/*
 * Checks the title bar by what it draws: whether it shows at all, the colour of an icon, the names
 * of its buttons, and who handles the way back. A helper configures the module, sets the inputs
 * and returns the drawn element. The last test builds its own module instead, because it replaces
 * the service that steps back and needs the component to subscribe to.
 */
import { TestBed } from '@angular/core/testing';
import { StepBackService } from '@core/navigation/step-back.service';
import { IsApp } from '@core/settings/tokens';
import { ScreenTitleComponent } from './screen-title.component';

function open(inputs: Record<string, unknown>, isApp = true) {
  TestBed.configureTestingModule({ providers: [{ provide: IsApp, useValue: isApp }] });
  const fixture = TestBed.createComponent(ScreenTitleComponent);
  for (const [name, value] of Object.entries(inputs)) fixture.componentRef.setInput(name, value);
  fixture.detectChanges();
  return fixture.nativeElement as HTMLElement;
}

it('is shown in a wide window only where the screen asks for it', () => {
  vi.stubGlobal('innerWidth', 1280);
  expect(open({ title: 'Carrinho' }, false).textContent).toBe('');
  // The testing module can't be configured again once a component has been made from it, and the
  // helper configures it on each call.
  TestBed.resetTestingModule();
  expect(open({ title: 'Carrinho', isShowDesktop: true }, false).textContent).toContain('Carrinho');
});

// A theme name is turned into dashes within a CSS variable, while a "#" colour is passed on as it
// is; the DOM gives the latter back as rgb, 0x12 being 18.
it.each([
  ['firstDefault', 'var(--orv-color-first-default-main)'],
  ['#123456', 'rgb(18, 52, 86)'],
])('colours the icon %s', (rightIconColor, expected) => {
  const host = open({ rightIcon: 'icon-delete', rightIconColor });
  expect(host.querySelector<HTMLElement>('.icon-delete')?.style.color).toBe(expected);
});

// Names are compared in document order. With customActions even a given leftIcon draws no back
// button, and rightText without a rightIcon adds no button.
it.each([
  [{ leftIcon: 'icon-arrow_back', leftClose: 'big' }, 'Voltar, Fechar'],
  [{ leftIcon: 'icon-arrow_back', customActions: true }, ''],
  [{ rightText: true, showSearchButton: true }, 'Buscar'],
])('%o draws the buttons "%s"', (inputs, names) => {
  const buttons = [...open(inputs).querySelectorAll('button')];
  expect(buttons.map((button) => button.getAttribute('aria-label')).join(', ')).toBe(names);
});

it('leaves the way back to a screen that listens', () => {
  const back = vi.fn();
  TestBed.configureTestingModule({ providers: [{ provide: StepBackService, useValue: { back } }] });
  const fixture = TestBed.createComponent(ScreenTitleComponent);
  fixture.componentRef.setInput('leftIcon', 'icon-arrow_back');
  fixture.detectChanges();
  const button = (fixture.nativeElement as HTMLElement).querySelector('button');
  button?.click();
  expect(back).toHaveBeenCalledOnce();
  const listens = vi.fn();
  // Subscribing makes the subject observed, so the next press is emitted and the service's count
  // stays at one.
  fixture.componentInstance.goBackClicked.subscribe(listens);
  button?.click();
  expect(listens).toHaveBeenCalledOnce();
  expect(back).toHaveBeenCalledOnce();
});
