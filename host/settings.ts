import { join } from 'node:path';

declare global {
  interface ImportMetaEnv {
    readonly VITE_DESKTOP_APP_ID?: string;
    readonly VITE_UPDATE_FEED_URL?: string;
    readonly VITE_UPDATE_PUBLISHER_NAME?: string;
    readonly VITE_PAYMENT_RETURN_ORIGIN?: string;
    readonly VITE_WEB_APP_URL?: string;
    readonly VITE_WEBSITE_URL?: string;
  }
}

const env = import.meta.env;

export const PRODUCT_NAME = 'Zelvo Zivoduzu';
export const COMPANY_NAME = 'Zelvo Telecom';
export const EDITION = 'b2b';
export const APP_ID = `${env.VITE_DESKTOP_APP_ID || 'com.zelvo.zivoduzu'}.${EDITION}`;

export const SCHEME = 'zelvo';
export const START_URL = `${SCHEME}://app/`;

/** Error reports and updates are off while their address is empty. */
export const ERROR_REPORTER_ENDPOINT = env.VITE_ERROR_REPORTER_ENDPOINT || '';
export const UPDATE_FEED_URL = env.VITE_UPDATE_FEED_URL || '';
/** The name in the certificate that signs the Windows program. */
export const UPDATE_PUBLISHER_NAME = env.VITE_UPDATE_PUBLISHER_NAME || '';
/** Where the card provider sends the card holder back to, if that is not the program's own origin. */
export const PAYMENT_RETURN_ORIGIN = env.VITE_PAYMENT_RETURN_ORIGIN || '';
export const WEB_APP_URL = env.VITE_WEB_APP_URL || 'https://business.zelvo.example';
export const WEBSITE_URL = env.VITE_WEBSITE_URL || 'https://zelvo.example';

// The sources and the built host lie in sibling folders, so each of these is right from both.
export const BUILD_FOLDER = join(import.meta.dirname, '..', 'build');
export const BRIDGE_SCRIPT = join(import.meta.dirname, '..', 'dist-host', 'preload.cjs');
export const UPDATE_CONFIG_FILE = join(import.meta.dirname, '..', 'dist-host', 'app-update.yml');
export const ICON_FOLDER = join(import.meta.dirname, '..', 'host', 'images', EDITION);
