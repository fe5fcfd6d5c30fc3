import { generateRandomId } from '../../ids.ts';
import { RequestStatus, withStatuses } from '../../store/requestStatus.ts';
import { getContactFullName } from '../names.ts';
import type { DetailsByIntegration, FoundIntegrationContact, Integration, IntegrationContact } from './types.ts';

type StatusByIntegration = Record<string, RequestStatus>;

export type IntegrationsState = {
  activeIntegrations: Integration[];
  /** By person: see `getCrmPersonKey`. */
  details: Record<string, DetailsByIntegration>;
  /** The search that was asked for last. Each one is a new object, by which the answers to earlier ones are known. */
  search: { query: string };
  /** By integration, what that search has found. */
  contacts: Record<string, IntegrationContact[]>;
  /** The CRM contact that the contacts page shows. */
  activeId: string;
  statuses: {
    fetchActiveIntegrations: RequestStatus;
    /** By person, like `details`. */
    fetchIntegrationContactDetails: Record<string, StatusByIntegration>;
    fetchIntegrationBasicSearch: RequestStatus;
    fetchIntegrationBasicSearchByEach: StatusByIntegration;
    exportContact: StatusByIntegration;
  };
};

export type IntegrationsAction =
  | { type: 'INTEGRATIONS_SET_ACTIVE_INTEGRATIONS'; integrations: Integration[] }
  | { type: 'INTEGRATIONS_SET_STATUS_FETCH_ACTIVE_INTEGRATIONS'; status: RequestStatus }
  | { type: 'INTEGRATIONS_SET_CONTACT_DETAILS'; personKey: string; detail: DetailsByIntegration }
  | {
      type: 'INTEGRATIONS_SET_STATUS_FETCH_INTEGRATION_CONTACT_DETAILS';
      personKey: string;
      integrationName: string;
      status: RequestStatus;
    }
  | { type: 'INTEGRATIONS_SET_STATUS_EXPORT_CONTACT'; integrationName: string; status: RequestStatus }
  | { type: 'INTEGRATIONS_RESET_STATUSES_EXPORT_CONTACT' }
  | { type: 'INTEGRATIONS_RESET_DETAILS'; integrationIds: string[] }
  | { type: 'INTEGRATIONS_SET_STATUS_FETCH_BASIC_SEARCH'; fetchIntegrationBasicSearch: RequestStatus }
  | { type: 'INTEGRATIONS_SET_STATUS_FETCH_BASIC_SEARCH_BY_EACH'; integrationName: string; status: RequestStatus }
  | {
      type: 'INTEGRATIONS_SET_BASIC_SEARCH_CONTACTS';
      integrationName: string;
      integrationContacts: IntegrationContact[];
    }
  | { type: 'INTEGRATIONS_RESET_BASIC_SEARCH_CONTACTS'; query: string }
  | { type: 'INTEGRATIONS_SET_ACTIVE_ID'; activeId: string };

type IntegrationStatus = { integrationName: string; status: RequestStatus };

export const setActiveIntegrations = (integrations: Integration[]): IntegrationsAction => ({
  type: 'INTEGRATIONS_SET_ACTIVE_INTEGRATIONS',
  integrations,
});
export const setFetchActiveIntegrationsStatus = (status: RequestStatus): IntegrationsAction => ({
  type: 'INTEGRATIONS_SET_STATUS_FETCH_ACTIVE_INTEGRATIONS',
  status,
});
export const setIntegrationContactDetails = (personKey: string, detail: DetailsByIntegration): IntegrationsAction => ({
  type: 'INTEGRATIONS_SET_CONTACT_DETAILS',
  personKey,
  detail,
});
export const setIntegrationContactDetailsStatus = (
  change: IntegrationStatus & { personKey: string },
): IntegrationsAction => ({
  type: 'INTEGRATIONS_SET_STATUS_FETCH_INTEGRATION_CONTACT_DETAILS',
  ...change,
});
export const setExportContactStatus = (change: IntegrationStatus): IntegrationsAction => ({
  type: 'INTEGRATIONS_SET_STATUS_EXPORT_CONTACT',
  ...change,
});
export const resetExportContactStatuses = (): IntegrationsAction => ({
  type: 'INTEGRATIONS_RESET_STATUSES_EXPORT_CONTACT',
});
export const resetIntegrationDetails = (integrationIds: string[]): IntegrationsAction => ({
  type: 'INTEGRATIONS_RESET_DETAILS',
  integrationIds,
});
export const setBasicSearchStatus = (fetchIntegrationBasicSearch: RequestStatus): IntegrationsAction => ({
  type: 'INTEGRATIONS_SET_STATUS_FETCH_BASIC_SEARCH',
  fetchIntegrationBasicSearch,
});
export const setBasicSearchStatusByIntegration = (change: IntegrationStatus): IntegrationsAction => ({
  type: 'INTEGRATIONS_SET_STATUS_FETCH_BASIC_SEARCH_BY_EACH',
  ...change,
});
export const setBasicSearchContacts = (
  integrationName: string,
  foundContacts: FoundIntegrationContact[],
): IntegrationsAction => ({
  type: 'INTEGRATIONS_SET_BASIC_SEARCH_CONTACTS',
  integrationName,
  integrationContacts: foundContacts.map(toIntegrationContact),
});
/** Forgets what was found, and notes the text that is to be searched instead. */
export const resetIntegrationSearchContacts = (query = ''): IntegrationsAction => ({
  type: 'INTEGRATIONS_RESET_BASIC_SEARCH_CONTACTS',
  query,
});
export const setActiveIntegrationId = (activeId: string): IntegrationsAction => ({
  type: 'INTEGRATIONS_SET_ACTIVE_ID',
  activeId,
});

const toIntegrationContact = (contact: FoundIntegrationContact): IntegrationContact => {
  const id = generateRandomId();
  return { ...contact, id, key: id, displayName: getContactFullName(contact), isIntegrationContact: true };
};

const initialState: IntegrationsState = {
  activeIntegrations: [],
  details: {},
  search: { query: '' },
  contacts: {},
  activeId: '',
  statuses: {
    fetchActiveIntegrations: RequestStatus.IDLE,
    fetchIntegrationContactDetails: {},
    fetchIntegrationBasicSearch: RequestStatus.IDLE,
    fetchIntegrationBasicSearchByEach: {},
    exportContact: {},
  },
};

const allIdle = (integrations: Integration[]): StatusByIntegration =>
  Object.fromEntries(integrations.map(({ id }) => [id, RequestStatus.IDLE]));

const noContacts = (integrations: Integration[]): IntegrationsState['contacts'] =>
  Object.fromEntries(integrations.map(({ id }) => [id, []]));

const withoutKeys = <Value>(record: Record<string, Value>, keys: string[]): Record<string, Value> =>
  Object.fromEntries(Object.entries(record).filter(([key]) => !keys.includes(key)));

export function integrationsReducer(state = initialState, action: IntegrationsAction): IntegrationsState {
  const { statuses } = state;
  switch (action.type) {
    case 'INTEGRATIONS_SET_ACTIVE_INTEGRATIONS':
      return {
        ...withStatuses(state, {
          fetchIntegrationContactDetails: {},
          exportContact: allIdle(action.integrations),
        }),
        activeIntegrations: action.integrations,
        contacts: Object.fromEntries(action.integrations.map(({ id }) => [id, state.contacts[id] ?? []])),
      };
    case 'INTEGRATIONS_SET_STATUS_FETCH_ACTIVE_INTEGRATIONS':
      return withStatuses(state, { fetchActiveIntegrations: action.status });
    case 'INTEGRATIONS_SET_CONTACT_DETAILS': {
      const details = { ...state.details[action.personKey], ...action.detail };
      return { ...state, details: { ...state.details, [action.personKey]: details } };
    }
    case 'INTEGRATIONS_SET_STATUS_FETCH_INTEGRATION_CONTACT_DETAILS':
      return withStatuses(state, {
        fetchIntegrationContactDetails: {
          ...statuses.fetchIntegrationContactDetails,
          [action.personKey]: {
            ...statuses.fetchIntegrationContactDetails[action.personKey],
            [action.integrationName]: action.status,
          },
        },
      });
    case 'INTEGRATIONS_SET_STATUS_EXPORT_CONTACT':
      return withStatuses(state, {
        exportContact: { ...statuses.exportContact, [action.integrationName]: action.status },
      });
    case 'INTEGRATIONS_RESET_STATUSES_EXPORT_CONTACT':
      return withStatuses(state, { exportContact: allIdle(state.activeIntegrations) });
    case 'INTEGRATIONS_RESET_DETAILS':
      if (action.integrationIds.length === 0) return state;
      return {
        ...state,
        details: Object.fromEntries(
          Object.entries(state.details).map(([id, details]) => [id, withoutKeys(details, action.integrationIds)]),
        ),
      };
    case 'INTEGRATIONS_SET_STATUS_FETCH_BASIC_SEARCH':
      return withStatuses(state, { fetchIntegrationBasicSearch: action.fetchIntegrationBasicSearch });
    case 'INTEGRATIONS_SET_STATUS_FETCH_BASIC_SEARCH_BY_EACH':
      return withStatuses(state, {
        fetchIntegrationBasicSearchByEach: {
          ...statuses.fetchIntegrationBasicSearchByEach,
          [action.integrationName]: action.status,
        },
      });
    case 'INTEGRATIONS_SET_BASIC_SEARCH_CONTACTS':
      return { ...state, contacts: { ...state.contacts, [action.integrationName]: action.integrationContacts } };
    case 'INTEGRATIONS_RESET_BASIC_SEARCH_CONTACTS': {
      // Empty lists keep their identity, or every search text would have all rows of the contacts page built twice.
      const hasFound = Object.values(state.contacts).some((contacts) => contacts.length > 0);
      return {
        ...withStatuses(state, { fetchIntegrationBasicSearchByEach: {} }),
        search: { query: action.query },
        contacts: hasFound ? noContacts(state.activeIntegrations) : state.contacts,
      };
    }
    case 'INTEGRATIONS_SET_ACTIVE_ID':
      return { ...state, activeId: action.activeId };
    default:
      return state;
  }
}
