import { expect, test } from 'vitest';
import { createTestStore } from '#testing/createTestStore.ts';
import { addSimpleContact } from '../contacts/state.ts';
import { selectFilteredCallLogs, selectRecentCallLogContacts } from './selectors.ts';
import { addCallLogsPage, setActiveCallLogId, setCallLogsSearchString, updateCallLog } from './state.ts';

function createStore() {
  const store = createTestStore();
  store.dispatch(addSimpleContact({ id: 'ann', firstName: 'Ann', phones: [{ number: '06 12 34 56 78' }] }));
  store.dispatch(
    addCallLogsPage([
      { id: 'answered', secondPartyPhone: '33612345678', incoming: true, duration: 5, status: 'ANSWER' },
      { id: 'missed', secondPartyPhone: '33612345678', incoming: true },
      { id: 'withheld', secondPartyPhone: '', incoming: true },
    ]),
  );
  return store;
}

test.each([
  { search: '', isMissedOnly: false, ids: ['answered', 'missed', 'withheld'] },
  { search: '', isMissedOnly: true, ids: ['missed', 'withheld'] },
  { search: 'ann', isMissedOnly: false, ids: ['answered', 'missed'] },
  { search: '06 12', isMissedOnly: true, ids: ['missed'] },
])('the history for "$search", missed only $isMissedOnly', ({ search, isMissedOnly, ids }) => {
  const store = createStore();
  store.dispatch(setCallLogsSearchString(search));
  expect(selectFilteredCallLogs(isMissedOnly)(store.getState()).map(({ id }) => id)).toEqual(ids);
});

test('the list stays the same object while neither the calls nor the search change', () => {
  const store = createStore();
  const read = () => selectFilteredCallLogs(true)(store.getState());
  const before = read();
  store.dispatch(setActiveCallLogId('missed'));
  expect(read()).toBe(before);
  store.dispatch(updateCallLog('missed', { callNote: 'call back' }));
  expect(read()).not.toBe(before);
});

test('the people last spoken to are named once', () => {
  expect(selectRecentCallLogContacts(createStore().getState()).map(({ id }) => id)).toEqual(['ann']);
});
