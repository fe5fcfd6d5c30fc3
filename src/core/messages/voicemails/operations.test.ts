/*
 * Checks how voicemails are loaded, pushed, changed and listed, using stores whose voicemail
 * service is replaced where a request is needed. Several tests hold a page back, change the store
 * in the meantime and then release the answer, since pushes can overtake a page. The others cover
 * the end of paging, notifications, refused requests, and the search together with the filter for
 * new ones.
 */
import { expect, test, vi } from 'vitest';
import { answerLater } from '#testing/answerLater.ts';
import { ownNumber } from '#testing/conversations.ts';
import { createTestStore } from '#testing/createTestStore.ts';
import { setAllCategories } from '../../categories/state.ts';
import { addSimpleContact } from '../../contacts/state.ts';
import { selectBrowserNotificationItems } from '../../interface/notifications-browser/selectors.ts';
import {
  addPushedSilentVoicemail,
  addPushedVoicemail,
  loadVoicemails,
  markVoicemailsListened,
  removeVoicemail,
} from './operations.ts';
import {
  selectAllVoicemailsLoaded,
  selectFetchVoicemailsStatus,
  selectFilteredVoicemails,
  selectNewVoicemailsCount,
  selectVoicemails,
  selectVoicemailsStatuses,
} from './selectors.ts';
import type { voicemailsService } from './service.ts';
import {
  addVoicemailsPage,
  markVoicemailsListenedInStore,
  removeVoicemailsFromStore,
  setActiveVoicemailId,
  setVoicemailsSearchString,
} from './state.ts';
import type { Voicemail } from './types.ts';

type Store = ReturnType<typeof createTestStore>;
type FetchVoicemails = (typeof voicemailsService)['fetchVoicemails'];
type Page = Awaited<ReturnType<FetchVoicemails>>;

const voicemail = (id: string, fields: Partial<Voicemail> = {}): Voicemail => ({
  id,
  callingPartyPhone: '33612345678',
  categoryId: ownNumber.id,
  created: '2025-02-03T10:00:00Z',
  ...fields,
});
const voicemails = (...ids: string[]) => ids.map((id) => voicemail(id));
/**
 * Reads the stored list without search or filter, so a lost or doubled entry shows up.
 */
const idsOf = (store: Store) => selectVoicemails(store.getState()).map(({ id }) => id);
const countNotifications = (store: Store) => selectBrowserNotificationItems(store.getState()).length;
/**
 * One shared object, so that `toBe` can prove the caller receives the very error the service gave.
 */
const refusal = { code: 'internal.error' };
const refuse = () => Promise.reject(refusal);

// The limit is 2 in each case. Two of 5 leave more to fetch, two of 2 reach the total, and a
// single entry is short of the limit, which ends the list even without a total.
test.each([
  { page: 'a full page of many', data: voicemails('2', '1'), totalCount: 5, isLast: false },
  { page: 'a full page that reaches the total', data: voicemails('2', '1'), totalCount: 2, isLast: true },
  { page: 'a short page', data: voicemails('1'), totalCount: undefined, isLast: true },
])('$page: the last one is $isLast', async ({ data, totalCount, isLast }) => {
  const fetchVoicemails = () => Promise.resolve({ data, totalCount });
  const store = createTestStore({ services: { voicemailsService: { fetchVoicemails } } });
  await store.dispatch(loadVoicemails(2));
  expect(selectAllVoicemailsLoaded(store.getState())).toBe(isLast);
});

test.each([
  { push: 'is on the page', pushedId: '3', ids: ['3', '2', '1'] },
  { push: 'came after the page was written', pushedId: '4', ids: ['4', '3', '2', '1'] },
])('a voicemail that is pushed while a page is on its way and $push hides none', async ({ pushedId, ids }) => {
  const { request, answer } = answerLater<Page>();
  // The first call waits for `answer`; the second page is queued further down with its own value.
  const fetchVoicemails = vi.fn<FetchVoicemails>(request);
  const store = createTestStore({ services: { voicemailsService: { fetchVoicemails } } });
  const loading = store.dispatch(loadVoicemails(2));
  // If "4" is pushed, the store holds three voicemails after the first page, as many as
  // `totalCount` says, though "1" has not come yet. Comparing the number held with the total would
  // end the list too early. If "3" is pushed, the page repeats it and it must appear only once.
  store.dispatch(addPushedVoicemail({ voicemail: voicemail(pushedId) }));
  answer({ data: voicemails('3', '2'), totalCount: 3 });
  await loading;

  fetchVoicemails.mockResolvedValueOnce({ data: voicemails('1'), totalCount: 3 });
  await store.dispatch(loadVoicemails(2));
  expect(idsOf(store)).toEqual(ids);
});

test('a page brings back no deleted voicemail, and none as new, that a push has reported meanwhile', async () => {
  const { request, answer } = answerLater<Page>();
  const store = createTestStore({ services: { voicemailsService: { fetchVoicemails: request } } });
  store.dispatch(setAllCategories([ownNumber]));
  const loading = store.dispatch(loadVoicemails());
  // Neither voicemail is in the store yet, so these two changes take effect only if they are
  // remembered until the page arrives.
  store.dispatch(removeVoicemailsFromStore(['2']));
  store.dispatch(markVoicemailsListenedInStore(['1']));
  // The page was written before the changes: it still contains "2", and "1" comes without a
  // `listened` time.
  answer({ data: voicemails('2', '1') });
  await loading;
  expect(idsOf(store)).toEqual(['1']);
  expect(selectNewVoicemailsCount(store.getState())).toBe(0);
});

test('only a new voicemail notifies, and only once', () => {
  const store = createTestStore();
  store.dispatch(addPushedVoicemail({ voicemail: voicemail('1') }));
  // The same push arriving twice must add neither a second entry nor a second notification.
  store.dispatch(addPushedVoicemail({ voicemail: voicemail('1') }));
  // A silent push for a voicemail already held leaves it as new. For the unknown "2" it adds an
  // entry that counts as listened, so it does not notify.
  store.dispatch(addPushedSilentVoicemail({ voicemail: voicemail('1') }));
  store.dispatch(addPushedSilentVoicemail({ voicemail: voicemail('2') }));
  expect(selectVoicemails(store.getState()).map(({ id, listened }) => [id, Boolean(listened)])).toEqual([
    ['2', true],
    ['1', false],
  ]);
  expect(countNotifications(store)).toBe(1);
});

test('what the service refuses changes nothing, and the caller hears why', async () => {
  const store = createTestStore({
    services: {
      voicemailsService: { fetchVoicemails: refuse, deleteVoicemail: refuse, markVoicemailsAsListened: refuse },
    },
  });
  // Gives the refused calls something to damage: the voicemail must neither vanish nor become
  // listened.
  store.dispatch(addVoicemailsPage(voicemails('1'), false));
  await expect(store.dispatch(loadVoicemails())).rejects.toBe(refusal);
  await expect(store.dispatch(removeVoicemail('1'))).rejects.toBe(refusal);
  await expect(store.dispatch(markVoicemailsListened(['1']))).rejects.toBe(refusal);
  expect(selectVoicemails(store.getState())).toEqual(voicemails('1'));
  expect(selectFetchVoicemailsStatus(store.getState())).toBe('FAILED');
  // The failed deletion has a status of its own, apart from that of fetching.
  expect(selectVoicemailsStatuses(store.getState()).deleteVoicemails).toBe('FAILED');
});

// Ann's contact has the national form 06 12 34 56 78 while the voicemails carry 33612345678, so a
// search by her name works only if both are read as the same number.
test('the list shows whom the search is for, and keeps the selected voicemail among the new ones', () => {
  const store = createTestStore();
  store.dispatch(setAllCategories([ownNumber]));
  store.dispatch(addSimpleContact({ id: 'ann', firstName: 'Ann', phones: [{ number: '06 12 34 56 78' }] }));
  const listened = '2025-02-03T11:00:00Z';
  // Each entry fails at a different point: "of Bob" at the search, "to a hidden number" at the
  // category despite Ann's number, and "old" only when new ones are asked for.
  store.dispatch(
    addVoicemailsPage([
      voicemail('new'),
      voicemail('selected', { listened }),
      voicemail('old', { listened }),
      voicemail('of Bob', { callingPartyPhone: '33698765432' }),
      voicemail('to a hidden number', { categoryId: 'hidden' }),
    ]),
  );
  store.dispatch(setActiveVoicemailId('selected'));
  store.dispatch(setVoicemailsSearchString('ann'));
  const listed = (isNewOnly: boolean) => selectFilteredVoicemails(isNewOnly)(store.getState()).map(({ id }) => id);
  expect(listed(false)).toEqual(['new', 'selected', 'old']);
  // The selected voicemail is listened to just as "old" is, and stays only because it is selected.
  expect(listed(true)).toEqual(['new', 'selected']);
});
