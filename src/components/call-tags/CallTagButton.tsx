import type { ReactNode } from 'react';
import { classNames } from '#ui/classNames.ts';
import { CallTag } from './CallTag.tsx';
import styles from './CallTagButton.module.css';

type Props = { children: ReactNode; color: string; className?: string; isActive: boolean; onClick: () => void };

/** A tag that the user gives to a call, or takes away again. */
export const CallTagButton = ({ children, color, className, isActive, onClick }: Props) => (
  <button
    type="button"
    aria-pressed={isActive}
    className={classNames(styles.button, className)}
    style={{ '--call-tag-color': color }}
    onClick={onClick}
  >
    <CallTag color={color} size="small">
      {children}
    </CallTag>
  </button>
);
