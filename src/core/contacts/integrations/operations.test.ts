/*
 * Runs the CRM operations on a test store with a mocked integrations service and reads the outcome
 * through the selectors. `connect` sets which CRMs are active, and the searches then go to each of
 * them. `answerLater` holds an answer back until the test gives it, so that another search or a
 * changed connection can fall into the wait. The order of the dispatches is therefore part of what
 * is tested.
 */
import { expect, test, vi } from 'vitest';
import { answerLater } from '#testing/answerLater.ts';
import { createTestStore } from '#testing/createTestStore.ts';
import { updateUserData } from '../../user/state.ts';
import {
  applyIntegrationsChange,
  loadActiveIntegrations,
  loadIntegrationContactDetails,
  searchIntegrationContacts,
} from './operations.ts';
import {
  selectActiveContactIntegration,
  selectActiveIntegrations,
  selectIntegrationContactDetails,
  selectIntegrationContacts,
  selectIntegrationsStatuses,
} from './selectors.ts';
import { setActiveIntegrationId } from './state.ts';

/**
 * The names are the whole new list, not an addition: `connect()` without names leaves no CRM
 * connected.
 */
const connect = (...names: string[]) =>
  applyIntegrationsChange({ integrationsEnabled: names.map((name) => ({ name })) });

test('a CRM search takes a text of more than three letters, and the last text that comes meanwhile is searched after it', async () => {
  const { request, answer } = answerLater<{ appContacts?: { firstName: string }[] }>();
  const fetchContactBasicSearchInfo = vi.fn(request);
  const store = createTestStore({ services: { integrationsService: { fetchContactBasicSearchInfo } } });
  store.dispatch(connect('salesbook', 'dealbox'));

  // Without its spaces this text has three letters, one too few, so no request goes out.
  await store.dispatch(searchIntegrationContacts(' ann '));
  const searching = store.dispatch(searchIntegrationContacts(' anna '));
  // Both texts come while "anna" is still unanswered, and "annabel" takes the place of "annab",
  // which is never sent. Neither dispatch may wait for the running search, as its answer is given
  // only further down and the test would hang.
  await store.dispatch(searchIntegrationContacts('annab'));
  await store.dispatch(searchIntegrationContacts('annabel'));
  // Both calls belong to "anna", one for each connected CRM.
  expect(fetchContactBasicSearchInfo).toHaveBeenCalledTimes(2);
  answer({ appContacts: [{ firstName: 'Anna' }] });
  // By the time the first search settles, the waiting text has been sent too, so all four calls
  // can be compared.
  await searching;

  expect(fetchContactBasicSearchInfo.mock.calls.flat()).toEqual([
    { request: { query: 'anna', integrationName: 'salesbook' } },
    { request: { query: 'anna', integrationName: 'dealbox' } },
    { request: { query: 'annabel', integrationName: 'salesbook' } },
    { request: { query: 'annabel', integrationName: 'dealbox' } },
  ]);
  const [anna] = selectIntegrationContacts(store.getState()).dealbox ?? [];
  expect(anna).toMatchObject({ displayName: 'Anna', isIntegrationContact: true });
  // The id of the found person is enough to tell the CRM: Anna is taken from the list of dealbox,
  // so dealbox becomes the active one.
  store.dispatch(setActiveIntegrationId(anna?.id ?? ''));
  expect(selectActiveContactIntegration(store.getState())?.name).toBe('dealbox');
});

test('what a CRM found for one text is not listed for another, even when it comes late', async () => {
  const late = answerLater<object>();
  // The answers go by the order of the calls: "anna" is found at once, "bruno" is held back and
  // "chloe" fails.
  const fetchContactBasicSearchInfo = vi
    .fn()
    .mockResolvedValueOnce({ appContacts: [{ firstName: 'Anna' }] })
    .mockImplementationOnce(late.request)
    .mockRejectedValueOnce({ code: 'internal.error' });
  const store = createTestStore({ services: { integrationsService: { fetchContactBasicSearchInfo } } });
  const getFound = () => selectIntegrationContacts(store.getState()).dealbox;
  store.dispatch(connect('dealbox'));
  await store.dispatch(searchIntegrationContacts('anna'));

  const searching = store.dispatch(searchIntegrationContacts('bruno'));
  // The list is empty as soon as the new text is searched, before any answer to it.
  expect(getFound()).toEqual([]);
  await store.dispatch(searchIntegrationContacts('chloe'));
  late.answer({ appContacts: [{ firstName: 'Bruno' }] });

  // The promise of the "bruno" search also covers the waiting "chloe", so it rejects with the
  // failure of the latter. Bruno must not stay listed, since the text is "chloe" by then.
  await expect(searching).rejects.toEqual({ code: 'internal.error' });
  expect(getFound()).toEqual([]);
});

test('a CRM that is connected during a search joins it, and what the others found stays', async () => {
  const fetchContactBasicSearchInfo = vi.fn().mockResolvedValue({ appContacts: [{ firstName: 'Anna' }] });
  const store = createTestStore({ services: { integrationsService: { fetchContactBasicSearchInfo } } });
  store.dispatch(connect('dealbox', 'oldbox'));
  await store.dispatch(searchIntegrationContacts('anna'));
  const found = selectIntegrationContacts(store.getState()).dealbox;

  // The new list drops oldbox, keeps dealbox and adds salesbook, which starts with an empty
  // result.
  store.dispatch(connect('dealbox', 'salesbook'));
  expect(selectIntegrationContacts(store.getState())).toEqual({ dealbox: found, salesbook: [] });
  // The connection itself sets off the search in salesbook, so the test has no search promise to
  // await and polls instead.
  await vi.waitFor(() => expect(selectIntegrationContacts(store.getState()).salesbook).toHaveLength(1));
  // Two calls come from the first search and one from salesbook; dealbox is not asked again.
  expect(fetchContactBasicSearchInfo).toHaveBeenCalledTimes(3);
});

test('when one CRM fails, the others still answer', async () => {
  const failure = { code: 'internal.error' };
  const { request, answer } = answerLater<object>();
  const store = createTestStore({
    services: {
      integrationsService: {
        // One CRM rejects at once while the other is still waiting, so the failure comes first and
        // must not cut off the later answer.
        fetchContactBasicSearchInfo: ({ request: { integrationName } }) =>
          integrationName === 'salesbook' ? Promise.reject(failure) : request(),
      },
    },
  });
  store.dispatch(connect('salesbook', 'dealbox'));

  const searching = store.dispatch(searchIntegrationContacts('anna'));
  answer({ appContacts: [{ firstName: 'Anna' }] });

  await expect(searching).rejects.toBe(failure);
  expect(selectIntegrationContacts(store.getState()).dealbox).toHaveLength(1);
  // One failure makes the overall status `FAILED`, while the status by CRM still shows which of
  // them answered.
  expect(selectIntegrationsStatuses(store.getState())).toMatchObject({
    fetchIntegrationBasicSearch: 'FAILED',
    fetchIntegrationBasicSearchByEach: { salesbook: 'FAILED', dealbox: 'SUCCEEDED' },
  });
});

test('a changed connection asks anew for the details that it gave, and leaves those of others', async () => {
  const fetchContactDetailedSearchInfo = vi.fn().mockResolvedValue({ contactDetailsData: { companyName: 'Acme' } });
  const store = createTestStore({ services: { integrationsService: { fetchContactDetailedSearchInfo } } });
  const question = { phoneNumbers: ['+33 6 12'], contactId: 'ann' };
  await store.dispatch(loadIntegrationContactDetails({ ...question, integrationName: 'salesbook' }));
  await store.dispatch(loadIntegrationContactDetails({ ...question, integrationName: 'dealbox' }));

  // No CRM was connected before, so salesbook counts as changed; dealbox is in neither list and
  // keeps its details. The empty name is left out.
  store.dispatch(connect('salesbook', ''));

  // The number is sent as bare digits: "+33 6 12" becomes "33612".
  expect(fetchContactDetailedSearchInfo.mock.calls[0]?.[0].request.contactPhones).toEqual(['33612']);
  expect(selectActiveIntegrations(store.getState()).map(({ id }) => id)).toEqual(['salesbook']);
  expect(selectIntegrationContactDetails('ann')(store.getState())).toEqual({ dealbox: { companyName: 'Acme' } });
  expect(selectIntegrationsStatuses(store.getState()).fetchIntegrationContactDetails).toEqual({});
});

test('only a business is asked for its CRMs', async () => {
  const fetchActiveIntegrations = vi.fn().mockResolvedValue({ integrationsEnabled: [{ name: 'salesbook' }] });
  const store = createTestStore({ services: { integrationsService: { fetchActiveIntegrations } } });

  // The user data does not yet say `b2bUser`, so the operation ends without a request.
  await store.dispatch(loadActiveIntegrations());
  expect(fetchActiveIntegrations).not.toHaveBeenCalled();

  store.dispatch(updateUserData({ b2bUser: true }));
  await store.dispatch(loadActiveIntegrations());
  expect(selectActiveIntegrations(store.getState())).toHaveLength(1);
});

test('a CRM that is removed while the list loads does not come back', async () => {
  const early = answerLater<object>();
  // The first request is held back; any later one answers with no CRMs.
  const fetchActiveIntegrations = vi.fn().mockImplementationOnce(early.request).mockResolvedValue({});
  const store = createTestStore({ services: { integrationsService: { fetchActiveIntegrations } } });
  store.dispatch(updateUserData({ b2bUser: true }));

  const loading = store.dispatch(loadActiveIntegrations());
  // The removal comes while the list is under way, so the answer below, which still names
  // salesbook, is out of date and must not be stored.
  store.dispatch(connect());
  early.answer({ integrationsEnabled: [{ name: 'salesbook' }] });
  await loading;
  expect(selectActiveIntegrations(store.getState())).toEqual([]);
});
