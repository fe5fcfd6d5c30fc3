import { mobileApiClient } from '../../http/clients.ts';
import type { CallTagDefinition } from './types.ts';

type CallTagsAnswer = { callTags: CallTagDefinition[]; reminderEnabled: boolean };
type CallTagsAssignment = { callId: string; tagIds: string[]; isCallInProgress: boolean };

export const callTagsService = {
  fetchCallTags: () => mobileApiClient.get<CallTagsAnswer>('/call-tags'),

  assignCallTags: (assignment: CallTagsAssignment) => mobileApiClient.post('/v2/call-tags/assign', assignment),
};
