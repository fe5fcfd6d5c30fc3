import '#testing/phoneNumberTables.ts';
import '../../src/testing/pageGlobals.ts';
import { prepareContactSearch } from '#core/contacts/search.ts';
import { selectContactByPhoneNumber, selectContactsBySource, selectSimpleContacts } from '#core/contacts/selectors.ts';
import { addSimpleContact, setContactsSearchString, setSimpleContacts } from '#core/contacts/state.ts';
import { createAppStore } from '#core/store/store.ts';
import type { Measure } from './measure.ts';

const CONTACTS = 20_000;
const VISIBLE_CALLS = 40;

const store = createAppStore();
const phoneNumberOf = (index: number) => `336${10_000_000 + index}`;
const nameOf = (index: number) => (index * 7919).toString(36);
const showContacts = () => selectContactsBySource(false)(store.getState());

store.dispatch(
  setSimpleContacts(
    Array.from({ length: CONTACTS }, (_, index) => ({
      id: `contact ${index}`,
      firstName: nameOf(index),
      company: `Company ${nameOf(index * 3)}`,
      phones: [{ number: `+${phoneNumberOf(index)}`, normalNumber: phoneNumberOf(index) }],
    })),
  ),
);
showContacts();

function measureTime(action: () => void): number {
  const startedAt = performance.now();
  action();
  return performance.now() - startedAt;
}

const terms = ['0', '06', '06 1', '06 12', 'a', 'an', 'ann'];
async function measureKeystroke() {
  await prepareContactSearch(selectSimpleContacts(store.getState()));
  const times = terms.map((term) =>
    measureTime(() => {
      store.dispatch(setContactsSearchString(term));
      showContacts();
    }),
  );
  store.dispatch(setContactsSearchString(''));
  return Math.max(...times);
}

let pushed = CONTACTS;
const measurePush = () =>
  measureTime(() => {
    pushed += 1;
    store.dispatch(addSimpleContact({ id: `contact ${pushed}`, firstName: nameOf(pushed) }));
    showContacts();
  });

const measureCallers = () =>
  measureTime(() => {
    for (let call = 0; call < VISIBLE_CALLS; call += 1) {
      selectContactByPhoneNumber(phoneNumberOf(call * 97))(store.getState());
    }
  });

export default [
  { name: 'The slowest keystroke of a search in 20,000 contacts', unit: 'ms', run: measureKeystroke },
  { name: 'A contact pushed to a list of 20,000', unit: 'ms', run: measurePush },
  { name: 'The callers of 40 visible calls', unit: 'ms', run: measureCallers },
] satisfies Measure[];
