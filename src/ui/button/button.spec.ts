/*
 * Checks both button components in rendered fixtures: clicks against `disabled`, the placeholder
 * against `isLoading`, and the ripple colour against theme and type.
 */
import { TestBed } from '@angular/core/testing';
import { DEFAULT_THEME } from '../theme/default-theme';
import { ThemeService } from '../theme/theme.service';
import { ButtonIconRoundedComponent } from './button-icon-rounded.component';
import { ButtonComponent } from './button.component';

describe.each([ButtonComponent, ButtonIconRoundedComponent])('%o', (type) => {
  it('tells of clicks only while it is enabled', async () => {
    const fixture = TestBed.createComponent<ButtonComponent | ButtonIconRoundedComponent>(type);
    const clicks: MouseEvent[] = [];
    fixture.componentInstance.btnClick.subscribe((event) => clicks.push(event));
    // The wait lets the new `disabled` reach the native button before the press, because the
    // browser itself holds back clicks on a disabled one.
    const click = async (disabled: boolean) => {
      fixture.componentRef.setInput('disabled', disabled);
      await fixture.whenStable();
      fixture.nativeElement.querySelector('button').click();
    };
    await click(true);
    expect(clicks).toHaveLength(0);
    // The same fixture and list go on, so a count of one also proves that the first press wasn't
    // delivered late.
    await click(false);
    expect(clicks).toHaveLength(1);
  });
});

it('shows a placeholder instead of a round button whose data loads', async () => {
  const fixture = TestBed.createComponent(ButtonIconRoundedComponent);
  fixture.componentRef.setInput('isLoading', true);
  await fixture.whenStable();
  // The button has to be out of the DOM, not just out of sight, or it could still be focused and
  // pressed.
  expect(fixture.nativeElement.querySelector('button')).toBeNull();
  fixture.componentRef.setInput('isLoading', false);
  await fixture.whenStable();
  expect(fixture.nativeElement.querySelector('button')).not.toBeNull();
});

// Each row holds the button's own main colour, the type and the expected name. `raised` expects a
// contrast colour, the others a main one; with `#1F6B45` the name comes from the component's
// colours instead of the primary ones.
it.each([
  ['', 'raised', 'color-primary-contrast'],
  ['', 'outline', 'color-primary-main'],
  ['#1F6B45', 'raised', 'component-button-color-contrast'],
  ['#1F6B45', 'normal', 'component-button-color-main'],
])('with the button colour "%s", a %s button ripples in %s', (main, type, expected) => {
  const button = { color: { main, darken: '', contrast: '' } };
  const component = { ...DEFAULT_THEME.component, button };
  TestBed.inject(ThemeService).setupTheme({ ...DEFAULT_THEME, component });
  const fixture = TestBed.createComponent(ButtonComponent);
  fixture.componentRef.setInput('type', type);
  // Read without rendering: the signal works out its value from the theme and the type set above.
  expect(fixture.componentInstance.rippleColor()).toBe(expected);
});
