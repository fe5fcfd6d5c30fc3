import { SESSION_STORAGE_KEYS } from '../constants/storageKeys.ts';
import { readStoredJson } from '../storage.ts';

/** What was typed for a call and not saved yet. It survives a page that loads anew. */
type Drafts<Draft> = Record<string, Draft>;

const readDrafts = <Draft>(key: string) => readStoredJson(sessionStorage, key) as Drafts<Draft> | undefined;

const saveDraft = <Draft>(key: string, callId: string, draft: Draft) =>
  sessionStorage.setItem(key, JSON.stringify({ ...readDrafts<Draft>(key), [callId]: draft }));

/** Removes the draft after a save, unless the user has changed it meanwhile. */
function removeSavedDraft<Draft>(key: string, callId: string, saved: Draft): void {
  const { [callId]: draft, ...others } = readDrafts<Draft>(key) ?? {};
  if (JSON.stringify(draft) === JSON.stringify(saved)) sessionStorage.setItem(key, JSON.stringify(others));
}

const { CALL_TAGS, CALL_NOTES } = SESSION_STORAGE_KEYS;

const readCallTagsDrafts = () => readDrafts<string[]>(CALL_TAGS);
export const getCallTagsDraft = (callId: string) => readCallTagsDrafts()?.[callId];
export const saveCallTagsDraft = ({ callId, tags }: { callId: string; tags: string[] }) =>
  saveDraft(CALL_TAGS, callId, tags);
export const removeCallTagsDraft = (callId: string, saved: string[]) => removeSavedDraft(CALL_TAGS, callId, saved);

const readCallNotesDrafts = () => readDrafts<string>(CALL_NOTES);
export const getCallNotesDraft = (callId: string) => readCallNotesDrafts()?.[callId] || undefined;
export const saveCallNotesDraft = ({ callId, notes }: { callId: string; notes: string }) =>
  saveDraft(CALL_NOTES, callId, notes);
export const removeCallNotesDraft = (callId: string, saved: string) => removeSavedDraft(CALL_NOTES, callId, saved);
