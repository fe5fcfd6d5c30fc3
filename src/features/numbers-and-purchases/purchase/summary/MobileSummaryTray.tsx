import { type ReactNode, useState } from 'react';
import { FormattedMessage, useIntl } from 'react-intl';
import { glyphs } from '#components/icon/glyphs.ts';
import { IconButton } from '#ui/button/IconButton.tsx';
import { useEscape } from '#ui/escape/useEscape.ts';
import styles from './MobileSummaryTray.module.css';

type Props = {
  /** The details, shown on request. */
  children: ReactNode;
  price: string | undefined;
  submitButton: ReactNode;
  className?: string;
};

export function MobileSummaryTray({ children, price, submitButton, className }: Props) {
  const { formatMessage } = useIntl();
  const [isExpanded, setIsExpanded] = useState(false);
  useEscape(isExpanded, () => setIsExpanded(false));

  return (
    <div className={className}>
      {isExpanded && <div className={styles.overlay} aria-hidden="true" onClick={() => setIsExpanded(false)} />}
      <div className={styles.tray}>
        <div className={styles.bar}>
          <div className={styles.column}>
            <div className={styles.charge}>
              <span className={styles.label}>
                <FormattedMessage id="Purchase.Summary.label_todays_charge" />
              </span>
              <span className={styles.price}>{price}</span>
            </div>
            <IconButton
              colorScheme="black"
              className={styles.expand}
              aria-label={formatMessage({ id: 'Purchase.Summary.title' })}
              aria-expanded={isExpanded}
              onClick={() => setIsExpanded(!isExpanded)}
            >
              <glyphs.EXPAND_LESS />
            </IconButton>
            {submitButton}
          </div>
        </div>
        {isExpanded && (
          <div className={styles.details}>
            <div className={styles.column}>{children}</div>
          </div>
        )}
      </div>
    </div>
  );
}
