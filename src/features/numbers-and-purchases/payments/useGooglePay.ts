import { useEffect, useState } from 'react';
import { clearCheckoutCallbackPath, storeCheckoutCallbackPath } from '#core/billing/checkout/callbackPath.ts';
import { fetchCheckoutConfirmationUrl, fetchCheckoutPublicKey } from '#core/billing/checkout/operations.ts';
import { PaymentMethodType } from '#core/billing/credit-cards/types.ts';
import { adoptSavedCard } from '#core/billing/purchase-flow/operations.ts';
import type { AppRoute } from '#core/constants/routes.ts';
import { isAbortError } from '#core/http/errors.ts';
import { handleApiError } from '#core/http/handleApiError.ts';
import { useAppDispatch } from '#core/store/hooks.ts';
import { confirmCard } from './cardConfirmation.ts';
import { exchangeWalletToken } from './cardProvider.ts';
import { useAttempt } from './useAttempt.ts';
import { useCheckoutPublicKey } from './useCheckoutPublicKey.ts';
import { openWallet, type Wallet, type WalletTotal } from './wallet.ts';

/** Gives the wallet once it has said that it can pay. */
function useReadyWallet(publicKey: string, isKeyLoading: boolean): Wallet | undefined {
  const [wallet, setWallet] = useState<Wallet>();
  const [isReady, setIsReady] = useState(false);

  // Without its script the wallet is simply not on offer.
  useEffect(() => void openWallet().then(setWallet, () => {}), []);

  useEffect(() => {
    if (!wallet || isKeyLoading) return;
    let isCurrent = true;
    wallet.isReadyToPay(publicKey).then(
      (answer) => isCurrent && setIsReady(answer),
      (error: unknown) => isCurrent && handleApiError({ error }),
    );
    return () => {
      isCurrent = false;
    };
  }, [wallet, publicKey, isKeyLoading]);

  return isReady ? wallet : undefined;
}

/**
 * The wallet never pays by itself. Its card is confirmed and saved like a typed one, so the page needs
 * `useAddCreditCardReturn` too.
 */
export function useGooglePay({ callbackRoute }: { callbackRoute: AppRoute }) {
  const dispatch = useAppDispatch();
  const { publicKey, isLoading: isLoadingCheckoutPublicKey } = useCheckoutPublicKey();
  const wallet = useReadyWallet(publicKey, isLoadingCheckoutPublicKey);
  const [isConfirmationUrlPending, setIsPending] = useState(false);
  const attempt = useAttempt();

  async function addWalletCard({ requestToken }: Wallet, total: WalletTotal, signal: AbortSignal) {
    const key = publicKey || (await dispatch(fetchCheckoutPublicKey()));
    if (!key) throw new Error('The public key of the card provider is missing');
    signal.throwIfAborted();
    const walletToken = await requestToken(key, total);
    signal.throwIfAborted();
    const token = await exchangeWalletToken(walletToken, key);
    signal.throwIfAborted();
    const address = await dispatch(fetchCheckoutConfirmationUrl({ token }));
    signal.throwIfAborted();
    await (address ? confirmCard(address, PaymentMethodType.GOOGLE_PAY, signal) : dispatch(adoptSavedCard()));
  }

  /** Without a total, the card is only saved. */
  async function triggerGooglePay(total: WalletTotal = { price: 0, currencyCode: 'EUR' }) {
    if (!wallet || isLoadingCheckoutPublicKey || isConfirmationUrlPending) return;
    const signal = attempt.start();
    setIsPending(true);
    storeCheckoutCallbackPath(callbackRoute);
    try {
      await addWalletCard(wallet, total, signal);
    } catch (error) {
      if (!signal.aborted && !isAbortError(error)) handleApiError({ error });
    }
    clearCheckoutCallbackPath();
    setIsPending(false);
  }

  return {
    triggerGooglePay,
    isGooglePayAvailable: Boolean(wallet),
    isConfirmationUrlPending,
    isLoadingCheckoutPublicKey,
  };
}
