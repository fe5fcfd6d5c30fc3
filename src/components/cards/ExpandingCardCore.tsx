/*
 * Lays out a card with a header that stays visible and a content that appears when expanded. The
 * parent owns the expanded state and changes it, usually from a button that it places in the
 * header.
 */
import type { ReactNode } from 'react';
import { testIdProps } from '#core/testIds.ts';
import { classNames } from '#ui/classNames.ts';
import styles from './ExpandingCardCore.module.css';

type Props = {
  /** Usually holds the button that expands the card. */
  header: ReactNode;
  content: ReactNode;
  isExpanded?: boolean;
  className?: string;
  rootTestingId?: string;
  headerTestingId?: string;
  contentTestingId?: string;
};

export function ExpandingCardCore({
  header,
  content,
  isExpanded = false,
  className,
  rootTestingId = '',
  headerTestingId = '',
  contentTestingId = '',
}: Props) {
  // A closed card does not render its content at all, so state inside the content is lost on
  // closing.
  return (
    <div {...testIdProps(rootTestingId)} className={classNames(className, styles.card)}>
      <div {...testIdProps(headerTestingId)} className={styles.header}>
        {header}
      </div>
      {isExpanded && (
        <div {...testIdProps(contentTestingId)} className={styles.content}>
          {content}
        </div>
      )}
    </div>
  );
}
