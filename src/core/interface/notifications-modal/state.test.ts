import { expect, test } from 'vitest';
import { createTestStore } from '#testing/createTestStore.ts';
import { selectNotificationsModal } from './selectors.ts';
import { setNotificationsModal } from './state.ts';

test('the premium notice keeps what a change does not name', () => {
  const store = createTestStore();
  store.dispatch(setNotificationsModal({ isVisible: true, modalType: 'PREMIUM_OFFER_PUBNUB' }));
  store.dispatch(setNotificationsModal({ modalType: 'NO_TYPE' }));
  expect(selectNotificationsModal(store.getState())).toEqual({ isVisible: true, modalType: 'NO_TYPE' });

  store.dispatch(setNotificationsModal({ isVisible: false }));
  expect(selectNotificationsModal(store.getState())).toEqual({ isVisible: false, modalType: 'NO_TYPE' });
});
