import { spawn } from 'node:child_process';
import { freePort } from '../scripts/local-store.js';
import { expect } from './test.ts';

/** The browser of every iPhone, on a screen that nobody sees, driven over WebDriver. */
export class WebKit {
  private readonly session: string;
  private readonly end: () => void;

  private constructor(session: string, end: () => void) {
    this.session = session;
    this.end = end;
  }

  static async start() {
    const port = await freePort();
    const command = ['-a', '-s', '-screen 0 1920x1080x24', 'WebKitWebDriver', `--port=${port}`];
    const driver = spawn('xvfb-run', command, { stdio: 'ignore', detached: true });
    const url = `http://127.0.0.1:${port}/session`;
    await expect(() => fetch(url)).toPass();
    const { sessionId } = await call('POST', url, { capabilities: {} });
    return new WebKit(`${url}/${sessionId}`, () => process.kill(-Number(driver.pid)));
  }

  async close() {
    await call('DELETE', this.session);
    this.end();
  }

  open = (url: string) => call('POST', `${this.session}/url`, { url });
  /** The browser's own button passes over pages that were opened without a finger or a mouse. */
  goBack = () => this.evaluate(() => history.back());
  resize = (width: number, height: number) =>
    call('POST', `${this.session}/window/rect`, { width, height });
  /** As a PNG in base64. */
  screenshot = (): Promise<string> => call('GET', `${this.session}/screenshot`);

  evaluate<A extends unknown[], R>(action: (...args: A) => R, ...args: A): Promise<R> {
    const script = `return (${action}).apply(null, arguments)`;
    return call('POST', `${this.session}/execute/sync`, { script, args });
  }

  /** Presses the last thing on screen that is called so, as soon as nothing lies over it. */
  press = (name: string) => expect.poll(() => this.evaluate(pressLast, name), name).toBe(true);
}

function pressLast(name: string) {
  const [element]: (HTMLElement | undefined)[] = [
    ...document.querySelectorAll<HTMLElement>('body *'),
  ]
    .filter(
      (element) =>
        (element.ariaLabel ?? element.textContent).trim() === name &&
        element.checkVisibility() &&
        !element.closest('[inert], :disabled'),
    )
    .slice(-1);
  if (!element) return false;
  element.scrollIntoView({ block: 'nearest' });
  const { left, top, width, height } = element.getBoundingClientRect();
  const onTop = document.elementFromPoint(left + width / 2, top + height / 2);
  if (!element.parentElement?.contains(onTop)) return false;
  // Not by its place: while a page loads, that may be another's by the time of the press.
  element.click();
  return true;
}

async function call(method: string, url: string, body?: object) {
  const answer = await fetch(url, { method, body: body && JSON.stringify(body) });
  const { value } = await answer.json();
  if (!answer.ok) throw new Error(`${value.error}: ${value.message}`);
  return value;
}
