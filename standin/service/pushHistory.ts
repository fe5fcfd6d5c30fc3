import { randomUUID } from 'node:crypto';
import { EventEmitter } from 'node:events';

export interface PushRecord {
  id: string;
  /** The push as it is sent over the channel. */
  payload: string;
  /** The one device that it is meant for; without one it is for all of the account. */
  userDeviceId?: string;
}

/** The pushes of one account. Whoever serves a live channel listens to "push". */
export class PushHistory extends EventEmitter<{ push: [PushRecord] }> {
  #records: PushRecord[] = [];
  #lastId = 0;

  add(type: string, payload: unknown, userDeviceId?: string) {
    const message = { type, payload: JSON.stringify(payload), uniqueId: randomUUID() };
    this.#lastId += 1;
    const content = Buffer.from(JSON.stringify(message)).toString('base64');
    const record = { id: String(this.#lastId), payload: content, userDeviceId };
    this.#records.push(record);
    this.emit('push', record);
  }

  /** The records after the given one; all of them when none is given. A device gets those that are meant for it. */
  since(id: string, userDeviceId?: string) {
    return this.#records.filter(
      (record) =>
        Number(record.id) > Number(id) &&
        (!userDeviceId || !record.userDeviceId || record.userDeviceId === userDeviceId),
    );
  }

  deleteUpTo(id: string) {
    this.#records = this.since(id);
  }

  get lastId() {
    return this.#lastId === 0 ? '' : String(this.#lastId);
  }
}
