import { SESSION_STORAGE_KEYS } from '../constants/storageKeys.ts';
import { asText, dictionaryOf, listOf, type Reader } from '../readers.ts';
import { readStoredJson } from '../storage.ts';
import { isSameValue } from '../values.ts';

/** Keeps what was entered for each call and not saved yet. The drafts survive a reload. */
function createDrafts<Draft>(key: string, readDraft: Reader<Draft>) {
  const readAll = () => dictionaryOf(readDraft)(readStoredJson(sessionStorage, key)) ?? {};
  const writeAll = (drafts: Record<string, Draft>) => sessionStorage.setItem(key, JSON.stringify(drafts));

  return {
    get: (callId: string): Draft | undefined => readAll()[callId],
    save: (callId: string, draft: Draft) => writeAll({ ...readAll(), [callId]: draft }),
    /** Removes the draft after a save, unless the user has changed it meanwhile. */
    remove(callId: string, saved: Draft) {
      const { [callId]: draft, ...others } = readAll();
      if (isSameValue(draft, saved)) writeAll(others);
    },
  };
}

const tagDrafts = createDrafts(SESSION_STORAGE_KEYS.CALL_TAGS, listOf(asText));
export const getCallTagsDraft = tagDrafts.get;
export const saveCallTagsDraft = ({ callId, tags }: { callId: string; tags: string[] }) => tagDrafts.save(callId, tags);
export const removeCallTagsDraft = tagDrafts.remove;

const noteDrafts = createDrafts(SESSION_STORAGE_KEYS.CALL_NOTES, asText);
export const getCallNotesDraft = (callId: string) => noteDrafts.get(callId) || undefined;
export const saveCallNotesDraft = ({ callId, notes }: { callId: string; notes: string }) =>
  noteDrafts.save(callId, notes);
export const removeCallNotesDraft = noteDrafts.remove;
