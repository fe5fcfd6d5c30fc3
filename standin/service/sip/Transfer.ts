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
}

/** Connects two phones anew, or hangs both up. The first one makes the offer, unless it has just made one. */
async function join(first: Leg, second: Leg, offer?: string): Promise<boolean> {
  try {
    const answer = await second.describe(offer ?? (await first.describe()));
    second.acknowledge();
    first.acknowledge(answer);
    first.meet(second);
    return true;
  } catch {
    first.hangUp();
    second.hangUp();
    return false;
  }
}

/** A call on its way from our user to somebody else. */
export class Transfer {
  readonly id = randomUUID();
  readonly #parts: Parts;
  readonly #over = new AbortController();
  #next?: Leg;
  #completion?: Promise<boolean>;

  constructor(parts: Parts) {
    this.#parts = parts;
  }

  async start(): Promise<void> {
    const { user, other, isWarm, findNext, headers, onStep } = this.#parts;
    user.silence();
    if (!isWarm) {
      other.peer = undefined;
      user.peer = undefined;
      user.hangUp();
    }
    // Without the one who waits for the next phone, there is no call to hand on.
    const waiting = isWarm ? user : other;
    waiting.ended.addEventListener('abort', () => this.#drop());

    const next = await findNext(this.#over.signal);
    if (!next) return this.cancel();
    this.#next = next;
    next.invite({ headers, body: '' }, ({ status, body }) => {
      if (status === 180) onStep('START');
      else if (status >= 300) void this.cancel();
      else if (status >= 200) void this.#connect(next, waiting, body);
    });
  }

  async #connect(next: Leg, waiting: Leg, offer: string): Promise<void> {
    const { other, isWarm, onStep } = this.#parts;
    other.peer = undefined;
    if (!(await join(next, waiting, offer))) return;
    if (isWarm) waiting.onPeerLeft = () => void this.cancel();
    else this.#over.abort();
    onStep('ANSWERED');
  }

  /**
   * Lets the two others speak with each other; our user is about to leave. Tells whether they do, also when it is asked
   * again.
   */
  async complete(): Promise<boolean> {
    const { user, other } = this.#parts;
    if (this.#completion !== undefined) return this.#completion;
    if (!this.#next?.answeredAt || this.#over.signal.aborted) return false;
    this.#over.abort();
    user.silence();
    user.peer = undefined;
    this.#completion = join(other, this.#next);
    return this.#completion;
  }

  /** Restores the call, since nobody takes over. After a cold transfer our user has already left it. */
  async cancel(): Promise<void> {
    const { user, other, onStep } = this.#parts;
    if (this.#over.signal.aborted) return;
    this.#over.abort();
    user.onPeerLeft = undefined;
    user.peer = other;
    this.#next?.hangUp();
    if (user.ended.aborted || other.ended.aborted) for (const leg of [user, other]) leg.hangUp();
    else if (this.#next?.answeredAt) {
      // A phone that refuses is gone, which the next step finds out.
      await other.dropKey().catch(() => other.hangUp());
      await join(user, other);
    } else user.meet(other);
    onStep('END');
  }

  /** The call that was to be handed on is over. */
  #drop(): void {
    if (this.#over.signal.aborted) return;
    this.#over.abort();
    for (const leg of [this.#next, this.#parts.user, this.#parts.other]) leg?.hangUp();
  }
}
