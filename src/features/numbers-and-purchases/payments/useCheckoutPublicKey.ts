import { useEffect } from 'react';
import { fetchCheckoutPublicKey } from '#core/billing/checkout/operations.ts';
import { selectCheckoutPublicKey } from '#core/billing/checkout/selectors.ts';
import { useAppSelector, useAppStore } from '#core/store/hooks.ts';

/** Asks for the card provider's public key on mount, so that it is there before the user needs it. */
export function useCheckoutPublicKey() {
  const store = useAppStore();
  const { data: publicKey, isLoading } = useAppSelector(selectCheckoutPublicKey);

  useEffect(() => {
    if (!selectCheckoutPublicKey(store.getState()).isLoading) void store.dispatch(fetchCheckoutPublicKey());
  }, [store]);

  return { publicKey, isLoading };
}
