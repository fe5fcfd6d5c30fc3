export const PageEmptyStateType = {
  CALLS: 'calls',
  MESSAGES: 'messages',
  /** None of the user's numbers can send messages. */
  MESSAGES_LANDLINE_NUMBERS: 'messages_landline_numbers',
  VOICEMAILS: 'voicemails',
  CONTACTS: 'contacts',
} as const;
export type PageEmptyStateType = (typeof PageEmptyStateType)[keyof typeof PageEmptyStateType];
