/*
 * Lays out the tags and notes of a call in two tabs, above a footer to save or cancel. It holds
 * neither the text nor the selection: both come in as props, and each change is passed out through
 * a callback. Without tags, their tab and panel are left out and the notes are the tab it opens
 * with.
 */
import type { ChangeEventHandler, ReactNode } from 'react';
import { FormattedMessage, useIntl } from 'react-intl';
import { CallTagsList } from '#components/call-tags/CallTagsList.tsx';
import { Tabs } from '#components/tabs/Tabs.tsx';
import type { CallTagDefinition } from '#core/calls/call-tags/types.ts';
import { testIds } from '#core/testIds.ts';
import { Button } from '#ui/button/Button.tsx';
import { takeEscape } from '#ui/escape/handledEscape.ts';
import { PopupVertical } from '#ui/popup/PopupVertical.tsx';
import styles from './TagsNotesPopupView.module.css';
import { CallNotes } from './tags-and-notes/popup/CallNotes.tsx';
import { DraftBadge } from './tags-and-notes/popup/DraftBadge.tsx';

/**
 * Each value ties a trigger to its panel, so both must use the same one.
 */
const TagsNotesTab = { TAGS: 'TAGS', NOTES: 'NOTES' } as const;

type Props = {
  tags: CallTagDefinition[];
  /**
   * A click reports only the tag's id. Whether that adds or removes the tag is up to the owner of
   * this list.
   */
  selectedTagIds: string[];
  onTagClick: (tagId: string) => void;
  /** Without tags there are only notes. */
  hasTags: boolean;
  notesTabLabel: ReactNode;
  /**
   * The field shows this value, so typing has no visible effect unless `onNoteChange` leads to a
   * new one.
   */
  note: string;
  onNoteChange: ChangeEventHandler<HTMLTextAreaElement>;
  /**
   * Passed on to the notes field; the save button does not look at it.
   */
  noteMaxLength: number;
  /** True if it opened with changes that are not saved yet. */
  isDraft: boolean;
  /**
   * The view does not judge by itself whether there is something to save.
   */
  isSaveDisabled: boolean;
  isSaveLoading: boolean;
  onSave: () => void;
  /**
   * Called by the cancel button and by Escape alike. The view asks nothing about unsaved changes
   * before it calls this.
   */
  onCancel: () => void;
};

/** Stands beside the calls, to take notes while talking. */
export function TagsNotesPopupView({
  tags,
  selectedTagIds,
  onTagClick,
  hasTags,
  notesTabLabel,
  note,
  onNoteChange,
  noteMaxLength,
  isDraft,
  isSaveDisabled,
  isSaveLoading,
  onSave,
  onCancel,
}: Props) {
  const { formatMessage } = useIntl();
  // Names both the dialog and its list of tabs for screen readers.
  const name = formatMessage({ id: 'SIP.Calls.UI.button_call_notes_tags' });

  // The key handler sits on the popup, so Escape cancels only while the focus is inside it. The
  // user can work elsewhere on the screen without losing the notes by that key.
  return (
    <PopupVertical role="dialog" aria-label={name} className={styles.popup} onKeyDown={takeEscape(onCancel)}>
      <Tabs defaultValue={hasTags ? TagsNotesTab.TAGS : TagsNotesTab.NOTES}>
        <Tabs.List ariaLabel={name} className={styles.tabs}>
          {hasTags && (
            <Tabs.Trigger value={TagsNotesTab.TAGS} className={styles.tab}>
              <FormattedMessage id="SIP.Calls.UI.TagsNotesPopup.Tabs.tags" />
            </Tabs.Trigger>
          )}
          <Tabs.Trigger value={TagsNotesTab.NOTES} className={styles.tab}>
            {notesTabLabel}
          </Tabs.Trigger>
          {isDraft && <DraftBadge className={styles.draft} />}
        </Tabs.List>
        <PopupVertical.Body className={styles.body}>
          {hasTags && (
            <Tabs.Panel value={TagsNotesTab.TAGS}>
              <CallTagsList tags={tags} selectedTagIds={selectedTagIds} onTagClick={onTagClick} />
            </Tabs.Panel>
          )}
          <Tabs.Panel value={TagsNotesTab.NOTES}>
            <CallNotes value={note} onChange={onNoteChange} maxLength={noteMaxLength} tab={TagsNotesTab.NOTES} />
          </Tabs.Panel>
        </PopupVertical.Body>
      </Tabs>
      <PopupVertical.Footer className={styles.footer}>
        <Button variant="ghost" colorScheme="black" onClick={onCancel}>
          <FormattedMessage id="SIP.Calls.UI.TagsNotesPopup.cancel_button" />
        </Button>
        <Button
          colorScheme="brand-b2b"
          testId={testIds.sipCallsListItemTagsNotesPopupSave}
          disabled={isSaveDisabled}
          loading={isSaveLoading}
          onClick={onSave}
        >
          <FormattedMessage id="SIP.Calls.UI.TagsNotesPopup.save_button" />
        </Button>
      </PopupVertical.Footer>
    </PopupVertical>
  );
}
