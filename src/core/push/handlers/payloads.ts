import { asId, fieldOf, type Reader } from '../../readers.ts';
import { isArray } from '../../values.ts';

/** Reads what a push is about. An unreadable payload throws, so the push is reported and changes nothing. */
export function readPayload<Value>(read: Reader<Value>, payload: unknown): Value {
  const value = read(payload);
  if (value === undefined) throw new Error('The push lacks what it must hold');
  return value;
}

/** Reads the field that names the record of a push. */
export const readKey = (name: string, payload: unknown): string => readPayload(fieldOf(name, asId), payload);

/** The ids of the records that a push is about. */
export function readIds(payload: unknown): string[] {
  if (!isArray(payload)) throw new Error('The push lacks its list of ids');
  return payload.map(String);
}
