/*
 * Builds the narrow card from two stylesheets: one shared with the wide card, and one for what is
 * particular to this card. Most parts are plain elements or components used as they are; the body
 * has a component of its own because it can put an illustration before its children.
 */
import type { ComponentProps, ReactNode } from 'react';
import { classNames } from '../classNames.ts';
import { createPart } from '../createPart.tsx';
import { DialogHeading } from '../modal-frame/DialogHeading.tsx';
import cardStyles from './PopupCard.module.css';
import { PopupCloseButton } from './PopupCloseButton.tsx';
import styles from './PopupVertical.module.css';

type Props = ComponentProps<'section'> & { size?: 'default' | 'large' };

/** The narrow card of most dialogs: title, body, and a row of actions. */
export function PopupVertical({ size, className, ...others }: Props) {
  // Only 'large' adds a class, so 'default' and a missing size give the same card. The size is not
  // passed on to the section.
  return (
    <section
      {...others}
      className={classNames(cardStyles.card, styles.card, size === 'large' && styles.large, className)}
    />
  );
}
PopupVertical.displayName = 'PopupVertical';
PopupVertical.Header = createPart('header', classNames(cardStyles.header, styles.header));
PopupVertical.Heading = DialogHeading;
PopupVertical.SubHeading = createPart('div', cardStyles.subHeading);
PopupVertical.Body = PopupVerticalBody;
PopupVertical.Footer = createPart('footer', cardStyles.footer);
PopupVertical.CloseButton = PopupCloseButton;

type BodyProps = ComponentProps<'div'> & { illustration?: ReactNode };

function PopupVerticalBody({ illustration, className, children, ...others }: BodyProps) {
  // The wrapper depends on the illustration, so a body without one gets no empty box.
  return (
    <div {...others} className={classNames(cardStyles.body, className)}>
      {illustration && <div className={styles.illustration}>{illustration}</div>}
      {children}
    </div>
  );
}
