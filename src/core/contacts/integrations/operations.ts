import { INTEGRATION_CONSTANTS } from '../../constants/limits.ts';
import { normalizePhoneNumber } from '../../phone/phoneNumbers.ts';
import { RequestStatus } from '../../store/requestStatus.ts';
import type { AppThunk } from '../../store/types.ts';
import { selectUserData } from '../../user/selectors.ts';
import { selectActiveIntegrations, selectIntegrationsStatuses } from './selectors.ts';
import {
  resetIntegrationDetails,
  setActiveIntegrations,
  setBasicSearchContacts,
  setBasicSearchStatus,
  setBasicSearchStatusByIntegration,
  setExportContactStatus,
  setFetchActiveIntegrationsStatus,
  setIntegrationContactDetails,
  setIntegrationContactDetailsStatus,
} from './state.ts';
import type { Integration, IntegrationRecord } from './types.ts';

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
      const { integrationsEnabled = [] } = await integrationsService.fetchActiveIntegrations();
      if (integrationsEnabled.length > 0) dispatch(setActiveIntegrations(normalizeIntegrations(integrationsEnabled)));
      dispatch(setFetchActiveIntegrationsStatus(RequestStatus.SUCCEEDED));
    } catch (error) {
      dispatch(setFetchActiveIntegrationsStatus(RequestStatus.FAILED));
      throw error;
    }
  };

/** Takes in which CRMs are connected now; what they know of contacts is asked for again. */
export const applyIntegrationsChange =
  ({ integrationsEnabled }: { integrationsEnabled?: IntegrationRecord[] }): AppThunk =>
  (dispatch) => {
    const integrations = normalizeIntegrations(integrationsEnabled);
    dispatch(setActiveIntegrations(integrations));
    dispatch(resetIntegrationDetails(integrations.map(({ id }) => id)));
  };

const searchOneIntegration =
  (query: string, integrationName: string): AppThunk<Promise<void>> =>
  async (dispatch, _getState, { integrationsService }) => {
    const setStatus = (status: RequestStatus) =>
      dispatch(setBasicSearchStatusByIntegration({ integrationName, status }));
    setStatus(RequestStatus.LOADING);
    try {
      const { appContacts } = await integrationsService.fetchContactBasicSearchInfo({
        request: { query, integrationName },
      });
      if (appContacts) dispatch(setBasicSearchContacts(integrationName, appContacts));
      setStatus(RequestStatus.SUCCEEDED);
    } catch (error) {
      setStatus(RequestStatus.FAILED);
      throw error;
    }
  };

/** Looks for contacts in all connected CRMs, one search at a time. A failure reaches the caller. */
export const searchIntegrationContacts =
  (searchTerm = ''): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const query = searchTerm.trim();
    const isSearching = selectIntegrationsStatuses(getState()).fetchIntegrationBasicSearch === RequestStatus.LOADING;
    if (isSearching || query.length <= INTEGRATION_CONSTANTS.BASIC_SEARCH_SEARCH_TERM_MIN_THRESHOLD) return;

    dispatch(setBasicSearchStatus(RequestStatus.LOADING));
    // Waits for all, so that no late answer falls into the next search.
    const searches = await Promise.allSettled(
      selectActiveIntegrations(getState()).map(({ id }) => dispatch(searchOneIntegration(query, id))),
    );
    const failure = searches.find((search) => search.status === 'rejected');
    dispatch(setBasicSearchStatus(failure ? RequestStatus.FAILED : RequestStatus.SUCCEEDED));
    if (failure) throw failure.reason;
  };

type DetailsQuestion = { phoneNumbers: string[]; integrationName: string; contactId: string; appContactId?: string };

/** Asks a CRM what it knows of a contact. A failure reaches the caller. */
export const loadIntegrationContactDetails =
  ({ phoneNumbers, integrationName, contactId, appContactId }: DetailsQuestion): AppThunk<Promise<void>> =>
  async (dispatch, _getState, { integrationsService }) => {
    const setStatus = (status: RequestStatus) =>
      dispatch(setIntegrationContactDetailsStatus({ integrationName, status }));
    setStatus(RequestStatus.LOADING);
    try {
      const { contactDetailsData } = await integrationsService.fetchContactDetailedSearchInfo({
        request: { contactPhones: phoneNumbers.map(normalizePhoneNumber), integrationName, appContactId },
      });
      if (contactDetailsData) {
        dispatch(setIntegrationContactDetails(contactId, { [integrationName]: contactDetailsData }));
      }
      setStatus(RequestStatus.SUCCEEDED);
    } catch (error) {
      setStatus(RequestStatus.FAILED);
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
