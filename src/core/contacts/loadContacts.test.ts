import { expect, test } from 'vitest';
import { answerLater } from '#testing/answerLater.ts';
import { createTestStore } from '#testing/createTestStore.ts';
import { loadAllContacts } from './loadContacts.ts';
import { addContactFromPush, updateContactFromPush } from './operations.ts';
import { selectContactsStatuses, selectSimpleContacts } from './selectors.ts';
import { deleteSimpleContacts, setSimpleContacts } from './state.ts';
import type { SimpleContact } from './types.ts';

const ann = { id: 'ann', firstName: 'Ann' };
const bob = { id: 'bob', firstName: 'Bob' };
const cleo = { id: 'cleo', firstName: 'Cleo' };

type Store = ReturnType<typeof createTestStore>;
const namesOf = (store: Store) => selectSimpleContacts(store.getState()).map(({ displayName }) => displayName);

test.each([
  { when: 'at the first load', held: [] },
  { when: 'at a later load', held: [ann, bob] },
])('$when nothing is undone that was pushed while it was on its way, and nobody is listed twice', async ({ held }) => {
  const { request, answer } = answerLater<SimpleContact[]>();
  const store = createTestStore({ services: { contactsService: { fetchAllContacts: request } } });
  store.dispatch(setSimpleContacts(held));

  const loading = store.dispatch(loadAllContacts());
  store.dispatch(deleteSimpleContacts(['ann']));
  store.dispatch(updateContactFromPush({ contact: { ...bob, firstName: 'Bobby' } }));
  store.dispatch(addContactFromPush({ contact: cleo }));
  answer([ann, bob, { id: 'dan', firstName: 'Dan' }]);
  await loading;
  store.dispatch(addContactFromPush({ contact: cleo }));

  expect(namesOf(store).sort()).toEqual(['Bobby', 'Cleo', 'Dan']);
});

test('contacts that the service no longer has are gone after a load', async () => {
  const store = createTestStore({ services: { contactsService: { fetchAllContacts: async () => [bob] } } });
  store.dispatch(setSimpleContacts([ann, bob]));
  await store.dispatch(loadAllContacts());
  expect(namesOf(store)).toEqual(['Bob']);
});

test('of two loads at a time the later one counts, whichever is answered first', async () => {
  const first = answerLater<SimpleContact[]>();
  const second = answerLater<SimpleContact[]>();
  const requests = [first.request, second.request];
  const fetchAllContacts = () => requests.shift()?.() ?? Promise.reject();
  const store = createTestStore({ services: { contactsService: { fetchAllContacts } } });

  const loads = [store.dispatch(loadAllContacts()), store.dispatch(loadAllContacts())];
  second.answer([bob]);
  await loads[1];
  first.answer([ann, bob]);
  await loads[0];

  expect(namesOf(store)).toEqual(['Bob']);
});

test('a failed load keeps the contacts, and the caller hears of it', async () => {
  const failure = { code: 'internal.error' };
  const fetchAllContacts = () => Promise.reject(failure);
  const store = createTestStore({ services: { contactsService: { fetchAllContacts } } });
  store.dispatch(setSimpleContacts([ann]));

  await expect(store.dispatch(loadAllContacts())).rejects.toBe(failure);

  expect(namesOf(store)).toEqual(['Ann']);
  expect(selectContactsStatuses(store.getState()).fetchContacts).toBe('FAILED');
});
