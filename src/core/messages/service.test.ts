import { afterAll, expect, test, vi } from 'vitest';
import { startAnsweringServer } from '#testing/answeringServer.ts';
import { mobileApiClient } from '../http/clients.ts';
import { messagesService } from './service.ts';

const storage = await startAnsweringServer();
afterAll(storage.stop);

test('a file goes to the storage as it is, and nothing of the session with it', async () => {
  localStorage.setItem('accessToken', 'secret');
  localStorage.setItem('multiDeviceToken', 'device');
  const picture = new File(['12345'], 'cat.png', { type: 'image/png' });

  await messagesService.uploadFileToPreSignedUrl(`${storage.origin}/upload?signature=1`, picture);

  const [upload] = storage.received;
  expect(upload).toMatchObject({ method: 'PUT', url: '/upload?signature=1', body: '12345' });
  expect(upload?.headers['content-type']).toBe('image/png');
  expect(JSON.stringify(upload?.headers)).not.toMatch(/secret|device/);
});

test.each([
  { messageType: 'IMAGE' as const, slot: { generatedId: 'film' } },
  { messageType: 'VIDEO' as const, slot: { generatedId: 'film', videoThumb: { generatedId: 'thumbnail' } } },
])('the place to upload to, for $messageType', async ({ messageType, slot }) => {
  vi.spyOn(mobileApiClient, 'get').mockResolvedValueOnce([{ generatedId: 'film' }, { generatedId: 'thumbnail' }]);
  const request = { contentType: 'video/mp4', messageType, size: 5 };
  expect(await messagesService.generateMessageContentUrl(request)).toEqual(slot);
});
