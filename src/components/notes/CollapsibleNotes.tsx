import { type Ref, useRef, useState } from 'react';
import { FormattedMessage } from 'react-intl';
import { classNames } from '#ui/classNames.ts';
import { TextButton } from '../buttons/TextButton.tsx';
import { ClickableTextArea } from './ClickableTextArea.tsx';
import styles from './CollapsibleNotes.module.css';
import { useIsOverflowing } from './useIsOverflowing.ts';

type Props = { value: string; onClick: () => void; ref?: Ref<HTMLButtonElement> };

/** Shows the first lines of a long text, and the rest on request. */
export function CollapsibleNotes({ value, onClick, ref }: Props) {
  const text = useRef<HTMLDivElement>(null);
  const isOverflowing = useIsOverflowing(text);
  // It is `undefined` until the toggle is used. From then on the toggle stays mounted and keeps the focus, because a
  // collapsed text is measured only after the render.
  const [isExpanded, setIsExpanded] = useState<boolean>();
  const hasToggle = value !== '' && (isOverflowing || isExpanded !== undefined);

  return (
    <>
      <div
        ref={text}
        className={classNames(styles.text, !isExpanded && styles.collapsed, isOverflowing && styles.isOverflowing)}
      >
        <ClickableTextArea ref={ref} onClick={onClick} className={styles.clickable}>
          {value}
        </ClickableTextArea>
      </div>
      {hasToggle && (
        <TextButton size="small" className={styles.toggle} onClick={() => setIsExpanded(!isExpanded)}>
          <FormattedMessage id={isExpanded ? 'EditableNotes.read_less' : 'EditableNotes.read_more'} />
        </TextButton>
      )}
    </>
  );
}
