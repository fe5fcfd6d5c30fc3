/*
 * Clones the card it is given and adds what makes it a dialog: role, tab stop, name and closing
 * state. One generated id goes both into the context and, unless the caller names another element,
 * into `aria-labelledby`, so a title that takes the id from the context names the dialog. While
 * `isClosing` is set, the card is still rendered, but inert.
 */
import { Children, type ComponentProps, cloneElement, type ReactElement, useId, useRef } from 'react';
import { classNames } from '../classNames.ts';
import { DialogTitleIdContext } from '../modal-frame/DialogTitleId.ts';
import { useDialogFocus } from '../modal-frame/dialogFocus.ts';
import { useMergedRefs } from '../refs.ts';
import styles from './ModalContent.module.css';

type Props = {
  /** The dialog's card. */
  children: ReactElement<ComponentProps<'section'>>;
  isClosing: boolean;
  ariaLabelledby?: string;
  ariaDescribedby?: string;
};

/** Turns the card into the dialog: it has the focus while it is there, and the name of its title. */
export function ModalContent({ children, isClosing, ariaLabelledby, ariaDescribedby }: Props) {
  // Throws unless there is exactly one element to clone.
  const card = Children.only(children);
  const dialog = useRef<HTMLElement>(null);
  const titleId = useId();
  useDialogFocus(dialog, !isClosing);

  // Cloned props replace the card's own, so its ref and class are merged in by hand.
  return (
    <DialogTitleIdContext value={titleId}>
      {cloneElement(card, {
        ref: useMergedRefs(card.props.ref, dialog),
        role: 'dialog',
        'aria-modal': true,
        'aria-labelledby': ariaLabelledby ?? titleId,
        'aria-describedby': ariaDescribedby,
        'data-testid': 'modal',
        tabIndex: 0,
        inert: isClosing,
        className: classNames(card.props.className, styles.dialog, isClosing && styles.closing),
      } as ComponentProps<'section'>)}
    </DialogTitleIdContext>
  );
}
ModalContent.displayName = 'ModalContent';
