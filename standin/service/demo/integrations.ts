/*
 * Plays the CRM side of the demo: which systems are connected, whom they hold and what one contact
 * looks like in full. The list holds just ids, names and numbers; the details are derived from one
 * entry. The first two people are also among the demo's own contacts, with the same numbers; the
 * other two are not.
 */
import type {
  FoundIntegrationContact,
  IntegrationContactDetails,
  IntegrationRecord,
} from '#core/contacts/integrations/types.ts';

/** The CRMs that the company has connected. */
export const createIntegrations = (origin: string): IntegrationRecord[] => [
  { name: 'CLIENTELO', titleLabel: 'Clientelo', iconUrl: `${origin}/pictures/portrait-1.svg` },
  { name: 'DEALHARBOUR', titleLabel: 'DealHarbour', iconUrl: `${origin}/pictures/portrait-4.svg` },
];

/** What each of them holds. */
export const CRM_CONTACTS: (FoundIntegrationContact & { appContactId: string })[] = [
  { appContactId: 'crm-1', firstName: 'Élodie', lastName: 'Vauquelard', phoneNumbers: ['+33639981001'] },
  { appContactId: 'crm-2', firstName: 'Marcus', lastName: 'Thornebrook', phoneNumbers: ['+442079460201'] },
  { appContactId: 'crm-3', firstName: 'Corentin', lastName: 'Bellegarrigue', phoneNumbers: ['+33639981971'] },
  { appContactId: 'crm-4', firstName: 'Rosalind', lastName: 'Quarrymoor', phoneNumbers: ['+441134960972'] },
];

export const createCrmDetails = ({
  firstName,
  lastName,
  phoneNumbers,
  appContactId,
}: FoundIntegrationContact): IntegrationContactDetails => ({
  firstName,
  lastName,
  phones: phoneNumbers,
  emails: [`${appContactId}@mail.example`],
  companyName: 'Maison Tuilefort',
  contactUrl: `https://crm.example/contacts/${appContactId}`,
  contactOwnerName: 'Camille Moreau',
  customFields: [
    { label: 'Segment', value: 'Rénovation', fieldType: 'TEXT', fieldName: 'segment' },
    { label: 'Annual budget', value: '12000', fieldType: 'NUMBER', fieldName: 'budget' },
    { label: 'Last meeting', value: '2025-03-05T13:07:00Z', fieldType: 'DATETIME', fieldName: 'lastMeeting' },
  ],
});
