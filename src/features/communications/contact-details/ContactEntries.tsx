import type { ReactNode } from 'react';
import { FormattedMessage } from 'react-intl';
import { DetailSectionWithTitle } from '#components/detail-section/DetailSectionWithTitle.tsx';
import type { MessageId } from '#core/intl.ts';
import { testIdProps } from '#core/testIds.ts';
import { capitalize } from '#core/text.ts';
import styles from './ContactEntries.module.css';

type Props = {
  titleId: MessageId;
  entries: { text: string; type?: string }[];
  renderActions?: (text: string) => ReactNode;
  propTestIds: { group: string; item: string };
};

/** The section of a contact's numbers, e-mail addresses or company. Without entries there is no section. */
export function ContactEntries({ titleId, entries, renderActions, propTestIds }: Props) {
  if (entries.length === 0) return null;
  return (
    <DetailSectionWithTitle title={<FormattedMessage id={titleId} />} {...testIdProps(propTestIds.group)}>
      <ul className={styles.entries}>
        {entries.map(({ text, type }, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: a contact can hold the same entry twice.
          <li key={index} className={styles.entry} {...testIdProps(propTestIds.item)}>
            <div className={styles.texts}>
              <div className={styles.text}>{text}</div>
              {type && <div className={styles.type}>{capitalize(type)}</div>}
            </div>
            {renderActions?.(text)}
          </li>
        ))}
      </ul>
    </DetailSectionWithTitle>
  );
}
