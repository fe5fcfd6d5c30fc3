/*
 * Gives the tags on offer, the current choice and the note, all read from the store, with two
 * handlers that dispatch changes.
 */
import type { ChangeEvent } from 'react';
import { selectCallTagsList } from '#core/calls/call-tags/selectors.ts';
import { selectWrapUpFormValues } from '#core/power-dialer/selectors.ts';
import { setCallTagsNotes } from '#core/power-dialer/state.ts';
import { useAppDispatch, useAppSelector } from '#core/store/hooks.ts';

/**
 * One shared array gives the selector the same argument on each render.
 */
const NO_ASSIGNED_TAGS: string[] = [];

/** Each change goes straight into the session. So it reaches the wrap-up, however the call or its popup ends. */
export function useCallTagsAndNotes() {
  const dispatch = useAppDispatch();
  const tags = useAppSelector((state) => selectCallTagsList(state, NO_ASSIGNED_TAGS));
  const { callTagIds, notes } = useAppSelector(selectWrapUpFormValues);

  return {
    tags,
    callTagIds,
    notes,
    toggleTag(tagId: string) {
      // Builds a new array and leaves the store's own untouched. With a and b chosen, toggling b
      // gives a, and toggling c gives a, b, c.
      const tagIds = callTagIds.includes(tagId) ? callTagIds.filter((id) => id !== tagId) : [...callTagIds, tagId];
      // The action carries both fields, so each handler passes the other one along unchanged.
      dispatch(setCallTagsNotes({ tagIds, notes }));
    },
    changeNotes({ target }: ChangeEvent<HTMLTextAreaElement>) {
      dispatch(setCallTagsNotes({ tagIds: callTagIds, notes: target.value }));
    },
  };
}
