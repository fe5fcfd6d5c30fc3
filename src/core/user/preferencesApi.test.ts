import { expect, test, vi } from 'vitest';
import { answerLater } from '#testing/answerLater.ts';
import { createTestStore } from '#testing/createTestStore.ts';
import { rootApiClient } from '../http/clients.ts';
import { preferencesApi } from './preferencesApi.ts';

test('a changed preference shows at once, and comes back when the service refuses it', async () => {
  const { getPreferences, updatePreference } = preferencesApi.endpoints;
  const request = vi.spyOn(rootApiClient, 'request');
  const store = createTestStore();
  const readIceMode = () => getPreferences.select()(store.getState()).data?.iceMode;

  request.mockResolvedValueOnce({ iceMode: 'TURN_UDP' });
  await store.dispatch(getPreferences.initiate());

  request.mockRejectedValueOnce({ code: 'internal.error', status: 209 });
  const change = store.dispatch(updatePreference.initiate({ key: 'ICE_MODE', value: 'TURN_TLS' }));
  expect(readIceMode()).toBe('TURN_TLS');

  await change;
  expect(request).toHaveBeenLastCalledWith(
    expect.objectContaining({ data: { preferences: { ICE_MODE: 'TURN_TLS' } } }),
  );
  await vi.waitFor(() => expect(readIceMode()).toBe('TURN_UDP'));
});

test('a preference whose answer was lost is read again, since the service may have taken it', async () => {
  const { getPreferences, updatePreference } = preferencesApi.endpoints;
  const request = vi.spyOn(rootApiClient, 'request').mockResolvedValueOnce({ iceMode: 'TURN_UDP' });
  const store = createTestStore();
  await store.dispatch(getPreferences.initiate());

  request.mockRejectedValueOnce({ code: 'unknown_error' }).mockResolvedValueOnce({ iceMode: 'TURN_TCP' });
  await store.dispatch(updatePreference.initiate({ key: 'ICE_MODE', value: 'TURN_TLS' }));
  await vi.waitFor(() => expect(getPreferences.select()(store.getState()).data?.iceMode).toBe('TURN_TCP'));
});

test.each([
  { next: 'is accepted', isRefused: false, kept: 'TURN_UDP' },
  { next: 'is refused too', isRefused: true, kept: 'DEFAULT' },
])('a choice that is refused late does not undo the next one; if that $next, $kept holds', async (row) => {
  const { getPreferences, updatePreference } = preferencesApi.endpoints;
  const request = vi.spyOn(rootApiClient, 'request').mockResolvedValue({ iceMode: 'DEFAULT' });
  const store = createTestStore();
  const readIceMode = () => getPreferences.select()(store.getState()).data?.iceMode;
  await store.dispatch(getPreferences.initiate());

  const [first, second] = [answerLater<never>(), answerLater<unknown>()];
  request.mockImplementationOnce(first.request).mockImplementationOnce(second.request);
  const choices = [
    store.dispatch(updatePreference.initiate({ key: 'ICE_MODE', value: 'TURN_TCP' })),
    store.dispatch(updatePreference.initiate({ key: 'ICE_MODE', value: 'TURN_UDP' })),
  ];
  first.refuse({ code: 'internal.error', status: 209 });
  await choices[0];
  expect(readIceMode()).toBe('TURN_UDP');

  request.mockResolvedValue({ iceMode: row.kept });
  if (row.isRefused) second.refuse({ code: 'internal.error', status: 209 });
  else second.answer({});
  await choices[1];
  await vi.waitFor(() => expect(readIceMode()).toBe(row.kept));
});
