import type { ThunkAction, UnknownAction } from '@reduxjs/toolkit';
import { api } from '../http/api.ts';
import { API_ERROR_CODES } from '../http/errorCodes.ts';
import { normalizeApiError } from '../http/errors.ts';
import { handleApiError } from '../http/handleApiError.ts';
import { unlessRefused } from '../http/lostAnswer.ts';
import { schemaOf } from '../http/readAnswer.ts';
import { type CampaignListUpdater, incrementCampaignProgress } from './campaignList.ts';
import {
  CALL_LOG_DETAILS_URL,
  CAMPAIGN_LIST_URL,
  LOG_CALL_ATTEMPT_URL,
  LOG_CALL_OUTCOME_URL,
  LOG_INVALID_NUMBER_URL,
  NEXT_PROSPECT_URL,
  PROSPECT_HISTORY_URL,
  PROSPECT_LOCK_TTL_MS,
  PROSPECT_LOCK_URL,
  SKIP_PROSPECT_URL,
} from './constants.ts';
import { getOutcomeProgress } from './progress.ts';
import {
  readCampaignCallDetails,
  readCampaignListPage,
  readNextProspectResult,
  readProspectHistory,
} from './readers.ts';
import {
  clearCallTagsNotes,
  clearWrapUp,
  endCampaignSession,
  forgetOtherProspect,
  type PowerDialerState,
  setDialledCallTransactionId,
  setLockedAt,
} from './state.ts';
import type {
  CallAttemptReport,
  CallOutcomeReport,
  CampaignCallDetails,
  CampaignListPage,
  CampaignListRequest,
  NextProspectResult,
  Prospect,
  ProspectHistory,
  ProspectReference,
  WrapUp,
} from './types.ts';

const RETRY_ONCE = { maxRetries: 1 };

const post = (url: string) => (data: object) => ({ url, method: 'POST', data });

/** For what the service has recorded of the calls to a prospect. */
const historyTag = ({ prospectId }: ProspectReference) => ({ type: 'Prospect' as const, id: prospectId });
const readHistoryAgain = (_answer: unknown, error: unknown, prospect: ProspectReference) =>
  unlessRefused(error, [historyTag(prospect)]);

/** Resolves to the answer, or to `undefined` after a toast about the failure. */
const answerOrToast = <Answer>(request: Promise<Answer>) =>
  request.catch((error: unknown) => void handleApiError({ error }));

/**
 * For a request that gives up a prospect. It has nothing left to do when the lock has run out, or when an earlier attempt
 * succeeded and its answer was lost.
 */
function tellFailureToGiveUp(error: unknown): void {
  const { errorCode } = normalizeApiError(error);
  if (errorCode !== API_ERROR_CODES.POWER_DIALER.PROSPECT_NOT_LOCKED_BY_CALLER) handleApiError({ error });
}

export const powerDialerApi = api.injectEndpoints({
  endpoints: (build) => ({
    getCampaignsList: build.infiniteQuery<CampaignListPage, CampaignListRequest, string>({
      query: ({ queryArg, pageParam }) => post(CAMPAIGN_LIST_URL)({ ...queryArg, offsetId: pageParam || undefined }),
      infiniteQueryOptions: { initialPageParam: '', getNextPageParam: (lastPage) => lastPage.nextOffsetId },
      responseSchema: schemaOf(readCampaignListPage),
      extraOptions: RETRY_ONCE,
      providesTags: ['Campaigns'],
      onQueryStarted(_request, { queryFulfilled, getCacheEntry }) {
        const entry = getCacheEntry();
        const isNextPage = 'direction' in entry && entry.direction !== undefined;
        // Nobody waits for pages that are only read again.
        if (!entry.data || isNextPage) void answerOrToast(queryFulfilled);
      },
    }),

    /** Takes the lock of the prospect that it returns. Without a prospect, and after a failure, the session ends. */
    getNextProspect: build.query<NextProspectResult, { campaignId: string }>({
      query: post(NEXT_PROSPECT_URL),
      responseSchema: schemaOf(readNextProspectResult),
      extraOptions: RETRY_ONCE,
      keepUnusedDataFor: 0,
      async onQueryStarted({ campaignId }, { dispatch, queryFulfilled }) {
        const askedAt = Date.now();
        const prospect = (await answerOrToast(queryFulfilled))?.data.prospect;
        dispatch(prospect ? holdProspect(campaignId, prospect, askedAt) : leaveCampaign(campaignId));
      },
    }),

    skipProspect: build.mutation<NextProspectResult, ProspectReference>({
      query: post(SKIP_PROSPECT_URL),
      responseSchema: schemaOf(readNextProspectResult),
      extraOptions: RETRY_ONCE,
      async onQueryStarted({ campaignId, prospectId }, { dispatch, queryFulfilled }) {
        dispatch(clearCallTagsNotes());
        const askedAt = Date.now();
        const answer = await queryFulfilled.catch(tellFailureToGiveUp);
        // After a stop and a new start the user may hold another prospect than the one skipped.
        if (!answer || dispatch(getCachedProspect(campaignId))?.id !== prospectId) return;
        const { prospect } = answer.data;
        if (prospect) {
          dispatch(setDialledCallTransactionId(''));
          dispatch(cacheNextProspect(campaignId, { prospect }));
          dispatch(holdProspect(campaignId, prospect, askedAt));
        } else {
          handleApiError({ error: API_ERROR_CODES.POWER_DIALER.ZERO_PROSPECTS_AVAILABLE });
          dispatch(leaveCampaign(campaignId));
        }
      },
    }),

    logCallAttempt: build.mutation<unknown, CallAttemptReport>({
      query: post(LOG_CALL_ATTEMPT_URL),
      extraOptions: RETRY_ONCE,
      invalidatesTags: readHistoryAgain,
    }),

    getCallLogDetails: build.query<CampaignCallDetails, ProspectReference & { callId: string }>({
      query: post(CALL_LOG_DETAILS_URL),
      responseSchema: schemaOf(readCampaignCallDetails),
      providesTags: (_details, _error, call) => [historyTag(call)],
    }),

    getProspectHistory: build.query<ProspectHistory, ProspectReference>({
      query: post(PROSPECT_HISTORY_URL),
      responseSchema: schemaOf(readProspectHistory),
      providesTags: (_history, _error, prospect) => [historyTag(prospect)],
      onQueryStarted: (_request, { queryFulfilled }) => void answerOrToast(queryFulfilled),
    }),

    /** The campaign's counters rise at once, and fall back when the request fails. */
    logCallOutcome: build.mutation<unknown, CallOutcomeReport>({
      async queryFn(report, { getState }, _extraOptions, send) {
        // The service hands out the same prospect again, unless a colleague has taken them.
        if (hasLockRunOut(getState() as CacheState))
          await send(post(NEXT_PROSPECT_URL)({ campaignId: report.campaignId }));
        return send(post(LOG_CALL_OUTCOME_URL)(report));
      },
      extraOptions: RETRY_ONCE,
      invalidatesTags: readHistoryAgain,
      async onQueryStarted({ campaignId, callOutcome }, { dispatch, queryFulfilled }) {
        const wrapUp = dispatch(getWrapUp());
        const progress = getOutcomeProgress(callOutcome, dispatch(getCachedProspect(campaignId)));
        const patches = dispatch(updateCampaignLists(incrementCampaignProgress(campaignId, progress)));
        if (await answerOrToast(queryFulfilled)) {
          // The user has stopped the campaign meanwhile.
          if (dispatch(getWrapUp()) !== wrapUp) {
            dispatch(distrustLock(campaignId));
            return;
          }
          dispatch(refetchNextProspect(campaignId));
          dispatch(clearWrapUp());
          dispatch(clearCallTagsNotes());
        } else {
          for (const patch of patches) patch.undo();
        }
      },
    }),

    logInvalidNumber: build.mutation<unknown, ProspectReference>({
      query: post(LOG_INVALID_NUMBER_URL),
      extraOptions: RETRY_ONCE,
      invalidatesTags: readHistoryAgain,
      async onQueryStarted({ campaignId }, { dispatch, queryFulfilled }) {
        dispatch(clearCallTagsNotes());
        dispatch(cacheNextProspect(campaignId, {}));
        await answerOrToast(queryFulfilled);
        dispatch(refetchNextProspect(campaignId));
      },
    }),

    heartbeatProspectLock: build.mutation<unknown, ProspectReference>({
      query: (prospect) => post(PROSPECT_LOCK_URL)({ ...prospect, extendLock: true }),
      extraOptions: RETRY_ONCE,
      async onQueryStarted(_reference, { dispatch, queryFulfilled }) {
        const askedAt = Date.now();
        await queryFulfilled.then(
          () => dispatch(setLockedAt(askedAt)),
          () => {},
        );
      },
    }),

    /** Ends the session at once and in any case: a lock that could not be released runs out by itself. */
    releaseProspectLock: build.mutation<unknown, ProspectReference>({
      query: (prospect) => post(PROSPECT_LOCK_URL)({ ...prospect, extendLock: false }),
      extraOptions: RETRY_ONCE,
      async onQueryStarted({ campaignId }, { dispatch, queryFulfilled }) {
        dispatch(leaveCampaign(campaignId));
        await queryFulfilled.catch(tellFailureToGiveUp);
        dispatch(distrustLock(campaignId));
      },
    }),
  }),
});

export const {
  useGetCampaignsListInfiniteQuery,
  useGetNextProspectQuery,
  useGetCallLogDetailsQuery,
  useGetProspectHistoryQuery,
  useLogCallAttemptMutation,
  useLogCallOutcomeMutation,
  useLogInvalidNumberMutation,
  useSkipProspectMutation,
  useHeartbeatProspectLockMutation,
  useReleaseProspectLockMutation,
} = powerDialerApi;

/** The types of the request cache know only its own slice, though its endpoints dispatch to the whole store. */
type CacheState = { api: ReturnType<typeof api.reducer>; powerDialer?: PowerDialerState };
type CacheThunk<Result = void> = ThunkAction<Result, CacheState, unknown, UnknownAction>;

const isRunning = (state: CacheState, campaignId: string) => state.powerDialer?.session?.campaignId === campaignId;

/** True after a sleep: a colleague may have the prospect by now. */
export const hasLockRunOut = ({ powerDialer }: Pick<CacheState, 'powerDialer'>) =>
  Date.now() - (powerDialer?.session?.lockedAt ?? 0) >= PROSPECT_LOCK_TTL_MS;

const getWrapUp = (): CacheThunk<WrapUp | null | undefined> => (_dispatch, getState) =>
  getState().powerDialer?.session?.wrapUp;

/** Changes the list of every search, filter and sort order that the cache holds. */
const updateCampaignLists =
  (update: CampaignListUpdater): CacheThunk<{ undo: () => void }[]> =>
  (dispatch, getState) =>
    powerDialerApi.util
      .selectCachedArgsForQuery(getState(), 'getCampaignsList')
      .map((request) => dispatch(powerDialerApi.util.updateQueryData('getCampaignsList', request, update)));

const getCachedProspect =
  (campaignId: string): CacheThunk<Prospect | undefined> =>
  (_dispatch, getState) =>
    powerDialerApi.endpoints.getNextProspect.select({ campaignId })(getState()).data?.prospect;

const cacheNextProspect =
  (campaignId: string, result: NextProspectResult): CacheThunk =>
  (dispatch) =>
    void dispatch(powerDialerApi.util.updateQueryData('getNextProspect', { campaignId }, () => result));

const holdProspect =
  (campaignId: string, prospect: Prospect, lockedAt: number): CacheThunk =>
  (dispatch, getState) => {
    if (!isRunning(getState(), campaignId)) return;
    dispatch(setLockedAt(lockedAt));
    dispatch(forgetOtherProspect(prospect.id));
  };

/**
 * Ends the session, and reads the campaigns again once all requests are answered: only the service counts the calls without
 * an outcome, and knows whether a campaign is completed.
 */
export const leaveCampaign =
  (campaignId: string): CacheThunk =>
  (dispatch, getState) => {
    if (isRunning(getState(), campaignId)) dispatch(endCampaignSession());
    dispatch(powerDialerApi.util.invalidateTags(['Campaigns']));
  };

/** What was sent before the user stopped the campaign can also end the lock that a new session of it has taken. */
const distrustLock =
  (campaignId: string): CacheThunk =>
  (dispatch, getState) => {
    if (isRunning(getState(), campaignId)) dispatch(setLockedAt(0));
  };

/** Asks nothing once the session has ended, since the answer would come with a lock that nobody releases. */
export const refetchNextProspect =
  (campaignId: string): CacheThunk<Promise<void>> =>
  async (dispatch, getState) => {
    if (!isRunning(getState(), campaignId)) return;
    await dispatch(
      powerDialerApi.endpoints.getNextProspect.initiate({ campaignId }, { forceRefetch: true, subscribe: false }),
    );
  };
