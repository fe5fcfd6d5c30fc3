import { isCallFeatureRestrictedInBrowser } from '#core/sip/callChecks.ts';
import { SIP_CONSTANTS } from '#core/sip/constants.ts';

/** Without a way to put calls on hold, one call is all there can be. */
export const checkWebRTCSessionsLimit = ({ countActiveSessions }: { countActiveSessions: number }) => ({
  isMaximumAllowedWebRTCSessions:
    countActiveSessions >= SIP_CONSTANTS.CONFIGURATIONS.WEBRTC_ALLOWED_SESSIONS_LIMIT ||
    (countActiveSessions > 0 && isCallFeatureRestrictedInBrowser('CALL_HOLD')),
});
