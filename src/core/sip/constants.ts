import { CALLING_SETTINGS } from '../settings.ts';

export const SIP_CONSTANTS = {
  CONFIGURATIONS: {
    REQUEST: {
      HEADER_TRANSACTION_ID_KEY: 'X-zelvo-uuid',
      HEADER_ZELVO_CONTACT: 'X-Zelvo-Contact',
      HEADER_CALL_ID: 'X-CallId',
      HEADER_INSTANCE_ID: 'X-InstanceId',
    },
    AUDIO_MANAGEMENT: {
      ELEMENT_WRAPPER_ID: 'SIPAudioWrapper',
      /** The session id is appended to it. */
      ELEMENT_AUDIO_ID_PREFIX: 'SIPAudio-',
    },
    /** The program's version is appended to it. */
    USER_AGENT_PREFIX: 'Zelvo_SIP_WebApp_',
    MEDIA_CONSTRAINTS: { audio: true, video: false },
    /** For a user who wants the sound left as the microphone takes it in. */
    MEDIA_CONSTRAINTS_ADVANCED: {
      audio: {
        echoCancellation: { exact: false, ideal: true },
        noiseSuppression: { exact: false, ideal: true },
        channelCount: { exact: 1, ideal: 2, min: 1, max: 2 },
      },
      video: false,
    },
    WSS_ALLOWED_CONNECT_ATTEMPT_COUNT: 1,
    WEBRTC_ALLOWED_SESSIONS_LIMIT: 2,
    WEBRTC_ACTIVE_OUTGOING_SESSION_LIMIT: 1,
    REGISTER: true,
    USE_PRELOADED_ROUTE: true,
    STUN_SERVER_FALLBACK_URL: CALLING_SETTINGS.STUN_SERVER_URL,
    /** These four are in seconds. */
    CONNECTION_RECOVERY_MIN_INTERVAL: 4,
    CONNECTION_RECOVERY_MAX_INTERVAL: 30,
    NO_ANSWER_TIMEOUT: 60,
    REGISTER_EXPIRES: 600,
    SESSION_TIMERS: false,
    SHORT_CALL_THRESHOLD_MS: 3000,
  },
  TIMEOUTS: {
    WSS_TIMEOUT_MS: 5000,
    /** How long an announced call may keep us waiting once we are registered. */
    UNHANDLED_RTC_SESSION_MS: 10_000,
    ICE_CANDIDATE_GATHERING_MS: 5000,
    PLAY_AUDIO_CHECK_MS: 10_000,
  },
  /** The name of the browser that lacks the feature, in lower case. */
  CALL_FEATURES_BROWSER_RESTRICTIONS: { CALL_HOLD: 'firefox' },
  CALL_MOS: {
    CALCULATION_INTERVAL_MILLISECOND: 1500,
    REPORT_SEND_INTERVAL_MILLISECOND: 60_000,
    SCORE_MAX: 4.5,
  },
} as const;
