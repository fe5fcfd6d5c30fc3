/*
 * Draws the cancel and save buttons at the bottom of a task dialog. It keeps no state: the dialog
 * says through its props whether saving is possible or under way, and gets both presses back
 * through its callbacks.
 */
import { FormattedMessage } from 'react-intl';
import type { MessageId } from '#core/intl.ts';
import { Button } from '#ui/button/Button.tsx';
import { PopupWide } from '#ui/popup/PopupWide.tsx';
import styles from './TaskDialogFooter.module.css';

type Props = {
  /** The prefix of the buttons' test ids. */
  testId: string;
  cancelId: MessageId;
  saveId: MessageId;
  canSave: boolean;
  isSaving: boolean;
  onCancel: () => void;
  onSave: () => void;
};

/**
 * A testId of modal-reschedule-task gives modal-reschedule-task-button-cancel and
 * modal-reschedule-task-button-save.
 */
export function TaskDialogFooter({ testId, cancelId, saveId, canSave, isSaving, onCancel, onSave }: Props) {
  return (
    <PopupWide.Footer className={styles.footer}>
      <Button variant="ghost" colorScheme="black" size="large" testId={`${testId}-button-cancel`} onClick={onCancel}>
        <FormattedMessage id={cancelId} />
      </Button>
      <Button size="large" testId={`${testId}-button-save`} disabled={!canSave} loading={isSaving} onClick={onSave}>
        <FormattedMessage id={saveId} />
      </Button>
    </PopupWide.Footer>
  );
}
