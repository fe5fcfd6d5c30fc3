import { api } from '../http/api.ts';

export const greetingsForwardApi = api.injectEndpoints({
  endpoints: (build) => ({
    /** The numbers whose callers are forwarded by a greeting. */
    getGreetingsForwardList: build.query<{ content?: { phoneNumber?: string }[] }, void>({
      query: () => ({ url: 'mobile/greetings/forward/list', method: 'POST' }),
      providesTags: ['GreetingsForwardList'],
    }),
  }),
});

export const { useGetGreetingsForwardListQuery } = greetingsForwardApi;
