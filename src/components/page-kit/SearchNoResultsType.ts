/**
 * Values become part of message ids, such as Search.calls_filter_no_results.
 */
export const SearchNoResultsType = {
  SEARCH: 'search',
  CALLS: 'calls',
  MESSAGES: 'messages',
  VOICEMAILS: 'voicemails',
  CONTACTS: 'contacts',
} as const;
export type SearchNoResultsType = (typeof SearchNoResultsType)[keyof typeof SearchNoResultsType];
