/*
 * Wraps its children in a real button, so that the keyboard can reach and press the text too.
 * `type="button"` keeps a click from submitting a form around it.
 */
import type { ReactNode, Ref } from 'react';
import { classNames } from '#ui/classNames.ts';
import styles from './ClickableTextArea.module.css';

type Props = { children: ReactNode; onClick?: () => void; className?: string; ref?: Ref<HTMLButtonElement> };

/** A text that a click opens for editing. */
export const ClickableTextArea = ({ children, onClick, className, ref }: Props) => (
  <button ref={ref} type="button" onClick={onClick} className={classNames(styles.text, className)}>
    {children}
  </button>
);
