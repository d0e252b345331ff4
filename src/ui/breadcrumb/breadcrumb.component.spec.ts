/*
 * Clicks through a drawn trail of three crumbs and collects the links that come out.
 */
import { TestBed } from '@angular/core/testing';
import { BreadcrumbComponent } from './breadcrumb.component';

it('orv-breadcrumb tells the link of every crumb but the last', async () => {
  const fixture = TestBed.createComponent(BreadcrumbComponent);
  const links: string[] = [];
  fixture.componentInstance.breadCrumbClick.subscribe((link) => links.push(link));
  fixture.componentRef.setInput('breadcrumbs', [
    { label: 'Início', link: '/home' },
    { label: 'Mercearia', link: '/mercearia' },
    { label: 'Café', link: '/cafe' },
  ]);
  // The labels are in the page only after this.
  await fixture.whenStable();
  // The last label is clicked too, but it is a span without a listener, so two links arrive.
  fixture.nativeElement
    .querySelectorAll('.orv-breadcrumb-label')
    .forEach((label: HTMLElement) => label.click());
  expect(links).toEqual(['/home', '/mercearia']);
});
