import { type ReactNode, useId } from 'react';
import { Tooltip, type TooltipProps } from '#ui/tooltip/Tooltip.tsx';
import styles from './optionRow.module.css';

type Props = Pick<
  TooltipProps,
  'content' | 'placement' | 'isOpen' | 'isDisabled' | 'callbackOnShow' | 'callbackOnHide'
> & {
  /** The icon's name for screen readers. */
  label: string;
  testId?: string;
  children: ReactNode;
};

const FLIP_TO_LEFT = [{ name: 'flip', options: { fallbackPlacements: ['left-start'] } }];

/** An icon on a card that explains itself under the pointer and with the focus. */
export function CardTooltip({ label, testId, content, children, ...tooltipProps }: Props) {
  const contentId = useId();
  return (
    <Tooltip
      usePortal
      placement="right-start"
      popperModifiers={FLIP_TO_LEFT}
      {...tooltipProps}
      content={<div id={contentId}>{content}</div>}
    >
      <button
        type="button"
        aria-label={label}
        aria-describedby={contentId}
        data-testid={testId}
        className={styles.iconButton}
        onClick={tooltipProps.callbackOnShow}
      >
        {children}
      </button>
    </Tooltip>
  );
}
