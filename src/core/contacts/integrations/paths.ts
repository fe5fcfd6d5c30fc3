/** The requests about connected CRMs, below the API's "mobile" path. */
export const INTEGRATION_PATHS = {
  ACTIVE: '/integrations/active',
  EXPORT_CONTACT: '/integrations/export-contact',
  BASIC_SEARCH: '/integrations/contacts/basic-search',
  DETAILED_SEARCH: '/integrations/contacts/detailed-search',
} as const;
