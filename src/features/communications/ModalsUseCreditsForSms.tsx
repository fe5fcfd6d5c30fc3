import { FormattedMessage } from 'react-intl';
import { ConfirmationCard } from '#components/modals/ConfirmationCard.tsx';
import { enableSmsForCredits } from '#core/billing/credits/operations.ts';
import { selectUseCreditsForSmsStatus } from '#core/billing/credits/selectors.ts';
import { useModalInstance } from '#core/modals/ModalInstance.ts';
import type { ModalProps } from '#core/modals/modalIds.ts';
import { useAppDispatch, useAppSelector } from '#core/store/hooks.ts';
import { RequestStatus } from '#core/store/requestStatus.ts';
import { InfoAlert } from '#ui/info-alert/InfoAlert.tsx';
import styles from './ModalsUseCreditsForSms.module.css';

/** Asks whether a number that has reached its limit may send with credits. Closes with `true` once it may. */
export default function ModalsUseCreditsForSms({ categoryId }: ModalProps['USE_CREDITS_FOR_SMS']) {
  const dispatch = useAppDispatch();
  const { close } = useModalInstance();
  const isBusy = useAppSelector(selectUseCreditsForSmsStatus) === RequestStatus.LOADING;

  const confirm = () =>
    dispatch(enableSmsForCredits(categoryId)).then(
      () => close(true),
      () => close(false),
    );

  return (
    <ConfirmationCard
      size="large"
      heading={<FormattedMessage id="Modals.UseCreditsForSms.title" />}
      cancel={{ labelId: 'Modals.UseCreditsForSms.cancel', isDisabled: isBusy, onClick: () => close(false) }}
      confirm={{ labelId: 'Modals.UseCreditsForSms.confirm', isLoading: isBusy, onClick: confirm }}
    >
      <p className={styles.description}>
        <FormattedMessage id="Modals.UseCreditsForSms.description" />
      </p>
      <InfoAlert colorScheme="grey" icon={null}>
        <FormattedMessage id="Modals.UseCreditsForSms.info" />
      </InfoAlert>
    </ConfirmationCard>
  );
}
