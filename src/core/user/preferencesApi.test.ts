import { expect, test, vi } from 'vitest';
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
