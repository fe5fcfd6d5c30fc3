/*
 * Drives contactsReducer with real actions and checks the list, the map by id and the map by phone
 * number together. Ann and Bob share a mobile number, which shows who is found when a number has
 * several holders, and who takes over when one goes. The last test covers what prepareForSave
 * sends.
 */
import { describe, expect, test } from 'vitest';
import { prepareForSave } from './savedForm.ts';
import {
  addSimpleContact,
  type ContactsAction,
  contactsReducer,
  deleteSimpleContacts,
  setSimpleContacts,
  updateSimpleContact,
} from './state.ts';

const mobile = { number: '+33 6 12 34 56 78', normalNumber: '33612345678' };
/**
 * Without a normalised number, the entry's key comes from the digits as typed: 0612345678.
 */
const national = { number: '06 12 34 56 78', normalNumber: '' };
const ann = { id: 'ann', firstName: 'Ann', phones: [mobile, national] };
const bob = { id: 'bob', firstName: 'Bob', phones: [mobile] };

/**
 * Bob is indexed after Ann and therefore holds the shared number at the start of every case.
 */
const afterActions = (...actions: ContactsAction[]) =>
  actions.reduce(contactsReducer, contactsReducer(undefined, setSimpleContacts([ann, bob])));

describe('who holds a number', () => {
  // The contact added or changed last holds the number. When it is deleted or loses the number,
  // the entry falls back to another contact who still has it, and disappears only with the last
  // one.
  test.each([
    { change: 'both have it', actions: [], holder: 'bob' },
    { change: 'the later one was deleted', actions: [deleteSimpleContacts(['bob'])], holder: 'ann' },
    { change: 'both were deleted', actions: [deleteSimpleContacts(['ann', 'bob'])], holder: undefined },
    { change: 'the later one lost it', actions: [updateSimpleContact({ ...bob, phones: [] })], holder: 'ann' },
    { change: 'the earlier one changed', actions: [updateSimpleContact({ ...ann, notes: 'VIP' })], holder: 'ann' },
    { change: 'another one got it', actions: [addSimpleContact({ ...bob, id: 'cleo' })], holder: 'cleo' },
  ])('$change: $holder', ({ actions, holder }) => {
    expect(afterActions(...actions).phoneNumberContactMap.get('33612345678')?.id).toBe(holder);
  });

  test('a number written as at home has an entry of its own, and loses it with its contact', () => {
    expect(afterActions().phoneNumberContactMap.get('0612345678')?.id).toBe('ann');
    expect(afterActions(deleteSimpleContacts(['ann'])).phoneNumberContactMap.get('0612345678')).toBeUndefined();
  });
});

test('a contact that comes as an answer and as a push is listed once', () => {
  const { simpleContacts, simpleContactsMap } = afterActions(addSimpleContact({ ...ann, firstName: 'Anna' }));
  // The new version goes to the end instead of taking the old place, hence Bob first.
  expect(simpleContacts.map(({ displayName }) => displayName)).toEqual(['Bob', 'Anna']);
  expect(simpleContactsMap.get('ann')?.displayName).toBe('Anna');
});

test('a change of a contact that is not there changes nothing', () => {
  const state = afterActions();
  // toBe asks for the very same object, so that nothing that depends on the state is worked out
  // again.
  expect(contactsReducer(state, updateSimpleContact({ id: 'cleo' }))).toBe(state);
  expect(contactsReducer(state, deleteSimpleContacts(['cleo']))).toBe(state);
});

test('a saved contact keeps its numbers and addresses without a type, and drops blank ones', () => {
  const typeless = { email: 'ann@acme.example', type: '' };
  // A phone of only spaces counts as blank. The result also lacks displayName, which is not part
  // of what is saved, and has false for the two missing flags.
  const form = { id: 'ann', displayName: 'Ann', phones: [{ number: ' ' }], emails: [typeless, { email: '' }] };
  expect(prepareForSave(form)).toEqual({ id: 'ann', blocked: false, favorite: false, phones: [], emails: [typeless] });
});
