/*
 * Provides a user for tests that place and receive SIP calls through the real store actions. Sign
 * a store in first, then call a number or announce an incoming call on it. Outgoing calls get
 * their SIP settings from the stubbed preparation service, incoming ones from the push, and both
 * use the same servers and credentials.
 */
import { vi } from 'vitest';
import { setAllCategories } from '#core/categories/state.ts';
import { LOCAL_STORAGE_KEYS } from '#core/constants/storageKeys.ts';
import { readSipServers } from '#core/sip/callData.ts';
import { startIncomingCallFromPush } from '#core/sip/incomingCall.ts';
import { renewSipInstanceId } from '#core/sip/instanceId.ts';
import { startOutgoingCall } from '#core/sip/outgoingCall.ts';
import type { AppStore } from '#core/store/store.ts';
import { updateUserData } from '#core/user/state.ts';
import { ownNumber } from './conversations.ts';

const { ACCESS_TOKEN, AUTH_KEY, USER_DEVICE_ID } = LOCAL_STORAGE_KEYS;

/** The user's account at the SIP servers of `createSipNetwork`. */
const sipCredentials = { sipUsername: 'account', sipSecret: 'secret', instanceId: 'instance' };
/**
 * Each name becomes one entry on port 443, in the given order.
 */
const createSipConfig = (servers: string[]) => ({
  domain: 'sip.example',
  techDomain: 'sip.example',
  wss: servers.map((name) => ({ name, port: 443 })),
  // Nothing listens there, which shows at once.
  iceServers: [{ urls: ['turn:127.0.0.1:9?transport=tcp'], username: 'relay', credential: 'relay secret' }],
});

/** A user who can call and be called, over the given servers. */
export function createCallingUser(servers = ['one.example']) {
  const sipConfig = createSipConfig(servers);
  const callStateReportingService = { reportIncomingCallState: vi.fn(), reportOutgoingCallState: vi.fn() };
  // A bare mock returns undefined; these return promises, so code that chains on the result keeps
  // working. Tests can still inspect the calls.
  callStateReportingService.reportIncomingCallState.mockResolvedValue(undefined);
  callStateReportingService.reportOutgoingCallState.mockResolvedValue(undefined);

  return {
    services: {
      callStateReportingService,
      userService: { fetchUserGeoLocation: () => Promise.resolve({ ip: '192.0.2.1' }) },
      voipService: {
        // The ids follow from the number, so a test can tell calls apart: +33612345678 gives the
        // transaction 'to +33612345678' and the call 'call to +33612345678'. The category is the
        // one that signing in puts into the store.
        prepareOutgoingCall: ({ calleeNumber }: { calleeNumber: string }) =>
          Promise.resolve({
            calleeNumber,
            categoryId: ownNumber.id,
            transactionId: `to ${calleeNumber}`,
            callId: `call to ${calleeNumber}`,
            recording: false,
            sipConfig,
            sipCredentials,
          }),
      },
    },

    // Storage is filled before the instance id is renewed and the store learns of the user. The
    // single category set here replaces a list from the server.
    signIn(store: AppStore) {
      for (const key of [ACCESS_TOKEN, AUTH_KEY, USER_DEVICE_ID]) localStorage.setItem(key, key);
      renewSipInstanceId();
      store.dispatch(updateUserData({ userId: 'me' }));
      store.dispatch(setAllCategories([ownNumber]));
    },

    // The caller's own number is fixed; only the remote one varies. It is written with a plus
    // here, while the push gives the same number without one.
    callNumber: (store: AppStore, propPhoneNumberRemote: string) =>
      store.dispatch(startOutgoingCall({ propPhoneNumberLocal: '+33170000000', propPhoneNumberRemote })),

    /** The push that says that a call is about to arrive. */
    announceCall: (store: AppStore, propIdTransaction: string) =>
      store.dispatch(
        startIncomingCallFromPush({
          propCallIdentifier: `call ${propIdTransaction}`,
          propIdCall: `incoming ${propIdTransaction}`,
          propIdTransaction,
          propPhoneNumberLocal: '33170000000',
          propPhoneNumberRemote: '+33612345678',
          propIsCallRecorded: false,
          propSipConfig: readSipServers(sipConfig),
          propSipCredentials: sipCredentials,
        }),
      ),
  };
}
