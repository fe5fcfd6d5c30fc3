/*
 * Puts a clickable text into a box that can clip it, with a toggle below when there is more to
 * see. `useReadMore` measures the box and keeps the state, which becomes classes and a label here.
 * The toggle stands outside the clickable text, so pressing it does not start the editing.
 */
import type { Ref } from 'react';
import { FormattedMessage } from 'react-intl';
import { classNames } from '#ui/classNames.ts';
import { TextButton } from '../buttons/TextButton.tsx';
import { ClickableTextArea } from './ClickableTextArea.tsx';
import styles from './CollapsibleNotes.module.css';
import { useReadMore } from './useReadMore.ts';

type Props = { value: string; onClick: () => void; ref?: Ref<HTMLButtonElement> };

/** Shows the first lines of a long text, and the rest on request. */
export function CollapsibleNotes({ value, onClick, ref }: Props) {
  // Two refs are at work: `text` is the box that gets measured, and the caller's `ref` is the
  // button inside it.
  const { ref: text, isOverflowing, isExpanded, hasToggle, toggle } = useReadMore<HTMLDivElement>();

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
      {value !== '' && hasToggle && (
        <TextButton size="small" className={styles.toggle} onClick={toggle}>
          <FormattedMessage id={isExpanded ? 'EditableNotes.read_less' : 'EditableNotes.read_more'} />
        </TextButton>
      )}
    </>
  );
}
