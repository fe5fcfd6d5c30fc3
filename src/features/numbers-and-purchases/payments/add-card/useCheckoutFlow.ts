import { useEffect, useState } from 'react';
import { fetchCheckoutPublicKey } from '#core/billing/checkout/operations.ts';
import { PaymentErrorScope } from '#core/billing/purchase/types.ts';
import { useAppDispatch, useAppSelector } from '#core/store/hooks.ts';
import type { AppThunk } from '#core/store/types.ts';
import { useEvent } from '#core/useEvent.ts';
import { selectUserLanguage } from '#core/user/selectors.ts';
import type { CardComponent } from '../cardProvider.ts';
import { mountCardComponent } from './mountCardComponent.ts';

type MountOptions = Omit<Parameters<typeof mountCardComponent>[0], 'publicKey' | 'paymentSession'>;

/** Gives `undefined` after a failure, which is reported but not shown. */
const openCardFields =
  (countryCode: string, options: MountOptions): AppThunk<Promise<CardComponent | undefined>> =>
  async (dispatch, _getState, { purchaseService, sentryService }) => {
    try {
      const publicKey = await dispatch(fetchCheckoutPublicKey());
      if (!publicKey) throw new Error('The public key of the card provider is missing');
      options.signal.throwIfAborted();
      // The service reports the failure of this request itself.
      const { paymentSession } = await purchaseService.createPaymentSession({ countryCode });
      return paymentSession && (await mountCardComponent({ ...options, publicKey, paymentSession }));
    } catch (error) {
      if (options.signal.aborted) return undefined;
      sentryService.captureException({
        error,
        scope: { scopeKey: PaymentErrorScope.ADD_CREDIT_CARD_FLOW_LOAD, scopeValue: 'FLOW FAILED TO LOAD' },
        extras: { countryCode },
      });
      return undefined;
    }
  };

type Options = {
  countryCode: string;
  /** The fields report an error while the user works. */
  onError: () => void;
  onLoadError: () => void;
};

/** Keeps the provider's card fields mounted for as long as the calling component is. */
export function useCheckoutFlow({ countryCode, ...handlers }: Options) {
  const dispatch = useAppDispatch();
  const locale = useAppSelector(selectUserLanguage).toLowerCase();
  const [card, setCard] = useState<CardComponent>();
  const [isCardValid, setIsCardValid] = useState(false);
  const onError = useEvent(handlers.onError);
  const onLoadError = useEvent(handlers.onLoadError);

  useEffect(() => {
    const mounting = new AbortController();
    const { signal } = mounting;
    void dispatch(openCardFields(countryCode, { locale, onValidityChange: setIsCardValid, onError, signal })).then(
      (mounted) => {
        if (signal.aborted) return;
        if (mounted) setCard(mounted);
        else onLoadError();
      },
    );
    return () => {
      mounting.abort();
      setCard(undefined);
      setIsCardValid(false);
    };
  }, [dispatch, countryCode, locale, onError, onLoadError]);

  /** Gives `undefined` if the provider makes no token of the card. */
  async function tokenize(): Promise<string | undefined> {
    try {
      return (await card?.tokenize())?.data?.token;
    } catch {
      return undefined;
    }
  }

  return { isLoading: !card, isCardValid, tokenize };
}
