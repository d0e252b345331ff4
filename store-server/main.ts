import { createServer } from './server.ts';

/**
 * `STORE_PORT` is where the services answer. With `STORE_STATIC` (a folder of built files) the same
 * address also serves the program. `STORE_CAPTCHA=1` has the program ask for the captcha.
 */
const port = Number(process.env['STORE_PORT'] ?? 4300);
const server = await createServer({ port, staticFolder: process.env['STORE_STATIC'] });
await server.listen({ port });
console.log(`Local store: http://localhost:${port}`);
// Tests that are broken off leave no store behind.
process.on('disconnect', () => process.exit());
