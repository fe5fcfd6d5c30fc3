/**
 * Splits the text of the notices into its date and the rest. Without the prefix on the first line,
 * the whole text counts as notices.
 */
const LAST_UPDATED_PREFIX = 'Last updated:';

export type ThirdPartyNotices = {
  notices: string;
  /** Such as 2025-01-31, when the text begins with its date. */
  lastUpdated?: string;
};

/**
 * A prefix with nothing after it gives an empty lastUpdated, not undefined.
 */
export function parseThirdPartyNotices(text: string): ThirdPartyNotices {
  const [firstLine = '', ...otherLines] = text.split('\n');
  if (!firstLine.startsWith(LAST_UPDATED_PREFIX)) return { notices: text.trim() };
  return {
    notices: otherLines.join('\n').trim(),
    lastUpdated: firstLine.slice(LAST_UPDATED_PREFIX.length).trim(),
  };
}
