import { type ChangeEvent, useEffect, useRef } from 'react';
import { getCallNotesDraft, keepCallNotesDraft, saveCallNotesDraft, watchCallNotesDrafts } from '#core/calls/drafts.ts';
import { submitCallNote } from '#core/calls/operations.ts';
import { setSaveCallNoteFromCallingFlowStatus, setSaveCallNoteStatus } from '#core/calls/state.ts';
import { CALL_NOTE_LIMITS } from '#core/constants/limits.ts';
import { useAppDispatch } from '#core/store/hooks.ts';
import { RequestStatus } from '#core/store/requestStatus.ts';
import { hasAllOf } from '#core/text.ts';
import { useEvent } from '#core/useEvent.ts';
import { useEditedValue } from './tags-and-notes/useEditedValue.ts';

type Options = {
  callId: string;
  /** The note that the call has. */
  savedNote: string;
  /** Part of the call screen, not of the history. */
  isCallingFlow?: boolean;
  isCallInProgress?: boolean;
  /** Starts from the unsaved draft, if there is one. */
  areDraftsEnabled?: boolean;
};

/** The note on a call while the user writes it. Every change is kept as a draft until it is saved. */
export function useCallNote({
  callId,
  savedNote,
  isCallingFlow = false,
  isCallInProgress = false,
  areDraftsEnabled = false,
}: Options) {
  const dispatch = useAppDispatch();
  const {
    value: note,
    isChanged: isNoteUpdated,
    setValue: setNote,
    status,
    setStatus,
    save,
  } = useEditedValue({
    savedValue: savedNote,
    getDraft: () => {
      const draft = areDraftsEnabled ? getCallNotesDraft(callId, savedNote) : undefined;
      // Only the call screen marks a draft as one. In the history it must not take anything from the saved note unseen.
      return draft && (isCallingFlow || hasAllOf(draft, savedNote)) ? draft : undefined;
    },
    // The service has the note without the blanks around it.
    hasChanged: (value, savedValue) => value.trim() !== savedValue.trim(),
  });
  // What was typed here and is not saved yet, and what takes it back.
  const ownDraft = useRef(isNoteUpdated ? note : undefined);
  const restoreDraft = useRef<() => void>(undefined);
  // The history and the card of the call can both show the draft. One that shows the saved note goes on doing so, unless
  // "Cancel" in the history brings back what was typed here.
  const followDraft = useEvent((changedCallId: string, notes?: string) => {
    if (changedCallId !== callId) return;
    const isOwnDraft = notes === ownDraft.current;
    const isDraftShown = isNoteUpdated || isOwnDraft;
    if (isDraftShown && status !== RequestStatus.LOADING) setNote(getCallNotesDraft(callId, savedNote));
    if (!isOwnDraft) restoreDraft.current = undefined;
    if (notes === undefined) ownDraft.current = undefined;
  });
  useEffect(() => watchCallNotesDrafts(followDraft), [followDraft]);
  const isNoteOverLimit = note.length > CALL_NOTE_LIMITS.MAX_LENGTH;

  const noteChangeHandler = ({ target: { value: notes } }: ChangeEvent<HTMLTextAreaElement>) => {
    restoreDraft.current ??= keepCallNotesDraft(callId);
    ownDraft.current = notes;
    saveCallNotesDraft({ callId, notes, savedNote });
    setNote(notes);
  };

  /** Brings back the draft from before, unless the note was changed elsewhere since then. */
  const takeBackNote = () => restoreDraft.current?.();

  /** Tells whether the note was saved. With `handleResultsManually` a failure is thrown, and the caller tells the user. */
  const saveNoteHandler = async (handleResultsManually = false): Promise<boolean> => {
    if (isNoteOverLimit) return false;
    return save(() =>
      dispatch(
        submitCallNote({
          callNote: note,
          callId,
          isUpdated: isNoteUpdated,
          isCallInProgress,
          isCallingFlow,
          handleResultsManually,
        }),
      ),
    );
  };

  const resetNoteSaveStatus = () => {
    setStatus(RequestStatus.IDLE);
    dispatch((isCallingFlow ? setSaveCallNoteFromCallingFlowStatus : setSaveCallNoteStatus)(RequestStatus.IDLE));
  };

  return {
    note,
    noteSaveStatus: status,
    isNoteUpdated,
    isNoteOverLimit,
    noteChangeHandler,
    takeBackNote,
    saveNoteHandler,
    resetNoteSaveStatus,
  };
}
