/**
 * The policy of the built page: scripts come only from the program's own files, from the origins of the settings whose
 * names end in `_SCRIPT_URL`, and from `VITE_FURTHER_SCRIPT_ORIGINS`. Requests, media and frames are not restricted,
 * because the service names their addresses at run time.
 */
export function formatContentSecurityPolicy(/** @type {Record<string, string | undefined>} */ settings) {
  const addresses = [
    ...Object.entries(settings).map(([name, value = '']) => (name.endsWith('_SCRIPT_URL') ? value : '')),
    ...(settings.VITE_FURTHER_SCRIPT_ORIGINS ?? '').split(/[\s,]+/),
    findLocalPaymentOrigin(settings),
  ];
  const origins = new Set(addresses.filter(Boolean).map(readOrigin));
  return `script-src ${["'self'", "'wasm-unsafe-eval'", ...origins].join(' ')}; object-src 'none'; base-uri 'none'`;
}

/** With the local service as the API, a payment script without a setting comes from there (`src/core/settings.ts`). */
function findLocalPaymentOrigin(/** @type {Record<string, string | undefined>} */ settings) {
  const local = settings.VITE_LOCAL_SERVICE_ORIGIN || 'http://127.0.0.1:4780';
  const hasBothScripts = settings.VITE_CARD_PAYMENT_SCRIPT_URL && settings.VITE_WALLET_SCRIPT_URL;
  return (settings.VITE_API_ORIGIN || local) === local && !hasBothScripts ? local : '';
}

function readOrigin(/** @type {string} */ address) {
  if (/^https?:\/\/[\w.-]+(:\d+)?([/?]|$)/.test(address)) return new URL(address).origin;
  throw new Error(`The settings name "${address}" for scripts, which is not a full web address without wildcards.`);
}

/**
 * Only the build gets the policy: hot reload needs inline scripts.
 * @returns {import('vite').Plugin}
 */
export function contentSecurityPolicy() {
  let content = '';
  return {
    name: 'content-security-policy',
    apply: 'build',
    configResolved({ env }) {
      content = formatContentSecurityPolicy(env);
    },
    transformIndexHtml: () => [
      { tag: 'meta', attrs: { 'http-equiv': 'Content-Security-Policy', content }, injectTo: 'head-prepend' },
    ],
  };
}
