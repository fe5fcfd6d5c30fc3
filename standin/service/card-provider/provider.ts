import { readFile } from 'node:fs/promises';
import type { CreditCardInfo } from '#core/billing/credit-cards/types.ts';
import { AppRoute } from '#core/constants/routes.ts';
import { type AnonymousRequests, Refusal } from '../requests.ts';
import { CARD_SCRIPT, renderCardFields } from './cardScript.ts';
import { WALLET_SCRIPT } from './walletScript.ts';

export const PUBLIC_KEY = 'local-public-key';

/** All that is kept of a card's number. */
export type TokenizedCard = Pick<CreditCardInfo, 'brand' | 'last4' | 'expiryMonth' | 'expiryYear'>;

/** A card passes through these maps in their order, and each key works once. */
export const createCardProvider = () => ({
  /** By token. */
  typedCards: new Map<string, TokenizedCard>(),
  /** By the id in the address of the confirmation page. */
  confirmations: new Map<string, { card: TokenizedCard; returnOrigin: string }>(),
  /** By the session id with which the card holder is sent back. */
  confirmedCards: new Map<string, TokenizedCard>(),
});

/** Removes and gives the entry. Without one, the request is refused. */
export function takeEntry<Entry>(entries: Map<string, Entry>, key: string): Entry {
  const entry = entries.get(key);
  if (!entry) throw new Refusal(209, { code: 'payment-failed' });
  entries.delete(key);
  return entry;
}

const FONT = 'node_modules/@fontsource-variable/inter/files/inter-latin-wght-normal.woff2';

const respondWith = (type: string, body: string) =>
  new Response(body, { headers: { 'content-type': `${type}; charset=utf-8` } });

/** The form posts to the page's own address, so nothing of the request is written into the page. */
const CONFIRMATION_PAGE = `<!doctype html>
<html lang="en">
<title>Your bank</title>
<style>
  body { display: grid; place-content: center; height: 100vh; margin: 0; font: 16px system-ui; color: #273348; text-align: center; }
  h1 { font-size: 22px; }
  button { min-width: 110px; margin: 16px 6px; padding: 12px; border: 2px solid; border-radius: 8px; background: none; color: inherit; font: inherit; }
  button[value="yes"] { border-color: #273348; background: #273348; color: white; }
</style>
<h1>Is it you who adds this card?</h1>
<p>This page stands in for a bank. No money moves.</p>
<form method="post">
  <button name="answer" value="yes">Yes</button>
  <button name="answer" value="no">No</button>
</form>`;

type CardData = { number?: string; expiryMonth?: number; expiryYear?: number };

/** Stands in for the card provider, the wallet and the card holder's bank. */
export const cardProviderRequests: AnonymousRequests = {
  'GET /card-provider/cards.js': () => respondWith('text/javascript', CARD_SCRIPT),
  'GET /card-provider/fields': ({ locale }: { locale?: string }) => respondWith('text/html', renderCardFields(locale)),
  'GET /card-provider/inter.woff2': async () =>
    new Response(new Uint8Array(await readFile(FONT)), { headers: { 'content-type': 'font/woff2' } }),
  'GET /card-provider/wallet.js': () => respondWith('text/javascript', WALLET_SCRIPT),

  'POST /tokens': ({ token_data: card }: { token_data?: CardData }, { service, headers }) => {
    if (headers.authorization !== `Bearer ${PUBLIC_KEY}`) throw new Refusal(401);
    const { number = '', expiryMonth, expiryYear } = card ?? {};
    if (!/^\d{16}$/.test(number) || !expiryMonth || !expiryYear) throw new Refusal(400, 'card.invalid');
    const token = crypto.randomUUID();
    const brand = number.startsWith('5') ? 'Mastercard' : 'Visa';
    service.cardProvider.typedCards.set(token, { brand, last4: number.slice(-4), expiryMonth, expiryYear });
    return { token };
  },

  'GET /card-confirmation': ({ id }: { id: string }, { service }) => {
    if (!service.cardProvider.confirmations.has(id)) throw new Refusal(404, 'This confirmation is over.');
    return respondWith('text/html', CONFIRMATION_PAGE);
  },
  'POST /card-confirmation': (form: Buffer, { service: { cardProvider }, url }) => {
    const { card, returnOrigin } = takeEntry(cardProvider.confirmations, url.searchParams.get('id') ?? '');
    const returnTo = (path: string) => new Response(null, { status: 303, headers: { location: returnOrigin + path } });
    if (String(form) !== 'answer=yes') return returnTo(AppRoute.CHECKOUT_FAILURE);
    const sessionId = crypto.randomUUID();
    cardProvider.confirmedCards.set(sessionId, card);
    return returnTo(`${AppRoute.CHECKOUT_SUCCESS}?cko-session-id=${sessionId}`);
  },
};
