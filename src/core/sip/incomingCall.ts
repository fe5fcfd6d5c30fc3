import { selectCategoriesIsLoading } from '../categories/selectors.ts';
import { handleApiError } from '../http/handleApiError.ts';
import { normalizePhoneNumber } from '../phone/phoneNumbers.ts';
import { isLoggedIn } from '../session/isLoggedIn.ts';
import { perSession } from '../sessionMemo.ts';
import { RequestStatus } from '../store/requestStatus.ts';
import type { RootState } from '../store/rootReducer.ts';
import type { AppThunk } from '../store/types.ts';
import { removeWhitespace } from '../text.ts';
import { clearIncomingStartCallData, clearStartCallData, setCallInitializationStatus } from './actions.ts';
import { findCategoryId, initSipCallData, loadSipUserData } from './callData.ts';
import {
  addCallRecord,
  endCallSetUp,
  isIncomingCallBeingSetUp,
  removeCallByIdentifier,
  removePushStateCalls,
} from './callList.ts';
import { setCallWebRtcStatus } from './callRecords.ts';
import { selectSipStartCallData } from './connectionSelectors.ts';
import type { CallReference, SipCredentials, SipServers } from './connectionTypes.ts';
import { startIncomingCallTiming } from './incomingCallTiming.ts';
import { createCall, getRecordingStatus } from './newCall.ts';
import {
  selectCanHandleIncomingCallPush,
  selectIsCallInProgress,
  selectRemoteRingingCalls,
  selectSipStatuses,
  selectUnlinkedIncomingPushCalls,
} from './selectors.ts';
import { type CallGreeting, CallOriginator, CallWebRTCStatus, SipCallDirection } from './types.ts';

type AnnouncedCall = {
  propCallIdentifier: string;
  propIdCall: string;
  propIdTransaction: string;
  propPhoneNumberLocal: string;
  propPhoneNumberRemote: string;
  /** The caller withholds their number, which may then be empty. */
  propIsCallerWithheld?: boolean;
  propIsCallRecorded: boolean;
  propSipConfig: SipServers;
  propSipCredentials: SipCredentials | undefined;
  propGreeting?: CallGreeting;
};

/** The calls that found the line taken, by their transactions. The next push that gets the line clears them. */
const getTurnedAwayCalls = perSession(() => {
  const calls = new Map<string, AnnouncedCall>();
  return () => calls;
});

/** Tells whether this call was turned away. It is asked once, when the call arrives all the same. */
export const takeTurnedAwayCall = (transactionId: string): boolean => getTurnedAwayCalls().delete(transactionId);

/** The transactions and identifiers of calls that are over. The push that announces one of them can come late or again. */
const getIdsOfCallsOver = perSession(() => {
  const ids = new Set<string>();
  return () => ids;
});

/** A connection that is still being made for a call that is over serves the next one. */
const isLineFree = (state: RootState) =>
  selectCanHandleIncomingCallPush(state).canHandleIncomingCallPubNubPush ||
  (selectSipStatuses(state).statusInitializeCall !== RequestStatus.LOADING && !selectIsCallInProgress(state));

/** While the numbers load, an unknown one may be among them. */
const isNumberLoading = (state: RootState, { propPhoneNumberLocal }: AnnouncedCall) =>
  selectCategoriesIsLoading(state) && !findCategoryId(state, propPhoneNumberLocal);

/** Gets ready for a call that is about to arrive, unless another one is just being connected. Never fails: it tells the user. */
export const startIncomingCallFromPush =
  (call: AnnouncedCall): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const state = getState();
    if ([call.propIdTransaction, call.propCallIdentifier].some((id) => getIdsOfCallsOver().has(id))) return;
    if (isLineFree(state) && !isNumberLoading(state, call)) {
      getTurnedAwayCalls().clear();
      await dispatch(setUpCall(call));
    } else if (!isIncomingCallBeingSetUp(state, call.propIdTransaction)) {
      // The push of the call that is being connected can come twice.
      getTurnedAwayCalls().set(call.propIdTransaction, call);
    }
  };

/** Gives the line to the first call that was turned away, unless another call has it. */
export const startNextCall = (): AppThunk => (dispatch, getState) => {
  const [call] = getTurnedAwayCalls().values();
  if (!call || !isLineFree(getState())) return;
  getTurnedAwayCalls().delete(call.propIdTransaction);
  void dispatch(setUpCall(call));
};

const setUpCall =
  (call: AnnouncedCall): AppThunk<Promise<void>> =>
  async (dispatch) => {
    startIncomingCallTiming(call.propIdTransaction);
    dispatch(setCallInitializationStatus(RequestStatus.LOADING));
    dispatch(clearStartCallData());
    try {
      await dispatch(connectAnnouncedCall(call));
    } catch (error) {
      dispatch(setCallInitializationStatus(RequestStatus.FAILED));
      dispatch(clearIncomingStartCallData());
      handleApiError({ error });
    }
  };

const connectAnnouncedCall =
  ({
    propCallIdentifier: callIdentifier,
    propIdCall,
    propIdTransaction: transactionId,
    propPhoneNumberLocal,
    propPhoneNumberRemote,
    propIsCallerWithheld,
    propIsCallRecorded,
    propSipConfig: sipConfig,
    propSipCredentials: sipCredentials,
    propGreeting: greeting,
  }: AnnouncedCall): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const categoryId = findCategoryId(getState(), propPhoneNumberLocal);
    const required = [callIdentifier, propIdCall, transactionId, propPhoneNumberLocal];
    if (!propIsCallerWithheld) required.push(propPhoneNumberRemote);
    if (!categoryId || !isLoggedIn() || required.includes('')) {
      throw new Error('Dev Error: (SIP Config) Some initial data is missing');
    }
    const phoneNumberLocal = normalizePhoneNumber(propPhoneNumberLocal);
    const phoneNumberRemote = removeWhitespace(propPhoneNumberRemote);
    dispatch(
      initSipCallData({
        direction: SipCallDirection.INCOMING,
        phoneNumberLocal,
        phoneNumberRemote,
        transactionId,
        callIdentifier,
        categoryId,
        sipConfig,
        sipCredentials,
      }),
    );
    dispatch(removePushStateCalls());
    const isCancelled = () => !isIncomingCallBeingSetUp(getState(), transactionId);
    await dispatch(
      loadSipUserData({
        propPhoneNumberLocal: phoneNumberLocal,
        propPhoneNumberRemote: phoneNumberRemote,
        propOriginator: CallOriginator.REMOTE,
        propCategoryId: categoryId,
        isCancelled,
      }),
    );
    // The caller has given up, and the line may belong to the next call by now.
    if (isCancelled()) return;

    dispatch(
      addCallRecord(
        createCall({
          ids: { callIdentifier, categoryLocal: categoryId, call: propIdCall, transaction: transactionId },
          statuses: { webRTC: CallWebRTCStatus.PUSH_INCOMING, callRecording: getRecordingStatus(propIsCallRecorded) },
          originator: CallOriginator.REMOTE,
          phoneNumbers: { local: propPhoneNumberLocal, remote: propPhoneNumberRemote },
          callCreated: Date.now(),
          greeting,
        }),
      ),
    );
    dispatch(setCallInitializationStatus(RequestStatus.SUCCEEDED));
  };

/**
 * For a call that is over before the user has answered it: its caller gave up, or it was answered on another device. It
 * would keep the next one from ringing.
 */
export const removeAnnouncedCall =
  ({ transactionId, callId }: CallReference): AppThunk =>
  (dispatch, getState) => {
    for (const id of [transactionId, callId]) if (id) getIdsOfCallsOver().add(id);
    const isMeant = (transaction: string, callIdentifier: string) =>
      (transaction !== '' && transaction === transactionId) || (callIdentifier !== '' && callIdentifier === callId);

    const turnedAwayCalls = getTurnedAwayCalls();
    for (const [transaction, { propCallIdentifier }] of turnedAwayCalls) {
      if (isMeant(transaction, propCallIdentifier)) turnedAwayCalls.delete(transaction);
    }
    // SIP ends a call that rings already, unless its connection has died unnoticed. It is given the time to do so: the
    // push that comes together with its cancel has no `callId`.
    const ringingCall = selectRemoteRingingCalls(getState()).find(({ ids }) => callId && ids.callIdentifier === callId);
    if (ringingCall) {
      const { webRTC: propCallIdWebRTC } = ringingCall.ids;
      dispatch(setCallWebRtcStatus({ propCallIdWebRTC, propCallStatusWebRTC: CallWebRTCStatus.TERMINATE }));
    }

    const { dataSIPCallsIncomingPushUnlinked: announcedCalls } = selectUnlinkedIncomingPushCalls(getState());
    const call = announcedCalls.find(({ ids }) => isMeant(ids.transaction, ids.callIdentifier));
    const { incomingTransactionID, incomingCallIdentifier } = selectSipStartCallData(getState()).dataSIPStartCall;
    if (call) dispatch(removeCallByIdentifier({ propCallIdentifier: call.ids.callIdentifier }));
    // A call is listed only at the end of its set-up.
    else if (isMeant(incomingTransactionID, incomingCallIdentifier)) dispatch(endCallSetUp());
    else return;
    dispatch(startNextCall());
  };
