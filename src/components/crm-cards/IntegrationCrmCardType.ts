/** Where a card with a contact's CRM data is shown. */
export const IntegrationCrmCardType = {
  /** Beside a call in progress. */
  CALL_POPUP: 'CALL_POPUP',
  CONTACT_PAGE: 'CONTACT_PAGE',
  POWER_DIALER: 'POWER_DIALER',
} as const;
export type IntegrationCrmCardType = (typeof IntegrationCrmCardType)[keyof typeof IntegrationCrmCardType];
