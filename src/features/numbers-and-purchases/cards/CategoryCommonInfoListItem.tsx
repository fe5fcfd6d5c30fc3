/*
 * Draws one line of text with an icon in front, a warning sign or an info sign depending on
 * isWarning. The line for a cancelled subscription is built on it.
 */
import { useIntl } from 'react-intl';
import { IconCommon } from '#components/icon/IconCommon.tsx';
import { IconName } from '#components/icon/IconName.ts';
import { IconSize } from '#components/icon/IconSize.ts';
import { formatShortDate } from '#core/dates.ts';
import styles from './CategoryCommonInfoListItem.module.css';

type Props = { text: string; isWarning?: boolean; testId?: string };

export const CategoryCommonInfoListItem = ({ text, isWarning = false, testId }: Props) => (
  <p className={styles.root} data-testid={testId}>
    <IconCommon
      name={isWarning ? IconName.WARNING : IconName.INFO_OUTLINED}
      size={IconSize.MINI}
      className={styles.icon}
    />
    {text}
  </p>
);

export function CategorySubscriptionEndInfo({ expirationDate }: { expirationDate: string }) {
  const { formatMessage } = useIntl();
  // The date is formatted first and then put into the translated sentence, so each language can
  // place it where it belongs.
  const date = formatShortDate(expirationDate);
  return <CategoryCommonInfoListItem text={formatMessage({ id: 'Categories.unsubscribe_end_info' }, { date })} />;
}
