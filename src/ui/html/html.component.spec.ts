/*
 * Feeds the component texts with styles, frames and scripts, and compares what ends up in its
 * shadow root.
 */
import { TestBed } from '@angular/core/testing';
import { HtmlComponent } from './html.component';

it.each([
  ['<p style="color: red">Oi</p>', '<p style="color: red">Oi</p>'],
  ['<style>p { color: red }</style><p>Oi</p>', '<style>p { color: red }</style><p>Oi</p>'],
  ['<iframe src="https://x.com/"></iframe>', '<iframe src="https://x.com/"></iframe>'],
  ['<iframe src="javascript:alert(1)"></iframe>', '<iframe></iframe>'],
  ['<img src="x" onerror="alert(1)">', '<img src="x">'],
  ['<script>alert(1)</script><a href="javascript:alert(1)">Oi</a>', '<a>Oi</a>'],
])('a text of the store keeps its form, and nothing in it runs: %s', async (html, expected) => {
  const fixture = TestBed.createComponent(HtmlComponent);
  fixture.componentRef.setInput('html', html);
  await fixture.whenStable();
  const { shadowRoot } = fixture.nativeElement as HTMLElement;
  // The component puts its own styles and the page's in front, so only the end is compared. The
  // second row shows that a style sheet at the start of the text survives.
  expect(shadowRoot?.innerHTML.endsWith(`</style>${expected}`)).toBe(true);
});
