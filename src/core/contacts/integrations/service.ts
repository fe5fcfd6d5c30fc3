import { mobileApiClient } from '../../http/clients.ts';
import { readAnswer } from '../../http/readAnswer.ts';
import { INTEGRATION_PATHS } from './paths.ts';
import { readActiveIntegrations } from './readActiveIntegrations.ts';
import type { FoundIntegrationContact, IntegrationContactDetails } from './types.ts';

type BasicSearch = { request: { query: string; integrationName: string } };
type DetailedSearch = { request: { contactPhones: string[]; integrationName: string; appContactId?: string } };

export const integrationsService = {
  fetchActiveIntegrations: () => readAnswer(readActiveIntegrations, mobileApiClient.get(INTEGRATION_PATHS.ACTIVE)),
  exportContact: (body: { contactId: string; integrationName: string }) =>
    mobileApiClient.post(INTEGRATION_PATHS.EXPORT_CONTACT, body),
  /** Finds contacts in a CRM by a text. */
  fetchContactBasicSearchInfo: (body: BasicSearch) =>
    mobileApiClient.post<{ appContacts?: FoundIntegrationContact[] }>(INTEGRATION_PATHS.BASIC_SEARCH, body),
  /** Asks what a CRM knows of one contact. */
  fetchContactDetailedSearchInfo: (body: DetailedSearch) =>
    mobileApiClient.post<{ contactDetailsData?: IntegrationContactDetails }>(INTEGRATION_PATHS.DETAILED_SEARCH, body),
};
