import { Navigate, useLocation } from 'react-router';
import { getCheckoutCallbackPath } from '#core/billing/checkout/callbackPath.ts';
import { CheckoutErrorCode, CheckoutErrorQueryKey } from '#core/constants/limits.ts';
import { AppRoute } from '#core/constants/routes.ts';

/*
 * The card provider sends the user back to these routes. The page that the user came from then completes the payment.
 */

const FAILURE = new URLSearchParams({ [CheckoutErrorQueryKey.ERROR]: CheckoutErrorCode.ADDING_CREDIT_CARD_FAILED });

function CheckoutRedirect({ search }: { search: string }) {
  const pathname = getCheckoutCallbackPath();
  return <Navigate to={pathname ? { pathname, search } : AppRoute.ROOT} />;
}

export const CheckoutSuccessRedirect = () => <CheckoutRedirect search={useLocation().search} />;
export const CheckoutFailureRedirect = () => <CheckoutRedirect search={`?${FAILURE}`} />;
