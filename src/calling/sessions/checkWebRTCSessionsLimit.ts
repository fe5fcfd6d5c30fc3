import { isCallFeatureRestrictedInBrowser } from '#core/sip/callChecks.ts';
import { SIP_CONSTANTS } from '#core/sip/constants.ts';

/** Without the hold feature, only one call is allowed at a time. */
export const checkWebRTCSessionsLimit = ({ countActiveSessions }: { countActiveSessions: number }) => ({
  isMaximumAllowedWebRTCSessions:
    countActiveSessions >= SIP_CONSTANTS.CONFIGURATIONS.WEBRTC_ALLOWED_SESSIONS_LIMIT ||
    (countActiveSessions > 0 && isCallFeatureRestrictedInBrowser('CALL_HOLD')),
});
