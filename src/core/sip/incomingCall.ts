import { handleApiError } from '../http/handleApiError.ts';
import { normalizePhoneNumber } from '../phone/phoneNumbers.ts';
import { isLoggedIn } from '../session/isLoggedIn.ts';
import { RequestStatus } from '../store/requestStatus.ts';
import type { AppThunk } from '../store/types.ts';
import { removeWhitespace } from '../text.ts';
import { clearIncomingStartCallData, clearStartCallData, setCallInitializationStatus } from './actions.ts';
import { findCategoryId, initSipCallData, loadSipUserData } from './callData.ts';
import { addCallRecord, isIncomingCallBeingSetUp, removePushStateCalls } from './callList.ts';
import type { SipCredentials, SipServers } from './connectionTypes.ts';
import { startIncomingCallTiming } from './incomingCallTiming.ts';
import { createCall, getRecordingStatus } from './newCall.ts';
import { selectCanHandleIncomingCallPush } from './selectors.ts';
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

/** Gets ready for a call that is about to arrive, unless another one is just being connected. Never fails: it tells the user. */
export const startIncomingCallFromPush =
  (call: AnnouncedCall): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    if (!selectCanHandleIncomingCallPush(getState()).canHandleIncomingCallPubNubPush) return;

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
