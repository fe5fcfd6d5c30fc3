/** The causes with which calls end, in the words of the SIP library, which itself is loaded only for calls. */
export const CallEndCause = {
  BUSY: 'Busy',
  REJECTED: 'Rejected',
  NOT_FOUND: 'Not Found',
  UNAVAILABLE: 'Unavailable',
  ADDRESS_INCOMPLETE: 'Address Incomplete',
  BYE: 'Terminated',
  REDIRECTED: 'Redirected',
  CANCELED: 'Canceled',
  NO_ANSWER: 'No Answer',
} as const;
export type CallEndCause = (typeof CallEndCause)[keyof typeof CallEndCause];
