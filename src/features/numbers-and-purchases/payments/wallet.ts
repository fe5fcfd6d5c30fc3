import { truncateDecimals } from '#core/billing/amounts.ts';
import { createScriptLoader } from '#core/loadScript.ts';
import { PAYMENT_SETTINGS } from '#core/settings.ts';

/* This file holds all that the program knows of the wallet. A real wallet is fitted here. */

type WalletClient = {
  canPay: (request: object) => Promise<{ result: boolean }>;
  /** Shows the payment sheet. It rejects with an "AbortError" when the user closes the sheet. */
  requestPayment: (request: PaymentRequest) => Promise<{ paymentMethodData: { tokenizationData: { token: string } } }>;
};

type PaymentRequest = ReturnType<typeof createPaymentRequest>;

declare global {
  var createWalletClient: ((options: { environment: string }) => WalletClient) | undefined;
}

const API_VERSION = { apiVersion: 2, apiVersionMinor: 0 };

const GOOGLE_PAY_BASE_REQUEST = {
  ...API_VERSION,
  merchantInfo: { merchantName: 'Zelvo Telecom', merchantId: PAYMENT_SETTINGS.WALLET_MERCHANT_ID },
};

const listAllowedPaymentMethods = (publicKey: string) => [
  {
    type: 'CARD',
    parameters: {
      allowedAuthMethods: ['PAN_ONLY', 'CRYPTOGRAM_3DS'],
      allowedCardNetworks: ['AMEX', 'DISCOVER', 'MASTERCARD', 'VISA', 'JCB'],
    },
    tokenizationSpecification: {
      type: 'PAYMENT_GATEWAY',
      parameters: { gateway: PAYMENT_SETTINGS.WALLET_GATEWAY, gatewayMerchantId: publicKey },
    },
  },
];

/** What the payment sheet shows. */
export type WalletTotal = { price: number; currencyCode: string };

const createPaymentRequest = (publicKey: string, { price, currencyCode }: WalletTotal) => ({
  ...GOOGLE_PAY_BASE_REQUEST,
  allowedPaymentMethods: listAllowedPaymentMethods(publicKey),
  transactionInfo: {
    currencyCode: currencyCode.toUpperCase(),
    totalPriceStatus: 'FINAL',
    totalPrice: String(truncateDecimals(price, 2)),
  },
});

const loadScript = createScriptLoader(PAYMENT_SETTINGS.WALLET_SCRIPT_URL, () => globalThis.createWalletClient);

/** Rejects if there is no wallet script. */
export async function openWallet() {
  const client = (await loadScript())({ environment: 'PRODUCTION' });
  return {
    async isReadyToPay(publicKey: string): Promise<boolean> {
      const answer = await client.canPay({
        ...API_VERSION,
        allowedPaymentMethods: listAllowedPaymentMethods(publicKey),
      });
      return answer.result === true;
    },
    /** Gives the wallet's token for the card that the user picks, as a JSON text. */
    async requestToken(publicKey: string, total: WalletTotal): Promise<string> {
      const { paymentMethodData } = await client.requestPayment(createPaymentRequest(publicKey, total));
      return paymentMethodData.tokenizationData.token;
    },
  };
}

export type Wallet = Awaited<ReturnType<typeof openWallet>>;
