import type { CallLog } from '#core/calls/types.ts';

// TODO: the campaigns and their prospects.
export const createPowerDialer = (_callLogs: CallLog[]) => ({ campaigns: [] as unknown[] });
