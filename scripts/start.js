/** Opens the shop on this machine: the local store, and the program in its two forms. */
import { spawn } from 'node:child_process';
import { connect } from 'node:net';
import { CLOCK } from './local-store.js';
import { env, install, root, run } from './prepare.js';

const shopPort = process.env.SHOP_PORT ?? '4200';
const storePort = process.env.STORE_PORT ?? '4300';
// Both ports are tried before anything is installed or started, so a second run ends here with
// nothing to clean up.
await refuseTaken('SHOP_PORT', shopPort);
await refuseTaken('STORE_PORT', storePort);

install();
run('node', 'scripts/icons.js');

const children = [
  start('node', ['--watch', '--watch-preserve-output', 'store-server/main.ts']),
  start('ng', ['serve', '--port', shopPort]),
];
const stop = (code) => {
  children.forEach((child) => child.kill());
  process.exit(code);
};
process.on('SIGINT', () => stop(0));
process.on('SIGTERM', () => stop(0));
// npm that is ended by its id does not end what it has started.
const npm = process.ppid;
// When npm dies, the system gives this process another parent, so `process.ppid` no longer matches
// the id kept above, and both children are ended within about a second.
setInterval(() => process.ppid !== npm && stop(0), 1000);

await answers(`http://localhost:${storePort}/config.json`);
await answers(`http://localhost:${shopPort}`);
console.log(`
  Phone app       http://localhost:${shopPort}
  Web storefront  http://loja.localhost:${shopPort}

  Log in as ana@loja.localhost with 123456.
`);

function start(command, args) {
  const child = spawn(command, args, {
    cwd: root,
    env: { ...env, ...CLOCK, STORE_PORT: storePort },
    stdio: ['ignore', 'ignore', 'inherit'],
  });
  // One child that ends takes the other down with it. A child ended by a signal reports null as
  // its code, which leaves here as 1.
  child.on('exit', (code) => {
    console.error(`${command} ended.`);
    stop(code ?? 1);
  });
  return child;
}

async function answers(url) {
  // A refused connection becomes undefined and an answer such as 503 has a false `ok`: both mean
  // another try after 200 ms. The tries have no limit, but a child that ends also ends the wait.
  while (!(await fetch(url).catch(() => undefined))?.ok) {
    await new Promise((resolve) => setTimeout(resolve, 200));
  }
}

async function refuseTaken(setting, port) {
  const isTaken = await new Promise((resolve) => {
    // A connection that opens proves that something listens on the port; an error counts as a free
    // port.
    const socket = connect({ port, host: 'localhost' });
    socket.on('error', () => resolve(false));
    socket.on('connect', () => {
      socket.destroy();
      resolve(true);
    });
  });
  if (!isTaken) return;
  console.error(`Port ${port} is taken. Is the shop open already? ${setting} names another port.`);
  process.exit(1);
}
