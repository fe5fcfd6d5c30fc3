/*
 * Offers the call and message buttons, each of which opens a modal. Two kinds of conditions are
 * kept apart: a missing user capability removes a button, while a passing or account-wide obstacle
 * leaves it visible but disabled.
 */
import { useIntl } from 'react-intl';
import { ButtonDashboard } from '#components/buttons/ButtonDashboard.tsx';
import { IconName } from '#components/icon/IconName.ts';
import { selectIsKycBlocked } from '#core/categories/kycSelectors.ts';
import { ModalId } from '#core/modals/modalIds.ts';
import { showModal } from '#core/modals/modalStackStore.ts';
import { useAppSelector } from '#core/store/hooks.ts';
import { useUserCapabilities } from '#core/user/capabilities.ts';
import { showLandlineWarning } from '#features/call-screen/useCallAndMessage.ts';
import { useSIPCallMake } from '#features/call-screen/useSIPCallMake.ts';
import { useCategoryMessagingCapabilities } from '#features/numbers-and-purchases/useCategoryMessagingCapabilities.ts';
import styles from './SubHeaderActions.module.css';

/** What the user can start from every communication page. */
export function SubHeaderActions() {
  const { formatMessage } = useIntl();
  const { canUserMakeCalls, canUserSendSMS } = useUserCapabilities();
  // Differs from canUserMakeCalls, which decides whether the call button exists; this one only
  // disables it.
  const { canUserMakeCallsBySIP } = useSIPCallMake();
  // Does not disable the message button. If no category can send SMS, the click shows the landline
  // warning instead of the new thread, so the user learns the reason.
  const { canAnyOfCategoriesSendSMS } = useCategoryMessagingCapabilities();
  // Disables both buttons, whatever the other conditions say.
  const isAccountBlocked = useAppSelector(selectIsKycBlocked);
  const callText = formatMessage({ id: 'SubHeader.Actions.make_a_call' });
  const messageText = formatMessage({ id: 'SubHeader.Actions.new_message' });

  return (
    <div className={styles.actions}>
      {canUserMakeCalls && (
        <ButtonDashboard
          iconName={IconName.CALL}
          text={callText}
          title={callText}
          isDisabled={!canUserMakeCallsBySIP || isAccountBlocked}
          onClick={() => void showModal(ModalId.DIALPAD, {})}
        />
      )}
      {canUserSendSMS && (
        <ButtonDashboard
          iconName={IconName.MESSAGE}
          text={messageText}
          title={messageText}
          isDisabled={isAccountBlocked}
          onClick={() => (canAnyOfCategoriesSendSMS ? void showModal(ModalId.NEW_THREAD, {}) : showLandlineWarning())}
        />
      )}
    </div>
  );
}
