/*
 * Lists receipts in a dialog, as the narrow counterpart of the receipts table. The caller owns
 * both the open state and the receipts, and closing only calls back to it. Prices, dates and links
 * come from the shared receipt parts, so a value that is not known leaves its place empty and the
 * rest of the item still shows.
 */
import { useIntl } from 'react-intl';
import { glyphs } from '#components/icon/glyphs.ts';
import { ModalBody } from '#components/modals/ModalBody.tsx';
import { ModalCore } from '#components/modals/ModalCore.tsx';
import { ModalHeader } from '#components/modals/ModalHeader.tsx';
import type { Receipt } from '#core/billing/receipts/types.ts';
import { Dialog } from '#ui/modal-frame/Dialog.tsx';
import styles from './ModalsReceiptsListMobileCore.module.css';
import { formatKnownDate, formatKnownPrice, NoReceipts, ReceiptLink } from './receiptParts.tsx';

type Props = { isOpen: boolean; receipts: Receipt[]; onRequestClose: () => void };

/**
 * Renders the whole array without pages, in the order given. `invoiceNumber` is the React key, so
 * it has to be unique within the array.
 */
export function ModalsReceiptsListMobileCore({ isOpen, receipts, onRequestClose }: Props) {
  const { formatMessage } = useIntl();
  return (
    <ModalCore isOpen={isOpen} onRequestClose={onRequestClose}>
      <Dialog>
        <ModalHeader title={formatMessage({ id: 'Settings.Receipts.ModalReceiptsListMobile.title' })} />
        <ModalBody>
          {receipts.length === 0 && <NoReceipts />}
          {receipts.map((receipt) => (
            <div key={receipt.invoiceNumber} className={styles.item}>
              <glyphs.RECEIPT className={styles.icon} />
              <strong>{receipt.invoiceNumber}</strong>
              <strong className={styles.end}>{formatKnownPrice(receipt)}</strong>
              <span>{formatKnownDate(receipt.paymentMadeAt)}</span>
              <span className={styles.end}>
                <ReceiptLink receipt={receipt} />
              </span>
            </div>
          ))}
        </ModalBody>
      </Dialog>
    </ModalCore>
  );
}
