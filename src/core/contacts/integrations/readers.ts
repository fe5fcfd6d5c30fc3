import { asId, asText, listOf, recordOf, withDefault } from '../../readers.ts';
import type {
  FoundIntegrationContact,
  IntegrationContactDetails,
  IntegrationCustomField,
  IntegrationRecord,
} from './types.ts';

export const readActiveIntegrations = recordOf<{ integrationsEnabled?: IntegrationRecord[] }>({
  integrationsEnabled: listOf(recordOf<IntegrationRecord>({ name: asText, titleLabel: asText, iconUrl: asText })),
});

const readFoundContact = recordOf<FoundIntegrationContact>({
  firstName: asText,
  lastName: asText,
  phoneNumbers: listOf(asId),
  appContactId: asId,
});

export const readFoundContacts = recordOf<{ appContacts?: FoundIntegrationContact[] }>({
  appContacts: listOf(readFoundContact),
});

/** A CRM may give the value of a field as a number or a flag. */
const asFieldValue = (value: unknown) =>
  typeof value === 'number' || typeof value === 'boolean' ? String(value) : asText(value);

const readCustomField = recordOf<IntegrationCustomField>({
  label: withDefault(asText, ''),
  value: withDefault(asFieldValue, ''),
  fieldType: withDefault(asText, ''),
  fieldName: withDefault(asText, ''),
});

export const readContactDetails = recordOf<{ contactDetailsData?: IntegrationContactDetails }>({
  contactDetailsData: recordOf<IntegrationContactDetails>({
    firstName: asText,
    lastName: asText,
    emails: listOf(asId),
    phones: listOf(asId),
    companyName: asText,
    contactUrl: asText,
    contactOwnerName: asText,
    customFields: listOf(readCustomField),
  }),
});
