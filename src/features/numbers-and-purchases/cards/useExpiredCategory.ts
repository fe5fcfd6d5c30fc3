/*
 * Prepares what the card of an expired number needs: a text with the days left, whether renewal is
 * offered, and the action that starts it. Only private users may renew here. The renewal is handed
 * over through the store, so `resubscribe` fills in the purchase first and then opens its page.
 */
import { useIntl } from 'react-intl';
import { useNavigate } from 'react-router';
import { startNumberRenewal } from '#core/billing/purchase/operations.ts';
import { getDaysLeftBeforeDeletion } from '#core/categories/expiry.ts';
import type { Category } from '#core/categories/types.ts';
import { AppRoute } from '#core/constants/routes.ts';
import { useAppDispatch, useAppSelector } from '#core/store/hooks.ts';
import { useUserCapabilities } from '#core/user/capabilities.ts';
import { selectUserEmail } from '#core/user/selectors.ts';

/** Tells when an expired number will be deleted, and leads a private user to its renewal. */
export function useExpiredCategory({ id, virtualPhoneNumber: { number, expirationDate } }: Category) {
  const dispatch = useAppDispatch();
  const navigate = useNavigate();
  const { formatMessage } = useIntl();
  const email = useAppSelector(selectUserEmail);
  const { isUserB2C } = useUserCapabilities();
  // A missing expiration date counts as 0 days and so leads to the "delete soon" text, as does a
  // negative count. With 3 days left, the usual description is used and receives 3.
  const days = expirationDate ? getDaysLeftBeforeDeletion(expirationDate) : 0;
  const descriptionId = days > 0 ? 'Categories.expired_description' : 'Categories.expired_description_delete_soon';

  return {
    description: formatMessage({ id: descriptionId }, { days }),
    canResubscribe: isUserB2C,
    resubscribe() {
      // Dispatched before the navigation, so that the renewal page finds the number and the email
      // in the store when it renders.
      dispatch(startNumberRenewal({ categoryId: id, virtualPhoneNumber: number, email }));
      void navigate(AppRoute.PURCHASE_PHONE_NUMBER_RENEWAL);
    },
  };
}
