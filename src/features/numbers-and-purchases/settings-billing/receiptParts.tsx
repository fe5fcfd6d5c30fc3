/*
 * Holds the pieces that the receipts table, the dialog and the group header share, so that a
 * receipt reads the same in each. Missing data yields an empty string or no link.
 */
import { FormattedMessage } from 'react-intl';
import { IconCommon } from '#components/icon/IconCommon.tsx';
import { IconName } from '#components/icon/IconName.ts';
import { IconSize } from '#components/icon/IconSize.ts';
import { formatPrice } from '#core/billing/formatPrice.ts';
import type { Receipt } from '#core/billing/receipts/types.ts';
import { formatShortDate } from '#core/dates.ts';
import styles from './receipts.module.css';

/**
 * An empty string counts as unknown too.
 */
export const formatKnownDate = (date: string | undefined) => (date ? formatShortDate(date) : '');

/**
 * Compares with `undefined` because 0 is a real price: 0 with a currency is formatted, while 5
 * without one gives an empty string.
 */
export const formatKnownPrice = ({ price, currencyCode }: Pick<Receipt, 'price' | 'currencyCode'>) =>
  price !== undefined && currencyCode ? formatPrice({ price, currencyCode }) : '';

/** Opens the document of a receipt outside the app. */
export const ReceiptLink = ({ receipt }: { receipt: Receipt }) =>
  receipt.presignedUrl && (
    <a href={receipt.presignedUrl} target="_blank" rel="noreferrer" className={styles.link}>
      <FormattedMessage id="Settings.Receipts.open_receipt" />
      <IconCommon name={IconName.NEW_TAB} size={IconSize.TINY} />
    </a>
  );

export const NoReceipts = () => (
  <p className={styles.empty}>
    <FormattedMessage id="Settings.Receipts.no_receipts_info" />
  </p>
);
