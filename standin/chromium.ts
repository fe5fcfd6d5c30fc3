import { type ChildProcess, spawn } from 'node:child_process';
import { EventEmitter } from 'node:events';
import type { Duplex } from 'node:stream';
// The package has these types, but no entry that names them.
import type { Protocol } from '../node_modules/playwright-core/types/protocol.d.ts';
import { findChromium } from '../scripts/chromium.mjs';

type Method = keyof Protocol.CommandParameters;
type Event = keyof Protocol.Events;
export type Payload<E extends Event> = Protocol.Events[E];
type Answer = { id: number; result?: unknown; error?: { message: string } };
type Message = Answer | { id?: undefined; method: Event; params: unknown; sessionId?: string };

const ENDED = 'Chromium has ended or did not start: is it installed?';

const DISABLED_FEATURES = [
  // The page may talk to the service on this machine.
  'LocalNetworkAccessChecks',
  // With it, Chromium stores the compiled code of modules but never reads it again.
  'BackgroundResourceFetch',
  // A further window would load the pop-ups of an address bar.
  'WebUIOmniboxPopup',
  'WebUIOmniboxAimPopup',
];

const FLAGS = [
  '--remote-debugging-pipe',
  // One window without tabs and address bar.
  '--app=data:,',
  // Hides the warning about the missing sandbox, which only root runs without.
  '--test-type',
  '--ozone-platform-hint=auto',
  '--no-first-run',
  '--no-default-browser-check',
  '--password-store=basic',
  '--disable-gpu',
  '--disable-quic',
  '--disable-sync',
  '--disable-background-networking',
  '--disable-component-update',
  // A page kept for the back button holds on to its push request. After six of them no connection is left.
  '--disable-back-forward-cache',
  '--autoplay-policy=no-user-gesture-required',
  `--disable-features=${DISABLED_FEATURES.join(',')}`,
];

/** A Chromium process, spoken to in DevTools messages: JSON over two pipes, each message closed by a zero byte. */
export class Chromium {
  readonly ended: Promise<void>;
  private readonly process: ChildProcess;
  /** The line to the browser as a whole; `openSession` gives one to a page. */
  readonly browser = new DevToolsSession(this);
  private readonly sessions = new Map<string | undefined, DevToolsSession>([[undefined, this.browser]]);
  private readonly waiting = new Map<number, (answer: Omit<Answer, 'id'>) => void>();
  private lastId = 0;
  private hasEnded = false;

  constructor(userData: string, extraFlags: string[]) {
    const flags = [...FLAGS, ...extraFlags, `--user-data-dir=${userData}`];
    if (process.getuid?.() === 0) flags.push('--no-sandbox');
    if (!process.env.DISPLAY && !process.env.WAYLAND_DISPLAY) flags.push('--headless');
    this.process = spawn(findChromium() ?? 'chromium', flags, {
      stdio: ['ignore', 'ignore', 'ignore', 'pipe', 'pipe'],
    });
    this.ended = new Promise((resolve) => {
      this.process.once('error', () => resolve());
      this.process.once('exit', () => resolve());
    });
    void this.ended.then(() => this.refuseWaiting());
    this.pipe(3).on('error', () => {});
    this.listen();
  }

  request(method: Method, params: unknown, sessionId: string | undefined): Promise<unknown> {
    if (this.hasEnded) return Promise.reject(new Error(`${method}: ${ENDED}`));
    this.lastId += 1;
    const id = this.lastId;
    return new Promise((resolve, reject) => {
      this.waiting.set(id, ({ result, error }) => {
        this.waiting.delete(id);
        if (error) reject(new Error(`${method}: ${error.message}`));
        else resolve(result);
      });
      this.pipe(3).write(`${JSON.stringify({ id, method, params, sessionId })}\0`);
    });
  }

  async openSession(targetId: string): Promise<DevToolsSession> {
    const { sessionId } = await this.browser.send('Target.attachToTarget', { targetId, flatten: true });
    const session = new DevToolsSession(this, sessionId);
    this.sessions.set(sessionId, session);
    return session;
  }

  async close(): Promise<void> {
    await this.browser.send('Browser.close').catch(() => {});
    await this.ended;
  }

  private pipe(descriptor: 3 | 4): Duplex {
    return this.process.stdio[descriptor] as Duplex;
  }

  private listen(): void {
    let text = '';
    const stream = this.pipe(4).setEncoding('utf8');
    stream.on('data', (chunk: string) => {
      const messages = (text + chunk).split('\0');
      text = messages.pop() ?? '';
      for (const message of messages) this.receive(JSON.parse(message));
    });
  }

  private receive(message: Message): void {
    if (message.id === undefined) this.sessions.get(message.sessionId)?.events.emit(message.method, message.params);
    else this.waiting.get(message.id)?.(message);
  }

  private refuseWaiting(): void {
    this.hasEnded = true;
    for (const answer of this.waiting.values()) answer({ error: { message: ENDED } });
  }
}

export class DevToolsSession {
  readonly events = new EventEmitter().setMaxListeners(0);

  constructor(
    private readonly chromium: Chromium,
    private readonly id?: string,
  ) {}

  send<M extends Method>(method: M, params?: Protocol.CommandParameters[M]): Promise<Protocol.CommandReturnValues[M]> {
    return this.chromium.request(method, params, this.id) as Promise<Protocol.CommandReturnValues[M]>;
  }

  on<E extends Event>(event: E, listener: (payload: Payload<E>) => void): void {
    this.events.on(event, listener);
  }
}
