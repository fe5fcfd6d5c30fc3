import { applyIntegrationsChange } from '../../contacts/integrations/operations.ts';
import { readActiveIntegrations } from '../../contacts/integrations/readers.ts';
import { loadAllContacts } from '../../contacts/loadContacts.ts';
import { addContactFromPush, updateContactFromPush } from '../../contacts/operations.ts';
import { readContactChanges } from '../../contacts/readers.ts';
import { deleteSimpleContacts } from '../../contacts/state.ts';
import { readIds, readKey, readPayload } from './payloads.ts';

const readPushedContact = (payload: unknown) => ({
  ...readPayload(readContactChanges, payload),
  id: readKey('id', payload),
});

export const pubNubMessageHandlerPageContactsNewSimpleContact = (payload: unknown) =>
  addContactFromPush({ contact: readPushedContact(payload) });
export const pubNubMessageHandlerPageContactsUpdateSimpleContact = (payload: unknown) =>
  updateContactFromPush({ contact: readPushedContact(payload) });
export const pubNubMessageHandlerPageContactsDeleteSimpleContact = (payload: unknown) =>
  deleteSimpleContacts(readIds(payload));

/** Too many contacts have changed for a push to name them. */
export const pubNubMessageHandlerPageContactsSyncAllSimpleContacts = () => loadAllContacts();
export const pubNubMessageHandlerPageContactsDeleteAllSimpleContacts = () => loadAllContacts();

export const pubNubMessageHandlerIntegrationsChangeStatus = (payload: unknown) =>
  applyIntegrationsChange(readPayload(readActiveIntegrations, payload));
