import type { ComponentProps } from 'react';
import { classNames } from '../classNames.ts';
import styles from './InputLabel.module.css';

/** Holds a caption and its field, so that a click on the caption leads to the field. */
export function InputLabel(props: ComponentProps<'label'>) {
  // biome-ignore lint/a11y/noLabelWithoutControl: the caller puts the field inside.
  return <label {...props} />;
}

function InputLabelText({ className, ...others }: ComponentProps<'span'>) {
  return <span {...others} className={classNames(styles.text, className)} />;
}

InputLabel.Text = InputLabelText;
