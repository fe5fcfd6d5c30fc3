/** The anchors of the billing page. */
export const SettingsBillingSection = {
  CREDIT_CARD_MANAGEMENT: '#credit-card-management',
  RECEIPTS: '#receipts',
} as const;
