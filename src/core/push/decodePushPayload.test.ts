import { expect, test } from 'vitest';
import { decodePushPayload } from './decodePushPayload.ts';

const encode = (text: string) => Buffer.from(text).toString('base64');
const encodePush = (push: object) => encode(JSON.stringify(push));

test('a push keeps its accents, and a payload inside a text is unpacked too', () => {
  const payload = { body: 'Été à Zürich 🌞' };
  const push = { type: 'MESSAGE', payload, uniqueId: '1' };
  expect(decodePushPayload(encodePush(push))).toEqual(push);
  expect(decodePushPayload(encodePush({ ...push, payload: JSON.stringify(payload) }))).toEqual(push);
});

test.each([
  { fault: 'no text', content: { type: 'MESSAGE' } },
  { fault: 'no Base64', content: '{"type":"MESSAGE"}' },
  { fault: 'no JSON', content: encode('MESSAGE') },
  { fault: 'no type', content: encodePush({ payload: {} }) },
  { fault: 'a payload cut short', content: encodePush({ type: 'MESSAGE', payload: '{"id":' }) },
])('$fault: nothing is read', ({ content }) => {
  expect(decodePushPayload(content)).toBeUndefined();
});
