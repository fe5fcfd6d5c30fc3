/**
 * These values key the drawing and text records, so change them together.
 */
export const PageUnFocusedStateType = {
  CALLS: 'calls',
  MESSAGES: 'messages',
  VOICEMAILS: 'voicemails',
  CONTACTS: 'contacts',
} as const;
export type PageUnFocusedStateType = (typeof PageUnFocusedStateType)[keyof typeof PageUnFocusedStateType];
