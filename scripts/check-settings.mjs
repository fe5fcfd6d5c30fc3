/** Requests add their path to it. */
const BASE_ADDRESS = {
  format: /^https?:\/\/[^\s?#]*[^\s?#/]$/i,
  expected: 'a web address without a slash at its end, such as "https://api.example.com"',
};
const WEB_ADDRESS = {
  format: /^\s*https?:\/\/[^\s/]\S*\s*$/i,
  expected: 'a whole web address, such as "https://push.example.com"',
};

/** @type {Record<string, { format: RegExp, expected: string }>} */
const FORMATS = {
  VITE_API_ORIGIN: BASE_ADDRESS,
  VITE_CALL_RECORDING_ORIGIN: WEB_ADDRESS,
  VITE_PUSH_ORIGIN: WEB_ADDRESS,
  VITE_GEO_IP_ORIGIN: BASE_ADDRESS,
  VITE_CARD_PAYMENT_TOKEN_ORIGIN: BASE_ADDRESS,
  VITE_SIP_SOCKET_SCHEME: { format: /^wss?$/, expected: '"wss" or "ws"' },
  VITE_STUN_SERVER_URL: {
    format: /^\s*stuns?:(\[[\da-f:]+\]|[^\s:/?]+)(:\d+)?\s*$/i,
    expected: 'one address such as "stun:stun.example.com:3478"',
  },
};

/**
 * Finds a mistake that nobody would notice before the program runs: with a bad address for pushes, no call rings.
 * @returns {string | undefined} what to tell whoever wrote the settings
 */
export function findSettingsMistake(/** @type {Record<string, string | undefined>} */ settings) {
  for (const [name, { format, expected }] of Object.entries(FORMATS)) {
    const value = settings[name];
    if (value && !format.test(value)) return `${name} is "${value}", but must be ${expected}.`;
  }
}

/**
 * Stops the build at such a mistake.
 * @returns {import('vite').Plugin}
 */
export const settingsCheck = () => ({
  name: 'settings-check',
  configResolved({ env }) {
    const mistake = findSettingsMistake(env);
    if (mistake) throw new Error(mistake);
  },
});
