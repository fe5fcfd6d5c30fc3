import type { ComponentProps } from 'react';
import { IconSize } from '#components/icon/IconSize.ts';
import { IconButton } from '#components/icon-button/IconButton.tsx';
import { classNames } from '#ui/classNames.ts';
import styles from './buttons/CallButton.module.css';
import { CallButtonTooltip } from './buttons/CallButtonTooltip.tsx';

type Props = Omit<ComponentProps<typeof IconButton>, 'iconSize' | 'aria-label'> & {
  /** What a press does; stands in the tooltip, and is the name of the button. */
  label: string;
  placement?: ComponentProps<typeof CallButtonTooltip>['placement'];
  /** What takes a call and what ends one stand out from the rest. */
  look?: 'plain' | 'faded' | 'quiet' | 'answer' | 'end' | 'on';
};

/** A round button of a call card. */
export function CallButton({ label, placement, look = 'plain', className, ...others }: Props) {
  return (
    <CallButtonTooltip content={label} placement={placement}>
      <IconButton
        {...others}
        aria-label={label}
        iconSize={IconSize.TINY}
        className={classNames(styles.button, styles[look], className)}
      />
    </CallButtonTooltip>
  );
}
