import { useEffect, useState } from 'react';
import { useLocation, useNavigate } from 'react-router';
import { AnalyticsEvent } from '#core/analytics/events.ts';
import { pushUserDataLayerVariables } from '#core/analytics/operations.ts';
import { analyticsService } from '#core/analytics/service.ts';
import { clearCheckoutCallbackPath } from '#core/billing/checkout/callbackPath.ts';
import { clearNotedOrder, getNotedOrder, noteOrder, type Order } from '#core/billing/checkout/notedOrder.ts';
import { clearStoredPaymentMethod, getStoredPaymentMethod } from '#core/billing/checkout/storedPaymentMethod.ts';
import { addCreditCard } from '#core/billing/credit-cards/operations.ts';
import { PaymentMethodType } from '#core/billing/credit-cards/types.ts';
import { CheckoutErrorCode, CheckoutErrorQueryKey, CheckoutSessionQueryKey } from '#core/constants/limits.ts';
import { getSessionSignal } from '#core/http/requestSteps.ts';
import { translate } from '#core/intl.ts';
import { useAppDispatch } from '#core/store/hooks.ts';
import { useEvent } from '#core/useEvent.ts';
import { onCardConfirmation } from './cardConfirmation.ts';
import { ADD_CARD_ERROR_ID, showCardErrorToast } from './cardErrorToast.ts';
import { useAttempt } from './useAttempt.ts';

type CardAddition = {
  addedAs: PaymentMethodType;
  /** What the page showed when the confirmation began, as `describeOrder` writes it. */
  notedOrder: string | null;
};

type Options = {
  /** Is called only while the page is there. */
  onCardAdded: (paymentMethodId: string, addition: CardAddition) => void;
  /** What a purchase page shows. It is noted when a confirmation begins. */
  order?: Order;
};

type ProviderReturn = { sessionId?: string | null; hasFailed?: boolean };

function readReturnQuery(search: string): ProviderReturn {
  const query = new URLSearchParams(search);
  return {
    sessionId: query.get(CheckoutSessionQueryKey.CHECKOUT_SESSION_ID),
    hasFailed: query.get(CheckoutErrorQueryKey.ERROR) === CheckoutErrorCode.ADDING_CREDIT_CARD_FAILED,
  };
}

/** Reads and removes what was stored for the confirmation, so that a reload or a link cannot use it again. */
function takeCardAddition(): CardAddition {
  const addition = { addedAs: getStoredPaymentMethod() ?? PaymentMethodType.CREDIT_CARD, notedOrder: getNotedOrder() };
  clearStoredPaymentMethod();
  clearNotedOrder();
  clearCheckoutCallbackPath();
  return addition;
}

function reportFailedConfirmation({ addedAs }: CardAddition): void {
  showCardErrorToast();
  analyticsService.pushToDataLayer({
    event: AnalyticsEvent.ADD_CREDIT_CARD_FAILURE,
    variables: {
      payment_method: addedAs,
      error_title: CheckoutErrorCode.ADDING_CREDIT_CARD_FAILED,
      error_description: translate(ADD_CARD_ERROR_ID),
    },
  });
}

/**
 * Saves a new card once its holder has confirmed it. In a browser the outcome is in the query when the page mounts; on
 * the desktop it comes from the host. The hook belongs in the page, because loading the cards unmounts the modal.
 */
export function useAddCreditCardReturn({ onCardAdded, order }: Options) {
  const dispatch = useAppDispatch();
  const navigate = useNavigate();
  const { search } = useLocation();
  const [returnAtMount] = useState(() => readReturnQuery(search));
  const [isSavingCard, setIsSavingCard] = useState(Boolean(returnAtMount.sessionId));
  const attempt = useAttempt();
  const handOver = useEvent(onCardAdded);

  async function saveCard(sid: string, addition: CardAddition) {
    const session = getSessionSignal();
    const page = attempt.start();
    setIsSavingCard(true);
    const { paymentMethodId } = await dispatch(addCreditCard({ sid, wallet: addition.addedAs }));
    if (session.aborted) return;
    if (paymentMethodId) {
      analyticsService.pushToDataLayer({
        event: AnalyticsEvent.ADD_CREDIT_CARD_SUCCESS,
        variables: { payment_method: addition.addedAs },
      });
      if (!page.aborted) handOver(paymentMethodId, addition);
    } else {
      showCardErrorToast();
    }
    setIsSavingCard(false);
  }

  const finishAddition = useEvent(async ({ sessionId, hasFailed }: ProviderReturn) => {
    const addition = takeCardAddition();
    if (sessionId) await saveCard(sessionId, addition);
    if (hasFailed) reportFailedConfirmation(addition);
  });
  const emptyQuery = useEvent(() => navigate({ search: '' }, { replace: true }));
  const noteShownOrder = useEvent(() => (order ? noteOrder(order) : clearNotedOrder()));

  useEffect(() => {
    dispatch(pushUserDataLayerVariables());
    if (returnAtMount.sessionId || returnAtMount.hasFailed) void emptyQuery();
    void finishAddition(returnAtMount);
    return onCardConfirmation((event) => {
      if (event.outcome === 'pending') noteShownOrder();
      if (event.outcome === 'confirmed') void finishAddition({ sessionId: event.sessionId });
      if (event.outcome === 'failed') void finishAddition({ hasFailed: true });
    });
  }, [dispatch, returnAtMount, emptyQuery, finishAddition, noteShownOrder]);

  return { isSavingCard };
}
