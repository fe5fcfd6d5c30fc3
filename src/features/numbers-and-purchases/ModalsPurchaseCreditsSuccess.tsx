import { useIntl } from 'react-intl';
import { ModalsDialog } from '#components/modals/ModalsDialog.tsx';
import { ModalsDialogType } from '#components/modals/ModalsDialogType.ts';
import { setBuyCreditsStatus } from '#core/billing/credits/state.ts';
import { useModalInstance } from '#core/modals/ModalInstance.ts';
import { useAppDispatch } from '#core/store/hooks.ts';
import { RequestStatus } from '#core/store/requestStatus.ts';
import { Text } from '#ui/typography/Text.tsx';

export default function ModalsPurchaseCreditsSuccess() {
  const dispatch = useAppDispatch();
  const { formatMessage } = useIntl();
  const { close } = useModalInstance();

  return (
    <ModalsDialog
      type={ModalsDialogType.CREDITS}
      title={formatMessage({ id: 'ModalsPurchaseCreditsSuccess.title' })}
      content={<Text type="p">{formatMessage({ id: 'ModalsPurchaseCreditsSuccess.description' })}</Text>}
      buttonText={formatMessage({ id: 'ModalsPurchaseCreditsSuccess.button_text' })}
      onButtonClick={() => {
        dispatch(setBuyCreditsStatus(RequestStatus.IDLE));
        close();
      }}
    />
  );
}
