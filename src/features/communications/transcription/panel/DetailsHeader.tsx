/*
 * Renders a translated title and description side by side with an optional action, which the
 * caller may pass as an empty or false value to show nothing there.
 */
import type { ReactNode } from 'react';
import { FormattedMessage } from 'react-intl';
import type { MessageId } from '#core/intl.ts';
import styles from './DetailsHeader.module.css';

type Props = { titleId: MessageId; descriptionId: MessageId; action?: ReactNode };

export const DetailsHeader = ({ titleId, descriptionId, action }: Props) => (
  <div className={styles.header}>
    <div>
      <h3>
        <FormattedMessage id={titleId} />
      </h3>
      <FormattedMessage id={descriptionId} />
    </div>
    {action}
  </div>
);
