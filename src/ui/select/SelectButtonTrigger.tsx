import { classNames } from '../classNames.ts';
import { RectangleButton, type RectangleButtonProps } from '../rectangle-button/RectangleButton.tsx';
import { SelectArrow } from './SelectArrow.tsx';
import styles from './SelectButtonTrigger.module.css';

type Props = RectangleButtonProps & { isOpen: boolean };

/** The closed select as a light text button. */
export function SelectButtonTrigger({ isOpen, disabled, className, contentClassName, ...others }: Props) {
  return (
    <RectangleButton
      aria-expanded={isOpen}
      aria-haspopup="listbox"
      testId="selected-item-container"
      tabIndex={disabled ? -1 : 0}
      iconRight={<SelectArrow isOpen={isOpen} positioning="static" />}
      iconRightClassName={styles.arrow}
      {...others}
      disabled={disabled}
      className={classNames(styles.button, className)}
      contentClassName={classNames(styles.content, contentClassName)}
    />
  );
}
SelectButtonTrigger.displayName = 'SelectButtonTrigger';
