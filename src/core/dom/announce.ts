let region: HTMLElement | undefined;

/** Says for those who don't see it what has gone from the page, or changed on it. */
export function announce(text: string) {
  if (!region?.isConnected) {
    region = document.createElement('p');
    region.className = 'orv-visually-hidden';
    region.role = 'status';
    document.body.append(region);
  }
  // A new text alone is heard: the region has to be there before it, without the last one.
  region.textContent = '';
  setTimeout(() => region?.replaceChildren(text), 100);
}
