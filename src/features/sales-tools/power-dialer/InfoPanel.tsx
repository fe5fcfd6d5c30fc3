/*
 * Turns a prospect into a list of names and values: two fixed fields, then the custom ones, all
 * drawn by the same row markup.
 */
import { FormattedMessage, useIntl } from 'react-intl';
import type { Prospect } from '#core/power-dialer/types.ts';
import { classNames } from '#ui/classNames.ts';
import styles from './InfoPanel.module.css';

/** Lists what the campaign knows of a prospect. */
export function InfoPanel({ prospect, className }: { prospect: Prospect; className?: string }) {
  const { formatMessage } = useIntl();
  // The fixed rows come first and the custom fields follow in their given order, so three custom
  // fields make five rows. Custom fields need the same `name` and `value` shape as the two above
  // them.
  const rows = [
    { name: formatMessage({ id: 'Features.PowerDialer.PreCall.label_company' }), value: prospect.company },
    { name: formatMessage({ id: 'Features.PowerDialer.PreCall.label_email' }), value: prospect.email },
    ...prospect.customFields,
  ];

  // A row with a missing or empty value is not dropped: it keeps its name and shows a placeholder
  // instead.
  return (
    <dl data-testid="power-dialer-pre-call-info" className={classNames(styles.list, className)}>
      {rows.map(({ name, value }, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: two fields can have one name, and their order never changes.
        <div key={index} className={styles.row}>
          <dt className={styles.name}>{name}</dt>
          {value ? (
            <dd className={styles.value}>{value}</dd>
          ) : (
            <dd data-testid="power-dialer-pre-call-info-empty" className={classNames(styles.value, styles.empty)}>
              <FormattedMessage id="Features.PowerDialer.PreCall.placeholder_empty" />
            </dd>
          )}
        </div>
      ))}
    </dl>
  );
}
