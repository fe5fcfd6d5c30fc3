import { EventEmitter, once } from 'node:events';
import type { Message } from '#core/messages/types.ts';

export type ReceivedMessage = Pick<Message, 'type' | 'body'> & { from: string };

/** The messages that have gone to numbers which are no user's, by number. */
export class Inboxes {
  readonly #messages = new Map<string, ReceivedMessage[]>();
  readonly #arrivals = new EventEmitter();

  add(number: string, message: ReceivedMessage): void {
    this.#messages.set(number, [...this.#read(number), message]);
    this.#arrivals.emit(number);
  }

  /** Gives all messages of a number, oldest first, as soon as their count differs from the one that the caller knows. */
  async waitForMore(number: string, knownCount: number, signal: AbortSignal): Promise<ReceivedMessage[]> {
    if (this.#read(number).length === knownCount) await once(this.#arrivals, number, { signal });
    return this.#read(number);
  }

  #read(number: string): ReceivedMessage[] {
    return this.#messages.get(number) ?? [];
  }
}
