/*
 * Checks the contact operations against a test store with stubbed services: what is shown before
 * the answer, what is undone after a failure, and what a push changes in between. Tests that need
 * a push in the middle hold the answer back with answerLater, dispatch the push, and then refuse.
 * State is read back through the selectors, and toasts through their own store, which is separate
 * from the contacts store.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { answerLater } from '#testing/answerLater.ts';
import { createTestStore, type TestStoreOptions } from '#testing/createTestStore.ts';
import { toastNotifications } from '#ui/toast/toastNotifications.ts';
import {
  addContactFromPush,
  saveContactNotes,
  toggleContactBlocked,
  toggleContactFavorite,
  updateContactFromPush,
} from './operations.ts';
import { selectSimpleContactsMap, selectToggleBlockContactStatus } from './selectors.ts';
import { setSimpleContacts } from './state.ts';

/**
 * The blob: scheme marks a photo held by this machine: it is left out of saves, and its URL is
 * revoked once a pushed photo replaces it.
 */
const localPhoto = 'blob:zelvo://app/1';
const ann = { id: 'ann', firstName: 'Ann', notes: 'VIP', imageUrl: localPhoto };
/**
 * Stands for an answer that says no, unlike the bare 'unknown_error' below, which stands for no
 * answer at all.
 */
const refusal = { code: 'internal.error', status: 209 };

const storeWithAnn = (services?: TestStoreOptions['services']) => {
  const store = createTestStore({ services });
  store.dispatch(setSimpleContacts([ann]));
  return store;
};
const annIn = (store: ReturnType<typeof createTestStore>) => selectSimpleContactsMap(store.getState()).get('ann');
const shownHeadings = () => toastNotifications.getState().toasts.map(({ heading, type }) => [type, heading]);

// The toasts live outside the store that each test creates, so they would carry over from one test
// to the next.
beforeEach(() => toastNotifications.reset());

test('a favourite is one at once; when the service refuses, only that is undone', async () => {
  const { request, refuse } = answerLater<unknown>();
  const store = storeWithAnn({ contactsService: { toggleContactIsFavorite: request } });

  const toggling = store.dispatch(toggleContactFavorite('ann'));
  expect(annIn(store)?.favorite).toBe(true);
  // The push carries the same favorite value that is shown ahead, so the undo still applies. It
  // merges favorite alone into the current record, which keeps the pushed notes.
  store.dispatch(updateContactFromPush({ contact: { ...ann, notes: 'pushed', favorite: true } }));
  refuse(refusal);

  await expect(toggling).rejects.toBe(refusal);
  expect(annIn(store)).toMatchObject({ favorite: false, notes: 'pushed' });
  expect(shownHeadings()).toEqual([]);
});

test('a block without an answer is undone, whatever else has changed of the contact meanwhile', async () => {
  const { request, refuse } = answerLater<unknown>();
  const store = storeWithAnn({
    contactsService: { toggleContactIsBlocked: request, toggleContactIsFavorite: vi.fn() },
  });

  const blocking = store.dispatch(toggleContactBlocked('ann'));
  // This push says nothing of blocked, so it does not count as proof that the block was carried
  // out.
  store.dispatch(updateContactFromPush({ contact: { id: 'ann', notes: 'pushed' } }));
  await store.dispatch(toggleContactFavorite('ann'));
  refuse({ code: 'unknown_error' });

  await expect(blocking).rejects.toBeDefined();
  expect(annIn(store)).toMatchObject({ blocked: false, favorite: true, notes: 'pushed' });
});

test('refused notes give way to those that another device has written meanwhile', async () => {
  const { request, refuse } = answerLater<never>();
  const store = storeWithAnn({ contactsService: { saveContact: request } });
  const saving = store.dispatch(saveContactNotes('ann', 'call back'));
  // The notes shown are now 'pushed' and no longer 'call back', so the failure does not bring
  // 'VIP' back over them.
  store.dispatch(updateContactFromPush({ contact: { id: 'ann', notes: 'pushed' } }));
  refuse(refusal);
  await expect(saving).rejects.toBe(refusal);
  expect(annIn(store)?.notes).toBe('pushed');
});

test('blocking warns, unblocking tells of a success', async () => {
  const toggleContactIsBlocked = vi.fn().mockResolvedValue({});
  const store = storeWithAnn({ contactsService: { toggleContactIsBlocked } });

  await store.dispatch(toggleContactBlocked('ann'));
  await store.dispatch(toggleContactBlocked('ann'));

  // Each toggle negates the value shown at that moment: Ann starts without the flag, so the first
  // sends true and the second false.
  expect(toggleContactIsBlocked.mock.calls.flat()).toEqual([
    { simpleContactId: 'ann', blocked: true },
    { simpleContactId: 'ann', blocked: false },
  ]);
  // The newest toast comes first, so the unblocking stands above the earlier block.
  expect(shownHeadings()).toEqual([
    ['success', 'Contact deleted from block list'],
    ['warning', 'Contact is added to blocked list'],
  ]);
  expect(selectToggleBlockContactStatus(store.getState())).toBe('SUCCEEDED');
});

test('saved notes go out with the whole contact, less a photo that only this machine can open', async () => {
  const saveContact = vi.fn().mockResolvedValue({ id: 'ann' });
  const store = storeWithAnn({ contactsService: { saveContact } });

  await store.dispatch(saveContactNotes('ann', 'call back'));

  // Ann has neither flag above, yet both go out as false. An imageUrl of undefined would also
  // match here, as this matcher ignores undefined properties.
  expect(saveContact).toHaveBeenCalledWith({
    id: 'ann',
    firstName: 'Ann',
    notes: 'call back',
    blocked: false,
    favorite: false,
  });
  expect(annIn(store)).toMatchObject({ notes: 'call back', imageUrl: localPhoto });
});

test('a contact that is not there cannot be changed', async () => {
  // The error is thrown inside an async thunk, so it arrives as a rejection.
  await expect(storeWithAnn().dispatch(saveContactNotes('bob', 'hello'))).rejects.toThrow('contact not found');
});

test('the photo shown from this machine stays until the service has its own', () => {
  const revokeObjectURL = vi.spyOn(URL, 'revokeObjectURL');
  const store = storeWithAnn();

  // The push has no imageUrl, so the known one is kept and its URL must remain valid.
  store.dispatch(addContactFromPush({ contact: { id: 'ann', firstName: 'Ann' } }));
  expect(annIn(store)?.imageUrl).toBe(localPhoto);
  expect(revokeObjectURL).not.toHaveBeenCalled();

  store.dispatch(updateContactFromPush({ contact: { ...ann, imageUrl: 'https://photos.example/ann' } }));
  expect(annIn(store)?.imageUrl).toBe('https://photos.example/ann');
  expect(revokeObjectURL).toHaveBeenCalledWith(localPhoto);
});
