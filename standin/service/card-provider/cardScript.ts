/* The two functions below are sent to the browser as text, so they can use nothing else of this file. */

type ComponentOptions = { publicKey: string; locale: string; onChange: (state: { isValid: boolean }) => void };

/** Runs in the program's page. It shows the fields in a frame, and speaks with that frame over a message channel. */
function defineCardComponents() {
  // Read while the script first runs, because document.currentScript is null in later callbacks.
  // The relative name resolves against the script's own address, so /card-provider/cards.js leads
  // to /card-provider/fields.
  const address = new URL('fields', (document.currentScript as HTMLScriptElement).src);

  function createCard({ publicKey, locale, onChange }: ComponentOptions) {
    address.searchParams.set('locale', locale);
    const frame = Object.assign(document.createElement('iframe'), { title: 'Card details', src: address.href });
    frame.style.cssText = 'display: block; width: calc(100% + 8px); height: 170px; margin: 0 -4px -4px; border: 0';
    // One port stays here and the other goes to the frame, so each card has a channel of its own.
    const { port1: port, port2 } = new MessageChannel();
    // Does nothing until tokenize puts its own handler here.
    let onToken = (_token?: string) => {};
    // The key tells the two kinds of message apart. A failed request arrives as a token that is
    // undefined, and still reaches onToken.
    port.onmessage = ({ data }) => ('isValid' in data ? onChange(data) : onToken(data.token));
    // Waits for the load, since the frame's listener does not exist earlier. The message carries
    // the public key, hands over the port, and is delivered only if the frame has the expected
    // origin.
    frame.onload = () => frame.contentWindow?.postMessage(publicKey, address.origin, [port2]);
    return {
      isAvailable: async () => true,
      mount: (container: HTMLElement) => container.append(frame),
      unmount() {
        frame.remove();
        port.close();
      },
      tokenize: () =>
        new Promise((resolve) => {
          // The handler is in place before the frame is asked. The promise is not rejected on
          // failure; it resolves with an undefined token, which the caller has to check.
          onToken = (token) => resolve({ data: { token } });
          port.postMessage('tokenize');
        }),
    };
  }

  // The script is run as plain text and exports nothing, so the page reaches it through a global.
  Object.assign(globalThis, {
    createCardComponents: async (options: ComponentOptions) => ({ create: () => createCard(options) }),
  });
}

/** Runs in the frame. */
function runCardFields() {
  // Drops spaces and slashes, so "12/27" is read as "1227".
  const readDigits = (id: string) => (document.getElementById(id) as HTMLInputElement).value.replace(/\D/g, '');

  function readCard() {
    const number = readDigits('number');
    // "1227" gives month 12 and year 27. Anything else gives an empty list, hence NaN in the card
    // and an invalid date, which fails the comparison below.
    const [, month, year] = /^(0[1-9]|1[0-2])(\d\d)$/.exec(readDigits('expiry')) ?? [];
    const card = { number, expiryMonth: Number(month), expiryYear: 2000 + Number(year) };
    // Date counts months from 0, so the month from 1 to 12 points at the first day after the
    // expiry month: 12/27 becomes 1 January 2028, and the card counts as current through all of
    // December.
    const isCurrent = new Date(card.expiryYear, card.expiryMonth) > new Date();
    return number.length === 16 && isCurrent && readDigits('code').length === 3 ? card : undefined;
  }

  async function requestToken(publicKey: string) {
    const headers = { authorization: `Bearer ${publicKey}`, 'content-type': 'application/json' };
    // Reads the fields anew at this moment. If they are no longer valid, readCard gives undefined
    // and JSON leaves token_data out.
    const body = JSON.stringify({ type: 'card', token_data: readCard() });
    return (await (await fetch('/tokens', { method: 'POST', headers, body })).json()).token;
  }

  window.onmessage = ({ data: publicKey, ports: [port] }) => {
    if (!port) return;
    const reportValidity = () => port.postMessage({ isValid: readCard() !== undefined });
    document.oninput = reportValidity;
    // Reports once without any input, so the page knows the state from the start.
    reportValidity();
    // An error becomes an undefined token, so the page gets an answer in either case.
    port.onmessage = async () => port.postMessage({ token: await requestToken(publicKey).catch(() => undefined) });
  };
}

/**
 * Puts the function's source text in parentheses and calls it, so it runs as soon as the browser
 * loads the script.
 */
export const CARD_SCRIPT = `(${defineCardComponents})();`;

const ENGLISH = { language: 'en', number: 'Card number', expiry: 'Expiry', format: 'MM/YY', code: 'Security code' };
const FRENCH = {
  language: 'fr',
  number: 'Numéro de carte',
  expiry: 'Expiration',
  format: 'MM/AA',
  code: 'Cryptogramme',
};

/**
 * Any locale but "fr", a missing one included, gives English. The requested text itself is not
 * written into the page.
 */
export const renderCardFields = (locale: string | undefined) => renderFields(locale === 'fr' ? FRENCH : ENGLISH);

/**
 * The script stands after the inputs, which therefore exist when it runs. The number field allows
 * 19 characters: 16 digits and three spaces.
 */
const renderFields = (texts: typeof ENGLISH) => `<!doctype html>
<html lang="${texts.language}">
<meta charset="utf-8">
<title>Card details</title>
<style>
  @font-face { font-family: Inter; font-weight: 100 900; src: url(/card-provider/inter.woff2); }
  body { display: grid; grid-template-columns: 1fr 1fr; gap: 18px 16px; margin: 0 4px; color: #273348; font: 600 14px/20px Inter, Helvetica, Arial, sans-serif; }
  label:first-of-type { grid-column: 1 / -1; }
  input { display: block; box-sizing: border-box; width: 100%; height: 44px; margin-top: 10px; padding: 0 15px; border: 1px solid #d4d7db; border-radius: 8px; color: inherit; font: inherit; font-weight: 400; }
  input:focus { border-color: #273348; outline: 3px solid #32a8ff47; }
</style>
<label>${texts.number}<input id="number" inputmode="numeric" maxlength="19" placeholder="4999 0000 0000 0002"></label>
<label>${texts.expiry}<input id="expiry" inputmode="numeric" maxlength="5" placeholder="${texts.format}"></label>
<label>${texts.code}<input id="code" inputmode="numeric" maxlength="3" placeholder="123"></label>
<script>(${runCardFields})();</script>`;
