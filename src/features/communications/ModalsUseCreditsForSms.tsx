import { FormattedMessage } from 'react-intl';
import { enableSmsForCredits } from '#core/billing/credits/operations.ts';
import { selectUseCreditsForSmsStatus } from '#core/billing/credits/selectors.ts';
import { useModalInstance } from '#core/modals/ModalInstance.ts';
import type { ModalProps } from '#core/modals/modalIds.ts';
import { useAppDispatch, useAppSelector } from '#core/store/hooks.ts';
import { RequestStatus } from '#core/store/requestStatus.ts';
import { Button } from '#ui/button/Button.tsx';
import { InfoAlert } from '#ui/info-alert/InfoAlert.tsx';
import { PopupVertical } from '#ui/popup/PopupVertical.tsx';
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
    <PopupVertical size="large">
      <PopupVertical.Header>
        <PopupVertical.Heading>
          <FormattedMessage id="Modals.UseCreditsForSms.title" />
        </PopupVertical.Heading>
      </PopupVertical.Header>
      <PopupVertical.Body>
        <p className={styles.description}>
          <FormattedMessage id="Modals.UseCreditsForSms.description" />
        </p>
        <InfoAlert colorScheme="grey" icon={null}>
          <FormattedMessage id="Modals.UseCreditsForSms.info" />
        </InfoAlert>
      </PopupVertical.Body>
      <PopupVertical.Footer>
        <Button variant="ghost" colorScheme="black" size="large" disabled={isBusy} onClick={() => close(false)}>
          <FormattedMessage id="Modals.UseCreditsForSms.cancel" />
        </Button>
        <Button size="large" loading={isBusy} onClick={() => void confirm()}>
          <FormattedMessage id="Modals.UseCreditsForSms.confirm" />
        </Button>
      </PopupVertical.Footer>
    </PopupVertical>
  );
}
