import { packageVersion } from '../constants/version.ts';
import { GUIDANCE_SETTINGS } from '../settings.ts';

/** What the guides' script offers once it has loaded. */
type GuidanceSdk = {
  identify: (userId: string, properties: object) => void;
  reload: () => void;
  track: (event: string, properties: object) => void;
};

declare global {
  var userpilot: GuidanceSdk | undefined;
  var userpilotSettings: { token: string } | undefined;
}

const UserpilotPlatform = { DESKTOP: 'desktop', WEB: 'web' } as const;

export const UserpilotEvent = {
  HD_CALLS_TOGGLED: 'hd_calls_toggled',
  SIP_WSS_FAILOVER_CONNECTED: 'sip_wss_failover_connected',
  SIP_INCOMING_CALL_NOT_SHOWN: 'sip_incoming_call_not_shown',
  DESKTOP_APP_ACTIVE: 'desktop_app_active',
} as const;
export type UserpilotEvent = (typeof UserpilotEvent)[keyof typeof UserpilotEvent];

export const IS_USER_GUIDANCE_ENABLED = GUIDANCE_SETTINGS.SCRIPT_URL !== '';

function loadSdk(): Promise<void> {
  if (globalThis.userpilot || !IS_USER_GUIDANCE_ENABLED) return Promise.resolve();
  return new Promise((resolve, reject) => {
    globalThis.userpilotSettings = { token: GUIDANCE_SETTINGS.TOKEN };
    const script = document.createElement('script');
    script.src = GUIDANCE_SETTINGS.SCRIPT_URL;
    script.integrity = GUIDANCE_SETTINGS.SCRIPT_INTEGRITY;
    script.crossOrigin = 'anonymous';
    script.defer = true;
    script.onload = () => resolve();
    script.onerror = () => reject(new Error('Failed to load Userpilot SDK'));
    document.head.append(script);
  });
}

/** The guides shown inside the program. Until their script has loaded, every call but `init` does nothing. */
export const userpilotClient = {
  initPromise: undefined as Promise<void> | undefined,

  get isAvailable(): boolean {
    return globalThis.userpilot !== undefined;
  },

  /** Loads the guides once; after a failure the next call tries again. */
  init(): Promise<void> {
    userpilotClient.initPromise ??= loadSdk().catch((error: unknown) => {
      userpilotClient.initPromise = undefined;
      throw error;
    });
    return userpilotClient.initPromise;
  },

  identifyUser(userId: string, properties: object): void {
    globalThis.userpilot?.identify(userId, properties);
  },

  /** To be called when another page is shown. */
  reload(): void {
    globalThis.userpilot?.reload();
  },

  track(event: UserpilotEvent, properties: object = {}): void {
    try {
      globalThis.userpilot?.track(event, { ...properties, platform: UserpilotPlatform.DESKTOP });
    } catch {
      // A failure to track an event must not disturb the call that caused it.
    }
  },
};

const getHostPlatform = () => globalThis.desktopBridge?.platform;

export const getUserpilotAppProperties = () => ({ app_version: packageVersion, os: getHostPlatform() });

export const getUserpilotDesktopProperties = () => ({
  uses_desktop_app: true,
  desktop_app_version: packageVersion,
  desktop_os: getHostPlatform(),
  desktop_last_seen_at: new Date().toISOString(),
});
