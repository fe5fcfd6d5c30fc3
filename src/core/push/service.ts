import { mobileApiClient } from '../http/clients.ts';
import { readAnswer } from '../http/readAnswer.ts';
import { asIs, asText, listOf, recordOf } from '../readers.ts';

type PushHistoryAnswer = {
  /** Each encoded as on the live channel. */
  pushRecords?: { payload: unknown }[];
  lastId?: string;
};

const readPushHistory = recordOf<PushHistoryAnswer>({
  pushRecords: listOf(recordOf<{ payload: unknown }>({ payload: asIs })),
  lastId: asText,
});

export const pushService = {
  /** The pushes that came after the given one; all that the service keeps when the id is empty. */
  getPushes: (query: { lastId: string }) => readAnswer(readPushHistory, mobileApiClient.get('/push/get-pushes', query)),
  /** Deletes them up to the given one. */
  deletePushes: (body: { lastPushId: string }) => mobileApiClient.post('/push/delete-pushes', body),
};
