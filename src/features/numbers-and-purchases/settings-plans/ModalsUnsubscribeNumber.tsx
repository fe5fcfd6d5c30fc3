import { useEffect, useEffectEvent } from 'react';
import { useIntl } from 'react-intl';
import { ModalsConfirmation } from '#components/modals/ModalsConfirmation.tsx';
import { ModalsConfirmationType } from '#components/modals/ModalsConfirmationType.ts';
import { cancelCategorySubscription } from '#core/categories/operations.ts';
import { selectUnsubscribeNumberStatus } from '#core/categories/selectors.ts';
import { setCancelSubscriptionStatus } from '#core/categories/state.ts';
import { translate } from '#core/intl.ts';
import { useAppDispatch, useAppSelector } from '#core/store/hooks.ts';
import { RequestStatus } from '#core/store/requestStatus.ts';
import { showErrorToast, showSuccessToast } from '#ui/toast/toastNotifications.ts';

const getToastTexts = (outcome: 'success' | 'error') => ({
  heading: translate(`Categories.Notifications.unsubscribe_${outcome}_title`),
  message: translate(`Categories.Notifications.unsubscribe_${outcome}_description`),
});

type Props = { categoryId: string; isOpen: boolean; onRequestClose: () => void };

export function ModalsUnsubscribeNumber({ categoryId, isOpen, onRequestClose }: Props) {
  const dispatch = useAppDispatch();
  const { formatMessage } = useIntl();
  const status = useAppSelector(selectUnsubscribeNumberStatus);

  // All cards share the request's status, so only the open dialog reacts to it.
  const tellOutcome = useEffectEvent((hasSucceeded: boolean) => {
    if (!isOpen) return;
    dispatch(setCancelSubscriptionStatus(RequestStatus.IDLE));
    if (hasSucceeded) {
      onRequestClose();
      showSuccessToast(getToastTexts('success'));
    } else {
      showErrorToast(getToastTexts('error'));
    }
  });
  useEffect(() => {
    if (status === RequestStatus.SUCCEEDED || status === RequestStatus.FAILED) {
      tellOutcome(status === RequestStatus.SUCCEEDED);
    }
  }, [status]);

  return (
    <ModalsConfirmation
      isOpen={isOpen}
      type={ModalsConfirmationType.CANCEL_SUBSCRIPTION}
      title={formatMessage({ id: 'Categories.unsubscribe_popup_title' })}
      content={formatMessage({ id: 'Categories.unsubscribe_popup_description' })}
      confirmButtonText={formatMessage({ id: 'Categories.unsubscribe_popup_confirm' })}
      cancelButtonText={formatMessage({ id: 'Categories.unsubscribe_popup_cancel' })}
      isLoading={status === RequestStatus.LOADING}
      onConfirm={() => dispatch(cancelCategorySubscription(categoryId))}
      onCancel={onRequestClose}
    />
  );
}
