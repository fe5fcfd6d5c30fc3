import type { ComponentProps } from 'react';
import { IconSize } from '#components/icon/IconSize.ts';
import { IconButton } from '#components/icon-button/IconButton.tsx';
import { classNames } from '#ui/classNames.ts';
import styles from './buttons/CallButton.module.css';
import { CallButtonTooltip } from './buttons/CallButtonTooltip.tsx';

type Props = Omit<ComponentProps<typeof IconButton>, 'iconSize' | 'aria-label'> & {
  /** The tooltip, and the button's name for screen readers. */
  label: string;
  placement?: ComponentProps<typeof CallButtonTooltip>['placement'];
  /** The buttons that answer and end a call have their own looks. */
  look?: 'plain' | 'faded' | 'quiet' | 'answer' | 'end' | 'on';
};

/** A round button of a call card. */
export function CallButton({ label, placement, look = 'plain', className, ...others }: Props) {
  return (
    <CallButtonTooltip content={label} placement={placement}>
      <IconButton
        {...others}
        aria-label={label}
        data-ends-call={look === 'end' || undefined}
        iconSize={IconSize.TINY}
        className={classNames(styles.button, styles[look], className)}
      />
    </CallButtonTooltip>
  );
}
