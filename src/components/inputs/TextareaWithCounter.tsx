import type { ComponentProps } from 'react';
import { classNames } from '#ui/classNames.ts';
import { AdaptiveTextarea } from './AdaptiveTextarea.tsx';
import { CharacterCounter } from './CharacterCounter.tsx';
import styles from './TextareaWithCounter.module.css';

type Props = Omit<ComponentProps<typeof AdaptiveTextarea>, 'value'> & { value?: string };

/** Typing past the limit is allowed, so that nothing pasted is cut off unseen; the counter tells what is too much. */
export function TextareaWithCounter({ className, value, maxLength, ...others }: Props) {
  return (
    <div className={classNames(styles.frame, className)}>
      <AdaptiveTextarea {...others} value={value} className={styles.textarea} />
      <CharacterCounter value={value} maxLength={maxLength} />
    </div>
  );
}
