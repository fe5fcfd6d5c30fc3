import { createNextState, type Draft, type UnknownAction } from '@reduxjs/toolkit';
import type { RootState } from '../store/rootReducer.ts';
import type { AppDispatch } from '../store/types.ts';
import { api } from './api.ts';
import { handleApiError } from './handleApiError.ts';
import { isAnswerLost } from './lostAnswer.ts';

type WriteOptions = { ignoreEarlierFetches?: boolean; keepRequestState: boolean };

/** For writing what is newer than any answer that is still on its way. */
export const OVER_EARLIER_ANSWERS: WriteOptions = { ignoreEarlierFetches: true, keepRequestState: true };

type CachedAnswer<Answer> = {
  select: (state: RootState) => { data?: Answer; status: string };
  write: (answer: Answer, options: WriteOptions) => UnknownAction;
  tag: Parameters<typeof api.util.invalidateTags>[0][number];
};

export type MutationLifecycle = { dispatch: AppDispatch; getState: () => unknown; queryFulfilled: Promise<unknown> };

/**
 * Shows a change of a cached answer before the service has accepted it. If the service refuses it, the user is told, and
 * the old answer comes back.
 */
export async function changeOptimistically<Answer>(
  { select, write, tag }: CachedAnswer<Answer>,
  change: (answer: Draft<Answer>) => void,
  { dispatch, getState, queryFulfilled }: MutationLifecycle,
): Promise<void> {
  const readCache = () => select(getState() as RootState);
  const { data: before, status } = readCache();
  if (before) dispatch(write(createNextState(before, change), OVER_EARLIER_ANSWERS));
  const { data: shown } = readCache();
  try {
    await queryFulfilled;
  } catch (failure) {
    const { error } = failure as { error: unknown };
    handleApiError({ error });
    const isLatest = readCache().data === shown;
    if (isLatest && before) dispatch(write(before, { keepRequestState: true }));
    // Only the service can tell what holds after another change, or after an answer that was lost or not taken in.
    if (!isLatest || status === 'pending' || isAnswerLost(error)) dispatch(api.util.invalidateTags([tag]));
  }
}
