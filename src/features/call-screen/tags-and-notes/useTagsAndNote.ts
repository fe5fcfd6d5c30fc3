import { useState } from 'react';
import type { CallNoteOrigin } from '#core/analytics/events.ts';
import { selectAssignedTagIdsByCallId } from '#core/calls/call-tags/selectors.ts';
import { selectSavedNoteByCallId } from '#core/calls/selectors.ts';
import { useAppSelector } from '#core/store/hooks.ts';
import { RequestStatus } from '#core/store/requestStatus.ts';
import { useUserCapabilities } from '#core/user/capabilities.ts';
import { useCallNote } from '../useCallNote.ts';
import { useCallTags } from '../useCallTags.ts';
import { useSaveCallTagsAndNote } from '../useSaveCallTagsAndNote.ts';

type Options = {
  callId: string;
  origin: CallNoteOrigin;
  isCallInProgress?: boolean;
  areDraftsEnabled?: boolean;
  isOpen: boolean;
  /** Called once all is saved. */
  close: () => void;
};

/** The tags and the note of a call on the call screen, where one button saves both. */
export function useTagsAndNote({ isOpen, close, ...options }: Options) {
  const { isUserB2B } = useUserCapabilities();
  const savedTagIds = useAppSelector((state) => selectAssignedTagIdsByCallId(state, options.callId));
  const savedNote = useAppSelector((state) => selectSavedNoteByCallId(state, options.callId));
  const tags = useCallTags({ ...options, savedTagIds, isCallingFlow: true });
  const note = useCallNote({ ...options, savedNote, isCallingFlow: true });
  const { saveHandler } = useSaveCallTagsAndNote({ ...tags, ...note });

  const isChanged = tags.areTagsUpdated || note.isNoteUpdated;
  // The draft mark is only for changes from before the opening. Typing now does not show it.
  const [isDraft, setIsDraft] = useState(isChanged);
  if (!isOpen && isDraft !== isChanged) setIsDraft(isChanged);

  const save = async () => {
    if (!(await saveHandler())) return;
    tags.resetTagsAssignmentStatus();
    note.resetNoteSaveStatus();
    close();
  };

  return {
    tags,
    note,
    hasTags: isUserB2B && tags.tagsArray.length > 0,
    isChanged,
    isDraft,
    isSaving: [tags.tagsAssignmentStatus, note.noteSaveStatus].includes(RequestStatus.LOADING),
    save,
  };
}
