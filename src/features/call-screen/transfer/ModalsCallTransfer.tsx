import { useId, useState } from 'react';
import { useIntl } from 'react-intl';
import { ContactNumberSelector } from '#components/contact-number-selector/ContactNumberSelector.tsx';
import { setCallTransferModalStatus } from '#core/sip/callRecords.ts';
import { selectInitiateCallTransferStatus } from '#core/sip/selectors.ts';
import { CallTransferModalStatus, type SipCall } from '#core/sip/types.ts';
import { useAppDispatch, useAppSelector } from '#core/store/hooks.ts';
import { RequestStatus } from '#core/store/requestStatus.ts';
import { Button } from '#ui/button/Button.tsx';
import { Modal } from '#ui/modal/Modal.tsx';
import { PopupWide } from '#ui/popup/PopupWide.tsx';
import { isCallWaiting } from '../contact-display/callProgress.ts';
import { Column } from './Column.tsx';
import styles from './ModalsCallTransfer.module.css';
import { startTransfer } from './startTransfer.ts';
import { TransferTypeButton } from './TransferTypeButton.tsx';
import { TRANSFER_ERROR_MESSAGE_IDS, type TransferError, TransferType } from './transferTypes.ts';

/** Hands a call on to somebody else. What was chosen stays for as long as the call is there. */
export function ModalsCallTransfer({ callData }: { callData: SipCall }) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const headingId = useId();
  const isLoading = useAppSelector(selectInitiateCallTransferStatus) === RequestStatus.LOADING;
  const [transferType, setTransferType] = useState<TransferType>(TransferType.COLD);
  const [error, setError] = useState<TransferError>();
  const [phoneNumber, setPhoneNumber] = useState<string>();

  const close = () =>
    dispatch(
      setCallTransferModalStatus({
        propCallIdTransaction: callData.ids.transaction,
        propCallStatusModalCallTransfer: CallTransferModalStatus.CLOSED,
      }),
    );
  const start = async () => {
    if (phoneNumber) setError(await dispatch(startTransfer({ callData, transferType, phoneNumber })));
  };

  return (
    <Modal
      isOpen={callData.statuses.modalCallTransfer === CallTransferModalStatus.OPENED}
      onClose={close}
      ariaLabelledby={headingId}
    >
      <PopupWide className={styles.card}>
        <PopupWide.Columns>
          <Column
            heading={formatMessage({ id: 'Modals.CallTransferring.heading_transfer_type' })}
            headingId={headingId}
          >
            {Object.values(TransferType).map((type) => (
              <TransferTypeButton key={type} type={type} isSelected={type === transferType} onClick={setTransferType} />
            ))}
          </Column>
          <Column
            heading={formatMessage({ id: 'Modals.CallTransferring.heading_select_transferee' })}
            className={styles.transferee}
          >
            <ContactNumberSelector
              categoryId={callData.ids.categoryLocal}
              selectedPhoneNumber={phoneNumber}
              onPoneNumberSelect={setPhoneNumber}
              error={error && formatMessage({ id: TRANSFER_ERROR_MESSAGE_IDS[error] })}
              onErrorReset={() => setError(undefined)}
              className={styles.selector}
            />
          </Column>
        </PopupWide.Columns>
        <PopupWide.Footer>
          <Button variant="ghost" colorScheme="black" size="large" onClick={close}>
            {formatMessage({ id: 'Modals.CallTransferring.button_cancel' })}
          </Button>
          <Button
            size="large"
            disabled={!phoneNumber || isCallWaiting(callData)}
            loading={isLoading}
            onClick={() => void start()}
          >
            {formatMessage({ id: 'Modals.CallTransferring.button_start_transferring' })}
          </Button>
        </PopupWide.Footer>
      </PopupWide>
    </Modal>
  );
}
