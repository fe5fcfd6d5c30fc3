import { useIntl } from 'react-intl';
import { ModalsDialog } from '#components/modals/ModalsDialog.tsx';
import { ModalsDialogType } from '#components/modals/ModalsDialogType.ts';
import { setNotificationsModal } from '#core/interface/notifications-modal/state.ts';
import { useModalInstance } from '#core/modals/ModalInstance.ts';
import { useAppDispatch } from '#core/store/hooks.ts';

/** Tells the user that the account has turned premium. */
export default function ModalsPremiumOffer() {
  const dispatch = useAppDispatch();
  const { formatMessage } = useIntl();
  const { close } = useModalInstance();

  return (
    <ModalsDialog
      type={ModalsDialogType.PREMIUM_UNLOCKED}
      title={formatMessage({ id: 'Notifications.Popup.Title.premium_offer_pubnub' })}
      content={formatMessage({ id: 'Notifications.Popup.Description.premium_offer_pubnub' })}
      buttonText={formatMessage({ id: 'Notifications.Popup.Button.premium_offer_webapp' })}
      onButtonClick={() => {
        dispatch(setNotificationsModal({ isVisible: false }));
        close();
      }}
    />
  );
}
