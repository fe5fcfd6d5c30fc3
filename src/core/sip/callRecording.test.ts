import { expect, test, vi } from 'vitest';
import { callFromAnn } from '#testing/calls.ts';
import { createTestStore } from '#testing/createTestStore.ts';
import { toastNotifications } from '#ui/toast/toastNotifications.ts';
import { cancelRecordingOfCall } from './callRecording.ts';

test('a recording that was stopped shows so, although the first answer was lost', async () => {
  const call = callFromAnn('ann', { statuses: { webRTC: 'active', callRecording: 'on' } });
  const cancelCallRecording = vi.fn().mockRejectedValueOnce({ code: 'unknown_error' });
  const store = createTestStore({
    state: { sip: { dataCalls: [call] } },
    services: { voipService: { cancelCallRecording } },
  });
  await store.dispatch(cancelRecordingOfCall({ transactionId: call.ids.transaction }));
  expect(store.getState().sip.dataCalls[0]?.statuses.callRecording).toBe('cancelled');
  expect(toastNotifications.getState().toasts).toEqual([]);
});
