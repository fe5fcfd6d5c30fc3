/*
 * Checks how a file is uploaded and how the place to upload it to is read from the answer. The
 * upload goes to a test server, so the headers that arrive there can be examined; the other tests
 * stub the client's `get` instead.
 */
import { afterAll, expect, test, vi } from 'vitest';
import { startAnsweringServer } from '#testing/answeringServer.ts';
import { mobileApiClient } from '../http/clients.ts';
import { UNREADABLE_ANSWER } from '../http/readAnswer.ts';
import { messagesService } from './service.ts';

const storage = await startAnsweringServer();
afterAll(storage.stop);

test('a file goes to the storage as it is, and nothing of the session with it', async () => {
  // The tokens are stored so that the check of the headers below would find them if the client
  // added them.
  localStorage.setItem('accessToken', 'secret');
  localStorage.setItem('multiDeviceToken', 'device');
  const picture = new File(['12345'], 'cat.png', { type: 'image/png' });

  await messagesService.uploadFileToPreSignedUrl(`${storage.origin}/upload?signature=1`, picture);

  const [upload] = storage.received;
  expect(upload).toMatchObject({ method: 'PUT', url: '/upload?signature=1', body: '12345' });
  expect(upload?.headers['content-type']).toBe('image/png');
  expect(JSON.stringify(upload?.headers)).not.toMatch(/secret|device/);
});

const film = { preSignedUrl: 'https://storage/1', generatedId: 'film' };
const thumbnail = { preSignedUrl: 'https://storage/2', generatedId: 'thumbnail' };
const request = { contentType: 'video/mp4', size: 5 };

// Two slots are answered in both cases. An image must drop the second, a video must return it as
// `videoThumb`.
test.each([
  { messageType: 'IMAGE' as const, slot: film },
  { messageType: 'VIDEO' as const, slot: { ...film, videoThumb: thumbnail } },
])('the place to upload to, for $messageType', async ({ messageType, slot }) => {
  vi.spyOn(mobileApiClient, 'get').mockResolvedValueOnce([film, thumbnail]);
  expect(await messagesService.generateMessageContentUrl({ ...request, messageType })).toEqual(slot);
});

// `test.each` spreads each row into arguments, hence the extra brackets: the answers are an empty
// list, an entry without `preSignedUrl`, and an object instead of a list.
test.each([[[]], [[{ generatedId: 'film' }]], [{}]])('the answer %j names no place to upload to', async (answer) => {
  vi.spyOn(mobileApiClient, 'get').mockResolvedValueOnce(answer);
  const asking = messagesService.generateMessageContentUrl({ ...request, messageType: 'IMAGE' });
  await expect(asking).rejects.toBe(UNREADABLE_ANSWER);
});
