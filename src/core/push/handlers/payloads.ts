import { isArray, isObject } from '../../values.ts';

/** The record that a push is about. One without it throws, and so changes nothing. */
export function readRecord<Shape extends object>(payload: unknown): Shape {
  if (!isObject(payload) || isArray(payload)) throw new Error('The push lacks its record');
  return payload as Shape;
}

/** The ids of the records that a push is about. */
export function readIds(payload: unknown): string[] {
  if (!isArray(payload)) throw new Error('The push lacks its list of ids');
  return payload.map(String);
}
