/**
 * Only CALLS_MISSED changes how SideBarListItem marks a row.
 */
export const SideBarListItemType = {
  CALLS: 'calls',
  CALLS_MISSED: 'calls_missed',
  MESSAGES: 'messages',
  VOICEMAILS: 'voicemails',
} as const;
export type SideBarListItemType = (typeof SideBarListItemType)[keyof typeof SideBarListItemType];
