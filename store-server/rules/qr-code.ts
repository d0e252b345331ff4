import { createHash } from 'node:crypto';

const LADO = 29;

/** The three big squares in the corners, with a free border. */
function canto(x: number, y: number): boolean | undefined {
  const [dx, dy] = [x, y].map((n) => Math.min(n, LADO - 1 - n));
  if (dx > 7 || dy > 7 || (x > LADO / 2 && y > LADO / 2)) return undefined;
  const anel = Math.max(Math.abs(dx - 3), Math.abs(dy - 3));
  return anel !== 2 && anel < 4;
}

/** Looks like a QR code, as the address of a picture. It pays nobody. */
export function qrCode(texto: string): string {
  const bits = createHash('shake256', { outputLength: 128 }).update(texto).digest();
  const pontos = Array.from({ length: LADO * LADO }, (_, i) => {
    const [x, y] = [i % LADO, Math.floor(i / LADO)];
    return (canto(x, y) ?? (bits[i >> 3] >> (i & 7)) & 1) ? `M${x} ${y}h1v1h-1z` : '';
  });
  const svg = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="-2 -2 33 33" shape-rendering="crispEdges"><path fill="#fff" d="M-2-2h33v33h-33z"/><path d="${pontos.join('')}"/></svg>`;
  return `data:image/svg+xml;base64,${Buffer.from(svg).toString('base64')}`;
}
