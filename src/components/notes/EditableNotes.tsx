import type { ChangeEventHandler } from 'react';
import { takeEscape } from '#ui/escape/handledEscape.ts';
import { useFocusRecovery } from '#ui/useFocusRecovery.ts';
import { focusAtEnd } from '../inputs/focusAtEnd.ts';
import { TextareaWithCounter } from '../inputs/TextareaWithCounter.tsx';
import { CollapsibleNotes } from './CollapsibleNotes.tsx';

type Props = {
  /** The name of the field. */
  label: string;
  value: string;
  isEditing: boolean;
  onStartEditing: () => void;
  onChange: ChangeEventHandler<HTMLTextAreaElement>;
  onCancel: () => void;
  placeholder?: string;
  maxLength?: number;
  className?: string;
};

/** The notes on a call or a contact. Their owner keeps the text and decides when they are edited and saved. */
export function EditableNotes({
  label,
  value,
  isEditing,
  onStartEditing,
  onChange,
  onCancel,
  placeholder,
  maxLength,
  className,
}: Props) {
  const note = useFocusRecovery<HTMLButtonElement>(isEditing);
  return (
    <div className={className}>
      {isEditing ? (
        <TextareaWithCounter
          ref={focusAtEnd}
          aria-label={label}
          value={value}
          onChange={onChange}
          onKeyDown={takeEscape(onCancel)}
          placeholder={placeholder}
          maxLength={maxLength}
        />
      ) : (
        <CollapsibleNotes key={value} ref={note} value={value} onClick={onStartEditing} />
      )}
    </div>
  );
}
