/*
 * Loads and saves the switching schedule of a number, and copies its `enabled` and `next` into the
 * categories state. The query fills one cache entry for each `categoryId`; the mutation posts a
 * change, writes the answered schedule into that entry and updates the same category. When a
 * request fails, both paths leave the category as it was.
 */
import { api } from '../http/api.ts';
import { OVER_EARLIER_ANSWERS } from '../http/changeOptimistically.ts';
import { isAnswerLost } from '../http/lostAnswer.ts';
import { schemaOf, UNREADABLE_ANSWER } from '../http/readAnswer.ts';
import type { AppThunk } from '../store/types.ts';
import { hasValues } from '../values.ts';
import { readSchedule } from './readers.ts';
import type { CategorySchedule, ScheduleDay, SchedulingType } from './schedule.ts';
import { updateCategory } from './state.ts';
import type { Category } from './types.ts';

type ScheduleChange = {
  categoryId: string;
  enabled: boolean;
  type?: SchedulingType;
  schedule?: ScheduleDay[];
};

const SCHEDULE_URL = 'mobile/authenticated/category/v2/schedule';

/**
 * The category takes these two fields alone; the full schedule stays in the query's cache entry.
 */
const toScheduling = ({ enabled, next }: CategorySchedule) => ({ scheduling: { enabled, next } });
/**
 * Keeps a rejected `queryFulfilled` from becoming an unhandled rejection. Callers still get the
 * error from the endpoint's result.
 */
const ignoreFailure = () => {};

export const schedulingApi = api.injectEndpoints({
  endpoints: (build) => ({
    getCategoryScheduling: build.query<CategorySchedule, { categoryId: string }>({
      query: (params) => ({ url: SCHEDULE_URL, method: 'get', params }),
      responseSchema: schemaOf(readSchedule),
      providesTags: (_schedule, _error, { categoryId }) => [{ type: 'CategoryScheduling', id: categoryId }],
      async onQueryStarted({ categoryId }, { dispatch, queryFulfilled, getCacheEntry }) {
        // As the second argument of `then`, `ignoreFailure` swallows a failed request, but not an
        // error thrown in the first callback.
        await queryFulfilled.then(() => {
          // The answer itself may be older than a schedule that was saved meanwhile.
          const { data } = getCacheEntry();
          if (data) dispatch(updateCategory(categoryId, toScheduling(data)));
        }, ignoreFailure);
      },
    }),
    /** After a lost answer the schedule tells whether the service has made the change. */
    changeCategoryScheduling: build.mutation<CategorySchedule, ScheduleChange>({
      // `categoryId` is split off so that `changes` holds just the values to compare with the
      // stored schedule later.
      async queryFn({ categoryId, ...changes }, _api, _options, request) {
        const ask = async (fields: object) => {
          // The default covers an answer that came without an error but that `readSchedule` cannot
          // read.
          const { data: answer, error = UNREADABLE_ANSWER } = await request({ url: SCHEDULE_URL, ...fields });
          const data = readSchedule(answer);
          return data ? { data } : { error };
        };
        const changed = await ask({ method: 'post', data: { categoryId, ...changes } });
        if (!isAnswerLost(changed.error)) return changed;
        const stored = await ask({ method: 'get', params: { categoryId } });
        // If a post of `enabled: false` loses its answer and the get then shows `enabled: false`,
        // the change counts as made. If the values differ, the caller gets the error of the post.
        return hasValues(stored.data, changes) ? stored : changed;
      },
      async onQueryStarted({ categoryId }, { dispatch, queryFulfilled }) {
        await queryFulfilled.then(({ data }) => {
          // The mutation invalidates no tag, so this write is what brings the new schedule to
          // readers of the query.
          dispatch(
            schedulingApi.util.upsertQueryEntries(
              [{ endpointName: 'getCategoryScheduling', arg: { categoryId }, value: data }],
              OVER_EARLIER_ANSWERS,
            ),
          );
          dispatch(updateCategory(categoryId, toScheduling(data)));
        }, ignoreFailure);
      },
    }),
  }),
});

export const { useGetCategorySchedulingQuery, useChangeCategorySchedulingMutation } = schedulingApi;

/** Asks for the schedule of each number, and keeps it current from then on. */
export const loadCategorySchedules =
  (categories: Pick<Category, 'id'>[]): AppThunk =>
  (dispatch) => {
    for (const { id } of categories) {
      // The subscription is not given up here, so the entry stays cached and is fetched again when
      // its tag is invalidated. The thunk returns before the answers arrive.
      void dispatch(schedulingApi.endpoints.getCategoryScheduling.initiate({ categoryId: id }));
    }
  };
