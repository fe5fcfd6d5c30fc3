import type { Language } from './intl.ts';

/**
 * What differs from one deployment to the next. Each value is read from the environment of the build
 * (`VITE_API_ORIGIN=https://api.example.com npm start`, or an `.env` file); without any, the program talks to the
 * local service. An outside service whose key or address is empty stays off.
 */

declare global {
  interface ViteTypeOptions {
    strictImportMetaEnv: unknown;
  }
  interface ImportMetaEnv
    extends Partial<
      Record<
        | 'VITE_LOCAL_SERVICE_ORIGIN'
        | 'VITE_API_ORIGIN'
        | 'VITE_CALL_RECORDING_ORIGIN'
        | 'VITE_GEO_IP_ORIGIN'
        | 'VITE_PUSH_ORIGIN'
        | 'VITE_PUSH_SUBSCRIBE_KEY'
        | 'VITE_SIP_SOCKET_SCHEME'
        | 'VITE_STUN_SERVER_URL'
        | 'VITE_CAPTCHA_SCRIPT_URL'
        | 'VITE_CAPTCHA_SITE_KEY'
        | 'VITE_SITE_TAG_SCRIPT_URL'
        | 'VITE_SITE_TAG_MEASUREMENT_ID'
        | 'VITE_TAG_MANAGER_SCRIPT_URL'
        | 'VITE_TAG_MANAGER_CONTAINER_ID'
        | 'VITE_GUIDANCE_SCRIPT_URL'
        | 'VITE_GUIDANCE_SCRIPT_INTEGRITY'
        | 'VITE_GUIDANCE_TOKEN'
        | 'VITE_ERROR_REPORTER_ENDPOINT'
        | 'VITE_ERROR_REPORTER_APPLICATION_KEY'
        | 'VITE_ERROR_REPORTER_LOGS_FLAG_URL'
        | 'VITE_CARD_PAYMENT_SCRIPT_URL'
        | 'VITE_CARD_PAYMENT_TOKEN_ORIGIN'
        | 'VITE_CARD_PAYMENT_ENVIRONMENT'
        | 'VITE_WALLET_SCRIPT_URL'
        | 'VITE_WALLET_MERCHANT_ID'
        | 'VITE_WALLET_GATEWAY'
        | 'VITE_CONSUMER_APP_URL'
        | 'VITE_SUBSCRIPTION_SITE_URL'
        | 'VITE_BROWSER_EXTENSION_URL'
        | 'VITE_MOBILE_APP_URL'
        | 'VITE_HELP_CENTER_URL'
        | 'VITE_LEGAL_URL'
        | 'VITE_SUPPORT_EMAIL'
        | 'VITE_SERVICE_LINE_NAME'
        | 'VITE_SERVICE_LINE_NUMBERS'
        | 'VITE_FIRST_ASSISTANT_NAME'
        | 'VITE_FIRST_ASSISTANT_NUMBERS'
        | 'VITE_SECOND_ASSISTANT_NAME'
        | 'VITE_SECOND_ASSISTANT_NUMBERS',
        string
      >
    > {}
}

const env = import.meta.env;

const LOCAL_SERVICE_ORIGIN = env.VITE_LOCAL_SERVICE_ORIGIN || 'http://127.0.0.1:4780';

/** This program is the edition for businesses; it counts as long as no user is known. */
export const isProjectB2B: boolean = true;

/** The service's HTTP API, without a slash at the end. */
export const API_BASE_URL = env.VITE_API_ORIGIN || LOCAL_SERVICE_ORIGIN;

/** The one host that gets the access token with a request for a call recording. */
export const CALL_RECORDING_ORIGIN = env.VITE_CALL_RECORDING_ORIGIN || API_BASE_URL;

export const GEO_IP_ORIGIN = env.VITE_GEO_IP_ORIGIN || API_BASE_URL;

export const PUSH_SETTINGS = {
  ORIGIN: env.VITE_PUSH_ORIGIN || API_BASE_URL,
  SUBSCRIBE_KEY: env.VITE_PUSH_SUBSCRIBE_KEY || 'local',
};

export const CALLING_SETTINGS = {
  /** The local service is reached without leaving this machine, so it needs no certificate. */
  SOCKET_SCHEME: env.VITE_SIP_SOCKET_SCHEME || (API_BASE_URL === LOCAL_SERVICE_ORIGIN ? 'ws' : 'wss'),
  /** For calls whose servers come without an address. */
  STUN_SERVER_URL: env.VITE_STUN_SERVER_URL || 'stun:stun.zelvo.example:3478',
};

/** The check at the login that a person is there. */
export const CAPTCHA_CONSTANTS = {
  SCRIPT_URL: env.VITE_CAPTCHA_SCRIPT_URL || '',
  GOOGLE_RECAPTCHA_SITE_KEY: env.VITE_CAPTCHA_SITE_KEY || '',
};

export const ANALYTICS_SETTINGS = {
  SITE_TAG_SCRIPT_URL: env.VITE_SITE_TAG_SCRIPT_URL || '',
  MEASUREMENT_ID: env.VITE_SITE_TAG_MEASUREMENT_ID || '',
  TAG_MANAGER_SCRIPT_URL: env.VITE_TAG_MANAGER_SCRIPT_URL || '',
  CONTAINER_ID: env.VITE_TAG_MANAGER_CONTAINER_ID || '',
};

/** The guides shown inside the program; the integrity digest pins the version of the script. */
export const GUIDANCE_SETTINGS = {
  SCRIPT_URL: env.VITE_GUIDANCE_SCRIPT_URL || '',
  SCRIPT_INTEGRITY: env.VITE_GUIDANCE_SCRIPT_INTEGRITY || '',
  TOKEN: env.VITE_GUIDANCE_TOKEN || '',
};

export const ERROR_REPORTER_SETTINGS = {
  ENDPOINT: env.VITE_ERROR_REPORTER_ENDPOINT || '',
  /** The build stamps it into our modules, which tells their stack frames from those of foreign scripts. */
  APPLICATION_KEY: env.VITE_ERROR_REPORTER_APPLICATION_KEY || 'zelvo-zivoduzu',
  /** A JSON file `{"areLogsEnabled": true}`, by which logs are switched on for everyone without a release. */
  LOGS_FLAG_URL: env.VITE_ERROR_REPORTER_LOGS_FLAG_URL || '',
};

/** The local service also plays the card provider and the wallet, but never for another API. */
const atLocalService = (path: string) => (API_BASE_URL === LOCAL_SERVICE_ORIGIN ? LOCAL_SERVICE_ORIGIN + path : '');

/** Paying by card, and by the wallet that stands beside it. */
export const PAYMENT_SETTINGS = {
  CARD_SCRIPT_URL: env.VITE_CARD_PAYMENT_SCRIPT_URL || atLocalService('/card-provider/cards.js'),
  CARD_TOKEN_ORIGIN: env.VITE_CARD_PAYMENT_TOKEN_ORIGIN || atLocalService(''),
  CARD_ENVIRONMENT: env.VITE_CARD_PAYMENT_ENVIRONMENT || 'production',
  WALLET_SCRIPT_URL: env.VITE_WALLET_SCRIPT_URL || atLocalService('/card-provider/wallet.js'),
  WALLET_MERCHANT_ID: env.VITE_WALLET_MERCHANT_ID || '',
  WALLET_GATEWAY: env.VITE_WALLET_GATEWAY || '',
};

/** Pages outside the program. */
export const EXTERNAL_URLS = {
  APP_B2C: env.VITE_CONSUMER_APP_URL || 'https://app.zelvo.example',
  WEBSITE_DEZ: env.VITE_SUBSCRIPTION_SITE_URL || 'https://zelvo.example',
  CHROME_EXT_STORE_URL: env.VITE_BROWSER_EXTENSION_URL || 'https://zelvo.example/click-to-call',
};

type AddressTable = Record<Language, Record<'B2B' | 'B2C', string>>;

/** One address for each language and edition, from a text such as `https://help.example.com/{language}/{edition}`. */
function fillAddresses(template: string): AddressTable {
  const fill = (language: string, edition: string) =>
    template.replace('{language}', language).replace('{edition}', edition);
  return {
    EN: { B2B: fill('en', 'b2b'), B2C: fill('en', 'b2c') },
    FR: { B2B: fill('fr', 'b2b'), B2C: fill('fr', 'b2c') },
  };
}

export const MOBILE_APP_URLS = fillAddresses(
  env.VITE_MOBILE_APP_URL || 'https://zelvo.example/mobile-app/{language}/{edition}',
);

export const HELP_CENTER_URLS = fillAddresses(
  env.VITE_HELP_CENTER_URL || 'https://help.zelvo.example/{language}/{edition}',
);

const LEGAL_URL = env.VITE_LEGAL_URL || 'https://zelvo.example/legal/{language}/{edition}/{document}';

/** The legal texts; the terms of sale exist in French only. */
export const LEGAL_URLS: { TERMS: AddressTable; PRIVACY: AddressTable; SALES_TERMS: Partial<AddressTable> } = {
  TERMS: fillAddresses(LEGAL_URL.replace('{document}', 'terms')),
  PRIVACY: fillAddresses(LEGAL_URL.replace('{document}', 'privacy')),
  SALES_TERMS: { FR: fillAddresses(LEGAL_URL.replace('{document}', 'sales-terms')).FR },
};

export const SUPPORT_EMAIL = env.VITE_SUPPORT_EMAIL || 'support@zelvo.example';

const serviceContact = (displayName: string, phoneNumbers: string) => ({
  DISPLAY_NAME: displayName,
  PHONE_NUMBERS: phoneNumbers.split(','),
});

/** The service's own numbers, country code first and digits only; calls show the name in their place. */
export const SERVICE_CONTACTS = [
  serviceContact(env.VITE_SERVICE_LINE_NAME || 'Zelvo', env.VITE_SERVICE_LINE_NUMBERS || '33199000001,33199000002'),
  serviceContact(env.VITE_FIRST_ASSISTANT_NAME || 'Zelvo Assistant', env.VITE_FIRST_ASSISTANT_NUMBERS || '33199000003'),
  serviceContact(
    env.VITE_SECOND_ASSISTANT_NAME || 'Zelvo Voicemail',
    env.VITE_SECOND_ASSISTANT_NUMBERS || '33199000004',
  ),
];
