import type { Requests } from './requests.ts';

// TODO: not built yet.
export const powerDialerRequests: Requests = {};
