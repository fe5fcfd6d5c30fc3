/*
 * Lists the action items of a call and lets the user add, edit, tick off and delete them. One text
 * editor is shared by the rows and the new-item field, and the id it holds decides which of them
 * shows the input. Changes go out through the edits object, whose isBusy flag blocks further
 * changes meanwhile. Deletion takes a detour: a row merely reports the wish, the list remembers
 * the item, and a dialog asks before anything is sent.
 */
import { useState } from 'react';
import { FormattedMessage, useIntl } from 'react-intl';
import { IconCommon } from '#components/icon/IconCommon.tsx';
import { IconName } from '#components/icon/IconName.ts';
import { ConfirmationCard } from '#components/modals/ConfirmationCard.tsx';
import type { CallRecordingTranscription, TranscriptionActionItem } from '#core/calls/call-transcription/types.ts';
import { useOnSuccess } from '#core/useOnSuccess.ts';
import { Button } from '#ui/button/Button.tsx';
import { IconButton } from '#ui/button/IconButton.tsx';
import { Checkbox } from '#ui/checkbox/Checkbox.tsx';
import { classNames } from '#ui/classNames.ts';
import { Modal } from '#ui/modal/Modal.tsx';
import { useFocusRecovery } from '#ui/useFocusRecovery.ts';
import styles from './Action.module.css';
import { BusyArea } from './BusyArea.tsx';
import { DetailsHeader } from './DetailsHeader.tsx';
import { EditedMark } from './EditedMark.tsx';
import { EditButton, TextEditor } from './TextEditor.tsx';
import { type TextEditorState, useTextEditor } from './useTextEditor.ts';
import type { TranscriptEdits } from './useTranscriptEdits.ts';

/** The editor's id for an item that does not exist yet. */
const NEW_ITEM = 'new item';

/**
 * The actionItems may be absent altogether; the component then works with an empty list and no
 * edited mark, so the first item can still be added.
 */
type Props = { actionItems: CallRecordingTranscription['actionItems']; edits: TranscriptEdits };

/** The tab of the tasks that follow from a call. */
export function Action({ actionItems: { items = [], edited } = {}, edits }: Props) {
  // The editor hands back the text with the id it was opened under. NEW_ITEM leads to addItem,
  // while another id leads to saveItem, which takes the id first and the text second.
  const editor = useTextEditor(edits.isBusy, (text, id) =>
    id === NEW_ITEM ? edits.addItem(text) : edits.saveItem(id, text),
  );
  // Holds the whole item and not just its id, because the dialog quotes the item's text. Undefined
  // means that no dialog is open.
  const [itemToDelete, setItemToDelete] = useState<TranscriptionActionItem>();
  const isAdding = editor.editedId === NEW_ITEM;
  // The flag covers both cases that end back at this list: the new-item editor, which takes the
  // place of the add button, and the deletion dialog, after which the row that opened it may be
  // gone.
  const addButton = useFocusRecovery<HTMLButtonElement>(isAdding || itemToDelete !== undefined);

  return (
    <>
      <DetailsHeader
        titleId="Features.CallTranscription.ActionItems.title"
        descriptionId="Features.CallTranscription.ActionItems.description"
      />
      <BusyArea isBusy={edits.isBusy}>
        <ul className={styles.items}>
          {items.map((item) => (
            <ActionItem
              key={item.id}
              item={item}
              editor={editor}
              edits={edits}
              onDelete={() => setItemToDelete(item)}
            />
          ))}
        </ul>
        {isAdding ? (
          <ActionItemEditor editor={editor} />
        ) : (
          <Button
            ref={addButton}
            variant="ghost"
            size="small"
            className={styles.add}
            iconLeft={<IconCommon name={IconName.ADD} />}
            onClick={() => editor.open(NEW_ITEM, '')}
          >
            <FormattedMessage id="Features.CallTranscription.ActionItems.new_item" />
          </Button>
        )}
      </BusyArea>
      {edited && items.length > 0 && (
        <EditedMark
          callLogId={edits.callLogId}
          edited={edited}
          renderOriginal={({ actionItems }) => <OriginalItems items={actionItems} />}
        />
      )}
      {itemToDelete && (
        <DeleteActionItemModal item={itemToDelete} edits={edits} onClose={() => setItemToDelete(undefined)} />
      )}
    </>
  );
}

type ItemProps = {
  item: TranscriptionActionItem;
  /**
   * The same object for each row, so opening one row's editor replaces the id that another row was
   * comparing with its own.
   */
  editor: TextEditorState;
  edits: TranscriptEdits;
  /**
   * Asks for the confirmation dialog and removes nothing by itself.
   */
  onDelete: () => void;
};

/**
 * Shows one item, or the editor in its place while the shared editor holds this item's id. The
 * controls are not disabled when a change is not allowed; their handlers test canChange instead
 * and then do nothing.
 */
function ActionItem({ item: { id, action: text, done }, editor, edits, onDelete }: ItemProps) {
  const { formatMessage } = useIntl();
  const isEditing = editor.editedId === id;
  const editButton = useFocusRecovery<HTMLButtonElement>(isEditing);
  // An item that was just added has no id until the service has named it.
  const canChange = id !== '' && !edits.isBusy;
  // Stays below the hooks, because React needs the same hooks to run in the same order on each
  // render, whether or not the row is being edited.
  if (isEditing)
    return (
      <li>
        <ActionItemEditor editor={editor} />
      </li>
    );

  // The tick comes from the item's own done value and not from local state. A click sends the
  // opposite value, and the box follows once the item passed in has changed.
  return (
    <li className={styles.item}>
      <Checkbox
        variant="rounded"
        checked={done}
        className={styles.box}
        textClassName={classNames(done && styles.done)}
        onChange={() => canChange && void edits.markItem(id, !done)}
      >
        {text}
      </Checkbox>
      <EditButton
        ref={editButton}
        label={formatMessage({ id: 'Features.CallTranscription.Labels.edit_item' }, { text })}
        onClick={() => canChange && editor.open(id, text)}
      />
      <IconButton
        size="small"
        colorScheme="destructive"
        aria-label={formatMessage({ id: 'Features.CallTranscription.Labels.delete_item' }, { text })}
        onClick={() => canChange && onDelete()}
      >
        <IconCommon name={IconName.DELETE} />
      </IconButton>
    </li>
  );
}

/**
 * Used for a new item and for an existing one alike; the placeholder also serves as the accessible
 * label, since the field has no visible one.
 */
function ActionItemEditor({ editor }: { editor: TextEditorState }) {
  const placeholder = useIntl().formatMessage({ id: 'Features.CallTranscription.ActionItems.item_editor_placeholder' });
  return <TextEditor editor={editor} label={placeholder} placeholder={placeholder} isCompact />;
}

/**
 * Read-only view of the items before they were edited. The default value lets a source without
 * action items show the "no content" message instead of failing on length.
 */
function OriginalItems({ items = [] }: { items?: TranscriptionActionItem[] }) {
  if (items.length === 0) return <FormattedMessage id="Features.CallTranscription.ActionItems.no_content" />;
  return (
    <ul className={styles.items}>
      {items.map(({ id, action, done }) => (
        <li key={id} className={styles.item}>
          <Checkbox variant="rounded" checked={done} disabled>
            {action}
          </Checkbox>
        </li>
      ))}
    </ul>
  );
}

type DeletionProps = { item: TranscriptionActionItem; edits: TranscriptEdits; onClose: () => void };

/**
 * Asks before an item is deleted. It is mounted just while an item is waiting for deletion, so
 * isDeleted starts as false for each new request.
 */
function DeleteActionItemModal({ item, edits, onClose }: DeletionProps) {
  const [isDeleted, setIsDeleted] = useState(false);
  // The click on delete does not close the dialog. The result of deleteItem is stored in isDeleted
  // first, and that flag is handed to this hook together with onClose.
  useOnSuccess(isDeleted, onClose);

  return (
    <Modal isOpen onClose={onClose}>
      <ConfirmationCard
        size="large"
        heading={<FormattedMessage id="Features.CallTranscription.ActionItems.DeleteModal.title" />}
        cancel={{ labelId: 'Features.CallTranscription.ActionItems.DeleteModal.button_cancel', onClick: onClose }}
        confirm={{
          labelId: 'Features.CallTranscription.ActionItems.DeleteModal.button_delete',
          isDestructive: true,
          isLoading: edits.isBusy,
          // The promise's result goes straight into the state setter, so a deletion that resolves
          // to false leaves isDeleted as it was.
          onClick: () => void edits.deleteItem(item.id).then(setIsDeleted),
        }}
      >
        <FormattedMessage id="Features.CallTranscription.ActionItems.DeleteModal.description" />
        <p className={styles.quote}>{item.action}</p>
      </ConfirmationCard>
    </Modal>
  );
}
