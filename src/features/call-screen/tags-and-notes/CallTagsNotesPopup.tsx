import { FormattedMessage } from 'react-intl';
import { CallNoteOrigin } from '#core/analytics/events.ts';
import { CALL_NOTE_LIMITS } from '#core/constants/limits.ts';
import { closeSipPopup } from '#core/sip/actions.ts';
import { selectTagsNotesPopupCallId } from '#core/sip/selectors.ts';
import type { SipCall } from '#core/sip/types.ts';
import { useAppDispatch, useAppSelector } from '#core/store/hooks.ts';
import { closeTagsNotesPopupOf } from '../cards/tagsNotesPopup.ts';
import { TagsNotesPopupView } from '../TagsNotesPopupView.tsx';
import { useTagsAndNote } from './useTagsAndNote.ts';

/** The tags and the note of a call that goes on. While another popup is open, it keeps what was typed. */
export function CallTagsNotesPopup({ call }: { call: SipCall }) {
  const dispatch = useAppDispatch();
  const callId = call.ids.callIdentifier;
  const isOpen = useAppSelector(selectTagsNotesPopupCallId) === callId;
  const { tags, note, hasTags, isChanged, isDraft, isSaving, save } = useTagsAndNote({
    callId,
    origin: CallNoteOrigin.CALL_TAGS_NOTES_POPUP,
    isCallInProgress: true,
    isOpen,
    close: () => dispatch(closeTagsNotesPopupOf(callId)),
  });

  return (
    isOpen && (
      <TagsNotesPopupView
        tags={tags.tagsArray}
        selectedTagIds={tags.selectedTagIds}
        onTagClick={tags.tagClickHandler}
        hasTags={hasTags}
        notesTabLabel={<FormattedMessage id="SIP.Calls.UI.TagsNotesPopup.Tabs.notes" />}
        note={note.note}
        onNoteChange={note.noteChangeHandler}
        noteMaxLength={CALL_NOTE_LIMITS.MAX_LENGTH}
        isDraft={isDraft}
        isSaveDisabled={note.isNoteOverLimit || !isChanged}
        isSaveLoading={isSaving}
        onSave={save}
        onCancel={() => dispatch(closeSipPopup())}
      />
    )
  );
}
