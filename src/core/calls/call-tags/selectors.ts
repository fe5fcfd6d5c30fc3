/*
 * Reads the call tags slice for screens and operations. The slice keeps tags keyed by id, and the
 * selectors here turn that into lists. The tags of one call may come from the call history or from
 * this slice, and the last selector settles which one counts.
 */
import { createSelector } from '../../sessionMemo.ts';
import type { RootState } from '../../store/rootReducer.ts';
import { selectCallLogByCallId } from '../selectors.ts';
import type { CallTagDefinition } from './types.ts';

const selectCallTagsState = (state: RootState) => state.callTags;
const selectCallTagsById = (state: RootState) => selectCallTagsState(state).tags;
/**
 * Object.values puts integer-like keys first in ascending order, so ids '10' and '2' come out as
 * '2', '10', whatever order the service sent.
 */
const selectAllCallTags = createSelector([selectCallTagsById], (tags) => Object.values(tags));

export const selectFetchCallTagsStatus = (state: RootState) => selectCallTagsState(state).statuses.fetchCallTags;
export const selectAssignCallTagsStatus = (state: RootState) => selectCallTagsState(state).statuses.assignCallTags;
export const selectAssignCallTagsFromCallingFlowStatus = (state: RootState) =>
  selectCallTagsState(state).statuses.assignCallTagsFromCallingFlow;

export const selectCallTagsReminderEnabled = (state: RootState) => selectCallTagsState(state).reminderEnabled;

/** Every tag that can be chosen; those that the call has come first. */
export const selectCallTagsList = createSelector(
  [selectAllCallTags, (_state: RootState, assignedTagIds: string[]) => assignedTagIds],
  (tags, assignedTagIds) => {
    const isAssigned = ({ tagId }: CallTagDefinition) => assignedTagIds.includes(tagId);
    // Both groups keep their own order: with order and support loaded and support assigned, the
    // result is support, order.
    return assignedTagIds.length === 0 ? tags : [...tags.filter(isAssigned), ...tags.filter((tag) => !isAssigned(tag))];
  },
);

/** In the order of the ids. A tag that the company has deleted is left out. */
export const selectCallTagsByIds = createSelector(
  [selectCallTagsById, (_state: RootState, tagIds: string[]) => tagIds],
  (tags, tagIds) => tagIds.flatMap((tagId) => tags[tagId] ?? []),
);

/**
 * The call log wins even with an empty list, because ?? falls back only on null or undefined. Tags
 * removed in the history thus do not reappear from the slice.
 */
export const selectAssignedTagIdsByCallId = (state: RootState, callId: string): string[] | undefined =>
  selectCallLogByCallId(state, callId)?.callTagIds ?? selectCallTagsState(state).assignedTagIdsByCallIds[callId];
