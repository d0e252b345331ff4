/*
 * Checks where the focus goes when the page changes under it. A small page calls keepPlace; the
 * tests focus one of its buttons, change a signal through `after`, and compare the id or tag name
 * of what is active then.
 */
import { Component, signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { keepPlace } from './place';

@Component({
  template: `
    <main class="ion-page">
      <h1>Carrinho</h1>
      <ul>
        @for (linha of linhas(); track linha) {
          <li>
            {{ linha }}
            <button [id]="linha" [disabled]="isOcupado()">Remover</button>
          </li>
        }
      </ul>
      @if (isNovo()) {
        <p>Dados do cartão</p>
        <form><input id="numero" /></form>
        <button id="cancelar">Cancelar</button>
      } @else {
        <p>Cartões</p>
        <button id="novo">Novo cartão</button>
      }
    </main>
  `,
})
class PageComponent {
  readonly linhas = signal(['arroz', 'leite', 'uva']);
  readonly isNovo = signal(false);
  readonly isOcupado = signal(false);

  constructor() {
    keepPlace();
  }
}

describe('keepPlace', () => {
  let page: PageComponent;

  /** What has the focus after a change. */
  async function after(change: () => void) {
    change();
    TestBed.tick();
    // keepPlace moves the focus in a microtask queued after the render, so the answer is read
    // behind it.
    await Promise.resolve();
    const { activeElement } = document;
    return activeElement?.id || activeElement?.tagName;
  }
  const press = (id: string) => after(() => document.getElementById(id)?.focus());

  beforeEach(() => {
    // Nothing has a size without a browser.
    vi.spyOn(Element.prototype, 'getClientRects').mockReturnValue([{}] as unknown as DOMRectList);
    const fixture = TestBed.createComponent(PageComponent);
    document.body.append(fixture.nativeElement);
    page = fixture.componentInstance;
    TestBed.tick();
  });
  afterEach(() => vi.restoreAllMocks());

  it('goes on with the line that follows the removed one, after the last at the title', async () => {
    await press('leite');
    // Before leite stood arroz, which is still there, and uva now follows it. Once uva goes,
    // nothing follows arroz.
    expect(await after(() => page.linhas.set(['arroz', 'uva']))).toBe('uva');
    expect(await after(() => page.linhas.set(['arroz']))).toBe('H1');
  });

  it('goes on with what has replaced the thing in use', async () => {
    await press('novo');
    // The paragraph in between holds nothing to focus, so the search goes on to the form.
    expect(await after(() => page.isNovo.set(true))).toBe('numero');
    await press('cancelar');
    expect(await after(() => page.isNovo.set(false))).toBe('novo');
  });

  it('comes back to what could not be used for a while, unless the customer has left it', async () => {
    await press('uva');
    await after(() => page.isOcupado.set(true));
    // Browsers take the focus from what is disabled.
    (document.activeElement as HTMLElement).blur();
    // The line of uva has moved but its button is still disabled: focusing it does nothing, and
    // the place stays lost.
    expect(await after(() => page.linhas.set(['uva', 'leite']))).toBe('BODY');
    expect(await after(() => page.isOcupado.set(false))).toBe('uva');
    // Left while usable, the place is forgotten, so emptying the list doesn't lead to the title.
    expect(await after(() => document.getElementById('uva')?.blur())).toBe('BODY');
    expect(await after(() => page.linhas.set([]))).toBe('BODY');
  });
});
