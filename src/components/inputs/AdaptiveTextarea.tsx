/*
 * Renders a textarea and, after its renders, measures the content to set height and overflow. The
 * element is reached through a ref that is merged with the caller's own.
 */
import { type ComponentProps, useLayoutEffect, useRef } from 'react';
import { testIdProps } from '#core/testIds.ts';
import { classNames } from '#ui/classNames.ts';
import { useMergedRefs } from '#ui/refs.ts';
import styles from './AdaptiveTextarea.module.css';

const MAX_HEIGHT = 750;

type Props = ComponentProps<'textarea'> & { propTestId?: string };

/** A text area as high as its text; from 750 px on it scrolls. */
export function AdaptiveTextarea({ className, propTestId = '', ref, ...others }: Props) {
  const textarea = useRef<HTMLTextAreaElement>(null);

  // There is no dependency list, as any render may bring new text. A layout effect resizes before
  // the browser paints.
  useLayoutEffect(() => {
    if (textarea.current) fitToContent(textarea.current);
  });

  return (
    <textarea
      rows={1}
      {...others}
      {...testIdProps(propTestId)}
      ref={useMergedRefs(ref, textarea)}
      className={classNames(styles.textarea, className)}
    />
  );
}

function fitToContent(textarea: HTMLTextAreaElement) {
  if (!CSS.supports('field-sizing', 'content')) {
    // scrollHeight is at least the current height, so without this reset the field could grow but
    // not shrink.
    textarea.style.height = 'auto';
    textarea.style.height = `${textarea.scrollHeight}px`;
  }
  textarea.style.overflow = textarea.scrollHeight >= MAX_HEIGHT ? 'auto' : 'hidden';
}
