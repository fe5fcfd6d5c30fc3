import { mobileApiClient } from '../../http/clients.ts';

export const privacyService = {
  fetchBlockedNumbers: () => mobileApiClient.get<string[]>('/retrieve-blocked-numbers'),
  /** Also unblocks, with `blocked` false. */
  blockNumber: (body: { phoneNumber: string; blocked: boolean }) => mobileApiClient.post('/block-number', body),
};
