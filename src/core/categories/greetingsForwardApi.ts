import { api } from '../http/api.ts';
import { schemaOf } from '../http/readAnswer.ts';
import { asText, listOf, recordOf } from '../readers.ts';

type Forward = { phoneNumber?: string };
type ForwardList = { content?: Forward[] };

const readForwardList = recordOf<ForwardList>({ content: listOf(recordOf<Forward>({ phoneNumber: asText })) });

const greetingsForwardApi = api.injectEndpoints({
  endpoints: (build) => ({
    /** The numbers whose callers are forwarded by a greeting. */
    getGreetingsForwardList: build.query<ForwardList, void>({
      query: () => ({ url: 'mobile/greetings/forward/list', method: 'POST' }),
      responseSchema: schemaOf(readForwardList),
      providesTags: ['GreetingsForwardList'],
    }),
  }),
});

export const { useGetGreetingsForwardListQuery } = greetingsForwardApi;
