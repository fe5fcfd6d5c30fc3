import { RequestStatus } from '../../store/requestStatus.ts';
import type { RootState } from '../../store/rootReducer.ts';

export const selectIntegrationsState = (state: RootState) => state.integrations;
export const selectActiveIntegrations = (state: RootState) => state.integrations.activeIntegrations;
export const selectIntegrationsStatuses = (state: RootState) => state.integrations.statuses;
export const selectExportContactStatus = (state: RootState) => state.integrations.statuses.exportContact;

export const selectIntegrationContactDetails = (personKey: string) => (state: RootState) =>
  state.integrations.details[personKey];
export const selectIntegrationContactDetailsStatus =
  (personKey: string, integrationName: string) => (state: RootState) =>
    state.integrations.statuses.fetchIntegrationContactDetails[personKey]?.[integrationName] ?? RequestStatus.IDLE;

export const selectIntegrationSearch = (state: RootState) => state.integrations.search;
export const selectIntegrationContacts = (state: RootState) => state.integrations.contacts;
export const selectActiveIntegrationContactId = (state: RootState) => state.integrations.activeId;

export const selectActiveIntegrationContact = (state: RootState) =>
  Object.values(selectIntegrationContacts(state))
    .flat()
    .find(({ id }) => id === selectActiveIntegrationContactId(state));

/** The CRM in which the selected contact was found. */
export const selectActiveContactIntegration = (state: RootState) => {
  const activeId = selectActiveIntegrationContactId(state);
  const found = Object.entries(selectIntegrationContacts(state)).find(([, contacts]) =>
    contacts.some(({ id }) => id === activeId),
  );
  return selectActiveIntegrations(state).find(({ id }) => id === found?.[0]);
};
