/*
 * Puts a tag inside a plain div, presses its link and checks where the router is sent, whether
 * tagClick fires and that the div hears nothing.
 */
import { TestBed } from '@angular/core/testing';
import { provideRouter, Router } from '@angular/router';
import { TagComponent } from './tag.component';

it.each([
  [{ tag: 'preco-bom' }, '/oferta/preco-bom'],
  [{ tag: 'preco-bom', disableClick: true }, undefined],
  [{ tag: '' }, undefined],
])('a press on a tag with %j opens %s and nothing under the tag', async (inputs, expected) => {
  TestBed.configureTestingModule({ providers: [provideRouter([])] });
  // RouterLink navigates through navigateByUrl, so the spy catches the address and the empty route
  // list is enough.
  const navigate = vi.spyOn(TestBed.inject(Router), 'navigateByUrl').mockResolvedValue(true);
  const fixture = TestBed.createComponent(TagComponent);
  for (const [name, value] of Object.entries(inputs)) fixture.componentRef.setInput(name, value);
  await fixture.whenStable();
  const tagClick = vi.fn();
  fixture.componentInstance.tagClick.subscribe(tagClick);
  const card = document.createElement('div');
  const under = vi.fn();
  card.addEventListener('click', under);
  card.append(fixture.nativeElement);

  card.querySelector('a')?.click();
  // When nothing was navigated there is no first call, and the optional chain gives the undefined
  // that the last two rows expect.
  expect(navigate.mock.calls[0]?.[0].toString()).toBe(expected);
  expect(tagClick).toHaveBeenCalledTimes(expected ? 1 : 0);
  expect(under).not.toHaveBeenCalled();
});
