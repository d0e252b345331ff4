import { Component, effect, ElementRef, inject, input } from '@angular/core';
import DOMPurify from 'dompurify';

/** No element is wider than the screen, whatever width it was given. */
const FITTING = `
  <style>
    :host > * { margin-top: 0; }
    * { box-sizing: border-box; max-width: 100% !important; overflow-wrap: anywhere; }
    :not(img, video, iframe, svg *) { width: auto !important; }
    img, video { height: auto; }
    a { color: var(--orv-color-primary-main); }
  </style>
`;

/**
 * A text that the branch has written in its back office, with its styles, pictures and frames. They
 * stay within it, and nothing in it runs.
 */
@Component({ selector: 'orv-html', template: '', styles: ':host { display: block; }' })
export class HtmlComponent {
  readonly html = input('');
  /** Rules of the page around it; those of the text itself go before them. */
  readonly css = input('');

  constructor() {
    const { nativeElement } = inject<ElementRef<HTMLElement>>(ElementRef);
    const root = nativeElement.attachShadow({ mode: 'open' });
    effect(() => {
      const text = DOMPurify.sanitize(this.html(), {
        ADD_TAGS: ['iframe'],
        ADD_ATTR: ['allow', 'allowfullscreen', 'frameborder', 'target'],
        // A style sheet in front would be dropped.
        FORCE_BODY: true,
      });
      root.innerHTML = `${FITTING}<style>${this.css()}</style>${text}`;
    });
  }
}
