import { getCategoryPhoneNumber } from '../categories/availability.ts';
import { selectCategories } from '../categories/selectors.ts';
import type { Category } from '../categories/types.ts';
import { API_ERROR_CODES } from '../http/errorCodes.ts';
import { normalizePhoneNumber } from '../phone/phoneNumbers.ts';
import { asId, fieldOf } from '../readers.ts';
import type { RootState } from '../store/rootReducer.ts';
import type { ServiceRegistry } from '../store/serviceRegistry.ts';
import type { AppThunk } from '../store/types.ts';
import { selectUserId } from '../user/selectors.ts';
import { setIncomingStartCallData, setOutgoingStartCallData, setSipConfig, setSipConnectData } from './actions.ts';
import { selectSipConnectData } from './connectionSelectors.ts';
import type { IceServer, ServiceSipConfig, SipCredentials, SipServers } from './connectionTypes.ts';
import { SIP_CONSTANTS } from './constants.ts';
import { reportSipError } from './telemetry.ts';
import { SipCallCase } from './telemetryCases.ts';
import { CallOriginator, SipCallDirection } from './types.ts';
import { orderWssRecords, storeWssRecords } from './wssServers.ts';

/* What the engine needs to connect one call, whoever starts it. */

/** Converts the service's description of a call's servers to our own type. */
export const readSipServers = ({ domain, techDomain, wss, iceServers }: ServiceSipConfig = {}): SipServers => ({
  sipDomain: domain ?? '',
  sipTechDomain: techDomain ?? '',
  wssSrvRecord: wss ?? [],
  iceServers: iceServers ?? [],
});

/** Numbers come with and without their "+". */
export function findCategoryId(state: RootState, phoneNumber: string): string {
  const wanted = normalizePhoneNumber(phoneNumber);
  const isWanted = (category: Category) => normalizePhoneNumber(getCategoryPhoneNumber(category)) === wanted;
  return selectCategories(state).find(isWanted)?.id ?? '';
}

/** Many filters block the look-up. No call should fail for that: its messages come over an open socket all the same. */
const UNKNOWN_IP_ADDRESS = '0.0.0.0';

const fetchIpAddress = ({ fetchUserGeoLocation }: ServiceRegistry['userService']): Promise<string> =>
  fetchUserGeoLocation().then(
    (location) => fieldOf('ip', asId)(location) || UNKNOWN_IP_ADDRESS,
    () => UNKNOWN_IP_ADDRESS,
  );

type CallParties = {
  propPhoneNumberLocal: string;
  propPhoneNumberRemote: string;
  propOriginator: CallOriginator;
  propCategoryId: string;
  /** Is asked after the lookup. For a call that was cancelled meanwhile nothing is stored, and nothing fails. */
  isCancelled?: () => boolean;
};

/** Loads the values from which the user's SIP addresses are built. A failure is reported and rethrown. */
export const loadSipUserData =
  ({
    propPhoneNumberLocal,
    propPhoneNumberRemote,
    propOriginator,
    propCategoryId,
    isCancelled,
  }: CallParties): AppThunk<Promise<void>> =>
  async (dispatch, getState, { userService }) => {
    try {
      const state = getState();
      const idUser = selectUserId(state);
      // A caller can withhold their number.
      const lacksCallee = propOriginator === CallOriginator.LOCAL && !propPhoneNumberRemote;
      if (!idUser || !propPhoneNumberLocal || lacksCallee || !propCategoryId) {
        throw new Error('Dev Error: (SIP User Data) The user id, a phone number or the category id is missing');
      }
      const { ipAddress } = selectSipConnectData(state).dataSIPConnect;
      const connectData = {
        idUser,
        idCategory: propCategoryId,
        ipAddress: ipAddress || (await fetchIpAddress(userService)),
      };
      if (isCancelled?.()) return;
      // The lookup asks another service, so it does not end with the session as our own requests do.
      if (selectUserId(getState()) !== idUser) throw { code: API_ERROR_CODES.GENERAL.REQUEST_ABORTED };

      dispatch(setSipConnectData(connectData));
    } catch (error) {
      if (isCancelled?.()) return;
      dispatch(
        reportSipError({
          error,
          scope: SipCallCase.SIP_INIT_USER_DATA,
          callOriginator: propOriginator,
          errorTitle: 'Failed to obtain user data',
        }),
      );
      throw error;
    }
  };

const initWssRecords =
  ({ wssSrvRecord, iceServers }: Pick<SipServers, 'wssSrvRecord' | 'iceServers'>): AppThunk =>
  (dispatch) => {
    if (wssSrvRecord.length === 0) throw new Error('Dev Error: No available WSS srv records');
    if (iceServers.length === 0) throw new Error('Dev Error: No available ICE servers');
    dispatch(storeWssRecords(orderWssRecords(wssSrvRecord)));
  };

function keepUsableIceServers(iceServers: IceServer[]): IceServer[] {
  const usable = iceServers.filter(({ urls }) => urls?.length > 0);
  return usable.length > 0 ? usable : [{ urls: [SIP_CONSTANTS.CONFIGURATIONS.STUN_SERVER_FALLBACK_URL] }];
}

type CallData = {
  direction: SipCallDirection;
  phoneNumberLocal: string;
  phoneNumberRemote: string;
  transactionId: string;
  callIdentifier: string;
  categoryId: string;
  sipConfig: SipServers;
  sipCredentials: SipCredentials | undefined;
};

/** Stores the configuration of this call's user agent. A failure is reported and rethrown. */
export const initSipCallData =
  ({ direction, sipConfig, sipCredentials, ...call }: CallData): AppThunk =>
  (dispatch) => {
    const isIncoming = direction === SipCallDirection.INCOMING;
    try {
      const { sipUsername, sipSecret, instanceId } = sipCredentials ?? {};
      if (!sipUsername || !sipSecret || !instanceId || !sipConfig.sipDomain || !sipConfig.sipTechDomain) {
        throw new Error('Dev Error: (SIP Config) Some data is missing');
      }
      dispatch(initWssRecords(sipConfig));
      dispatch(
        isIncoming
          ? setIncomingStartCallData({
              incomingPhoneNumberLocal: call.phoneNumberLocal,
              incomingPhoneNumberRemote: call.phoneNumberRemote,
              incomingTransactionID: call.transactionId,
              incomingCategoryID: call.categoryId,
              incomingCallIdentifier: call.callIdentifier,
              incomingInstanceId: instanceId,
            })
          : setOutgoingStartCallData({
              outgoingPhoneNumberLocal: call.phoneNumberLocal,
              outgoingPhoneNumberRemote: call.phoneNumberRemote,
              outgoingTransactionID: call.transactionId,
              outgoingCategoryID: call.categoryId,
              outgoingCallIdentifier: call.callIdentifier,
              outgoingInstanceId: instanceId,
            }),
      );
      dispatch(
        setSipConfig({ ...sipConfig, sipUsername, sipSecret, iceServers: keepUsableIceServers(sipConfig.iceServers) }),
      );
    } catch (error) {
      dispatch(
        reportSipError({
          error,
          scope: SipCallCase.SIP_INIT_CALL_DATA,
          callOriginator: isIncoming ? CallOriginator.REMOTE : CallOriginator.LOCAL,
          errorTitle: 'Call initialization data missing',
        }),
      );
      throw error;
    }
  };
