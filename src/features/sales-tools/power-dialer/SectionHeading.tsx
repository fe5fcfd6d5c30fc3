import type { ReactNode } from 'react';
import { FormattedMessage, useIntl } from 'react-intl';
import { InfoHint } from '#components/info-hint/InfoHint.tsx';
import type { MessageId } from '#core/intl.ts';
import { useDialogTitleId } from '#ui/modal-frame/DialogTitleId.ts';
import styles from './SectionHeading.module.css';

type Props = {
  textId: MessageId;
  icon?: ReactNode;
  hintId?: MessageId;
  /** The heading also names the dialog around it. */
  isDialogTitle?: boolean;
};

/** Heads a column or a section of the pre-call and wrap-up popups. */
export function SectionHeading({ textId, icon, hintId, isDialogTitle = false }: Props) {
  const { formatMessage } = useIntl();
  const titleId = useDialogTitleId();
  return (
    <div className={styles.row}>
      {icon}
      <h2 id={isDialogTitle ? titleId : undefined} className={styles.heading}>
        <FormattedMessage id={textId} />
      </h2>
      {hintId && <InfoHint text={formatMessage({ id: hintId })} />}
    </div>
  );
}
