import { mobileApiClient } from '../../http/clients.ts';
import { readAnswer } from '../../http/readAnswer.ts';
import { INTEGRATION_PATHS } from './paths.ts';
import { readActiveIntegrations, readContactDetails, readFoundContacts } from './readers.ts';

type BasicSearch = { request: { query: string; integrationName: string } };
type DetailedSearch = { request: { contactPhones: string[]; integrationName: string; appContactId?: string } };

export const integrationsService = {
  fetchActiveIntegrations: () => readAnswer(readActiveIntegrations, mobileApiClient.get(INTEGRATION_PATHS.ACTIVE)),
  exportContact: (body: { contactId: string; integrationName: string }) =>
    mobileApiClient.post(INTEGRATION_PATHS.EXPORT_CONTACT, body),
  /** Finds contacts in a CRM by a text. */
  fetchContactBasicSearchInfo: (body: BasicSearch) =>
    readAnswer(readFoundContacts, mobileApiClient.post(INTEGRATION_PATHS.BASIC_SEARCH, body)),
  /** Asks what a CRM knows of one contact. */
  fetchContactDetailedSearchInfo: (body: DetailedSearch) =>
    readAnswer(readContactDetails, mobileApiClient.post(INTEGRATION_PATHS.DETAILED_SEARCH, body)),
};
