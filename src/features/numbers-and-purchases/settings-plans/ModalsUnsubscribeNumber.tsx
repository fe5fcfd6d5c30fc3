/*
 * Asks for confirmation before cancelling the subscription of a number and reports the outcome in
 * a toast. Confirming dispatches the cancellation, then reads the resulting status straight from
 * the store, and finally puts that status back to IDLE. The status is one shared value, not one
 * per number.
 */
import { useIntl } from 'react-intl';
import { ModalsConfirmation } from '#components/modals/ModalsConfirmation.tsx';
import { ModalsConfirmationType } from '#components/modals/ModalsConfirmationType.ts';
import { cancelCategorySubscription } from '#core/categories/operations.ts';
import { selectUnsubscribeNumberStatus } from '#core/categories/selectors.ts';
import { setCancelSubscriptionStatus } from '#core/categories/state.ts';
import { getSessionSignal } from '#core/http/requestSteps.ts';
import { translate } from '#core/intl.ts';
import { useAppSelector, useAppStore } from '#core/store/hooks.ts';
import { RequestStatus } from '#core/store/requestStatus.ts';
import { showErrorToast, showSuccessToast } from '#ui/toast/toastNotifications.ts';

/**
 * Uses translate instead of the component's formatMessage, so the texts do not depend on the
 * component still being mounted. The outcome is part of the key: 'error' gives
 * unsubscribe_error_title.
 */
const getToastTexts = (outcome: 'success' | 'error') => ({
  heading: translate(`Categories.Notifications.unsubscribe_${outcome}_title`),
  message: translate(`Categories.Notifications.unsubscribe_${outcome}_description`),
});

type Props = { categoryId: string; isOpen: boolean; onRequestClose: () => void };

export function ModalsUnsubscribeNumber({ categoryId, isOpen, onRequestClose }: Props) {
  const { dispatch, getState } = useAppStore();
  const { formatMessage } = useIntl();
  const isLoading = useAppSelector(selectUnsubscribeNumberStatus) === RequestStatus.LOADING;

  /** Tells the outcome also to a user who has left the page meanwhile. */
  async function unsubscribe() {
    // Taken before the wait, so that it belongs to the session in which the user confirmed.
    const session = getSessionSignal();
    await dispatch(cancelCategorySubscription(categoryId));
    // Once that session has ended, its answer must neither raise a toast nor touch the store.
    if (session.aborted) return;
    // isLoading and other values of this render are stale after the await, hence the fresh
    // getState. On failure the dialog is left open, so the user can confirm again.
    if (selectUnsubscribeNumberStatus(getState()) === RequestStatus.SUCCEEDED) {
      onRequestClose();
      showSuccessToast(getToastTexts('success'));
    } else {
      showErrorToast(getToastTexts('error'));
    }
    // Has to come after the status was read, otherwise a success would be reported as an error.
    dispatch(setCancelSubscriptionStatus(RequestStatus.IDLE));
  }

  return (
    <ModalsConfirmation
      isOpen={isOpen}
      type={ModalsConfirmationType.CANCEL_SUBSCRIPTION}
      title={formatMessage({ id: 'Categories.unsubscribe_popup_title' })}
      content={formatMessage({ id: 'Categories.unsubscribe_popup_description' })}
      confirmButtonText={formatMessage({ id: 'Categories.unsubscribe_popup_confirm' })}
      cancelButtonText={formatMessage({ id: 'Categories.unsubscribe_popup_cancel' })}
      isLoading={isLoading}
      onConfirm={unsubscribe}
      onCancel={onRequestClose}
    />
  );
}
