import { useState } from 'react';
import { FormattedMessage } from 'react-intl';
import type { ProductPrice } from '#core/billing/purchase/types.ts';
import { Button } from '#ui/button/Button.tsx';
import { Modal } from '#ui/modal/Modal.tsx';
import { PopupVertical } from '#ui/popup/PopupVertical.tsx';
import { RenewalPeriodChoices } from '../../plans/RenewalPeriodChoices.tsx';
import styles from '../../plans/renewalPeriodDialog.module.css';

type Props = {
  number: string;
  currentMonths: number;
  availablePlans: ProductPrice[];
  onChange: (plan: ProductPrice) => void;
  onClose: () => void;
};

export function ModalsReSubscribeRenewalPeriod({ number, currentMonths, availablePlans, onChange, onClose }: Props) {
  const [chosenMonths, setChosenMonths] = useState(currentMonths);

  function update() {
    const plan = availablePlans.find(({ months }) => months === chosenMonths);
    if (plan) onChange(plan);
    onClose();
  }

  return (
    <Modal isOpen onClose={onClose}>
      <PopupVertical className={styles.card}>
        <PopupVertical.Header className={styles.header}>
          <PopupVertical.Heading type="h2">
            <FormattedMessage
              id="Modals.ReSubscribeRenewalPeriod.title"
              values={{ number: <span className={styles.number}>{number}</span> }}
            />
          </PopupVertical.Heading>
        </PopupVertical.Header>
        <PopupVertical.Body>
          <RenewalPeriodChoices plans={availablePlans} selectedPeriod={chosenMonths} onSelect={setChosenMonths} />
        </PopupVertical.Body>
        <PopupVertical.Footer>
          <Button variant="ghost" colorScheme="black" size="large" onClick={onClose}>
            <FormattedMessage id="Modals.RenewalPeriod.button_cancel" />
          </Button>
          <Button colorScheme="brand-b2c" size="large" disabled={chosenMonths === currentMonths} onClick={update}>
            <FormattedMessage id="Modals.RenewalPeriod.button_update" />
          </Button>
        </PopupVertical.Footer>
      </PopupVertical>
    </Modal>
  );
}
