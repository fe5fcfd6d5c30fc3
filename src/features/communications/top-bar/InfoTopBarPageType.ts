/**
 * Tells apart the pages that use the top bar; value and type share one name.
 */
export const InfoTopBarPageType = {
  PAGE_CALLS: 'PAGE_CALLS',
  PAGE_MESSAGES: 'PAGE_MESSAGES',
  PAGE_MESSAGES_GROUP: 'PAGE_MESSAGES_GROUP',
  PAGE_VOICEMAILS: 'PAGE_VOICEMAILS',
  PAGE_CONTACTS: 'PAGE_CONTACTS',
} as const;
export type InfoTopBarPageType = (typeof InfoTopBarPageType)[keyof typeof InfoTopBarPageType];
