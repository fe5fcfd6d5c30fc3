/*
 * Shows a notice of a renewal period that takes effect later, with a link that opens a
 * confirmation for dropping it. Confirming dispatches the cancellation for the given subscription,
 * and the dialog closes after the dispatch has finished. The notice itself has no state for being
 * done: it stays until the parent stops rendering it.
 */
import { useState } from 'react';
import { FormattedMessage } from 'react-intl';
import { ConfirmationCard } from '#components/modals/ConfirmationCard.tsx';
import { cancelRenewalPeriodChange } from '#core/billing/plans-and-offers/renewalPeriod.ts';
import { selectPlansAndOffersStatuses } from '#core/billing/plans-and-offers/selectors.ts';
import { useAppDispatch, useAppSelector } from '#core/store/hooks.ts';
import { RequestStatus } from '#core/store/requestStatus.ts';
import { useOnSuccess } from '#core/useOnSuccess.ts';
import { InfoAlert } from '#ui/info-alert/InfoAlert.tsx';
import { Modal } from '#ui/modal/Modal.tsx';
import styles from './PlanDetailsCard.module.css';

type Props = { nextRenewalPeriod: number; subscriptionId: string };

/** Tells of a change of the renewal period that waits for the next renewal, and lets the user take it back. */
export function SettingsPlansRenewalChangeInfo({ nextRenewalPeriod, subscriptionId }: Props) {
  // The dialog is mounted only while this is true, so each opening starts with a fresh isAnswered.
  const [isCancelling, setIsCancelling] = useState(false);
  // The period is a message of its own, nested into the sentence below, so a translation can
  // handle the number and its unit apart from the rest.
  const period = <FormattedMessage id="RenewalPeriod.period" values={{ period: nextRenewalPeriod }} />;

  return (
    <>
      <InfoAlert className={styles.notice}>
        <FormattedMessage id="RenewalPeriod.card_info" values={{ period }} />{' '}
        <button type="button" className={styles.link} onClick={() => setIsCancelling(true)}>
          <FormattedMessage id="RenewalPeriod.button_cancel" />
        </button>
      </InfoAlert>
      {isCancelling && (
        <ModalsRenewalPeriodCancellation onClose={() => setIsCancelling(false)} subscriptionId={subscriptionId} />
      )}
    </>
  );
}

type ModalProps = { onClose: () => void; subscriptionId: string };

/**
 * Modal is always open here, because closing means that the parent unmounts this component through
 * onClose.
 */
function ModalsRenewalPeriodCancellation({ onClose, subscriptionId }: ModalProps) {
  const dispatch = useAppDispatch();
  // The status belongs to the store and not to one subscription, so it does not tell which
  // subscription is being changed.
  const isLoading = useAppSelector(selectPlansAndOffersStatuses).cancelChangeDuration === RequestStatus.LOADING;
  const [isAnswered, setIsAnswered] = useState(false);
  // isAnswered ties the closing to a request confirmed in this dialog, and not to a status that an
  // earlier one left in the store.
  useOnSuccess(isAnswered, onClose);

  // The flag is set after the await, so the dialog stays up and can show its loading button while
  // the request runs. If the dispatch rejected, the flag would stay false.
  async function confirm() {
    await dispatch(cancelRenewalPeriodChange({ subscriptionId }));
    setIsAnswered(true);
  }

  return (
    <Modal isOpen onClose={onClose}>
      <ConfirmationCard
        size="large"
        heading={<FormattedMessage id="Modals.RenewalPeriodCancellation.title" />}
        cancel={{ labelId: 'Modals.RenewalPeriodCancellation.button_cancel', onClick: onClose }}
        confirm={{ labelId: 'Modals.RenewalPeriodCancellation.button_confirm', isLoading, onClick: confirm }}
      >
        <FormattedMessage id="Modals.RenewalPeriodCancellation.description" />
      </ConfirmationCard>
    </Modal>
  );
}
