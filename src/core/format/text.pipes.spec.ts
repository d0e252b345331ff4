/*
 * Renders two chained pipes in a real template, with the layout service replaced by a stub that
 * has just `isMobile`. `desktopText` chooses first and `replaceVariables` fills in the result, so
 * the mobile text, which has no placeholder, comes out unchanged.
 */
import { Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { LayoutUtilsService } from '../layout/layout-utils.service';
import { DesktopTextPipe, ReplaceVariablesPipe } from './text.pipes';

@Component({
  selector: 'orv-textos',
  imports: [DesktopTextPipe, ReplaceVariablesPipe],
  template: `{{ 'Saldo' | desktopText: 'Saldo: {{valor}}' | replaceVariables: { valor: 3 } }}`,
})
class TextosComponent {}

it.each([
  [true, 'Saldo'],
  [false, 'Saldo: 3'],
])('templates choose their text by layout, mobile: %s', async (isMobile, texto) => {
  TestBed.configureTestingModule({
    providers: [{ provide: LayoutUtilsService, useValue: { isMobile: () => isMobile } }],
  });
  const fixture = TestBed.createComponent(TextosComponent);
  await fixture.whenStable();
  expect(fixture.nativeElement.textContent).toBe(texto);
});
