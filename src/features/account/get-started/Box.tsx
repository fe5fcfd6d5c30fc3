/*
 * Renders a card-shaped button with an icon, a title and a description, and wraps it in a tooltip
 * when the caller supplies text for one.
 */
import type { ReactNode } from 'react';
import { testIdProps } from '#core/testIds.ts';
import { classNames } from '#ui/classNames.ts';
import { Tooltip, TooltipSize } from '#ui/tooltip/Tooltip.tsx';
import styles from './Box.module.css';

type Props = {
  icon: ReactNode;
  title: string;
  description: string;
  onClick: () => void;
  /** Hides the box on a phone. */
  hiddenMobile?: boolean;
  disabled?: boolean;
  /**
   * Not tied to `disabled`: the tooltip is there whenever this is set, so the caller leaves it out
   * when there is nothing to explain.
   */
  tooltipText?: string;
  testId?: string;
};

/** A card that offers one way to start making calls. */
export function Box({ icon, title, description, onClick, hiddenMobile, disabled, tooltipText, testId }: Props) {
  const box = (
    <button
      type="button"
      disabled={disabled}
      onClick={onClick}
      className={classNames(styles.box, hiddenMobile && styles.hiddenMobile)}
      {...testIdProps(testId)}
    >
      {icon}
      <span className={styles.title}>{title}</span>
      <span className={styles.description}>{description}</span>
    </button>
  );
  // An empty string counts as no text too, so no empty tooltip can appear.
  if (!tooltipText) return box;
  return (
    <Tooltip content={tooltipText} placement="bottom" gutter={-20} size={TooltipSize.SMALL} width={200}>
      {box}
    </Tooltip>
  );
}
