import axios from 'axios';
import { createScriptLoader } from '#core/loadScript.ts';
import { PAYMENT_SETTINGS } from '#core/settings.ts';

/* This file holds all that the program knows of the card provider. A real provider is fitted here. */

/** The provider's fields for the card number, expiry and security code. The program never sees what they hold. */
export type CardComponent = {
  isAvailable: () => Promise<boolean>;
  mount: (container: HTMLElement) => void;
  unmount: () => void;
  tokenize: () => Promise<{ data?: { token?: string } } | undefined>;
};

type CardComponentsFactory = (options: {
  publicKey: string;
  environment: string;
  locale: string;
  appearance: object;
  componentOptions: object;
  paymentSession: { id: string; payment_session_secret: string; payment_session_token: string };
  onChange: (state: { isValid: boolean }) => void;
}) => Promise<{
  create: (name: 'card', options: { showPayButton: boolean; onError: (error: unknown) => void }) => CardComponent;
}>;

declare global {
  var createCardComponents: CardComponentsFactory | undefined;
}

export const loadCardProvider = createScriptLoader(
  PAYMENT_SETTINGS.CARD_SCRIPT_URL,
  () => globalThis.createCardComponents,
);

const TOKEN_TIMEOUT_MS = 30_000;

/** Turns the wallet's token into the provider's. `ApiClient` would send our access token along, and log out on a 401. */
export async function exchangeWalletToken(walletToken: string, publicKey: string): Promise<string> {
  const { data } = await axios.post<{ token?: unknown } | null>(
    `${PAYMENT_SETTINGS.CARD_TOKEN_ORIGIN}/tokens`,
    { type: 'googlepay', token_data: JSON.parse(walletToken) },
    { headers: { authorization: `Bearer ${publicKey}` }, timeout: TOKEN_TIMEOUT_MS },
  );
  if (typeof data?.token !== 'string') throw new Error('The card provider gave no token');
  return data.token;
}
