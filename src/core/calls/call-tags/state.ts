/*
 * Holds the state of call tags: the company's tags, the progress of three kinds of request, and
 * tags saved for calls that had no log. Action creators build the actions, and the reducer answers
 * each with a new state or, where nothing changes, the same one. Operations dispatch them, and
 * selectors read the result.
 */
import { RequestStatus, withStatuses } from '../../store/requestStatus.ts';
import type { CallTagDefinition } from './types.ts';

export type CallTagsState = {
  tags: Record<string, CallTagDefinition>;
  /**
   * Saving has two statuses, so that a save from the call screen does not show as progress on
   * other screens that save tags.
   */
  statuses: {
    fetchCallTags: RequestStatus;
    assignCallTags: RequestStatus;
    assignCallTagsFromCallingFlow: RequestStatus;
  };
  /** The company wants its users to be reminded to tag their calls. */
  reminderEnabled: boolean;
  /** Saved before the call was in the history. */
  assignedTagIdsByCallIds: Record<string, string[]>;
};

/**
 * The reducer switches on these literals, so TypeScript knows the fields of each action inside its
 * case.
 */
export type CallTagsAction =
  | { type: 'CALL_TAGS_SET_STATUS_FETCH_CALL_TAGS'; status: RequestStatus }
  | { type: 'CALL_TAGS_SET_STATUS_ASSIGN_CALL_TAGS'; status: RequestStatus }
  | { type: 'CALL_TAGS_SET_STATUS_ASSIGN_CALL_TAGS_FROM_CALLING_FLOW'; status: RequestStatus }
  | { type: 'CALL_TAGS_SET_DATA'; tags: CallTagDefinition[]; reminderEnabled: boolean }
  | { type: 'CALL_TAGS_SET_TAG_IDS_BY_CALL_IDS'; callId: string; tagIds: string[] };

export const setFetchCallTagsStatus = (status: RequestStatus): CallTagsAction => ({
  type: 'CALL_TAGS_SET_STATUS_FETCH_CALL_TAGS',
  status,
});

export const setAssignCallTagsStatus = (status: RequestStatus): CallTagsAction => ({
  type: 'CALL_TAGS_SET_STATUS_ASSIGN_CALL_TAGS',
  status,
});

export const setAssignCallTagsFromCallingFlowStatus = (status: RequestStatus): CallTagsAction => ({
  type: 'CALL_TAGS_SET_STATUS_ASSIGN_CALL_TAGS_FROM_CALLING_FLOW',
  status,
});

export const setCallTags = (tags: CallTagDefinition[], reminderEnabled: boolean): CallTagsAction => ({
  type: 'CALL_TAGS_SET_DATA',
  tags,
  reminderEnabled,
});

export const setTagIdsByCallId = (callId: string, tagIds: string[]): CallTagsAction => ({
  type: 'CALL_TAGS_SET_TAG_IDS_BY_CALL_IDS',
  callId,
  tagIds,
});

/**
 * With reminders off and no tags, nobody is reminded before the company's settings have been
 * loaded.
 */
const initialState: CallTagsState = {
  tags: {},
  statuses: {
    fetchCallTags: RequestStatus.IDLE,
    assignCallTags: RequestStatus.IDLE,
    assignCallTagsFromCallingFlow: RequestStatus.IDLE,
  },
  reminderEnabled: false,
  assignedTagIdsByCallIds: {},
};

export function callTagsReducer(state = initialState, action: CallTagsAction): CallTagsState {
  switch (action.type) {
    case 'CALL_TAGS_SET_STATUS_FETCH_CALL_TAGS':
      return withStatuses(state, { fetchCallTags: action.status });
    case 'CALL_TAGS_SET_STATUS_ASSIGN_CALL_TAGS':
      return withStatuses(state, { assignCallTags: action.status });
    case 'CALL_TAGS_SET_STATUS_ASSIGN_CALL_TAGS_FROM_CALLING_FLOW':
      return withStatuses(state, { assignCallTagsFromCallingFlow: action.status });
    case 'CALL_TAGS_SET_DATA':
      return {
        ...state,
        tags: Object.fromEntries(action.tags.map((tag) => [tag.tagId, tag])),
        reminderEnabled: action.reminderEnabled,
      };
    case 'CALL_TAGS_SET_TAG_IDS_BY_CALL_IDS': {
      const { callId, tagIds } = action;
      // An empty list matters only if the call has an entry. Without one, [] returns the same
      // state object and causes no update; after ['order'], [] is stored and clears the tags.
      const isNothingNew = tagIds.length === 0 && !state.assignedTagIdsByCallIds[callId];
      return isNothingNew
        ? state
        : { ...state, assignedTagIdsByCallIds: { ...state.assignedTagIdsByCallIds, [callId]: tagIds } };
    }
    default:
      // The reducer also receives actions of other slices, and the same object tells subscribers
      // that nothing changed here.
      return state;
  }
}
