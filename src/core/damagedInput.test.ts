/*
 * Starts the program against a local service and feeds it damaged pushes and answers, to show that
 * it keeps working. Damage to a push is put into the account's history after the start; damage to
 * an answer is usually set up before startProgram, so that the first loading meets it.
 * expectToWork then sends a sound push behind it and works out the main lists. The rule
 * throughout: a record without its key is dropped, while a damaged field falls back to the old
 * value or a default.
 */
import { beforeEach, describe, expect, test, vi } from 'vitest';
import type { RequestName } from '#standin/service/requests.ts';
import { createTestStore } from '#testing/createTestStore.ts';
import { plansAndOffersService } from './billing/plans-and-offers/service.ts';
import { callQualitySurveyService } from './calls/call-quality-survey/service.ts';
import { selectCallLogById, selectCallLogsState, selectFilteredCallLogs } from './calls/selectors.ts';
import { selectCategoriesById } from './categories/selectors.ts';
import { INTEGRATION_PATHS } from './contacts/integrations/paths.ts';
import { selectActiveIntegrations } from './contacts/integrations/selectors.ts';
import { prepareForSave } from './contacts/savedForm.ts';
import { selectContactByPhoneNumber, selectSimpleContactsMap } from './contacts/selectors.ts';
import { groupItemsByDate } from './messages/groupItemsByDate.ts';
import { selectThreadMessages } from './messages/selectors.ts';
import { selectFilteredThreads, selectThreadByThreadId } from './messages/threads/selectors.ts';
import { selectFilteredVoicemails } from './messages/voicemails/selectors.ts';
import { createPushDispatcher } from './push/pushDispatcher.ts';
import { loginUser } from './session/login.ts';
import { voipService } from './sip/voipService.ts';
import { fetchUserAndInitialData } from './startup/fetchUserAndInitialData.ts';
import { loadInitialLists } from './startup/loadInitialLists.ts';
import type { RootState } from './store/rootReducer.ts';
import { selectUserData } from './user/selectors.ts';

/**
 * vi.hoisted runs before the static imports, so the service is already up when the modules under
 * test are loaded.
 */
const service = await vi.hoisted(async () => (await import('#testing/localService.ts')).startLocalService());

/**
 * Replaced before each test, so pushes and changed data do not pass from one test to the next.
 */
let account: ReturnType<typeof service.addAccount>;

beforeEach(async () => {
  vi.stubGlobal('window', { innerWidth: 1280 });
  account = service.addAccount();
  // The login uses a store of its own. startProgram makes another, so each test begins with an
  // empty state and an account that is logged in.
  await createTestStore().dispatch(loginUser({ email: account.user.email, password: account.password }));
});

async function startProgram() {
  // Stands in for error reporting, so that tests can count what was reported.
  const captureException = vi.fn();
  const store = createTestStore({ services: { sentryService: { captureException } } });
  // The user and the first data must be there before the lists are loaded, the same two steps
  // whose failure is told apart further down.
  await store.dispatch(fetchUserAndInitialData());
  await store.dispatch(loadInitialLists());
  const { syncPushHistory } = createPushDispatcher(store);

  /** Works out what the pages list, and lets a sound push follow all that came before. */
  async function expectToWork() {
    // Comes after the damaged push in the history. If that one stopped the processing, this name
    // would never arrive.
    account.pushes.add('USER_CHANGE', { lastName: 'Next' });
    await syncPushHistory();
    const state = store.getState();
    expect(selectUserData(state).lastName).toBe('Next');
    // The results are not looked at. What matters is that sorting out the records by date does not
    // throw, which one unreadable date in the state could cause.
    groupItemsByDate(selectFilteredCallLogs(false)(state), 'startedAt');
    groupItemsByDate(selectFilteredVoicemails(false)(state), 'created');
    groupItemsByDate(selectFilteredThreads('')(state), 'createdAt');
    groupItemsByDate(selectThreadMessages('thread-1')(state), 'createdAt');
    return state;
  }
  // The store's own methods are spread in, so a test can take getState from the same object.
  return { ...store, captureException, expectToWork };
}

const category = (state: RootState) => selectCategoriesById(state)['category-1'];
const contact = (state: RootState) => selectSimpleContactsMap(state).get('contact-2');
/**
 * Already a selector, while the two above look a record up in the state on each call.
 */
const call = selectCallLogById('call-log-1');

describe('a push', () => {
  // Each payload lacks something without which the push cannot be applied: an id that is missing,
  // null or empty, an amount written as '12,50', or an array in place of the fields.
  test.each([
    { type: 'CALLLOG', payload: { incoming: true } },
    { type: 'CALLLOG_CHANGE', payload: { callLogId: null, callNote: 'Note' } },
    { type: 'VOICEMAIL', payload: { callingPartyPhone: '33612345678' } },
    { type: 'MESSAGE', payload: { id: 'new', body: 'Hello' } },
    { type: 'SIMPLE_CONTACT', payload: { id: '', firstName: 'Ann' } },
    { type: 'CATEGORY_V3', payload: { createdCategories: null } },
    { type: 'CATEGORY_CHANGE_V3', payload: { category: { name: 'Shop' } } },
    { type: 'ACCOUNT_TYPE_CHANGE', payload: { userFeatures: {} } },
    { type: 'CREDITS_APPLIED', payload: { totalCredits: '12,50' } },
    { type: 'USER_CHANGE', payload: [] },
  ])('$type without what it must hold is reported and dropped', async ({ type, payload }) => {
    const { captureException, expectToWork, getState } = await startProgram();
    // Taken before the push. The user is kept apart because the sound push changes its last name,
    // and the two underscored slices are left out of the comparison.
    const { api: _api, push: _push, user, ...slices } = getState();
    account.pushes.add(type, payload);

    const state = await expectToWork();

    for (const [name, slice] of Object.entries(slices)) {
      // The schedules of the numbers may still be loading.
      if (name !== 'categories') expect(state[name as keyof RootState], name).toBe(slice);
    }
    // For the categories only the ids are compared, which late schedules do not alter.
    expect(Object.keys(state.categories.data)).toEqual(Object.keys(slices.categories.data));
    // The last name comes from the sound push; everything else must be as before.
    expect(state.user.data).toEqual({ ...user.data, lastName: 'Next' });
    // Exactly one report: the damaged push makes one, the sound push none.
    expect(captureException).toHaveBeenCalledOnce();
  });

  // Here the record can be identified, but its fields are damaged. Each read returns just the part
  // that the payload tries to spoil.
  test.each<{ type: string; payload: object; read: (state: RootState) => unknown }>([
    {
      type: 'CATEGORY_CHANGE_V3',
      payload: { category: { id: 'category-1', virtualPhoneNumber: null } },
      read: (state) => category(state)?.virtualPhoneNumber,
    },
    {
      type: 'CATEGORY_CHANGE_V3',
      payload: { category: { id: 'category-1', name: 7, virtualPhoneNumber: { number: '', countryIsoCode: 33 } } },
      // The name is a number, the phone number is empty and the country is a number, so all three
      // must keep their old values.
      read: (state) => [category(state)?.name, category(state)?.virtualPhoneNumber],
    },
    { type: 'CALLLOG_CHANGE', payload: { callLogId: 'call-log-1', secondPartyPhone: null, callTagIds: 7 }, read: call },
    { type: 'CALLLOG', payload: { id: 'call-log-1', startedAt: 7 }, read: call },
    {
      type: 'SIMPLE_CONTACT_CHANGE',
      payload: { id: 'contact-2', firstName: 7, phones: 'none' },
      read: (state) => [contact(state)?.displayName, contact(state)?.phones],
    },
    {
      type: 'MESSAGE_CHANGE',
      payload: { id: 'old', threadId: 'thread-1', body: 7 },
      read: selectThreadByThreadId('thread-1'),
    },
    {
      type: 'USER_CHANGE',
      payload: { callRecording: null, preferences: 7 },
      // The last name is blanked on both sides, because expectToWork changes it between the two
      // reads.
      read: (state) => ({ ...selectUserData(state), lastName: '' }),
    },
  ])(
    '$type changes nothing by fields that are missing, null or of the wrong kind: $payload',
    async ({ type, payload, read }) => {
      const { captureException, expectToWork, getState } = await startProgram();
      const before = read(getState());
      account.pushes.add(type, payload);
      // toEqual, since a push that is applied may make a new object with the same content.
      expect(read(await expectToWork())).toEqual(before);
      // Unlike a push without its key, a damaged field is passed over silently.
      expect(captureException).not.toHaveBeenCalled();
    },
  );

  test('empties the note and tags of a call that it names with null', async () => {
    const { expectToWork } = await startProgram();
    // Fills the note and tags first; otherwise the second push would have nothing to empty. For
    // these two fields null is a value, not damage.
    account.pushes.add('CALLLOG_CHANGE', { callLogId: 'call-log-1', callNote: 'Note', callTagIds: ['tag'] });
    account.pushes.add('CALLLOG_CHANGE', { callLogId: 'call-log-1', callNote: null, callTagIds: null });
    expect(call(await expectToWork())).toMatchObject({ callNote: '', callTagIds: [] });
  });

  test('gives a new record the defaults for what is damaged', async () => {
    const { expectToWork } = await startProgram();
    // There is no earlier version to fall back on, so the body becomes '' and the missing date is
    // filled in. The test checks only that the date begins with a four-digit year.
    account.pushes.add('MESSAGE', {
      id: 'new',
      threadId: 'thread-1',
      incoming: true,
      body: 7,
      sourcePhoneNumber: null,
    });
    // A number in place of the phone number becomes '', and one in place of the tags becomes an
    // empty list.
    account.pushes.add('CALLLOG', { id: 'new', categoryId: 'category-1', secondPartyPhone: 7, callTagIds: 7 });

    const state = await expectToWork();

    expect(selectThreadMessages('thread-1')(state)).toMatchObject([
      { id: 'new', body: '', createdAt: expect.stringMatching(/^\d{4}-/) },
    ]);
    expect(selectCallLogById('new')(state)).toMatchObject({ secondPartyPhone: '', callTagIds: [] });
  });
});

describe('an answer', () => {
  // Replaces just the next answer to this request; later ones come from the service as usual. It
  // has to be called before the request is sent.
  const answerNext = (request: RequestName, body: unknown) =>
    service.interruptions.answerNext(request, Response.json(body));
  const CALLS = 'GET /mobile/v2/retrieve-all-call-logs';

  // These three loads may fail on their own: the program starts all the same and the failure shows
  // only in their status.
  describe.each<{ request: RequestName; readStatus: (state: RootState) => string; isList: boolean }>([
    { request: CALLS, readStatus: (state) => state.callLogs.statuses.fetchCallLogs, isList: true },
    {
      request: 'GET /mobile/v4/retrieve-threads',
      readStatus: (state) => state.threads.statuses.fetchThreads,
      isList: true,
    },
    {
      request: 'GET /mobile/authenticated/category/get-color-names',
      readStatus: (state) => state.categories.statuses.fetchCategoryColors,
      isList: false,
    },
  ])('to $request', ({ request, readStatus, isList }) => {
    // An empty array is a sound answer for a list, so it counts as damage only where an object is
    // expected.
    test.each(['null', '', '<html>Welcome</html>', '{}', ...(isList ? [] : ['[]'])])('fails as "%s"', async (body) => {
      // A plain Response instead of answerNext, because some of these bodies are not JSON.
      service.interruptions.answerNext(request, new Response(body));
      const { expectToWork } = await startProgram();
      // expectToWork comes first, so the pages and pushes are shown to work in spite of the failed
      // load.
      expect(readStatus(await expectToWork())).toBe('FAILED');
    });
  });

  // Without these three the program cannot start, so the whole start rejects instead of setting a
  // status.
  test.each<RequestName>([
    'GET /mobile/get-user',
    'GET /mobile/v3/get-categories',
    'GET /mobile/retrieve-blocked-numbers',
  ])('to %s fails the start when it is a page of HTML', async (request) => {
    service.interruptions.answerNext(request, new Response('<html>Welcome</html>'));
    await expect(startProgram()).rejects.toEqual({ code: 'unknown_error' });
  });

  test('with null for a field of the user or for the integrations starts the program', async () => {
    // Only this field is damaged; the rest of the user is what the service would send.
    answerNext('GET /mobile/get-user', { ...account.user, callRecording: null });
    answerNext(`GET /mobile${INTEGRATION_PATHS.ACTIVE}`, { integrationsEnabled: null });
    const state = await (await startProgram()).expectToWork();
    expect(selectUserData(state).callRecording.enabled).toBe(false);
    expect(selectActiveIntegrations(state)).toEqual([]);
  });

  test('that prepares a call keeps the servers that can be read', async () => {
    // The 7 in each list is dropped and its neighbour kept, and a single text for urls comes out
    // as a list of one. The unreadable calleeNumber does not show in the result.
    const sipConfig = { wss: [7, { name: 'sip.example' }], iceServers: [7, { urls: 'stun:example' }] };
    answerNext('POST /mobile/v2/prepare-outgoing-call', { calleeNumber: 7, sipConfig });
    expect(await voipService.prepareOutgoingCall({ calleeNumber: '1', categoryId: '1', isVoipCall: true })).toEqual({
      sipConfig: { wss: [{ name: 'sip.example' }], iceServers: [{ urls: ['stun:example'] }] },
    });
  });

  test('keeps the records of a list that have their key', async () => {
    // None of these has a key: no object at all, an object without fields, and a number.
    const keyless = [null, {}, 7];
    // The key of a thread is threadId, not the id beside it.
    answerNext('GET /mobile/v4/retrieve-threads', [...keyless, { id: 'entry', threadId: 'kept', body: 7 }]);
    answerNext('GET /mobile/v2/get-voicemails', { data: [...keyless, { id: 'kept', created: 7 }] });
    answerNext('GET /mobile/v2/get-simple-contacts', { data: [...keyless, { id: 'kept', phones: [{ number: 7 }] }] });
    // The code is a country's key, so 33 drops the whole entry, while the 7 as a name only becomes
    // ''.
    answerNext('GET /mobile/v2/list-countries-for-dialer', {
      supported: [...keyless, { code: 33 }, { code: 'FR', name: 7 }],
    });

    const { threads, voicemails, contacts, user } = await (await startProgram()).expectToWork();

    expect(threads.data).toMatchObject([{ threadId: 'kept', body: '' }]);
    expect(voicemails.data).toMatchObject([{ id: 'kept', created: '' }]);
    // The contact stays, but its phone goes, since 7 is no readable number and there is no
    // normalised one to use instead.
    expect(contacts.simpleContacts).toMatchObject([{ id: 'kept', phones: [] }]);
    expect(user.data.allowedCountries.supported).toEqual([{ code: 'FR', name: '', phoneCode: '' }]);
  });

  test('keeps a phone of a contact that has only its normalised number', async () => {
    answerNext('GET /mobile/v2/get-simple-contacts', {
      data: [{ id: 'kept', phones: [{ normalNumber: '33612345678' }] }],
    });
    const state = await (await startProgram()).expectToWork();
    // Found by a number with "+", though the contact has only the digits.
    const contact = selectContactByPhoneNumber('+33612345678')(state);
    // The normalised number has moved into number. Left blank there, the phone would be dropped at
    // the next save.
    expect(contact && prepareForSave(contact)).toMatchObject({ id: 'kept', phones: [{ number: '33612345678' }] });
  });

  test('stores no tag, device or survey reason that a screen could not show', async () => {
    answerNext('GET /mobile/call-tags', { callTags: [{}, { tagId: 'kept', tagName: {} }], reminderEnabled: 'no' });
    answerNext('GET /mobile/devices/list', { devices: [7, { deviceId: 'kept', name: {} }] });
    // Waits until getSurveyData is called at the end of the test.
    answerNext('GET /mobile/call-quality-survey/start', { transactionId: 'kept', reasons: 'none' });

    const { callTags, multiDevice } = await (await startProgram()).expectToWork();

    expect(callTags.tags).toEqual({ kept: { tagId: 'kept', tagName: '', tagColor: '' } });
    expect(callTags.reminderEnabled).toBe(false);
    expect(multiDevice.devices).toMatchObject([{ deviceId: 'kept', name: '' }]);
    // A text is no list of reasons, so the field is left out and the survey still has its
    // transaction id.
    expect(await callQualitySurveyService.getSurveyData()).toEqual({ transactionId: 'kept' });
  });

  test('keeps the discount that comes with the price of a plan', async () => {
    const productPrices = [{ productId: 'year', price: 60, currencyCode: 'EUR', discountPercentage: 20 }];
    answerNext('POST /mobile/purchase/authenticated/products/get-prices', { productPrices });
    const answer = await plansAndOffersService.fetchProductPrices({ productIds: ['year'], locationCountryCode: 'FR' });
    // Compares the whole answer, so a reader that forgets discountPercentage fails here.
    expect(answer).toEqual({ productPrices });
  });

  test('is not the last page when it is full, however few of its records are kept', async () => {
    // 50 records arrive and one is kept. Whether more pages follow must be judged by the 50, or
    // loading would stop after this page.
    answerNext(CALLS, [null, { id: 'kept', secondPartyPhone: null }, ...Array(48).fill({})]);
    const state = await (await startProgram()).expectToWork();
    expect(selectCallLogsState(state)).toMatchObject({
      data: [{ id: 'kept', secondPartyPhone: '' }],
      allLoaded: false,
    });
  });

  test('loses no push behind a null in the history', async () => {
    const { expectToWork } = await startProgram();
    // Remembered before the pushes are added, so that since returns just those two.
    const { lastId } = account.pushes;
    account.pushes.add('USER_CHANGE', { firstName: 'Zoé' });
    // Uses the name that expectToWork waits for. The prepared answer is put together before
    // expectToWork adds its own push, so it must already contain this one.
    account.pushes.add('USER_CHANGE', { lastName: 'Next' });
    // The null comes first, so both pushes are lost if the reading stops there.
    answerNext('GET /mobile/push/get-pushes', { pushRecords: [null, ...account.pushes.since(lastId)] });
    expect(selectUserData(await expectToWork()).firstName).toBe('Zoé');
  });
});
