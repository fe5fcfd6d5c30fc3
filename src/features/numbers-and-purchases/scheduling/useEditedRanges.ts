import { useEffect, useState } from 'react';
import { DEFAULT_CATEGORY_SCHEDULE } from '#core/categories/schedule.ts';
import { schedulingApi } from '#core/categories/schedulingApi.ts';
import { toTimetableRanges } from '#core/categories/weeklyRanges.ts';
import { handleApiError } from '#core/http/handleApiError.ts';
import type { TimetableRange } from '#core/modals/modalIds.ts';
import { useAppDispatch } from '#core/store/hooks.ts';
import { useCategoryWeeklySchedule } from './useCategoryWeeklySchedule.ts';

/**
 * The week in the editor: at first the given ranges, or else the stored week, or the default one for a number without
 * hours. It stays `undefined` until the stored week has been read anew, since saving replaces what another device has
 * saved meanwhile, and no push brings that.
 */
export function useEditedRanges(categoryId: string, givenRanges?: TimetableRange[]) {
  const dispatch = useAppDispatch();
  const { weeklyRanges, hasStoredSchedule, loadedAt = 0 } = useCategoryWeeklySchedule({ categoryId });
  const [openedAt] = useState(Date.now);
  const [ranges, setRanges] = useState(givenRanges);
  if (!ranges && weeklyRanges && loadedAt >= openedAt) {
    setRanges(toTimetableRanges(hasStoredSchedule ? weeklyRanges : DEFAULT_CATEGORY_SCHEDULE, categoryId));
  }

  // The query's own `error` may still be that of an earlier attempt, so this waits for the request that runs now.
  const isWaiting = !ranges;
  useEffect(() => {
    if (!isWaiting) return;
    let isCurrent = true;
    const { getCategoryScheduling } = schedulingApi.endpoints;
    const readAgain = getCategoryScheduling.initiate({ categoryId }, { subscribe: false, forceRefetch: true });
    void dispatch(readAgain).then(({ error }) => {
      if (error && isCurrent) handleApiError({ error });
    });
    return () => {
      isCurrent = false;
    };
  }, [dispatch, categoryId, isWaiting]);

  return [ranges, setRanges] as const;
}
