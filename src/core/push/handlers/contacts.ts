import { applyIntegrationsChange } from '../../contacts/integrations/operations.ts';
import type { IntegrationRecord } from '../../contacts/integrations/types.ts';
import { loadAllContacts } from '../../contacts/loadContacts.ts';
import { addContactFromPush, updateContactFromPush } from '../../contacts/operations.ts';
import { deleteSimpleContacts } from '../../contacts/state.ts';
import type { SimpleContact } from '../../contacts/types.ts';
import { readIds, readRecord } from './payloads.ts';

export const pubNubMessageHandlerPageContactsNewSimpleContact = (payload: unknown) =>
  addContactFromPush({ contact: readRecord<SimpleContact>(payload) });
export const pubNubMessageHandlerPageContactsUpdateSimpleContact = (payload: unknown) =>
  updateContactFromPush({ contact: readRecord<SimpleContact>(payload) });
export const pubNubMessageHandlerPageContactsDeleteSimpleContact = (payload: unknown) =>
  deleteSimpleContacts(readIds(payload));

/** Too many contacts have changed for a push to name them. */
export const pubNubMessageHandlerPageContactsSyncAllSimpleContacts = () => loadAllContacts();
export const pubNubMessageHandlerPageContactsDeleteAllSimpleContacts = () => loadAllContacts();

export const pubNubMessageHandlerIntegrationsChangeStatus = (payload: unknown) =>
  applyIntegrationsChange(readRecord<{ integrationsEnabled?: IntegrationRecord[] }>(payload));
