import type { LinkSafetyResults } from '#core/messages/types.ts';
import { escapeRegExp } from '#core/text.ts';
import { LinkSafetyStatus } from './linkSafety.ts';

const { MALICIOUS, SUSPICIOUS } = LinkSafetyStatus;

type Verdict = typeof MALICIOUS | typeof SUSPICIOUS;

export type TextSegment = { text: string; isLink?: boolean; linkSafetyStatus?: Verdict };

const BRACKETED = String.raw`\([^\s()]*\)|\[[^\s[\]]*\]`;
const INSIDE = String.raw`${BRACKETED}|[^\s()[\]]`;
/** Punctuation at the end of an address belongs to the sentence. */
const LAST = String.raw`${BRACKETED}|[^\s()[\].,!?;:'"’”]`;
const WEB_ADDRESS = new RegExp(String.raw`(?:https?://|www\.)(?:${INSIDE})*(?:${LAST})`, 'gi');
/** After such a character, "www." is a part of a word or of an e-mail address. */
const WORD_CHARACTER = /[\w.@-]/;

/** Cuts a text into its web addresses and what stands between them. */
function linkifyText(text: string): TextSegment[] {
  const segments: TextSegment[] = [];
  let end = 0;
  for (const { 0: address, index } of text.matchAll(WEB_ADDRESS)) {
    if (WORD_CHARACTER.test(text.charAt(index - 1))) continue;
    segments.push({ text: text.slice(end, index) }, { text: address, isLink: true });
    end = index + address.length;
  }
  return [...segments, { text: text.slice(end) }].filter((segment) => segment.text);
}

/** If an address has two verdicts, the worse one holds. */
function collectVerdicts(linkSafetyResults?: LinkSafetyResults): Map<string, Verdict> {
  const verdicts = new Map<string, Verdict>();
  for (const { url, status } of linkSafetyResults?.results ?? []) {
    if (url && (status === MALICIOUS || (status === SUSPICIOUS && !verdicts.has(url)))) verdicts.set(url, status);
  }
  return verdicts;
}

/** Cuts a message into plain text, links, and the addresses that the service has flagged. */
export function splitMessageText(text: string, linkSafetyResults?: LinkSafetyResults): TextSegment[] {
  if (!text) return [{ text }];
  const verdicts = collectVerdicts(linkSafetyResults);
  if (verdicts.size === 0) return linkifyText(text);

  const longestFirst = [...verdicts.keys()].sort((first, second) => second.length - first.length);
  const flaggedAddress = new RegExp(`(${longestFirst.map((address) => escapeRegExp(address)).join('|')})`);
  return text.split(flaggedAddress).flatMap((piece) => {
    const linkSafetyStatus = verdicts.get(piece);
    return linkSafetyStatus ? [{ text: piece, linkSafetyStatus }] : linkifyText(piece);
  });
}

export const toLinkHref = (text: string) => (/^www\./i.test(text) ? `https://${text}` : text);
