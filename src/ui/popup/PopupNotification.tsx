/*
 * Builds a notification card from one section and optional parts that hang on the component as
 * properties. The parts are ordinary children, so they appear in the order in which the caller
 * writes them. They share no state; each merges the caller's class with its own.
 */
import type { ComponentProps } from 'react';
import { classNames } from '../classNames.ts';
import { useDialogTitleId } from '../modal-frame/DialogTitleId.ts';
import styles from './PopupNotification.module.css';

type Props = ComponentProps<'section'> & {
  /** Whether the children keep their own width. */
  centerAllContent?: boolean;
};

/** A card that tells something in short: a picture, a heading, some text, and actions one above the other. */
export function PopupNotification({ centerAllContent = false, className, ...others }: Props) {
  return (
    <section
      {...others}
      className={classNames(styles.PopupNotification, centerAllContent && styles.centered, className)}
    />
  );
}
PopupNotification.displayName = 'PopupNotification';
// The parts are declared further down. This works because function declarations are hoisted; as
// const arrow functions they would throw when the module loads.
PopupNotification.Heading = PopupNotificationHeading;
PopupNotification.Illustration = PopupNotificationIllustration;
PopupNotification.ActionItems = PopupNotificationActionItems;

function PopupNotificationHeading({ className, children, ...others }: ComponentProps<'h2'>) {
  // The id stands before the spread, so an id from the caller replaces it, and whatever refers to
  // the id from the hook no longer finds this heading.
  return (
    <h2 id={useDialogTitleId()} {...others} className={classNames(styles.PopupNotificationHeading, className)}>
      {children}
    </h2>
  );
}

type IllustrationProps = ComponentProps<'img'> & { size?: 'small' | 'medium' | 'large' | 'x-large' };

function PopupNotificationIllustration({ size = 'medium', className, alt, ...others }: IllustrationProps) {
  // The size only picks a class and is kept out of the img's attributes.
  return (
    <img {...others} alt={alt} className={classNames(styles.PopupNotificationIllustration, styles[size], className)} />
  );
}

type ActionItemsProps = ComponentProps<'section'> & {
  /** Whether all actions are as wide as the card. */
  isFullWidth?: boolean;
};

function PopupNotificationActionItems({ isFullWidth = false, className, ...others }: ActionItemsProps) {
  return (
    <section
      {...others}
      className={classNames(styles.PopupNotificationActionItems, isFullWidth && styles.fullWidth, className)}
    />
  );
}
