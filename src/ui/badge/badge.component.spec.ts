/*
 * Checks how the badge's count is filled up, from an empty text to three digits, on the computed
 * signal itself.
 */
import { TestBed } from '@angular/core/testing';
import { BadgeComponent } from './badge.component';

it.each([
  ['5', '05'],
  ['12', '12'],
  ['123', '123'],
  ['', '00'],
])('a badge writes "%s" as %s', (number, expected) => {
  const fixture = TestBed.createComponent(BadgeComponent);
  fixture.componentRef.setInput('number', number);
  expect(fixture.componentInstance.formattedNumber()).toBe(expected);
});
