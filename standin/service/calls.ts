import { pageAfter } from './pages.ts';
import type { Requests } from './requests.ts';

const PAGE_SIZE = 50;

export const callRequests: Requests = {
  'GET /mobile/v2/retrieve-all-call-logs': ({ offset }: { offset?: string }, { account }) =>
    pageAfter(account.callLogs, offset, PAGE_SIZE),
  'GET /mobile/call-tags': () => ({ callTags: [], reminderEnabled: false }),
};
