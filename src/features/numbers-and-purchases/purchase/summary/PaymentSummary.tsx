import type { ReactNode } from 'react';
import { FormattedMessage } from 'react-intl';
import type { MessageId } from '#core/intl.ts';
import { Button } from '#ui/button/Button.tsx';
import { Heading } from '#ui/typography/Heading.tsx';
import { MobileSummaryTray } from './MobileSummaryTray.tsx';
import styles from './PaymentSummary.module.css';
import { PaymentSummaryItem } from './PaymentSummaryItem.tsx';

type Props = {
  /** Stands between the title and the rows. */
  description?: ReactNode;
  /** The rows. */
  children: ReactNode;
  /** Is shown at the end of the tray's details, which cover the page. */
  trayNote?: ReactNode;
  /** Today's charge. It is absent while the prices load. */
  price: string | undefined;
  submitLabelId: MessageId;
  onSubmit: () => void;
  isSubmitButtonDisabled: boolean;
  isSubmitButtonLoading: boolean;
};

/** Says what is bought for how much: as a column in a wide window, and as a tray in a narrow one. */
export function PaymentSummary({ description, children, trayNote, price, submitLabelId, ...button }: Props) {
  const renderSubmitButton = (labelId: MessageId) => (
    <Button
      colorScheme="brand-b2c"
      size="large"
      disabled={button.isSubmitButtonDisabled}
      loading={button.isSubmitButtonLoading}
      onClick={button.onSubmit}
    >
      <FormattedMessage id={labelId} />
    </Button>
  );
  const details = (
    <>
      <Heading type="h2" size="small" weight="bold">
        <FormattedMessage id="Purchase.Summary.title" />
      </Heading>
      {description && <div className={styles.description}>{description}</div>}
      <div className={styles.section}>{children}</div>
    </>
  );

  return (
    <>
      <div className={styles.desktop}>
        {details}
        <div className={styles.section}>
          <PaymentSummaryItem
            labelId="Purchase.Summary.label_todays_charge"
            value={price}
            isLoading={!price}
            isBigText
          />
        </div>
        {renderSubmitButton(submitLabelId)}
      </div>
      <MobileSummaryTray
        className={styles.mobile}
        price={price}
        submitButton={renderSubmitButton('PurchaseCredits.Summary.button_confirm_purchase')}
      >
        <div className={styles.details}>
          {details}
          {trayNote}
        </div>
      </MobileSummaryTray>
    </>
  );
}
