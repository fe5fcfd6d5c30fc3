import type { CallNoteOrigin } from '#core/analytics/events.ts';
import { saveCallTags } from '#core/calls/call-tags/operations.ts';
import { selectCallTagsList } from '#core/calls/call-tags/selectors.ts';
import { setAssignCallTagsFromCallingFlowStatus, setAssignCallTagsStatus } from '#core/calls/call-tags/state.ts';
import { getCallTagsDraft, saveCallTagsDraft } from '#core/calls/drafts.ts';
import { useAppDispatch, useAppSelector } from '#core/store/hooks.ts';
import { RequestStatus } from '#core/store/requestStatus.ts';
import { hasSelectionChanged } from './tags-and-notes/hasSelectionChanged.ts';
import { useEditedValue } from './tags-and-notes/useEditedValue.ts';

type Options = {
  callId: string;
  /** From where the user saves the tags. */
  origin: CallNoteOrigin;
  /** The tags that the call has. */
  savedTagIds?: string[];
  /** Part of the call screen, not of the history. */
  isCallingFlow?: boolean;
  isCallInProgress?: boolean;
  /** Starts from the unsaved draft, if there is one. */
  areDraftsEnabled?: boolean;
};

const NO_TAGS: string[] = [];

/** The tags of a call while the user chooses them. Every choice is kept as a draft until it is saved. */
export function useCallTags({
  callId,
  origin,
  savedTagIds = NO_TAGS,
  isCallingFlow = false,
  isCallInProgress = false,
  areDraftsEnabled = false,
}: Options) {
  const dispatch = useAppDispatch();
  const tagsArray = useAppSelector((state) => selectCallTagsList(state, savedTagIds));
  const {
    value: selectedTagIds,
    isChanged: areTagsUpdated,
    setValue: setSelectedTagIds,
    status,
    setStatus,
    save,
  } = useEditedValue({
    savedValue: savedTagIds,
    getDraft: () => (areDraftsEnabled ? getCallTagsDraft(callId) : undefined),
    hasChanged: hasSelectionChanged,
  });

  const tagClickHandler = (clickedTagId: string) => {
    const tags = selectedTagIds.includes(clickedTagId)
      ? selectedTagIds.filter((tagId) => tagId !== clickedTagId)
      : [...selectedTagIds, clickedTagId];
    setSelectedTagIds(tags);
    saveCallTagsDraft({ callId, tags });
  };

  /** Tells whether the tags were saved. With `handleResultsManually` a failure is thrown, and the caller tells the user. */
  const assignTagsHandler = (handleResultsManually = false): Promise<boolean> =>
    save(() =>
      dispatch(
        saveCallTags({
          callId,
          tagIds: selectedTagIds,
          origin,
          isUpdated: areTagsUpdated && savedTagIds.length > 0,
          isCallInProgress,
          isCallingFlow,
          handleResultsManually,
        }),
      ),
    );

  const resetTagsAssignmentStatus = () => {
    setStatus(RequestStatus.IDLE);
    dispatch((isCallingFlow ? setAssignCallTagsFromCallingFlowStatus : setAssignCallTagsStatus)(RequestStatus.IDLE));
  };

  return {
    tagsArray,
    selectedTagIds,
    tagsAssignmentStatus: status,
    areTagsUpdated,
    tagClickHandler,
    assignTagsHandler,
    resetTagsAssignmentStatus,
  };
}
