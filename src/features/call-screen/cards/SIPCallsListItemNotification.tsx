import type { ReactNode } from 'react';
import { testIdProps } from '#core/testIds.ts';
import { Button } from '#ui/button/Button.tsx';
import styles from './SIPCallsListItemNotification.module.css';

type Props = { icon: ReactNode; content: ReactNode; button?: ReactNode; testId?: string };

/** A line at the top of a call card. */
export const SIPCallsListItemNotification = ({ icon, content, button, testId }: Props) => (
  <div {...testIdProps(testId)} className={styles.notification}>
    <p className={styles.content}>
      {icon} {content}
    </p>
    {button}
  </div>
);

type ButtonProps = { children: ReactNode; onClick: () => void; isLoading: boolean };

export const SIPCallsListItemNotificationButton = ({ children, onClick, isLoading }: ButtonProps) => (
  <Button
    variant="ghost"
    colorScheme="black"
    size="small"
    loading={isLoading}
    onClick={onClick}
    className={styles.button}
  >
    {children}
  </Button>
);
