import { api } from '../http/api.ts';
import { schemaOf } from '../http/readAnswer.ts';
import { asId, asText, fieldOf, listOf, recordOf, required, withDefault } from '../readers.ts';

/** A call script. `content` is HTML from outside, and is shown only after it has been sanitised. */
export type Playbook = { id: string; name: string; content: string };

const readPlaybook = recordOf<Playbook>({
  id: required(asId),
  name: withDefault(asText, ''),
  content: withDefault(asText, ''),
});

export const { useFetchPlaybooksQuery } = api.injectEndpoints({
  endpoints: (build) => ({
    fetchPlaybooks: build.query<Playbook[], void>({
      query: () => ({ url: 'mobile/playbook/script/list', method: 'POST' }),
      responseSchema: schemaOf(fieldOf('playbooks', listOf(readPlaybook))),
      providesTags: ['Playbooks'],
      // The list is loaded once, so that the button is there at once in every later call.
      keepUnusedDataFor: Number.POSITIVE_INFINITY,
    }),
  }),
});
