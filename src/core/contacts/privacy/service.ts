import { mobileApiClient } from '../../http/clients.ts';
import { readAnswer } from '../../http/readAnswer.ts';
import { asId, listOf } from '../../readers.ts';

export const privacyService = {
  fetchBlockedNumbers: () => readAnswer(listOf(asId), mobileApiClient.get('/retrieve-blocked-numbers')),
  /** Also unblocks, with `blocked` false. */
  blockNumber: (body: { phoneNumber: string; blocked: boolean }) => mobileApiClient.post('/block-number', body),
};
