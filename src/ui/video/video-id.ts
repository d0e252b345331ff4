/** What names the video in its address; empty when there is none or it can't be an id. */
export function videoId(address: string): string {
  // An address may also be the bare id.
  const base = 'https://video';
  if (!URL.canParse(address, base)) return '';
  const { pathname, searchParams } = new URL(address, base);
  const id = searchParams.get('v') ?? pathname.split('/').filter(Boolean).at(-1) ?? '';
  return /^[\w-]+$/.test(id) ? id : '';
}
