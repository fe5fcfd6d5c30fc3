/*
 * Answers the requests about CRM integrations from a fixed set of demo contacts. All but the list
 * of active integrations first pass `checkIntegration`, which refuses a name that the account has
 * not connected.
 */
import { INTEGRATION_PATHS } from '#core/contacts/integrations/paths.ts';
import { keepDigits } from '#core/text.ts';
import { CRM_CONTACTS, createCrmDetails } from './demo/integrations.ts';
import { findRecord } from './records.ts';
import { type Context, Refusal, type Requests } from './requests.ts';

function checkIntegration({ account }: Context, integrationName: string) {
  if (!account.integrations.some(({ name }) => name === integrationName)) {
    throw new Refusal(209, { code: 'request.invalid', description: `${integrationName} is not connected` });
  }
}

/**
 * Makes the search blind to accents and case: NFD splits "é" into "e" and a mark, the mark is
 * removed, and "Zoé" becomes "zoe".
 */
const normalize = (text = '') => text.normalize('NFD').replace(/\p{M}/gu, '').toLowerCase();

export const integrationRequests: Requests = {
  [`GET /mobile${INTEGRATION_PATHS.ACTIVE}` as const]: (_query, { account }) => ({
    integrationsEnabled: account.integrations,
  }),

  [`POST /mobile${INTEGRATION_PATHS.EXPORT_CONTACT}` as const]: (
    { contactId, integrationName }: { contactId: string; integrationName: string },
    context,
  ) => {
    checkIntegration(context, integrationName);
    // The contact is only looked up; the result is dropped and nothing is stored.
    findRecord(context.account.contacts, contactId);
  },

  [`POST /mobile${INTEGRATION_PATHS.BASIC_SEARCH}` as const]: (
    { request: { query, integrationName } }: { request: { query: string; integrationName: string } },
    context,
  ) => {
    checkIntegration(context, integrationName);
    // A query with a letter in it is searched by name alone. The empty string also switches the
    // phone test off below, which matters because `includes('')` is true for every number.
    const digits = /\p{L}/u.test(query) ? '' : keepDigits(query);
    return {
      appContacts: CRM_CONTACTS.filter(
        ({ firstName, lastName, phoneNumbers = [] }) =>
          normalize(`${firstName} ${lastName}`).includes(normalize(query)) ||
          (digits && phoneNumbers.some((number) => number.includes(digits))),
      ),
    };
  },

  [`POST /mobile${INTEGRATION_PATHS.DETAILED_SEARCH}` as const]: (
    {
      request: { contactPhones, integrationName, appContactId },
    }: { request: { contactPhones: string[]; integrationName: string; appContactId?: string } },
    context,
  ) => {
    checkIntegration(context, integrationName);
    // One match is enough, by id or by phone, and the first contact in the order of `CRM_CONTACTS`
    // wins.
    const contact = CRM_CONTACTS.find(
      (known) =>
        known.appContactId === appContactId ||
        known.phoneNumbers?.some((number) => contactPhones.includes(keepDigits(number))),
    );
    // No match is a normal answer with an empty object, not a refusal.
    return contact ? { contactDetailsData: createCrmDetails(contact) } : {};
  },
};
