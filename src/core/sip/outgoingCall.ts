import { generateRandomId } from '../ids.ts';
import { normalizePhoneNumber } from '../phone/phoneNumbers.ts';
import { RequestStatus } from '../store/requestStatus.ts';
import type { AppThunk } from '../store/types.ts';
import { removeWhitespace } from '../text.ts';
import { removePreparingCall, replacePreparingCall, setCallInitializationStatus } from './actions.ts';
import { findCategoryId, initSipCallData, loadSipUserData, readSipServers } from './callData.ts';
import { addCallRecord } from './callList.ts';
import type { PreparedCall, SipCredentials, SipServers } from './connectionTypes.ts';
import { createCall, getRecordingStatus } from './newCall.ts';
import { reportSipError } from './telemetry.ts';
import { SipCallCase } from './telemetryCases.ts';
import {
  type CallGreeting,
  CallInitialisingStatus,
  type CallMetaData,
  CallOriginator,
  CallRingtoneStatus,
  CallWebRTCStatus,
  SipCallDirection,
} from './types.ts';

type CallToPrepare = { categoryId: string; calleeNumber: string; greetingNumber?: string };
type ReadyCall = Required<Omit<PreparedCall, 'sipConfig' | 'sipCredentials'>> & {
  sipConfig: SipServers;
  sipCredentials: SipCredentials;
};

/** Asks the service to prepare a call to this number. A failure is reported and rethrown. */
const prepareOutgoingCallData =
  ({ categoryId, calleeNumber, greetingNumber }: CallToPrepare): AppThunk<Promise<ReadyCall>> =>
  async (dispatch, _getState, { voipService }) => {
    try {
      const prepared = await (greetingNumber
        ? voipService.prepareOutgoingGreetingCallback({ calleeNumber, categoryId, greetingNumber })
        : voipService.prepareOutgoingCall({ calleeNumber, categoryId, isVoipCall: true }));

      if (!prepared.sipConfig || !prepared.sipCredentials) {
        throw new Error('Dev Error: (SIP Prepare) No config or credentials');
      }
      if (!prepared.calleeNumber || !prepared.categoryId || !prepared.transactionId) {
        throw new Error('Dev Error: (SIP Prepare) Something went wrong during the fetch Prepare Outgoing Call.');
      }
      return {
        calleeNumber: prepared.calleeNumber,
        categoryId: prepared.categoryId,
        transactionId: prepared.transactionId,
        callId: prepared.callId ?? '',
        recording: prepared.recording ?? false,
        sipConfig: readSipServers(prepared.sipConfig),
        sipCredentials: prepared.sipCredentials,
      };
    } catch (error) {
      dispatch(
        reportSipError({
          error,
          scope: SipCallCase.SIP_PREPARE_OUTGOING_CALL,
          callOriginator: CallOriginator.LOCAL,
          errorTitle: 'Prepare outgoing call failed',
        }),
      );
      throw error;
    }
  };

type CallToStart = {
  propPhoneNumberLocal: string;
  propPhoneNumberRemote: string;
  propCategoryId?: string;
  propGreeting?: CallGreeting;
  propMetaData?: CallMetaData;
};

/** Lists the call at once, and gets it ready for the engine. A failure reaches the caller, who tells the user. */
export const startOutgoingCall =
  (call: CallToStart): AppThunk<Promise<void>> =>
  async (dispatch) => {
    dispatch(setCallInitializationStatus(RequestStatus.LOADING));
    const initialisingId = generateRandomId();
    try {
      await dispatch(connectOutgoingCall(initialisingId, call));
      dispatch(setCallInitializationStatus(RequestStatus.SUCCEEDED));
    } catch (error) {
      dispatch(removePreparingCall(initialisingId));
      dispatch(setCallInitializationStatus(RequestStatus.FAILED));
      throw error;
    }
  };

const connectOutgoingCall =
  (initialisingId: string, call: CallToStart): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const phoneNumberLocal = normalizePhoneNumber(call.propPhoneNumberLocal);
    const phoneNumberRemote = removeWhitespace(call.propPhoneNumberRemote);
    const chosenCategoryId = call.propCategoryId || findCategoryId(getState(), phoneNumberLocal);
    const greeting = call.propGreeting?.greetingNumber
      ? { ...call.propGreeting, greetingNumber: `+${normalizePhoneNumber(call.propGreeting.greetingNumber)}` }
      : undefined;
    const common = { originator: CallOriginator.LOCAL, greeting, metaData: call.propMetaData };

    dispatch(
      addCallRecord(
        createCall({
          ...common,
          ids: { initialising: initialisingId, categoryLocal: chosenCategoryId },
          statuses: { callInitialising: CallInitialisingStatus.INITIALISING, ringtone: CallRingtoneStatus.MUTE },
          phoneNumbers: { local: phoneNumberLocal, remote: phoneNumberRemote },
          callCreated: 0,
        }),
      ),
    );
    await dispatch(
      loadSipUserData({
        propPhoneNumberLocal: phoneNumberLocal,
        propPhoneNumberRemote: phoneNumberRemote,
        propOriginator: CallOriginator.LOCAL,
        propCategoryId: chosenCategoryId,
      }),
    );
    const prepared = await dispatch(
      prepareOutgoingCallData({
        categoryId: chosenCategoryId,
        calleeNumber: phoneNumberRemote,
        greetingNumber: greeting?.greetingNumber,
      }),
    );
    dispatch(
      initSipCallData({
        direction: SipCallDirection.OUTGOING,
        phoneNumberLocal,
        phoneNumberRemote: prepared.calleeNumber,
        transactionId: prepared.transactionId,
        callIdentifier: prepared.callId,
        categoryId: prepared.categoryId,
        sipConfig: prepared.sipConfig,
        sipCredentials: prepared.sipCredentials,
      }),
    );
    const outgoingCall = createCall({
      ...common,
      ids: {
        callIdentifier: prepared.callId,
        categoryLocal: greeting ? chosenCategoryId : prepared.categoryId,
        transaction: prepared.transactionId,
      },
      statuses: {
        webRTC: CallWebRTCStatus.PUSH_OUTGOING,
        ringtone: CallRingtoneStatus.MUTE,
        callRecording: getRecordingStatus(prepared.recording),
      },
      phoneNumbers: { local: phoneNumberLocal, remote: prepared.calleeNumber },
      callCreated: Date.now(),
    });
    dispatch(replacePreparingCall(initialisingId, outgoingCall));
  };
