import { getBrowserName } from '../interface/browser.ts';
import { SIP_CONSTANTS } from './constants.ts';
import { CallWebRTCStatus, type SipCall } from './types.ts';

/** Whether the two numbers are in a call already, whoever called whom. */
export const checkCallDuplication = ({
  sipDataCalls,
  phoneNumberLocal,
  phoneNumberRemote,
}: {
  sipDataCalls: readonly SipCall[];
  phoneNumberLocal: string;
  phoneNumberRemote: string;
}) => ({
  hasDuplication: sipDataCalls.some(
    ({ phoneNumbers: { local, remote }, statuses }) =>
      statuses.webRTC !== CallWebRTCStatus.TERMINATED &&
      ((local === phoneNumberLocal && remote === phoneNumberRemote) ||
        (local === phoneNumberRemote && remote === phoneNumberLocal)),
  ),
});

/** One key of the dial pad. */
export const validateDtmfValue = (value: unknown) => ({
  isDTMFValueValid: (typeof value === 'string' || typeof value === 'number') && String(value).trim().length === 1,
});

/** The call cannot send keys; nothing went wrong. */
export const detectDtmfNotSupported = (error: unknown) => ({
  isDTMFNotSupported: error instanceof Error && error.message.includes('canInsertDTMF'),
});

const { CALL_FEATURES_BROWSER_RESTRICTIONS } = SIP_CONSTANTS;

export const isCallFeatureRestrictedInBrowser = (feature: keyof typeof CALL_FEATURES_BROWSER_RESTRICTIONS): boolean =>
  CALL_FEATURES_BROWSER_RESTRICTIONS[feature] === getBrowserName().toLowerCase();
