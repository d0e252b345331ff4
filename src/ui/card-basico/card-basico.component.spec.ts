/*
 * Mounts the card in a host that notes each output by name and binds `expanded` both ways. Each
 * case presses one element, then compares the notes and the folding.
 */
import { Component, signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { CardBasicoComponent } from './card-basico.component';

@Component({
  imports: [CardBasicoComponent],
  template: `
    <orv-card-basico
      title="Resumo"
      sideButton="Editar"
      button="Concluir"
      [launchIcon]="true"
      [accordion]="accordion()"
      [(expanded)]="expanded"
      (cardClick)="events.push('card')"
      (buttonClick)="events.push('button')"
      (sideButtonClick)="events.push('side')"
      (launchClick)="events.push('launch')"
    >
      <p>plain</p>
    </orv-card-basico>
  `,
})
class Host {
  readonly accordion = signal(false);
  readonly expanded = signal(true);
  readonly events: string[] = [];
}

describe('CardBasicoComponent', () => {
  // Columns: accordion, pressed element, outputs in order, `expanded` afterwards. It starts as
  // true, so false means that the press went through the header and folded once. The side button
  // tells `side` before `card` because the click bubbles on; the main button stops its click, so
  // `card` is missing there.
  it.each([
    [true, '.card-basico-button button', ['button'], true],
    [true, '.side-button button', ['side', 'card'], false],
    [true, '.icon-launch', ['launch', 'card'], false],
    [true, '.icon-expand_more', ['card'], false],
    [true, '.name', ['card'], false],
    [true, '.card-basico', ['card'], true],
    [false, 'button.name', ['card'], true],
    [false, 'p', ['card'], true],
  ])('accordion %s: a press on %s tells %j', async (accordion, selector, events, expanded) => {
    const fixture = TestBed.createComponent(Host);
    // Set before the first rendering, so the header is drawn for the right mode when the selector
    // looks for it.
    fixture.componentInstance.accordion.set(accordion);
    await fixture.whenStable();
    fixture.nativeElement.querySelector(selector).click();
    expect(fixture.componentInstance.events).toEqual(events);
    expect(fixture.componentInstance.expanded()).toBe(expanded);
  });
});
