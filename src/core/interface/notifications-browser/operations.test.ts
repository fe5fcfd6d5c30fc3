import { expect, test } from 'vitest';
import { createTestStore } from '#testing/createTestStore.ts';
import { setSimpleContacts } from '../../contacts/state.ts';
import { addCallNotification, addMessageNotification } from './operations.ts';
import { selectBrowserNotificationItems } from './selectors.ts';
import { removeBrowserNotification } from './state.ts';

test('a notification names the contact, else the number as people write it', () => {
  const store = createTestStore();
  store.dispatch(setSimpleContacts([{ id: 'ana', firstName: ' Ana ', phones: [{ number: '+33612345678' }] }]));

  store.dispatch(addMessageNotification({ sourcePhoneNumber: '33612345678', body: 'See you at ten' }));
  store.dispatch(addCallNotification({ sourcePhoneNumber: '33698765432' }));

  const [message, call] = selectBrowserNotificationItems(store.getState());
  expect(message).toMatchObject({ type: 'messages', contactNameOrNumber: 'Ana', body: 'See you at ten' });
  expect(call).toMatchObject({ type: 'calls', contactNameOrNumber: '+33 6 98 76 54 32', body: '' });

  store.dispatch(removeBrowserNotification(message?.id ?? ''));
  expect(selectBrowserNotificationItems(store.getState())).toEqual([call]);
});
