/*
 * Renders a button that looks like an input: the frame takes its focus and hover look from
 * `useInputState`, whose handlers sit on the button. It doesn't open anything itself, as the
 * parent handles the click and passes `isExpanded` back.
 */
import type { ComponentProps } from 'react';
import { testIdProps } from '#core/testIds.ts';
import { classNames } from '#ui/classNames.ts';
import { getLabelText } from '#ui/parts.ts';
import { IconCommon } from '../icon/IconCommon.tsx';
import { IconName } from '../icon/IconName.ts';
import { BorderWrapperCore } from '../inputs/BorderWrapperCore.tsx';
import { useInputState } from '../inputs/useInputState.ts';
import styles from './ButtonDropdownCore.module.css';

export type ButtonDropdownCoreProps = Pick<ComponentProps<'button'>, 'children' | 'onClick' | 'className' | 'ref'> & {
  /** Names the field for a screen reader, which also reads the choice. */
  label?: string;
  isExpanded?: boolean;
  propTestId?: string;
};

/** The field that shows the choice and opens its list. */
export function ButtonDropdownCore({
  children,
  label,
  isExpanded = false,
  className,
  propTestId,
  ...others
}: ButtonDropdownCoreProps) {
  const { hasFocus, hasHover, onFocus, onBlur, onMouseOver, onMouseLeave } = useInputState();
  // An `aria-label` replaces the button's content for a screen reader, so the choice is added to
  // it: the label "Type" with the choice "Home" reads "Type, Home". With no choice, the filter
  // drops the empty part and its comma. The frame keeps its focused look while the list is open,
  // even if focus leaves the button.
  return (
    <button
      type="button"
      aria-haspopup="listbox"
      aria-expanded={isExpanded}
      aria-label={label && [label, getLabelText(children)].filter(Boolean).join(', ')}
      {...others}
      {...testIdProps(propTestId)}
      onFocus={onFocus}
      onBlur={onBlur}
      onMouseOver={onMouseOver}
      onMouseLeave={onMouseLeave}
      className={classNames(styles.button, className)}
    >
      <BorderWrapperCore hasFocus={hasFocus || isExpanded} hasHover={hasHover} className={styles.frame}>
        <span className={styles.choice}>{children}</span>
        <span className={styles.glyph}>
          <IconCommon name={IconName.EXPAND_MORE} />
        </span>
      </BorderWrapperCore>
    </button>
  );
}
