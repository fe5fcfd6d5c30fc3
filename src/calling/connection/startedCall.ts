/*
 * Derives from the store what is needed to open a connection: the call it is made for, the contact
 * address and the configuration of the user agent. The ids of the chosen call go into the extra
 * headers of that configuration. placeCall builds its contact header with the same
 * selectContactUri, so both use one form of the address.
 */
import { IP_PATTERNS } from '#core/constants/limits.ts';
import { packageVersion } from '#core/constants/version.ts';
import {
  selectSipConfig,
  selectSipConnectData,
  selectSipStartCallData,
  selectSipWssAvailableUrl,
} from '#core/sip/connectionSelectors.ts';
import { SIP_CONSTANTS } from '#core/sip/constants.ts';
import { getSipInstanceId } from '#core/sip/instanceId.ts';
import { CallOriginator } from '#core/sip/types.ts';
import type { RootState } from '#core/store/rootReducer.ts';
import type { UserAgentConfiguration } from '../sip/types.ts';

const { REQUEST, USER_AGENT_PREFIX } = SIP_CONSTANTS.CONFIGURATIONS;

/** The call for which a connection is made. */
export type StartedCall = {
  transactionId: string;
  callIdentifier: string;
  /**
   * This id comes from the data of the call. The instanceId in the user agent configuration is
   * another value, taken from getSipInstanceId.
   */
  instanceId: string;
  originator: CallOriginator;
};

export function selectStartedCall(state: RootState): StartedCall {
  const { dataSIPStartCall: call } = selectSipStartCallData(state);
  // An outgoing transaction id wins when both kinds are present. Without one, the result is REMOTE
  // even if the incoming id is missing too, so connectCall tests transactionId before it starts.
  return call.outgoingTransactionID
    ? {
        transactionId: call.outgoingTransactionID,
        callIdentifier: call.outgoingCallIdentifier,
        instanceId: call.outgoingInstanceId,
        originator: CallOriginator.LOCAL,
      }
    : {
        transactionId: call.incomingTransactionID,
        callIdentifier: call.incomingCallIdentifier,
        instanceId: call.incomingInstanceId,
        originator: CallOriginator.REMOTE,
      };
}

/** The address at which the user is called. */
export function selectContactUri(state: RootState): string {
  const { idCategory, ipAddress } = selectSipConnectData(state).dataSIPConnect;
  // An address that is not IPv4 is put in square brackets, as a SIP URI requires for IPv6, where
  // the colons would otherwise be read as the start of a port.
  return `sip:${idCategory}@${IP_PATTERNS.IPV4.test(ipAddress) ? ipAddress : `[${ipAddress}]`};transport=ws`;
}

/**
 * The ids are not interchangeable: idUser forms the uri, idCategory the contact and the display
 * name, and sipUsername the login. All values are read once, so a change of server or call takes
 * effect with the next user agent.
 */
export function buildUserAgentConfiguration(state: RootState): UserAgentConfiguration {
  const { sipDomain, sipUsername, sipSecret } = selectSipConfig(state).dataSIPConfig;
  const { idUser, idCategory } = selectSipConnectData(state).dataSIPConnect;
  const { transactionId, callIdentifier, instanceId } = selectStartedCall(state);
  return {
    socketUrl: selectSipWssAvailableUrl(state).dataSIPWssAvailableUrlOrEmpty,
    uri: `sip:${idUser}@${sipDomain}`,
    contactUri: selectContactUri(state),
    displayName: idCategory,
    authorizationUser: sipUsername,
    password: sipSecret,
    instanceId: getSipInstanceId(),
    userAgent: `${USER_AGENT_PREFIX}${packageVersion}`,
    extraHeaders: [
      `${REQUEST.HEADER_TRANSACTION_ID_KEY}: ${transactionId}`,
      `${REQUEST.HEADER_CALL_ID}: ${callIdentifier}`,
      `${REQUEST.HEADER_INSTANCE_ID}: ${instanceId}`,
    ],
  };
}
