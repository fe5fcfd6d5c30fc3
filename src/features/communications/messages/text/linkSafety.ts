import type { MessageId } from '#core/intl.ts';
import type { LinkSafetyResults } from '#core/messages/types.ts';

/** The service's verdict on an address. Only the summary of a whole message can be both. */
export const LinkSafetyStatus = {
  MALICIOUS: 'MALICIOUS',
  SUSPICIOUS: 'SUSPICIOUS',
  MALICIOUS_AND_SUSPICIOUS: 'MALICIOUS_AND_SUSPICIOUS',
} as const;
export type LinkSafetyStatus = (typeof LinkSafetyStatus)[keyof typeof LinkSafetyStatus];

const { MALICIOUS, SUSPICIOUS, MALICIOUS_AND_SUSPICIOUS } = LinkSafetyStatus;

export const LINK_SAFETY_WARNING_IDS: Record<LinkSafetyStatus, MessageId> = {
  SUSPICIOUS: 'Messages.LinkSafety.suspicious_link_warning',
  MALICIOUS: 'Messages.LinkSafety.malicious_link_warning',
  MALICIOUS_AND_SUSPICIOUS: 'Messages.LinkSafety.malicious_and_suspicious_link_warning',
};

/** Returns `undefined` for a message without a flagged address. */
export function getLinkSafetySummary(linkSafetyResults?: LinkSafetyResults): LinkSafetyStatus | undefined {
  const has = (wanted: LinkSafetyStatus) => linkSafetyResults?.results?.some(({ status }) => status === wanted);
  if (has(MALICIOUS)) return has(SUSPICIOUS) ? MALICIOUS_AND_SUSPICIOUS : MALICIOUS;
  return has(SUSPICIOUS) ? SUSPICIOUS : undefined;
}

export const isLinkSafetyMalicious = (summary?: LinkSafetyStatus) =>
  summary === MALICIOUS || summary === MALICIOUS_AND_SUSPICIOUS;
