/*
 * Connects the shared tags and notes view to the power dialer's session during a call. Values and
 * change handlers come from `useCallTagsAndNotes`, and this component keeps no copy of them.
 * Whether it is open is read from the sip state, and closing it is an action on that same state.
 */
import { useIntl } from 'react-intl';
import { POWER_DIALER_NOTE_MAX_LENGTH } from '#core/power-dialer/constants.ts';
import { closeSipPopup } from '#core/sip/actions.ts';
import { selectTagsNotesPopupCallId } from '#core/sip/selectors.ts';
import type { SipCall } from '#core/sip/types.ts';
import { useAppDispatch, useAppSelector } from '#core/store/hooks.ts';
import { TagsNotesPopupView } from '#features/call-screen/TagsNotesPopupView.tsx';
import { InfoOutlinedGlyph } from '#ui/glyphs/glyphs.ts';
import { Tooltip } from '#ui/tooltip/Tooltip.tsx';
import { useCallTagsAndNotes } from '../useCallTagsAndNotes.ts';
import styles from './inCall.module.css';

/** This popup sends no request: tags and note go with the wrap-up. "Save" and "Cancel" both keep what was typed. */
export function PowerDialerCallTagsNotesPopup({ call }: { call: SipCall }) {
  const dispatch = useAppDispatch();
  const { formatMessage } = useIntl();
  // The store names one call, so the popup shows only for the call whose identifier matches.
  const isOpen = useAppSelector(selectTagsNotesPopupCallId) === call.ids.callIdentifier;
  const { tags, callTagIds, notes, toggleTag, changeNotes } = useCallTagsAndNotes();
  if (!isOpen) return null;

  // One function can serve both buttons, since there is nothing left to save or to roll back at
  // this point.
  const close = () => dispatch(closeSipPopup());
  const notesTabLabel = (
    <>
      {formatMessage({ id: 'Features.PowerDialer.WrapUp.label_call_notes' })}
      <Tooltip
        content={formatMessage({ id: 'Features.PowerDialer.WrapUp.tooltip_call_notes' })}
        size="small"
        width={320}
        usePortal
        referenceClassName={styles.icon}
      >
        <InfoOutlinedGlyph size="small" />
      </Tooltip>
    </>
  );

  // A note exactly as long as the limit can still be saved; one character more disables "Save".
  // Nothing is awaited on closing, so there is no loading state to show.
  return (
    <TagsNotesPopupView
      tags={tags}
      selectedTagIds={callTagIds}
      onTagClick={toggleTag}
      hasTags={tags.length > 0}
      notesTabLabel={notesTabLabel}
      note={notes}
      onNoteChange={changeNotes}
      noteMaxLength={POWER_DIALER_NOTE_MAX_LENGTH}
      isDraft={false}
      isSaveDisabled={notes.length > POWER_DIALER_NOTE_MAX_LENGTH}
      isSaveLoading={false}
      onSave={close}
      onCancel={close}
    />
  );
}
