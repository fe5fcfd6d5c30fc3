/*
 * Fetches the company's tags and assigns tags to a call over the mobile API. The fetched answer
 * goes through readers that check its shape before the store sees it.
 */
import { mobileApiClient } from '../../http/clients.ts';
import { readAnswer } from '../../http/readAnswer.ts';
import { asBoolean, asId, asText, listOf, recordOf, required, withDefault } from '../../readers.ts';
import type { CallTagDefinition } from './types.ts';

type CallTagsAnswer = { callTags: CallTagDefinition[]; reminderEnabled: boolean };
type CallTagsAssignment = { callId: string; tagIds: string[]; isCallInProgress: boolean };

/**
 * The id is required because the store keys tags by it; a name or colour may be missing and then
 * gets a default.
 */
const readCallTag = recordOf<CallTagDefinition>({
  tagId: required(asId),
  tagName: withDefault(asText, ''),
  tagColor: withDefault(asText, ''),
});

const readCallTags = recordOf<CallTagsAnswer>({
  callTags: required(listOf(readCallTag)),
  reminderEnabled: withDefault(asBoolean, false),
});

export const callTagsService = {
  fetchCallTags: () => readAnswer(readCallTags, mobileApiClient.get('/call-tags')),

  // The answer is not passed through a reader; callers depend on success or failure alone.
  assignCallTags: (assignment: CallTagsAssignment) => mobileApiClient.post('/v2/call-tags/assign', assignment),
};
