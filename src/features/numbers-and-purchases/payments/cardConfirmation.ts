import { useSyncExternalStore } from 'react';
import { clearNotedOrder } from '#core/billing/checkout/notedOrder.ts';
import { clearStoredPaymentMethod, storePaymentMethod } from '#core/billing/checkout/storedPaymentMethod.ts';
import type { PaymentMethodType } from '#core/billing/credit-cards/types.ts';
import type { PaymentConfirmationOutcome } from '#host/bridge.ts';

type ConfirmationEvent = PaymentConfirmationOutcome | { outcome: 'pending' };

const LOOPBACK_HOSTS = ['localhost', '127.0.0.1', '[::1]'];

const listeners = new Set<(event: ConfirmationEvent) => void>();
let isPending = false;

/** Tells a page that a confirmation begins and how it ends, whether the add-card modal or the wallet has started it. */
export function onCardConfirmation(listener: (event: ConfirmationEvent) => void): () => void {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

export const useIsConfirmingCard = () => useSyncExternalStore(onCardConfirmation, () => isPending);

function announce(event: ConfirmationEvent): void {
  isPending = event.outcome === 'pending';
  for (const listener of [...listeners]) listener(event);
}

function isSecureAddress(address: string): boolean {
  const url = URL.parse(address);
  return url?.protocol === 'https:' || (url?.protocol === 'http:' && LOOPBACK_HOSTS.includes(url.hostname));
}

type Show = (address: string, finish: (outcome: PaymentConfirmationOutcome) => void) => () => void;

const showInHostWindow: Show = (address, finish) => {
  const stopListening = desktopBridge?.onPaymentConfirmationResult((result) => {
    if (result.address === address) finish(result);
  });
  desktopBridge?.setPaymentConfirmation(address);
  return () => {
    stopListening?.();
    desktopBridge?.setPaymentConfirmation(null);
  };
};

/** The outcome then arrives in the query of a new page load. Only the browser's Back button can bring this page back. */
const showInThisTab: Show = (address, finish) => {
  const onBack = () => finish({ outcome: 'closed' });
  window.addEventListener('pageshow', onBack);
  location.assign(address);
  return () => window.removeEventListener('pageshow', onBack);
};

function showConfirmationPage(address: string, signal: AbortSignal): Promise<PaymentConfirmationOutcome> {
  return new Promise((resolve) => {
    const onAbort = () => finish({ outcome: 'closed' });
    const hide = (globalThis.desktopBridge ? showInHostWindow : showInThisTab)(address, finish);
    signal.addEventListener('abort', onAbort);

    function finish(outcome: PaymentConfirmationOutcome) {
      signal.removeEventListener('abort', onAbort);
      hide();
      resolve(outcome);
    }
  });
}

/**
 * Has the card holder confirm a new card on the provider's page. The signal closes that page. The caller only ends its
 * own waiting: `useAddCreditCardReturn` saves the card, or tells the user of the failure.
 */
export async function confirmCard(address: string, method: PaymentMethodType, signal: AbortSignal) {
  storePaymentMethod(method);
  announce({ outcome: 'pending' });
  const result: PaymentConfirmationOutcome = isSecureAddress(address)
    ? await showConfirmationPage(address, signal)
    : { outcome: 'failed' };
  announce(result);
  clearStoredPaymentMethod();
  clearNotedOrder();
  return result.outcome;
}
