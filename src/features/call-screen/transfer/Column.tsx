import type { ReactNode } from 'react';
import { PopupWide } from '#ui/popup/PopupWide.tsx';
import { Heading } from '#ui/typography/Heading.tsx';
import styles from './Column.module.css';

type Props = {
  heading: string;
  headingId?: string;
  children: ReactNode;
  className?: string;
};

export const Column = ({ heading, headingId, children, className }: Props) => (
  <PopupWide.Column className={className}>
    <Heading id={headingId} type="h2" weight="bold" className={styles.heading}>
      {heading}
    </Heading>
    {children}
  </PopupWide.Column>
);
