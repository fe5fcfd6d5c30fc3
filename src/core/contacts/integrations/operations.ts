import { INTEGRATION_CONSTANTS } from '../../constants/limits.ts';
import { normalizePhoneNumber } from '../../phone/phoneNumbers.ts';
import { RequestStatus } from '../../store/requestStatus.ts';
import { askForCurrent } from '../../store/staleAnswers.ts';
import type { AppThunk } from '../../store/types.ts';
import { selectUserData } from '../../user/selectors.ts';
import { type CrmPerson, getCrmPersonKey } from './crmPerson.ts';
import {
  selectActiveIntegrations,
  selectIntegrationContactDetailsStatus,
  selectIntegrationContacts,
  selectIntegrationSearch,
  selectIntegrationsStatuses,
} from './selectors.ts';
import {
  resetIntegrationDetails,
  resetIntegrationSearchContacts,
  setActiveIntegrations,
  setBasicSearchContacts,
  setBasicSearchStatus,
  setBasicSearchStatusByIntegration,
  setExportContactStatus,
  setFetchActiveIntegrationsStatus,
  setIntegrationContactDetails,
  setIntegrationContactDetailsStatus,
} from './state.ts';
import type { FoundIntegrationContact, Integration, IntegrationRecord } from './types.ts';

const normalizeIntegrations = (records: IntegrationRecord[] = []): Integration[] =>
  records
    .map(({ name = '', titleLabel = '', iconUrl }) => ({ id: name, name, titleLabel, iconUrl }))
    .filter(({ id }) => id);

/** Only businesses connect a CRM. A failure reaches the caller. */
export const loadActiveIntegrations =
  (): AppThunk<Promise<void>> =>
  async (dispatch, getState, { integrationsService }) => {
    if (!selectUserData(getState()).b2bUser) return;
    dispatch(setFetchActiveIntegrationsStatus(RequestStatus.LOADING));
    try {
      const { integrationsEnabled = [] } = await askForCurrent(
        () => selectActiveIntegrations(getState()),
        integrationsService.fetchActiveIntegrations,
      );
      if (integrationsEnabled.length > 0) dispatch(setActiveIntegrations(normalizeIntegrations(integrationsEnabled)));
      dispatch(setFetchActiveIntegrationsStatus(RequestStatus.SUCCEEDED));
    } catch (error) {
      dispatch(setFetchActiveIntegrationsStatus(RequestStatus.FAILED));
      throw error;
    }
  };

const searchOneIntegration =
  (integrationName: string): AppThunk<Promise<void>> =>
  async (dispatch, getState, { integrationsService }) => {
    const search = selectIntegrationSearch(getState());
    const finish = (status: RequestStatus, found: FoundIntegrationContact[] = []) => {
      if (selectIntegrationSearch(getState()) !== search) return;
      dispatch(setBasicSearchContacts(integrationName, found));
      dispatch(setBasicSearchStatusByIntegration({ integrationName, status }));
    };
    try {
      const { appContacts } = await integrationsService.fetchContactBasicSearchInfo({
        request: { query: search.query, integrationName },
      });
      finish(RequestStatus.SUCCEEDED, appContacts);
    } catch (error) {
      finish(RequestStatus.FAILED);
      throw error;
    }
  };

const isSearchable = (query: string) => query.length > INTEGRATION_CONSTANTS.BASIC_SEARCH_SEARCH_TERM_MIN_THRESHOLD;

/**
 * Takes in which CRMs are connected now; what they know of contacts is asked for again. A new one joins the search that
 * is on screen.
 */
export const applyIntegrationsChange =
  ({ integrationsEnabled }: { integrationsEnabled?: IntegrationRecord[] }): AppThunk =>
  (dispatch, getState) => {
    const integrations = normalizeIntegrations(integrationsEnabled);
    const earlier = selectIntegrationContacts(getState());
    dispatch(setActiveIntegrations(integrations));
    dispatch(resetIntegrationDetails(integrations.map(({ id }) => id)));
    if (!isSearchable(selectIntegrationSearch(getState()).query)) return;
    for (const { id: integrationName } of integrations.filter(({ id }) => !earlier[id])) {
      dispatch(setBasicSearchStatusByIntegration({ integrationName, status: RequestStatus.LOADING }));
      dispatch(searchOneIntegration(integrationName)).catch(() => {});
    }
  };

/**
 * Looks for contacts in all connected CRMs, and forgets what they found before. One search runs at a time: the last
 * text that comes meanwhile is searched after it. A failure reaches the caller.
 */
export const searchIntegrationContacts =
  (searchTerm = ''): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const query = searchTerm.trim();
    dispatch(resetIntegrationSearchContacts(query));
    if (!isSearchable(query)) return;

    const integrationNames = selectActiveIntegrations(getState()).map(({ id }) => id);
    for (const integrationName of integrationNames) {
      dispatch(setBasicSearchStatusByIntegration({ integrationName, status: RequestStatus.LOADING }));
    }
    if (selectIntegrationsStatuses(getState()).fetchIntegrationBasicSearch === RequestStatus.LOADING) return;

    const search = selectIntegrationSearch(getState());
    dispatch(setBasicSearchStatus(RequestStatus.LOADING));
    const results = await Promise.allSettled(integrationNames.map((name) => dispatch(searchOneIntegration(name))));
    const failure = results.find((result) => result.status === 'rejected');
    dispatch(setBasicSearchStatus(failure ? RequestStatus.FAILED : RequestStatus.SUCCEEDED));

    const latestSearch = selectIntegrationSearch(getState());
    if (latestSearch !== search) return dispatch(searchIntegrationContacts(latestSearch.query));
    if (failure) throw failure.reason;
  };

/** Asks a CRM what it knows of a person. A failure reaches the caller. */
export const loadIntegrationContactDetails =
  ({ integrationName, ...person }: CrmPerson & { integrationName: string }): AppThunk<Promise<void>> =>
  async (dispatch, getState, { integrationsService }) => {
    const personKey = getCrmPersonKey(person);
    const setStatus = (status: RequestStatus) =>
      dispatch(setIntegrationContactDetailsStatus({ personKey, integrationName, status }));
    // A card that left meanwhile has set the status back, so that the next card asks again.
    const finish = (status: RequestStatus) => {
      const currentStatus = selectIntegrationContactDetailsStatus(personKey, integrationName)(getState());
      if (currentStatus !== RequestStatus.IDLE) setStatus(status);
    };

    setStatus(RequestStatus.LOADING);
    try {
      const { contactDetailsData } = await integrationsService.fetchContactDetailedSearchInfo({
        request: {
          contactPhones: person.phoneNumbers.map(normalizePhoneNumber),
          integrationName,
          appContactId: person.appContactId,
        },
      });
      if (contactDetailsData) {
        dispatch(setIntegrationContactDetails(personKey, { [integrationName]: contactDetailsData }));
      }
      finish(RequestStatus.SUCCEEDED);
    } catch (error) {
      finish(RequestStatus.FAILED);
      throw error;
    }
  };

/** Never fails: the dialog tells of the outcome by the status. */
export const exportContactToIntegration =
  (integrationName: string, contactId: string): AppThunk<Promise<void>> =>
  async (dispatch, _getState, { integrationsService }) => {
    const setStatus = (status: RequestStatus) => dispatch(setExportContactStatus({ integrationName, status }));
    setStatus(RequestStatus.LOADING);
    try {
      await integrationsService.exportContact({ contactId, integrationName });
      setStatus(RequestStatus.SUCCEEDED);
    } catch {
      setStatus(RequestStatus.FAILED);
    }
  };
