/*
 * Checks what is told of calls outside the program: redacted call data, the report of a failed
 * set-up, the event of the first ring and the event of a started outgoing call. Apart from the
 * redaction test, the code runs against a test store whose analytics and error services are two
 * mocks, and the tests read from those mocks what was pushed or captured. The mocks are shared by
 * the whole file, so they and `localStorage` are emptied before each test.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { callFromAnn } from '#testing/calls.ts';
import { createTestStore } from '#testing/createTestStore.ts';
import { setCallRangTimestamp, setCallWebRtcStatus } from './callRecords.ts';
import { saveHdCodecEnabled } from './capabilities.ts';
import { redactCallSecrets } from './redactCallSecrets.ts';
import { createSipTelemetry, reportSipError } from './telemetry.ts';
import { reportFirstRing } from './useCallEstablishedEvent.ts';

const pushToDataLayer = vi.fn();
const captureException = vi.fn();
const services = { analyticsService: { pushToDataLayer }, sentryService: { captureException } };
const createStore = () => createTestStore({ services });

beforeEach(() => {
  vi.clearAllMocks();
  localStorage.clear();
});

test('nothing that is told of a call lets a reader call as the user, or read the keys that they pressed', () => {
  // A class instance rather than a plain object: a redaction that walks plain objects alone would
  // let this field through, and `JSON.stringify` would print it.
  class Socket {
    password = 'secret';
  }
  const told = redactCallSecrets({
    transactionId: 'transaction',
    sipConfig: { domain: 'sip.example', iceServers: [{ urls: ['turn:a'], username: 'secret', credential: 'secret' }] },
    sipCredentials: { sipUsername: 'user', sipSecret: 'secret' },
    dataSIPConfig: { sipUsername: 'user', sipSecret: 'secret' },
    configuration: { password: 'secret', sockets: [new Socket()] },
    calls: [callFromAnn('ann', { values: { webRTCDTMF: 'secret' } })],
  });
  // The hidden values above are all the same word, so one search of the serialised result covers
  // nested objects, arrays and the pressed key alike.
  expect(JSON.stringify(told)).not.toContain('secret');
  expect(told).toMatchObject({
    transactionId: 'transaction',
    sipConfig: { domain: 'sip.example', iceServers: [{ urls: ['turn:a'] }] },
    dataSIPConfig: { sipUsername: 'user' },
    calls: [{ ids: { webRTC: 'ann' } }],
  });
});

// The first error has a code but no description, so the code is what analytics get. The second is
// an `Error`, and its message is used.
test.each([
  {
    failure: 'a refusal of the service',
    error: { code: 'out-of-credits' },
    description: 'out-of-credits',
    captured: 0,
  },
  { failure: 'a fault of ours', error: new Error('Dev Error: none'), description: 'Dev Error: none', captured: 1 },
])('why a call could not be set up: $failure is captured $captured times', ({ error, description, captured }) => {
  createStore().dispatch(
    reportSipError({ error, scope: 'SIP INIT CALL DATA', callOriginator: 'local', errorTitle: 'No call' }),
  );
  expect(pushToDataLayer).toHaveBeenCalledExactlyOnceWith({
    event: 'call_errors',
    variables: {
      sipCallCase: 'SIP INIT CALL DATA',
      sipCallOriginator: 'local',
      sipCallTitle: 'No call',
      sipCallDescription: description,
      sipCallTransactionId: '',
    },
  });
  expect(captureException).toHaveBeenCalledTimes(captured);
});

test('analytics hear once of the first ring, and only how the number begins', () => {
  const calling = callFromAnn('ann', { statuses: { webRTC: 'push_incoming' } });
  const store = createTestStore({ services, state: { sip: { dataCalls: [calling] } } });
  // Reads the calls afresh from the store, so a second report sees the flag that the first one
  // wrote. With the old record it would push again.
  const report = () => store.getState().sip.dataCalls.forEach((call) => void store.dispatch(reportFirstRing(call)));

  report();
  store.dispatch(setCallRangTimestamp({ propCallIdWebRTC: 'ann', propCallTimestampRang: 4600 }));
  // The report before this found `push_incoming` and pushed nothing. `ringing_180` now gives the
  // one event, and `ringing_183` finds it already sent.
  for (const propCallStatusWebRTC of ['ringing_180', 'ringing_183'] as const) {
    store.dispatch(setCallWebRtcStatus({ propCallIdWebRTC: 'ann', propCallStatusWebRTC }));
    report();
  }

  expect(pushToDataLayer).toHaveBeenCalledExactlyOnceWith({
    event: 'call_established_incoming',
    variables: {
      callTransactionId: 'ann-transaction',
      callRemoteNumber: '3361*******',
      callSetupTime: 4,
      callIsCodecPCMA: 'false',
    },
  });
});

test.each([
  { local: '33170000000', remote: '+33 6 12 34 56 78', international: 'false' },
  { local: '33170000000', remote: '+1 212 555 0123', international: 'true' },
])('a call from $local to $remote is international: $international', ({ local, remote, international }) => {
  saveHdCodecEnabled(true);
  // A thunk that returns its third argument, which is how the test gets at the services of the
  // store.
  const { analyticsService, sentryService } = createStore().dispatch((_dispatch, _getState, all) => all);
  createSipTelemetry({ analyticsService, sentryService }).sipSendLogToGTMCallInitOutgoing({
    propPhoneNumberLocal: local,
    propPhoneNumberRemote: remote,
    propCTA: 'dialpad',
    propHasContact: true,
  });
  expect(pushToDataLayer).toHaveBeenCalledWith({
    event: 'call_init_outgoing',
    variables: {
      callIsContact: 'true',
      callIsInternational: international,
      callCTA: 'dialpad',
      callIsCodecPCMA: 'true',
    },
  });
});
