import { SESSION_STORAGE_KEYS } from '../constants/storageKeys.ts';
import { asText, dictionaryOf, listOf, type Reader } from '../readers.ts';
import { readStoredJson } from '../storage.ts';
import { isSameValue } from '../values.ts';

/** Keeps what was entered for each call and not saved yet. The drafts survive a reload. */
function createDrafts<Draft>(key: string, readDraft: Reader<Draft>) {
  const readAll = () => dictionaryOf(readDraft)(readStoredJson(sessionStorage, key)) ?? {};
  const writeAll = (drafts: Record<string, Draft>) => sessionStorage.setItem(key, JSON.stringify(drafts));

  return {
    /** Old calls can come without an id, and must not share a draft. */
    get: (callId: string): Draft | undefined => (callId ? readAll()[callId] : undefined),
    save: (callId: string, draft: Draft) => writeAll({ ...readAll(), [callId]: draft }),
    /** Removes the draft if it is still this one. Tells whether it was. */
    remove(callId: string, entered: Draft): boolean {
      const { [callId]: draft, ...others } = readAll();
      const isSame = isSameValue(draft, entered);
      if (isSame) writeAll(others);
      return isSame;
    },
  };
}

const tagDrafts = createDrafts(SESSION_STORAGE_KEYS.CALL_TAGS, listOf(asText));
export const getCallTagsDraft = tagDrafts.get;
export const saveCallTagsDraft = ({ callId, tags }: { callId: string; tags: string[] }) => tagDrafts.save(callId, tags);
export const removeCallTagsDraft = tagDrafts.remove;

const noteDrafts = createDrafts(SESSION_STORAGE_KEYS.CALL_NOTES, asText);
/** The saved note that each draft is to replace. */
const notesBefore = createDrafts(SESSION_STORAGE_KEYS.CALL_NOTES_BEFORE, asText);

/** A draft is outdated once another note was saved, for instance on another device. */
export function getCallNotesDraft(callId: string, savedNote: string): string | undefined {
  const isOutdated = (notesBefore.get(callId) ?? savedNote) !== savedNote;
  return isOutdated ? undefined : noteDrafts.get(callId) || undefined;
}

const observers = new Set<(callId: string, notes?: string) => void>();

/** Tells of each change of a draft, and without `notes` of its end. Gives a function that stops this. */
export function watchCallNotesDrafts(observe: (callId: string, notes?: string) => void): () => void {
  observers.add(observe);
  return () => void observers.delete(observe);
}

type NoteDraft = { callId: string; notes: string; savedNote: string };
export function saveCallNotesDraft({ callId, notes, savedNote }: NoteDraft): void {
  notesBefore.save(callId, savedNote);
  noteDrafts.save(callId, notes);
  for (const observe of observers) observe(callId, notes);
}

/** Gives a function that brings the present draft back, whatever is typed until then. */
export function keepCallNotesDraft(callId: string): () => void {
  const draft = { callId, notes: noteDrafts.get(callId) ?? '', savedNote: notesBefore.get(callId) ?? '' };
  return () => saveCallNotesDraft(draft);
}

/** To be called after a save. What the user has typed meanwhile is a draft on top of the saved note. */
export function removeCallNotesDraft(callId: string, savedNote: string): void {
  if (noteDrafts.remove(callId, savedNote)) {
    for (const observe of observers) observe(callId);
  } else {
    notesBefore.save(callId, savedNote.trim());
  }
}
