/*
 * Serves the call history and the changes that users make to it: deletions, notes, tags and the
 * quality survey. Notes and tags both go through changeCall, which updates the stored log and
 * tells the devices by a push, or keeps the details aside while the call has no log yet.
 */
import type { CallQualitySurveyAnswer, CallQualitySurveyData } from '#core/calls/call-quality-survey/types.ts';
import type { CallLog } from '#core/calls/types.ts';
import { CALL_TAGS, SURVEY_REASONS } from './demo/calls.ts';
import { findRecord, pageAfter } from './records.ts';
import { type Context, Refusal, type Requests } from './requests.ts';

const PAGE_SIZE = 50;

/** Changes a call on all devices. Of a call that still goes on the changes are kept until it enters the history. */
function changeCall(
  { account, push }: Context,
  { callLogId, callId }: { callLogId?: string; callId?: string },
  changes: Pick<Partial<CallLog>, 'callNote' | 'callTagIds'>,
) {
  // Either id will do, and the first log that matches is taken.
  const callLog = account.callLogs.find((log) => log.id === callLogId || log.callId === callId);
  if (callLog) {
    Object.assign(callLog, changes);
    // Names the log by its own id, even if the request gave only the call id.
    push('CALLLOG_CHANGE', { callLogId: callLog.id, ...changes });
  } else if (callId) {
    // Merges with what is already kept, so tags that arrive after a note do not erase it. No push
    // is sent in this case.
    account.detailsOfOpenCalls[callId] = { ...account.detailsOfOpenCalls[callId], ...changes };
  } else {
    // Reached with an unknown log id and no call id, as there is nothing to keep the changes
    // under.
    throw new Refusal(209, { code: 'call-log-not-found' });
  }
}

export const callRequests: Requests = {
  'GET /mobile/v2/retrieve-all-call-logs': ({ offset }: { offset?: string }, { account }) =>
    pageAfter(account.callLogs, offset, PAGE_SIZE),

  'POST /mobile/delete-call-log': ({ id }: { id: string }, { account, push }) => {
    // The filter below compares the object itself, so exactly the record found here is removed.
    const deleted = findRecord(account.callLogs, id);
    account.callLogs = account.callLogs.filter((callLog) => callLog !== deleted);
    push('CALLLOG_DELETE', [id]);
  },

  'POST /mobile/v2/save-call-note': (
    { value, ...reference }: { value: string; callLogId?: string; callId?: string },
    context,
  ) => changeCall(context, reference, { callNote: value }),

  'GET /mobile/call-tags': () => ({ callTags: CALL_TAGS, reminderEnabled: true }),
  'POST /mobile/v2/call-tags/assign': ({ callId, tagIds }: { callId: string; tagIds: string[] }, context) =>
    changeCall(context, { callId }, { callTagIds: tagIds }),

  'GET /mobile/call-quality-survey/start': (_query, { account }): CallQualitySurveyData => ({
    transactionId: account.callLogs.find(({ status }) => status === 'ANSWER')?.callId,
    reasons: SURVEY_REASONS,
  }),
  'POST /mobile/call-quality-survey/submit': ({ rating }: CallQualitySurveyAnswer) => {
    // Written as a negated range so that a missing rating is refused as well: comparisons with
    // undefined are false. 1 and 5 pass, 0 and 6 do not.
    if (!(rating >= 1 && rating <= 5)) throw new Refusal(209, { code: 'request.invalid' });
  },
};
