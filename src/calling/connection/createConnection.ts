import { setSipStatus } from '#core/sip/actions.ts';
import { removePushStateCalls } from '#core/sip/callList.ts';
import {
  selectSipIceServers,
  selectSipStartCallData,
  selectSipWssAvailableUrl,
} from '#core/sip/connectionSelectors.ts';
import { SipStatus } from '#core/sip/connectionTypes.ts';
import { getSipInstanceId } from '#core/sip/instanceId.ts';
import { redactCallSecrets } from '#core/sip/redactCallSecrets.ts';
import { selectActiveAndWaitingCalls, selectSipStatuses } from '#core/sip/selectors.ts';
import { SipBreadcrumb, SipCallCase } from '#core/sip/telemetryCases.ts';
import { CallOriginator } from '#core/sip/types.ts';
import { RequestStatus } from '#core/store/requestStatus.ts';
import { showErrorToast } from '#ui/toast/toastNotifications.ts';
import type { CallingContext } from '../callingContext.ts';
import { getErrorMessage, reportFailure } from '../reportFailure.ts';
import { showCallToast } from '../showCallToast.ts';
import type { UserAgent, UserAgentHandlers } from '../sip/types.ts';
import { createInviteWait } from './inviteWait.ts';
import { placeCall } from './placeCall.ts';
import { createSipDisconnect } from './sipDisconnect.ts';
import { buildUserAgentConfiguration, selectStartedCall } from './startedCall.ts';
import { createUserAgentEventHandlers } from './userAgentEvents.ts';
import { createWssFailover } from './wssFailover.ts';

/** The SIP library is large, so it is loaded only when a call needs it. */
const loadSip = () => import('../sip/createUserAgent.ts');

const ALLOWED_STARTS = 2;

type Options = {
  onNewSession: UserAgentHandlers['onNewSession'];
  isCallArriving: () => boolean;
  /** The sessions have ended with the connection. */
  onDisconnected: () => void;
};

/** The connection to the SIP servers. It stands only while a call is set up or runs. */
export function createConnection(context: CallingContext, { onNewSession, isCallArriving, onDisconnected }: Options) {
  const { dispatch, getState, sentryService, telemetry } = context;
  let userAgent: UserAgent | undefined;
  let startedCall = selectStartedCall(getState());
  /** The servers that were tried during this call's set-up, with one entry for each attempt. */
  let startedUrls: string[] = [];
  /** The user agent whose placed call still waits for the microphone. */
  let placingAgent: UserAgent | undefined;

  const getStatuses = () => selectSipStatuses(getState());
  const isSetUp = () => getStatuses().statusInitializeCall === RequestStatus.SUCCEEDED;
  const setStatus = (status: SipStatus) => dispatch(setSipStatus(status));

  function connectCall() {
    if (!isSetUp()) {
      startedUrls = [];
      return;
    }
    const { statusSIP } = getStatuses();
    const isFree = !userAgent && (statusSIP === SipStatus.IDLE || statusSIP === SipStatus.DISCONNECTED);
    const call = selectStartedCall(getState());
    if (!isFree || !call.transactionId || !getSipInstanceId()) return;

    startedCall = call;
    const url = selectSipWssAvailableUrl(getState()).dataSIPWssAvailableUrlOrEmpty;
    // A server that closes each connection would keep the call waiting for ever.
    if (startedUrls.filter((startedUrl) => startedUrl === url).length === ALLOWED_STARTS) {
      setStatus(SipStatus.TRY_ANOTHER_WSS);
      return;
    }
    startedUrls.push(url);
    void startUserAgent();
  }

  async function startUserAgent() {
    setStatus(SipStatus.LOADING);
    try {
      const { createUserAgent } = await loadSip();
      if (userAgent || getStatuses().statusSIP !== SipStatus.LOADING) return;
      const configuration = buildUserAgentConfiguration(getState());
      sentryService.addBreadcrumb({
        message: SipBreadcrumb.CREATING_USER_AGENT,
        data: redactCallSecrets(configuration),
      });
      userAgent = createUserAgent(configuration, {
        ...createUserAgentEventHandlers(context, startedCall),
        onNewSession,
      });
      userAgent.start();
    } catch (error) {
      setStatus(SipStatus.FAILED);
      const title = 'USER AGENT CREATION IS FAILED!';
      reportFailure(context, { scope: SipCallCase.SIP_CONNECT, title, error, ...startedCall });
      if (startedCall.originator === CallOriginator.LOCAL) showCallToast(showErrorToast, 'UserAgentCreationFailure');
    }
  }

  function sendInvite() {
    const { dataSIPStartCall: call } = selectSipStartCallData(getState());
    const isReady =
      getStatuses().statusSIP === SipStatus.REGISTERED &&
      isSetUp() &&
      selectSipIceServers(getState()).dataSIPIceServers.length > 0 &&
      call.outgoingPhoneNumberLocal &&
      call.outgoingPhoneNumberRemote &&
      call.outgoingTransactionID &&
      call.outgoingCategoryID;
    if (!userAgent || !isReady) return;
    const caller = userAgent;
    placingAgent = caller;
    void placeCall(context, caller, () => caller === userAgent).finally(() => {
      if (placingAgent === caller) placingAgent = undefined;
    });
  }

  /** Calls that run keep the registration; without any, it is left to end. */
  function renewRegistration() {
    const isInCall = selectActiveAndWaitingCalls(getState()).dataSIPCallsByActiveAndWaiting.length > 0;
    if (!userAgent || getStatuses().statusSIP !== SipStatus.TIMEOUT || !isInCall) return;
    try {
      userAgent.register();
      if (userAgent.isRegistered()) setStatus(SipStatus.REGISTERED);
    } catch (error) {
      setStatus(SipStatus.FAILED);
      telemetry.sipSendErrorToSentry({
        scope: SipCallCase.SIP_CONNECTED,
        error: new Error(`USER AGENT RE-REGISTRATION IS FAILED! "${getErrorMessage(error)}"`),
      });
    }
  }

  function sipStop() {
    sentryService.log({ level: 'debug', message: 'sipStop' });
    if (userAgent) userAgent.stop();
    else setStatus(SipStatus.IDLE);
  }

  function forgetUserAgent() {
    // An agent that is not disposed could reconnect by itself, and take calls that nobody sees.
    userAgent?.dispose();
    userAgent = undefined;
    onDisconnected();
    setStatus(SipStatus.IDLE);
  }

  /** A call without a session can no longer connect, unless its set-up still runs and brings a new user agent. */
  function recoverFromDisconnection() {
    const wasPlacing = userAgent !== undefined && placingAgent === userAgent;
    forgetUserAgent();
    if (isSetUp() || getStatuses().statusInitializeCall === RequestStatus.LOADING) return;
    dispatch(removePushStateCalls());
    if (wasPlacing) showCallToast(showErrorToast, 'MakeOutgoingCallFailure');
  }

  const sipDisconnect = createSipDisconnect(context, { sipStop, isCallArriving });
  const tryNextServer = createWssFailover(context, { sipStop, getCall: () => startedCall });
  const waitForInvites = createInviteWait(context);

  return {
    /** To be called after each change of the store. */
    update() {
      // The library loads while the service prepares the call. A failure shows when it is needed.
      if (getStatuses().statusInitializeCall === RequestStatus.LOADING) loadSip().catch(() => {});
      connectCall();
      sendInvite();
      renewRegistration();
      if (getStatuses().statusSIP === SipStatus.DISCONNECTED) recoverFromDisconnection();
      waitForInvites();
      sipDisconnect();
      tryNextServer();
    },

    /** Ends all calls at once. */
    close() {
      if (getStatuses().statusSIP === SipStatus.IDLE && !userAgent) return;
      forgetUserAgent();
      waitForInvites();
    },
  };
}
