import { createRoot } from 'react-dom/client';
import { Provider } from 'react-redux';
import { MediaPipelineProvider } from '#calling/audio/MediaPipelineProvider.tsx';
import { useIncomingCallRingtone } from '#calling/audio/useIncomingCallRingtone.ts';
import { useSip } from '#calling/useSip.ts';
import { usePushClient } from '#core/push/usePushClient.ts';
import { loginUser } from '#core/session/login.ts';
import { removeCallRecord } from '#core/sip/callList.ts';
import { setCallWebRtcStatus } from '#core/sip/callRecords.ts';
import { SipStatus } from '#core/sip/connectionTypes.ts';
import { startOutgoingCall } from '#core/sip/outgoingCall.ts';
import { CallWebRTCStatus, type SipCall } from '#core/sip/types.ts';
import { fetchUserAndInitialData } from '#core/startup/fetchUserAndInitialData.ts';
import { RequestStatus } from '#core/store/requestStatus.ts';
import { createAppStore } from '#core/store/store.ts';
import { expectCall, expectNoWait, getOwnTimeMs, whenInviteIsSent, whenSoundArrives } from './waits.ts';

/* The calling engine on a page of its own, which a script drives and measures. */

const store = createAppStore();

function Calls() {
  usePushClient();
  useSip();
  useIncomingCallRingtone();
  return null;
}

createRoot(document.getElementById('app') as HTMLElement).render(
  <Provider store={store}>
    <MediaPipelineProvider>
      <Calls />
    </MediaPipelineProvider>
  </Provider>,
);

/** Looks after each change, so it comes at the very moment. */
const when = (isSo: () => boolean) =>
  new Promise<void>((resolve) => {
    const stop = store.subscribe(() => {
      if (!isSo()) return;
      stop();
      resolve();
    });
    if (isSo()) {
      stop();
      resolve();
    }
  });

const getSip = () => store.getState().sip;
const getCall = () => getSip().dataCalls[0] as SipCall;
const whenCallIs = (status: CallWebRTCStatus) => when(() => getCall()?.statuses.webRTC === status);
const ask = (propCallStatusWebRTC: CallWebRTCStatus) =>
  store.dispatch(setCallWebRtcStatus({ propCallIdWebRTC: getCall().ids.webRTC, propCallStatusWebRTC }));

async function measure(event: Promise<void>): Promise<number> {
  const startedAt = getOwnTimeMs();
  await event;
  return getOwnTimeMs() - startedAt;
}

let sound: Promise<void> | undefined;

const program = {
  async signIn(user: { email: string; password: string }) {
    await store.dispatch(loginUser(user));
    await store.dispatch(fetchUserAndInitialData());
  },

  /** Measures the time until the INVITE is sent. */
  async call(propPhoneNumberLocal: string, propPhoneNumberRemote: string) {
    const time = measure(whenInviteIsSent());
    sound = whenSoundArrives();
    await store.dispatch(startOutgoingCall({ propPhoneNumberLocal, propPhoneNumberRemote }));
    return time;
  },

  /** Measures the time from the push to the ringing. */
  async measureRinging() {
    expectCall(true);
    await when(() => getSip().statuses.statusInitializeCall === RequestStatus.LOADING);
    const time = await measure(whenCallIs(CallWebRTCStatus.RINGING_180));
    expectCall(false);
    return time;
  },

  /** Measures the time until the other party is heard. */
  answer() {
    const time = measure(whenSoundArrives());
    ask(CallWebRTCStatus.ANSWER);
    return time;
  },

  /** The call that was placed is answered. */
  isTalking: () => sound,

  async hangUp() {
    ask(CallWebRTCStatus.TERMINATE);
    store.dispatch(removeCallRecord({ propCallIdWebRTC: getCall().ids.webRTC }));
    await when(() => getSip().statuses.statusSIP === SipStatus.IDLE);
    expectNoWait();
  },
};

declare global {
  interface Window {
    program: typeof program;
  }
}
window.program = program;
