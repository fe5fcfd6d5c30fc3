/*
 * Builds the wide card on the same shared styles as the narrow one. Its content goes into a body
 * or, as the gallery shows, into columns that stand directly in the card above the footer. The
 * heading and the close button are thin wrappers that add a class and a test id to shared
 * components.
 */
import type { ComponentProps } from 'react';
import { classNames } from '../classNames.ts';
import { createPart } from '../createPart.tsx';
import { DialogHeading } from '../modal-frame/DialogHeading.tsx';
import cardStyles from './PopupCard.module.css';
import { PopupCloseButton } from './PopupCloseButton.tsx';
import styles from './PopupWide.module.css';

/** The wide card, for forms and for columns side by side. */
export function PopupWide({ className, ...others }: ComponentProps<'section'>) {
  return <section {...others} className={classNames(cardStyles.card, styles.card, className)} />;
}
PopupWide.displayName = 'PopupWide';
PopupWide.Header = createPart('header', classNames(cardStyles.header, styles.header));
PopupWide.Heading = PopupWideHeading;
PopupWide.SubHeading = createPart('div', cardStyles.subHeading);
PopupWide.Body = createPart('div', cardStyles.body);
PopupWide.Columns = createPart('div', styles.columns);
PopupWide.Column = createPart('div', styles.column);
PopupWide.Footer = createPart('footer', cardStyles.footer);
PopupWide.CloseButton = PopupWideCloseButton;

function PopupWideHeading({ className, ...others }: ComponentProps<typeof DialogHeading>) {
  return <DialogHeading {...others} className={classNames(styles.heading, className)} />;
}

type CloseButtonProps = ComponentProps<typeof PopupCloseButton> & { testId?: string };

function PopupWideCloseButton({ testId = 'popup-wide-close-button', ...others }: CloseButtonProps) {
  // A data-testid from the caller comes later in the spread and wins over testId, which is itself
  // taken out so that it does not land on the button as an unknown attribute.
  return <PopupCloseButton data-testid={testId} {...others} />;
}
