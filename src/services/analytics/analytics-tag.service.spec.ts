/*
 * Checks what the tag service puts into the page's head and into the global command queue, with a
 * real router whose wildcard route accepts any address. A table at the end tests the removal of
 * secrets from addresses by itself.
 */
import { Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { provideRouter, Router } from '@angular/router';
import { ENVIRONMENT } from '@core/settings/environment';
import { AnalyticsTagService } from './analytics-tag.service';
import { withoutSecrets } from './without-secrets';

@Component({ template: '' })
class EmptyComponent {}

describe('AnalyticsTagService', () => {
  // Commands are queued as arguments objects; copying them into arrays lets toEqual compare them
  // with plain lists.
  const queue = () =>
    ((window as { dataLayer?: IArguments[] }).dataLayer ?? []).map((command) => [...command]);
  const scripts = () => [...document.head.querySelectorAll('script')].map(({ src }) => src);

  function setUp(analyticsUrl?: string) {
    // The queue and the scripts live on the global page, so they would otherwise carry over from
    // one test to the next.
    delete (window as { dataLayer?: unknown }).dataLayer;
    document.head.innerHTML = '';
    TestBed.configureTestingModule({
      providers: [
        provideRouter([{ path: '**', component: EmptyComponent }]),
        { provide: ENVIRONMENT, useValue: { analyticsUrl } },
      ],
    });
    return TestBed.inject(AnalyticsTagService);
  }

  it('reports the pages after the first, none of them with a key in its address', async () => {
    const tag = setUp('https://analytics');
    const router = TestBed.inject(Router);
    // An empty id must add no script and leave the service ready for a real one.
    tag.loadTag('');
    expect(scripts()).toEqual([]);

    tag.loadTag('G-1');
    expect(scripts()).toEqual(['https://analytics/gtag/js?id=G-1']);
    // This first navigation adds no command, because the config sent by loadTag already stands for
    // the first page. Three navigations thus give one js and three config commands.
    await router.navigateByUrl('/home');
    await router.navigateByUrl('/busca?termo=arroz');
    await router.navigateByUrl('/clientes/redefinirSenha/k3y');
    expect(queue()).toEqual([
      ['js', expect.any(Date)],
      ['config', 'G-1', expect.objectContaining({ debug_mode: false })],
      ['config', 'G-1', expect.objectContaining({ page_path: '/busca?termo=arroz' })],
      ['config', 'G-1', expect.objectContaining({ page_path: '/clientes/redefinirSenha/' })],
    ]);
  });

  it('neither loads nor collects anything for a store without the service', () => {
    const tag = setUp();
    tag.loadTag('G-1');
    // Without a service address the command is dropped before a queue exists, so the helper falls
    // back to an empty list.
    tag.gtag('event', 'login');
    expect([scripts(), queue()]).toEqual([[], []]);
  });

  // A key ends at the next separator, also an encoded one: in the redirectTo case it stops before
  // %3F, and the rest stays. A token parameter takes the whole query with it, wherever it stands,
  // whereas "token" as a mere value changes nothing.
  it.each([
    [
      'https://loja/clientes/redefinirSenha/k3y?a=1#b',
      'https://loja/clientes/redefinirSenha/?a=1#b',
    ],
    ['https://loja/televendas?token=abc&id=3', 'https://loja/televendas'],
    ['/televendas?id=3&token=abc', '/televendas'],
    ['/compartilhar-lista/feira-k3y?a=1', '/compartilhar-lista/?a=1'],
    [
      '/login?redirectTo=%2Fcompartilhar-lista%2Fcaf%C3%A9-k3y%3Fa%3D1&b=2',
      '/login?redirectTo=%2Fcompartilhar-lista%2F%3Fa%3D1&b=2',
    ],
    ['/busca?termo=token', '/busca?termo=token'],
  ])('shows outsiders %s as %s', (address, expected) => {
    expect(withoutSecrets(address)).toBe(expected);
  });
});
