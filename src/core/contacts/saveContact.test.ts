import { beforeEach, describe, expect, test, vi } from 'vitest';
import { answerLater } from '#testing/answerLater.ts';
import { createTestStore } from '#testing/createTestStore.ts';
import { toastNotifications } from '#ui/toast/toastNotifications.ts';
import { addContactFromPush, updateContactFromPush } from './operations.ts';
import { selectBlockedNumbers } from './privacy/selectors.ts';
import { setBlockedNumbers } from './privacy/state.ts';
import { submitContact } from './saveContact.ts';
import { selectContactsStatuses, selectSimpleContacts } from './selectors.ts';
import { deleteSimpleContacts, setSimpleContacts } from './state.ts';

const photo = new File(['pixels'], 'ann.png', { type: 'image/png' });
const phones = [{ number: '+33 6 12 34 56 78', type: 'Mobile' }];
const ann = { firstName: 'Ann', phones };
const refusal = { code: 'internal.error', description: 'Try again later' };

const createService = () => ({
  saveContact: vi.fn().mockResolvedValue({ id: 'ann' }),
  generateImagePresignedUrl: vi.fn().mockResolvedValue({ objectId: 'photo', presignedUrl: 'https://storage.example' }),
  uploadFileToPresignedUrl: vi.fn().mockResolvedValue({}),
  saveContactImage: vi.fn().mockResolvedValue({}),
  deleteContactImage: vi.fn().mockResolvedValue({}),
});
const createStore = (contactsService = createService()) => createTestStore({ services: { contactsService } });
const shownToasts = () => toastNotifications.getState().toasts.map(({ type, message }) => [type, message]);

beforeEach(() => toastNotifications.reset());

describe('a new contact with a photo', () => {
  test('is saved first, then its photo, and shows the picked file', async () => {
    const service = createService();
    const store = createStore(service);

    await store.dispatch(submitContact({ ...ann, imageUrl: [photo] }));

    expect(service.saveContact).toHaveBeenCalledWith({
      firstName: 'Ann',
      phones: [{ number: '+33 6 12 34 56 78', normalNumber: '33612345678', type: 'Mobile' }],
      blocked: false,
      favorite: false,
    });
    expect(service.generateImagePresignedUrl).toHaveBeenCalledWith({
      contactId: 'ann',
      contentType: 'image/png',
      size: 6,
    });
    expect(service.saveContactImage).toHaveBeenCalledWith({ contactId: 'ann', objectId: 'photo' });
    expect(selectSimpleContacts(store.getState())[0]?.imageUrl).toMatch(/^blob:/);
    expect(shownToasts()).toEqual([['success', 'Contact added']]);
  });

  test('is there all the same when only the photo fails, and one toast names the photo', async () => {
    const uploadFileToPresignedUrl = vi.fn().mockRejectedValue(refusal);
    const store = createStore({ ...createService(), uploadFileToPresignedUrl });

    await store.dispatch(submitContact({ ...ann, imageUrl: [photo] }));

    expect(selectSimpleContacts(store.getState())[0]?.displayName).toBe('Ann');
    expect(selectContactsStatuses(store.getState()).saveContact).toBe('SUCCEEDED');
    expect(shownToasts()).toEqual([
      ['success', 'Contact added'],
      ['error', 'The contact is saved, but its photo is not. Please try again.'],
    ]);
  });

  test('is not kept when the session ends during the upload', async () => {
    const uploadFileToPresignedUrl = vi.fn().mockRejectedValue({ code: 'request-aborted' });
    const store = createStore({ ...createService(), uploadFileToPresignedUrl });
    await expect(store.dispatch(submitContact({ ...ann, imageUrl: [photo] }))).rejects.toBeDefined();
    expect(selectSimpleContacts(store.getState())).toEqual([]);
    expect(shownToasts()).toEqual([]);
  });
});

test('the push of a contact saved here can come before or after the answer: it is listed once', async () => {
  const store = createStore();
  const push = () => store.dispatch(addContactFromPush({ contact: { id: 'ann', firstName: 'Ann' } }));
  push();
  await store.dispatch(submitContact(ann));
  push();
  expect(selectSimpleContacts(store.getState())).toHaveLength(1);
});

test('a new contact that another device deletes before the answer comes is not listed again', async () => {
  const { request, answer } = answerLater<{ id: string }>();
  const store = createStore({ ...createService(), saveContact: vi.fn(request) });
  const saving = store.dispatch(submitContact(ann));
  store.dispatch(addContactFromPush({ contact: { id: 'ann', firstName: 'Ann' } }));
  store.dispatch(deleteSimpleContacts(['ann']));
  answer({ id: 'ann' });
  await saving;
  expect(selectSimpleContacts(store.getState())).toEqual([]);
});

test('a photo taken off the form is deleted; one that stays goes back as it is', async () => {
  const service = createService();
  const store = createStore(service);
  const known = { id: 'ann', firstName: 'Ann', imageUrl: 'https://photos.example/ann' };
  store.dispatch(setSimpleContacts([known]));

  await store.dispatch(submitContact(known));
  expect(service.saveContact).toHaveBeenLastCalledWith(expect.objectContaining({ imageUrl: known.imageUrl }));
  expect(service.deleteContactImage).not.toHaveBeenCalled();

  await store.dispatch(submitContact({ ...known, imageUrl: null }));
  expect(service.deleteContactImage).toHaveBeenCalledWith({ contactId: 'ann' });
  expect(selectSimpleContacts(store.getState())[0]?.imageUrl).toBeUndefined();
});

test('a saved contact gets through: its blocked number is unblocked', async () => {
  const blockNumber = vi.fn().mockResolvedValue({});
  const store = createTestStore({ services: { contactsService: createService(), privacyService: { blockNumber } } });
  store.dispatch(setBlockedNumbers(['33612345678', '33699999999']));

  await store.dispatch(submitContact(ann));

  expect(blockNumber).toHaveBeenCalledExactlyOnceWith({ phoneNumber: '33612345678', blocked: false });
  await vi.waitFor(() => expect(selectBlockedNumbers(store.getState())).toEqual(['33699999999']));
});

test.each([
  { change: 'as it was', company: '', requests: 1 },
  { change: 'with a company', company: 'Okafor & Sons', requests: 2 },
])('a new contact whose push comes after the lost answer is not made again: $change', async ({ company, requests }) => {
  const service = createService();
  service.saveContact.mockRejectedValueOnce({ code: 'unknown_error' });
  const store = createStore(service);
  const form = {};
  await expect(store.dispatch(submitContact({ ...ann, company: '' }, form))).rejects.toBeDefined();
  const pushed = {
    ...ann,
    id: 'ann',
    phones: [{ ...ann.phones[0], number: '33612345678', normalNumber: '33612345678' }],
  };
  store.dispatch(addContactFromPush({ contact: pushed }));

  await store.dispatch(submitContact({ ...ann, company }, form));

  expect(service.saveContact).toHaveBeenCalledTimes(requests);
  expect(service.saveContact.mock.lastCall?.[0].id).toBe(company ? 'ann' : undefined);
  expect(selectSimpleContacts(store.getState())).toMatchObject([{ id: 'ann', company }]);
});

test('a refused contact is not kept, and the form hears why', async () => {
  const store = createStore({ ...createService(), saveContact: vi.fn().mockRejectedValue(refusal) });
  await expect(store.dispatch(submitContact(ann))).rejects.toBe(refusal);
  expect(selectSimpleContacts(store.getState())).toEqual([]);
  expect(selectContactsStatuses(store.getState()).saveContact).toBe('FAILED');
});

test('a new contact whose answer has no id is not added, and the form hears of it', async () => {
  const store = createStore({ ...createService(), saveContact: vi.fn().mockResolvedValue({}) });
  await expect(store.dispatch(submitContact(ann))).rejects.toMatchObject({ status: 200 });
  expect(selectSimpleContacts(store.getState())).toEqual([]);
  expect(shownToasts()).toEqual([]);
});

test('an answer undoes no field that a push has changed meanwhile, and writes all others', async () => {
  const { request, answer } = answerLater<{ id: string }>();
  const store = createStore({ ...createService(), saveContact: vi.fn(request) });
  const known = { id: 'ann', firstName: 'Ann', company: 'Old', notes: 'Old', phones: [{ number: '1' }] };
  store.dispatch(setSimpleContacts([known]));

  const saving = store.dispatch(submitContact({ ...known, firstName: 'Anna', phones: [{ number: '2' }] }));
  store.dispatch(updateContactFromPush({ contact: { ...structuredClone(known), company: 'New', notes: undefined } }));
  answer({ id: 'ann' });
  await saving;

  const [saved] = selectSimpleContacts(store.getState());
  expect(saved).toMatchObject({ firstName: 'Anna', company: 'New', phones: [{ number: '2' }] });
  expect(saved?.notes).toBeUndefined();
});
