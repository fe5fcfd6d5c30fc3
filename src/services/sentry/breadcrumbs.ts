/** The messages of the breadcrumbs that reports are searched by. */
export const AppBreadcrumb = {
  CALL_TRANSFER_REQUEST: 'CALL_TRANSFER_REQUEST',
  EMAIL_UNSUBSCRIPTION_REQUEST: 'EMAIL_UNSUBSCRIPTION_REQUEST',
  NOISE_SUPPRESSION_FAILED: 'NOISE_SUPPRESSION_FAILED',
} as const;
