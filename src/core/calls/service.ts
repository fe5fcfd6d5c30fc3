import { mobileApiClient } from '../http/clients.ts';
import { readAnswer } from '../http/readAnswer.ts';
import { listOf } from '../readers.ts';
import { readCallLog } from './readers.ts';
import type { CallLog } from './types.ts';

type CallNote = { value: string; callLogId?: string; callId?: string };

export const callLogsService = {
  /** The service decides how long a page is. */
  fetchCallLogs: (offset?: string): Promise<Partial<CallLog>[]> =>
    readAnswer(listOf(readCallLog), mobileApiClient.get('/v2/retrieve-all-call-logs', { offset })),

  deleteCallLog: (callLog: Pick<CallLog, 'id'>) => mobileApiClient.post('/delete-call-log', callLog),

  saveCallNote: (note: CallNote) => mobileApiClient.post('/v2/save-call-note', note),
};
