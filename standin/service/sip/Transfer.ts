import { randomUUID } from 'node:crypto';
import type { Leg } from './Leg.ts';
import type { SipHeader } from './message.ts';

interface Parts {
  /** Our user, who hands the call on. */
  user: Leg;
  /** The party that the user is speaking with. */
  other: Leg;
  /** Our user speaks first with the one who is to take over. Otherwise they leave at once. */
  isWarm: boolean;
  /** Finds the phone of the one who is to take over. */
  findNext: (givenUp: AbortSignal) => Promise<Leg | undefined>;
  /** What its INVITE carries. */
  headers: readonly SipHeader[];
  onStep: (step: 'START' | 'ANSWERED' | 'END') => void;
  /** Our user leaves the call to the two others. */
  onHandedOver: () => void;
}

/**
 * Connects two phones anew. Fails when one of them refuses or has left. The first one makes the offer, unless it has just
 * made one.
 */
async function join(first: Leg, second: Leg, offer?: string): Promise<void> {
  const answer = await second.describe(offer ?? (await first.describe()));
  second.acknowledge();
  first.acknowledge(answer);
  for (const { ended } of [first, second]) ended.throwIfAborted();
  first.meet(second);
}

/**
 * A call on its way from our user to somebody else. When that person leaves before taking over, the first two speak with
 * each other again. When one of those two leaves, the call is over for all.
 */
export class Transfer {
  readonly id = randomUUID();
  readonly #parts: Parts;
  /** Aborted once it is settled who goes on with the call. */
  readonly #over = new AbortController();
  #next?: Leg;
  /** Connects the one who is to take over. The phones cannot be connected anew before it has ended. */
  #connection?: Promise<void>;
  #completion?: Promise<boolean>;

  constructor(parts: Parts) {
    this.#parts = parts;
  }

  async start(): Promise<void> {
    const { user, other, isWarm, findNext, headers, onStep, onHandedOver } = this.#parts;
    user.silence();
    if (!isWarm) {
      onHandedOver();
      other.peer = undefined;
      user.peer = undefined;
      user.hangUp();
    }
    const { signal } = this.#over;
    for (const { ended } of isWarm ? [user, other] : [other]) {
      ended.addEventListener('abort', () => this.#hangUpAll(), { signal });
    }

    const next = await findNext(signal);
    if (!next) return this.cancel();
    this.#next = next;
    next.ended.addEventListener('abort', () => void this.cancel(), { signal });
    next.invite({ headers, body: '' }, ({ status, body }) => {
      if (status === 180) onStep('START');
      else if (status >= 200 && status < 300) void this.#connect(next, body);
    });
  }

  async #connect(next: Leg, offer: string): Promise<void> {
    const { user, other, isWarm, onStep } = this.#parts;
    other.peer = undefined;
    this.#connection = join(next, isWarm ? user : other, offer);
    try {
      await this.#connection;
    } catch {
      return this.cancel();
    }
    if (!isWarm) this.#over.abort();
    onStep('ANSWERED');
  }

  /**
   * Lets the two others speak with each other; our user is about to leave. Tells whether they do, also when it is asked
   * again.
   */
  async complete(): Promise<boolean> {
    const { user, other, onHandedOver } = this.#parts;
    const next = this.#next;
    if (this.#completion !== undefined) return this.#completion;
    if (this.#over.signal.aborted || next?.peer !== user) return false;
    this.#over.abort();
    user.silence();
    user.peer = undefined;
    next.peer = undefined;
    onHandedOver();
    this.#completion = join(other, next).then(
      () => true,
      () => {
        this.#hangUpAll();
        return false;
      },
    );
    return this.#completion;
  }

  /** Restores the call, since nobody takes over. After a cold transfer our user has already left it. */
  async cancel(): Promise<void> {
    const { user, other, onStep } = this.#parts;
    // The answer was lost that told our user to leave the two others alone.
    if (this.#completion !== undefined) user.hangUp();
    if (this.#over.signal.aborted) return;
    this.#over.abort();
    const next = this.#next;
    // The peer of a phone that leaves would be hung up.
    if (next) next.peer = undefined;
    next?.hangUp();
    user.peer = other;
    if (user.ended.aborted) this.#hangUpAll();
    else if (next?.answeredAt) await this.#reconnect();
    else user.meet(other);
    onStep('END');
  }

  async #reconnect(): Promise<void> {
    const { user, other } = this.#parts;
    try {
      await this.#connection?.catch(() => {});
      await other.dropKey();
      await join(user, other);
    } catch {
      this.#hangUpAll();
    }
  }

  #hangUpAll(): void {
    this.#over.abort();
    for (const leg of [this.#next, this.#parts.user, this.#parts.other]) leg?.hangUp();
  }
}
