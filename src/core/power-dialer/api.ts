import { api } from '../http/api.ts';
import { handleApiError } from '../http/handleApiError.ts';
import { CALL_LOG_DETAILS_URL, PROSPECT_HISTORY_URL } from './constants.ts';
import type { CampaignCallDetails, ProspectHistory, ProspectReference } from './types.ts';

export const powerDialerApi = api.injectEndpoints({
  endpoints: (build) => ({
    getCallLogDetails: build.query<CampaignCallDetails, ProspectReference & { callId: string }>({
      query: (data) => ({ url: CALL_LOG_DETAILS_URL, method: 'POST', data }),
    }),

    getProspectHistory: build.query<ProspectHistory, ProspectReference>({
      query: (data) => ({ url: PROSPECT_HISTORY_URL, method: 'POST', data }),
      onQueryStarted: (_request, { queryFulfilled }) => void queryFulfilled.catch((error) => handleApiError({ error })),
    }),
  }),
});

export const { useGetCallLogDetailsQuery, useGetProspectHistoryQuery } = powerDialerApi;
