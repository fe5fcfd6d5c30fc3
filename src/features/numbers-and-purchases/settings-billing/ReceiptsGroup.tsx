/*
 * Renders one purchase as a header with its name and subscription details, and offers the same
 * receipts array through two views. The code never measures the window: it renders both the expand
 * button and the footer button, and leaves it to the stylesheet which of them shows. The expanded
 * table and the open dialog are separate local states, so each group opens and closes on its own,
 * and neither view affects the other.
 */
import { type ReactNode, useId, useState } from 'react';
import { FormattedMessage, useIntl } from 'react-intl';
import { glyphs } from '#components/icon/glyphs.ts';
import { OfferStatus } from '#core/billing/plans-and-offers/types.ts';
import type { Receipt, ReceiptSubscription } from '#core/billing/receipts/types.ts';
import type { MessageId } from '#core/intl.ts';
import { Button } from '#ui/button/Button.tsx';
import { IconButton } from '#ui/button/IconButton.tsx';
import { classNames } from '#ui/classNames.ts';
import { Lozenge } from '#ui/lozenge/Lozenge.tsx';
import { ModalsReceiptsListMobileCore } from './ModalsReceiptsListMobileCore.tsx';
import styles from './ReceiptsGroup.module.css';
import { ReceiptsTable } from './ReceiptsTable.tsx';
import { formatKnownDate, formatKnownPrice } from './receiptParts.tsx';

type Props = {
  /** Says what kind of thing was bought, and `name` which one. */
  labelId: MessageId;
  /**
   * Through `nameId` this also labels the section and describes the expand button, so it should
   * render readable text.
   */
  name: ReactNode;
  /**
   * Without it the header has only the name column.
   */
  subscription?: ReceiptSubscription;
  /**
   * Goes uncut to both views, each of which handles an empty array itself.
   */
  receipts: Receipt[];
};

/** The receipts of one purchase: a table that expands in a wide window, and a dialog in a narrow one. */
export function ReceiptsGroup({ labelId, name, subscription, receipts }: Props) {
  const { formatMessage } = useIntl();
  // A page can hold several groups, so a fixed id would occur twice and the labels could point at
  // the wrong name.
  const nameId = useId();
  // The table is mounted only while this is true, so collapsing it also discards the state kept
  // inside it.
  const [isExpanded, setIsExpanded] = useState(false);
  const [isModalOpen, setIsModalOpen] = useState(false);

  return (
    <section className={styles.group} aria-labelledby={nameId}>
      <div className={classNames(styles.header, isExpanded && styles.expanded)}>
        <dl className={styles.columns}>
          <Column labelId={labelId}>
            <span id={nameId}>{name}</span>
          </Column>
          {subscription && <SubscriptionColumns subscription={subscription} />}
        </dl>
        <div className={styles.wideOnly}>
          <IconButton
            size="large"
            colorScheme="black"
            aria-label={formatMessage({ id: 'Settings.Receipts.section_title' })}
            aria-describedby={nameId}
            aria-expanded={isExpanded}
            onClick={() => setIsExpanded(!isExpanded)}
          >
            {isExpanded ? <glyphs.EXPAND_LESS /> : <glyphs.EXPAND_MORE />}
          </IconButton>
        </div>
      </div>
      {isExpanded && (
        <div className={classNames(styles.table, styles.wideOnly)}>
          <ReceiptsTable receipts={receipts} />
        </div>
      )}
      <div className={styles.footer}>
        <Button variant="ghost" iconLeft={<glyphs.RECEIPT />} onClick={() => setIsModalOpen(true)}>
          <FormattedMessage id="Settings.Receipts.GroupFooterMobile.open_list" />
        </Button>
      </div>
      <ModalsReceiptsListMobileCore
        isOpen={isModalOpen}
        receipts={receipts}
        onRequestClose={() => setIsModalOpen(false)}
      />
    </section>
  );
}

/**
 * A `div` around each `dt` and `dd` pair is valid inside a `dl`, and lets the pair be laid out as
 * one column.
 */
const Column = ({ labelId, children }: { labelId: MessageId; children: ReactNode }) => (
  <div className={styles.column}>
    <dt>
      <FormattedMessage id={labelId} />
    </dt>
    <dd>{children}</dd>
  </div>
);

/**
 * Both columns change their meaning with the status. An active subscription shows its due date and
 * renewal price, any other its expiration date and status. For example, CANCELLED gives the labels
 * `label_expiration_date` and `label_status`, with a red lozenge under the second.
 */
function SubscriptionColumns({ subscription }: { subscription: ReceiptSubscription }) {
  const { formatMessage } = useIntl();
  const { status, subscriptionExpirationDate, renewalPrice, currencyCode } = subscription;
  const isActive = status === OfferStatus.ACTIVE;
  // Capitalises the translated text, since the id has to stay unchanged for the lookup.
  const inCapitals = (id: MessageId) => formatMessage({ id }).toUpperCase();

  return (
    <>
      <Column labelId={`Settings.Receipts.GroupInfo.label_${isActive ? 'due_date' : 'expiration_date'}`}>
        {formatKnownDate(subscriptionExpirationDate)}
      </Column>
      <Column labelId={`Settings.Receipts.GroupInfo.label_${isActive ? 'amount' : 'status'}`}>
        {isActive && formatKnownPrice({ price: renewalPrice, currencyCode })}
        {status === OfferStatus.CANCELLED && (
          <Lozenge colorScheme="red" text={inCapitals('General.SubscriptionStatus.cancelled')} />
        )}
        {status === OfferStatus.REFUNDED && (
          <Lozenge colorScheme="grey" text={inCapitals('General.SubscriptionStatus.refunded')} />
        )}
      </Column>
    </>
  );
}
