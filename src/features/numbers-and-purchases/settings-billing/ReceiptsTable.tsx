/*
 * Shows receipts as a table with five to a page and the page controls below it. The pagination
 * hook is told only the number of receipts and returns index bounds, with which the array is cut
 * here, so rows keep the caller's order.
 */
import { FormattedMessage } from 'react-intl';
import { PaginationControls } from '#components/pagination/PaginationControls.tsx';
import { usePagination } from '#components/pagination/usePagination.ts';
import type { Receipt } from '#core/billing/receipts/types.ts';
import styles from './ReceiptsTable.module.css';
import { formatKnownDate, formatKnownPrice, NoReceipts, ReceiptLink } from './receiptParts.tsx';

/**
 * Each entry ends a message id and heads one column, so the order must match the cells of a row.
 * The link column has an empty header cell instead.
 */
const COLUMNS = ['receipt_number', 'date', 'price'] as const;

export function ReceiptsTable({ receipts }: { receipts: Receipt[] }) {
  // Stays above the early return, since hooks must run on every render. The upper bound is
  // inclusive, hence the `+ 1` in the slice: bounds 0 and 4 give `slice(0, 5)`, five rows.
  const pagination = usePagination({ totalItemCount: receipts.length, itemsPerPage: 5 });
  if (receipts.length === 0) return <NoReceipts />;

  return (
    <>
      <div className={pagination.hasMoreThanOnePage ? styles.fullPage : undefined}>
        <table className={styles.table}>
          <thead>
            <tr>
              {COLUMNS.map((column) => (
                <th key={column} scope="col">
                  <FormattedMessage id={`Settings.Receipts.TableHeader.${column}`} />
                </th>
              ))}
              <td />
            </tr>
          </thead>
          <tbody>
            {receipts.slice(pagination.currentRangeFloor, pagination.currentRangeCeiling + 1).map((receipt) => (
              <tr key={receipt.invoiceNumber}>
                <td>{receipt.invoiceNumber}</td>
                <td>{formatKnownDate(receipt.paymentMadeAt)}</td>
                <td>{formatKnownPrice(receipt)}</td>
                <td>
                  <ReceiptLink receipt={receipt} />
                </td>
              </tr>
            ))}
          </tbody>
        </table>
      </div>
      <PaginationControls {...pagination} className={styles.pagination} />
    </>
  );
}
