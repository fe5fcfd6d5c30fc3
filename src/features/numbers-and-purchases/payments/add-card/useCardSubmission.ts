/*
 * Takes a typed card from token to saved card: tokenize, fetch a confirmation address, then let
 * the user confirm or adopt the card directly. One abort signal goes through the whole attempt and
 * is checked after the waits, so an ended attempt changes nothing in the form. Failures end up in
 * a toast.
 */
import { useState } from 'react';
import { fetchCheckoutConfirmationUrl } from '#core/billing/checkout/operations.ts';
import { PaymentMethodType } from '#core/billing/credit-cards/types.ts';
import { PaymentErrorScope } from '#core/billing/purchase/types.ts';
import { adoptSavedCard } from '#core/billing/purchase-flow/operations.ts';
import { getPaymentErrorMessage } from '#core/billing/purchase-flow/paymentErrors.ts';
import { isPaymentApiError } from '#core/http/errors.ts';
import { useAppDispatch } from '#core/store/hooks.ts';
import { sentryService } from '#services/sentry/sentryService.ts';
import { confirmCard } from '../cardConfirmation.ts';
import { showCardErrorToast } from '../cardErrorToast.ts';
import { useAttempt } from '../useAttempt.ts';
import type { CardHolder } from './billingAddress.ts';

/**
 * A payment API error has a code that can be turned into a message for the user, and is not
 * reported. Anything else is reported to Sentry and shown with the toast's default text.
 */
function showFailure(error: unknown): void {
  if (isPaymentApiError(error)) {
    showCardErrorToast(getPaymentErrorMessage({ errorCode: error.code, additionalInfo: error.additionalInfo }));
    return;
  }
  sentryService.captureException({
    error,
    scope: { scopeKey: PaymentErrorScope.ADD_CREDIT_CARD_SUBMIT, scopeValue: 'TOKENIZATION OR REDIRECT FAILED' },
  });
  showCardErrorToast();
}

/** Submits a typed card. Unmounting ends the attempt at any step, and closes the confirmation window. */
export function useCardSubmission({ onDone }: { onDone: () => void }) {
  const dispatch = useAppDispatch();
  const attempt = useAttempt();
  const [isSubmitting, setIsSubmitting] = useState(false);

  async function addCard(holder: CardHolder, token: string, signal: AbortSignal) {
    const address = await dispatch(fetchCheckoutConfirmationUrl({ token, ...holder }));
    if (signal.aborted) return;
    // No address means that nothing has to be confirmed, so the modal closes first and the card is
    // adopted after that.
    if (!address) {
      onDone();
      await dispatch(adoptSavedCard());
    } else if ((await confirmCard(address, PaymentMethodType.CREDIT_CARD, signal)) !== 'closed') {
      onDone();
    }
  }

  async function submit(holder: CardHolder, tokenize: () => Promise<string | undefined>) {
    const signal = attempt.start();
    setIsSubmitting(true);
    try {
      const token = await tokenize();
      if (signal.aborted) return;
      // Without a token nothing is sent, and the user gets the general error.
      if (token) await addCard(holder, token, signal);
      else showCardErrorToast();
    } catch (error) {
      if (!signal.aborted) showFailure(error);
    }
    // An ended attempt leaves the flag alone, as it no longer speaks for the form.
    if (!signal.aborted) setIsSubmitting(false);
  }

  return { isSubmitting, submit, stopSpinner: () => setIsSubmitting(false) };
}
