import type { CallLog } from './types.ts';

/** Gives each field that the service left out its default, and drops the ones that nothing here knows. */
export function normalizeCallLog(record: Partial<CallLog> = {}): CallLog {
  return {
    id: record.id ?? '',
    callId: record.callId ?? '',
    categoryId: record.categoryId ?? '',
    secondPartyPhone: record.secondPartyPhone ?? '',
    startedAt: record.startedAt ?? '',
    endedAt: record.endedAt ?? '',
    inboxLabel: record.inboxLabel ?? 'UNKNOWN',
    duration: record.duration ?? 0,
    status: record.status ?? 'UNKNOWN',
    incoming: record.incoming ?? false,
    callRecording: record.callRecording ?? {},
    isTransferredCall: record.isTransferredCall ?? false,
    transferorNumber: record.transferorNumber ?? '',
    transfereeNumber: record.transfereeNumber ?? '',
    transferableNumber: record.transferableNumber ?? '',
    callNote: record.callNote ?? '',
    callTagIds: record.callTagIds ?? [],
    greeting: record.greeting ?? {},
    ...(record.b2bCampaign && { b2bCampaign: record.b2bCampaign }),
  };
}
