/*
 * Checks how an id is taken from an address, and that the service keeps no more than one player in
 * the page. The second part uses the real component and a host element put into the body by hand,
 * and counts what is left in the document.
 */
import { TestBed } from '@angular/core/testing';
import { ENVIRONMENT } from '@core/settings/environment';
import { videoId } from './video-id';
import { VideoModalService } from './video-modal.service';

// A v parameter wins over the path even when it is unusable: "../x" gives an empty id, not
// "watch".
it.each([
  ['https://videos.com/watch?v=a-B_9&t=10', 'a-B_9'],
  ['https://videos.com/watch?t=10&v=abc', 'abc'],
  ['https://video.com/embed/abc123?rel=0#x', 'abc123'],
  ['https://video.com/abc123/', 'abc123'],
  ['abc123', 'abc123'],
  ['https://video.com/watch?v=../x', ''],
  ['https://video.com/a"b', ''],
  ['https://video.com/', ''],
  ['https://[', ''],
  ['', ''],
])('finds in %s the video "%s"', (address, id) => {
  expect(videoId(address)).toBe(id);
});

it('plays one video at a time and leaves none behind', () => {
  document.body.innerHTML = '<div id="component-injector-target"></div>';
  const videos = { siteUrl: 'https://videos.com', picturesUrl: '' };
  TestBed.configureTestingModule({ providers: [{ provide: ENVIRONMENT, useValue: { videos } }] });
  const service = TestBed.inject(VideoModalService);
  const players = () => [...document.querySelectorAll('iframe')].map(({ src }) => src);

  service.play('abc');
  service.play('def', true);
  // The iframe appears only after change detection, which nothing else runs here.
  TestBed.tick();
  expect(players()).toEqual(['https://videos.com/embed/def']);

  document.querySelector<HTMLElement>('[aria-label="Fechar vídeo"]')?.click();
  expect(document.querySelectorAll('orv-video-modal')).toHaveLength(0);
  // The click has already cleared the modal, so this second close must do nothing and not throw.
  service.close();
});
