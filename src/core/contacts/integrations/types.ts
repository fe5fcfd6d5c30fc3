/** A connected CRM. */
export type Integration = {
  /** Equal to the name. */
  id: string;
  name: string;
  /** The name to show. */
  titleLabel: string;
  iconUrl?: string;
};

/** A connected CRM as the service tells of it. */
export type IntegrationRecord = { name?: string; titleLabel?: string; iconUrl?: string };

/** A contact as a CRM search answers it. */
export type FoundIntegrationContact = {
  firstName?: string;
  lastName?: string;
  phoneNumbers?: string[];
  /** The id that the CRM gave it. */
  appContactId?: string;
};

/** A contact found in a CRM, with an id of our own. */
export type IntegrationContact = FoundIntegrationContact & {
  id: string;
  key: string;
  displayName: string;
  isIntegrationContact: true;
};

export type IntegrationCustomField = { label: string; value: string; fieldType: string; fieldName: string };

/** What a CRM knows of a contact. */
export type IntegrationContactDetails = {
  firstName?: string;
  lastName?: string;
  emails?: string[];
  phones?: string[];
  companyName?: string;
  /** The contact's page in the CRM. */
  contactUrl?: string;
  /** Who in the CRM looks after the contact. */
  contactOwnerName?: string;
  customFields?: IntegrationCustomField[];
};

export type DetailsByIntegration = Record<string, IntegrationContactDetails>;
