/*
 * Makes a list of voicemails whose callers, lengths and listened state follow from their place in
 * it, so each call with the same contacts repeats them.
 */
import type { SimpleContact } from '#core/contacts/types.ts';
import type { Voicemail } from '#core/messages/voicemails/types.ts';
import { addSeconds, createPastTimes } from './times.ts';

/**
 * Used in turn: voicemail 9 has the length of voicemail 1.
 */
const LENGTHS = [14, 47, 8, 96, 23, 31, 5, 182];
/**
 * Places in the list, counted from 0, whose `listened` stays empty; the others were heard an hour
 * after they came.
 */
const NEW_ONES = [0, 1, 3, 6, 7];

/** Some come from numbers that nobody knows, and some callers hide theirs. */
function getCaller(contacts: SimpleContact[], index: number): string {
  if (index % 13 === 4) return '';
  if (index % 9 === 2) return `3336571${String(900 + index).padStart(4, '0')}`;
  // Steps of 11 spread the callers: with 20 contacts, index 1 takes contact 11 and index 3 takes
  // contact 13.
  return contacts[(index * 11) % contacts.length]?.phones?.[0]?.normalNumber ?? '';
}

export const createVoicemails = (origin: string, contacts: SimpleContact[], count = 55): Voicemail[] =>
  createPastTimes(count, 2).map((created, index) => ({
    id: `voicemail-${index + 1}`,
    callingPartyPhone: getCaller(contacts, index),
    categoryId: `category-${(index % 3) + 1}`,
    url: `${origin}/call-recordings/voicemail-${index + 1}.wav`,
    audioLength: LENGTHS[index % LENGTHS.length],
    created,
    listened: NEW_ONES.includes(index) ? '' : addSeconds(created, 3600),
  }));
