/*
 * Provides the text field with its cancel and save buttons, and the pencil button that opens such
 * a field. The text and the actions live in the editor object from useTextEditor, so this
 * component holds no state and the caller decides when it is mounted. Escape in the field takes
 * the same way out as the cancel button.
 */
import type { Ref } from 'react';
import { useIntl } from 'react-intl';
import { IconCommon } from '#components/icon/IconCommon.tsx';
import { IconName } from '#components/icon/IconName.ts';
import { AdaptiveTextarea } from '#components/inputs/AdaptiveTextarea.tsx';
import { focusAtEnd } from '#components/inputs/focusAtEnd.ts';
import { Button } from '#ui/button/Button.tsx';
import { IconButton } from '#ui/button/IconButton.tsx';
import { classNames } from '#ui/classNames.ts';
import { takeEscape } from '#ui/escape/handledEscape.ts';
import styles from './TextEditor.module.css';
import type { TextEditorState } from './useTextEditor.ts';

type Props = {
  editor: TextEditorState;
  label: string;
  placeholder?: string;
  /** The buttons are icons beside the text, as suits one row of a list. */
  isCompact?: boolean;
};

export function TextEditor({ editor, label, placeholder, isCompact = false }: Props) {
  const { formatMessage } = useIntl();
  const cancelLabel = formatMessage({ id: 'Features.CallTranscription.Summary.button_cancel' });
  const saveLabel = formatMessage({ id: 'Features.CallTranscription.Summary.button_save' });
  // Both layouts spread the same two objects, so compact and wide buttons cannot drift apart in
  // behaviour. The "as const" keeps values such as 'small' as literal types, which plain strings
  // would not satisfy.
  const cancelButton = { size: 'small', variant: 'ghost', colorScheme: 'black', onClick: editor.cancel } as const;
  const saveButton = { size: 'small', disabled: !editor.canSave, onClick: editor.save } as const;

  // The ref is a function from another module and so keeps its identity between renders. React
  // therefore runs it when the field appears; an inline function would run again after each
  // keystroke and could move the cursor.
  return (
    <div className={classNames(styles.editor, isCompact && styles.compact)}>
      <AdaptiveTextarea
        ref={focusAtEnd}
        value={editor.text}
        aria-label={label}
        placeholder={placeholder}
        className={styles.field}
        onChange={({ target }) => editor.setText(target.value)}
        onKeyDown={takeEscape(editor.cancel)}
      />
      {isCompact ? (
        <>
          <IconButton {...cancelButton} aria-label={cancelLabel}>
            <IconCommon name={IconName.CLOSE} />
          </IconButton>
          <IconButton {...saveButton} aria-label={saveLabel}>
            <IconCommon name={IconName.CHECK} />
          </IconButton>
        </>
      ) : (
        <>
          <Button {...cancelButton}>{cancelLabel}</Button>
          <Button {...saveButton}>{saveLabel}</Button>
        </>
      )}
    </div>
  );
}

type EditButtonProps = { label: string; onClick: () => void; ref?: Ref<HTMLButtonElement> };

/**
 * The ref arrives as an ordinary prop and travels on with onClick in the rest. The button shows
 * just an icon, so the label is what names it to screen readers.
 */
export const EditButton = ({ label, ...others }: EditButtonProps) => (
  <IconButton {...others} size="small" colorScheme="black" aria-label={label} className={styles.edit}>
    <IconCommon name={IconName.EDIT} />
  </IconButton>
);
