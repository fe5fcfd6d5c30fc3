import { api } from '../../http/api.ts';
import { schemaOf } from '../../http/readAnswer.ts';
import { asNumber, recordOf } from '../../readers.ts';

/** A plan without a limit has no figures. */
type RecordingBalance = { usedMinutes?: number; limitMinutes?: number };

const recordingUsageApi = api.injectEndpoints({
  endpoints: (build) => ({
    getRecordingBalance: build.query<RecordingBalance, void>({
      query: () => ({ url: 'mobile/call-recording-usage', method: 'GET' }),
      responseSchema: schemaOf(recordOf<RecordingBalance>({ usedMinutes: asNumber, limitMinutes: asNumber })),
      providesTags: ['RecordingBalance'],
    }),
  }),
});

export const { useGetRecordingBalanceQuery } = recordingUsageApi;
