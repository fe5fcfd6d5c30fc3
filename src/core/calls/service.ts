import { mobileApiClient } from '../http/clients.ts';
import type { CallLog } from './types.ts';

type CallNote = { value: string; callLogId?: string; callId?: string };

export const callLogsService = {
  /** The service decides how long a page is. */
  fetchCallLogs: (offset?: string) => mobileApiClient.get<Partial<CallLog>[]>('/v2/retrieve-all-call-logs', { offset }),

  deleteCallLog: (callLog: Pick<CallLog, 'id'>) => mobileApiClient.post('/delete-call-log', callLog),

  saveCallNote: (note: CallNote) => mobileApiClient.post('/v2/save-call-note', note),
};
