import { mobileApiClient } from '../http/clients.ts';

type PushHistoryAnswer = {
  /** Each encoded as on the live channel. */
  pushRecords?: { payload: unknown }[];
  lastId?: string;
};

export const pushService = {
  /** The pushes that came after the given one; all that the service keeps when the id is empty. */
  getPushes: (query: { lastId: string }) => mobileApiClient.get<PushHistoryAnswer>('/push/get-pushes', query),
  /** Deletes them up to the given one. */
  deletePushes: (body: { lastPushId: string }) => mobileApiClient.post('/push/delete-pushes', body),
};
