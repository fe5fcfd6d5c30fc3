/*
 * Checks the readers on one sample record that has a required, a defaulted, an emptiable, an
 * optional and a nested field. Input mostly passes through `withoutNulls` first, because the
 * readers expect null to be gone already.
 */
import { expect, test } from 'vitest';
import {
  asBoolean,
  asId,
  asNumber,
  asText,
  asTime,
  changesOf,
  countReceived,
  dictionaryOf,
  emptiable,
  type Fields,
  listOf,
  oneOf,
  recordOf,
  required,
  withDefault,
  withoutNulls,
} from './readers.ts';

type Parcel = { id: string; size: 'S' | 'L'; tags: string[]; sentAt?: string; box?: { isOpen: boolean } };

const PARCEL_FIELDS: Fields<Parcel> = {
  id: required(asId),
  size: withDefault(oneOf(['S', 'L']), 'S'),
  tags: emptiable(listOf(asText), []),
  sentAt: asTime,
  box: recordOf<{ isOpen: boolean }>({ isOpen: withDefault(asBoolean, false) }),
};
const readParcel = recordOf(PARCEL_FIELDS);
const bare = { id: '1', size: 'S', tags: [] };
const whole = { id: '1', size: 'L', tags: ['a'], sentAt: '2025-02-03T10:00:00Z', box: { isOpen: true } };

test.each([
  { record: 'is whole', sent: { ...whole, unknown: 1 }, read: whole },
  { record: 'has only its key', sent: { id: '1' }, read: bare },
  { record: 'has null fields', sent: { id: '1', size: null, tags: null, sentAt: null, box: null }, read: bare },
  {
    record: 'has fields of the wrong kind',
    sent: { id: '1', size: 'M', tags: 7, sentAt: 'soon', box: [] },
    read: bare,
  },
  { record: 'is damaged inside', sent: { ...whole, tags: [null, 'a', 7] }, read: whole },
  { record: 'has an empty key', sent: { ...whole, id: '' }, read: undefined },
  { record: 'is a page of HTML', sent: '<html></html>', read: undefined },
])('reading a record that $record', ({ sent, read }) => {
  // The strict comparison tells a missing key from one holding `undefined`: `bare` must have no
  // `sentAt` at all.
  expect(readParcel(withoutNulls(sent))).toStrictEqual(read);
});

// Unlike a whole record, a change gets no defaults for what it fails to name, or it would
// overwrite known values. The `sentAt: undefined` in the last case must be present, since
// spreading it is what clears the old time.
test.each([
  { change: 'names one field', sent: { size: 'L' }, read: { size: 'L' } },
  { change: 'has fields of the wrong kind', sent: { size: 7, tags: 7, sentAt: 7 }, read: {} },
  { change: 'has null where a value must be', sent: { id: null, size: null }, read: {} },
  { change: 'has null where none need be', sent: { tags: null, sentAt: null }, read: { tags: [], sentAt: undefined } },
])('reading a change that $change', ({ sent, read }) => {
  expect(changesOf(PARCEL_FIELDS)(withoutNulls(sent))).toStrictEqual(read);
});

test('lists and dictionaries leave out what cannot be read, and a list still tells how many items came', () => {
  const parcels = listOf(readParcel)(withoutNulls([null, whole, {}])) ?? [];
  expect(parcels).toEqual([whole]);
  // `withoutNulls` drops the null and notes 3 for its new list of 2; `listOf` then drops `{}`,
  // which has no id, and carries the 3 over to the list of 1.
  expect(countReceived(parcels)).toBe(3);
  expect(dictionaryOf(asNumber)({ a: 1, b: '2', c: Number.NaN })).toStrictEqual({ a: 1 });
});

test('null is absent at any depth, and files are left alone', () => {
  expect(withoutNulls({ a: [{ b: null, c: [null, 0, '', false] }] })).toStrictEqual({
    a: [{ b: undefined, c: [0, '', false] }],
  });
  const recording = new Blob(['sound']);
  // `toBe` demands the very same object, not a copy.
  expect(withoutNulls(recording)).toBe(recording);
});
