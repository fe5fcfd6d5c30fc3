/*
 * Turns the queried schedule of one number into weekly ranges, with flags for its loading and
 * contents.
 */
import { useMemo } from 'react';
import { useGetCategorySchedulingQuery } from '#core/categories/schedulingApi.ts';
import { toWeeklyRanges } from '#core/categories/weeklyRanges.ts';

/** The stored week of a number; `weeklyRanges` is `undefined` until it has loaded. */
export function useCategoryWeeklySchedule({ categoryId }: { categoryId: string }) {
  // Unlike `data`, `currentData` is empty while another `categoryId` loads, so the former number's
  // week is not returned.
  const { currentData, fulfilledTimeStamp, isUninitialized, isLoading } = useGetCategorySchedulingQuery({ categoryId });
  const weeklyRanges = useMemo(() => currentData && toWeeklyRanges(currentData), [currentData]);
  // Also false before loading, so only `weeklyRanges` tells an empty week from an unknown one.
  const hasStoredSchedule = weeklyRanges?.some(({ ranges }) => ranges.length > 0) ?? false;
  return { weeklyRanges, hasStoredSchedule, loadedAt: fulfilledTimeStamp, isUninitialized, isLoading };
}
