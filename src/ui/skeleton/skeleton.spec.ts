/*
 * Renders both ways of drawing placeholders in one host component: the directive, which swaps
 * blocks for content, and the repeated item template.
 */
import { Component, signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { BaseComponentSkeletonComponent } from './base-component-skeleton.component';
import { SkeletonDirective } from './skeleton.directive';

@Component({
  imports: [BaseComponentSkeletonComponent, SkeletonDirective],
  template: `
    <p *orvSkeleton="isLoading(); repeat: 3; width: '80px'; className: ['wide']">Arroz</p>
    <orv-base-component-skeleton [quantity]="3">
      <ng-template #skeletonContent let-isEven>{{ isEven ? 'even' : 'odd' }} </ng-template>
    </orv-base-component-skeleton>
  `,
})
class Host {
  readonly isLoading = signal(true);
}

it('draws blocks while the content loads, then the content', async () => {
  const fixture = TestBed.createComponent(Host);
  const element: HTMLElement = fixture.nativeElement;
  // Selecting by `wide` also proves that the directive hands its class names on to the blocks.
  const blocks = () => element.querySelectorAll<HTMLElement>('orv-base-skeleton.wide');

  await fixture.whenStable();
  expect(blocks()).toHaveLength(3);
  expect(blocks()[0].style.getPropertyValue('--skeleton-width')).toBe('80px');
  expect(element.querySelector('p')).toBeNull();

  // From here the directive has to remove its three blocks and create the paragraph.
  fixture.componentInstance.isLoading.set(false);
  await fixture.whenStable();
  expect(blocks()).toHaveLength(0);
  expect(element.querySelector('p')?.textContent).toBe('Arroz');
  // Items 0, 1 and 2 give false, true and false, hence odd, even, odd; the last space comes from
  // the template.
  expect(element.querySelector('orv-base-component-skeleton')?.textContent).toBe('odd even odd ');
});
