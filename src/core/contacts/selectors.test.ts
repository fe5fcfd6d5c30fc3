import { expect, test } from 'vitest';
import { createTestStore } from '#testing/createTestStore.ts';
import { setAllCategories } from '../categories/state.ts';
import type { Category } from '../categories/types.ts';
import { applyIntegrationsChange } from './integrations/operations.ts';
import { selectContactByPhoneNumber, selectContactDropcaps, selectContactsBySource } from './selectors.ts';
import { addSimpleContact, setContactsSearchString, setSimpleContacts, updateSimpleContact } from './state.ts';

const numberOf = (id: string, isVisible: boolean) =>
  ({ id, isVisible, virtualPhoneNumber: { number: '+33170000000' } }) as Category;

const contacts = [
  { id: 'zoe', firstName: 'Zoé', categoryId: 'shown' },
  { id: 'emile', firstName: 'Émile', favorite: true },
  { id: 'bob', firstName: 'bob' },
  { id: 'eve', firstName: 'Eve' },
  { id: 'ann', firstName: 'Ann', categoryId: 'hidden' },
  { id: 'dan', firstName: 'Dan', categoryId: 'unknown' },
];

function createStore() {
  const store = createTestStore();
  store.dispatch(setSimpleContacts(contacts));
  store.dispatch(setAllCategories([numberOf('shown', true), numberOf('hidden', false)]));
  const getNames = (isFavoritesOnly = false) =>
    selectContactsBySource(isFavoritesOnly)(store.getState()).ZELVO.map(({ displayName }) => displayName);
  return { ...store, getNames };
}

test('the contacts page lists by name whoever belongs to no hidden number', () => {
  const { getNames, getState, dispatch } = createStore();
  expect(getNames()).toEqual(['bob', 'Dan', 'Émile', 'Eve', 'Zoé']);
  expect(selectContactDropcaps(false)(getState())).toEqual({ bob: 'B', dan: 'D', emile: 'É', eve: 'E', zoe: 'Z' });
  expect(getNames(true)).toEqual(['Émile']);

  dispatch(applyIntegrationsChange({ integrationsEnabled: [{ name: 'salesbook' }] }));
  expect(Object.keys(selectContactsBySource(false)(getState()))).toEqual(['ZELVO', 'salesbook']);
  expect(Object.keys(selectContactsBySource(true)(getState()))).toEqual(['ZELVO']);
});

test('a pushed contact takes its place in the list, and so does one with a new name', () => {
  const { getNames, dispatch } = createStore();
  getNames();
  dispatch(addSimpleContact({ id: 'cleo', firstName: 'Cleo' }));
  dispatch(updateSimpleContact({ id: 'bob', firstName: 'Yann' }));
  expect(getNames()).toEqual(['Cleo', 'Dan', 'Émile', 'Eve', 'Yann', 'Zoé']);
  dispatch(setContactsSearchString('e'));
  expect(getNames()).toEqual(['Cleo', 'Émile', 'Eve', 'Zoé']);
});

test('beside a name that begins with an emoji stands the whole of it', () => {
  const { getState, dispatch } = createStore();
  dispatch(setSimpleContacts([{ id: 'pizza', firstName: '🍕 Luigi' }]));
  expect(selectContactDropcaps(false)(getState())).toEqual({ pizza: '🍕' });
});

test('a caller is found in the country of the user', () => {
  const { getState, dispatch } = createStore();
  dispatch(addSimpleContact({ id: 'max', phones: [{ number: '06 12 34 56 78' }] }));
  expect(selectContactByPhoneNumber('+33612345678')(getState())?.id).toBe('max');
});
