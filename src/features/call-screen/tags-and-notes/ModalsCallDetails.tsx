import { FormattedMessage } from 'react-intl';
import { CallNoteOrigin } from '#core/analytics/events.ts';
import { selectContactByPhoneNumber } from '#core/contacts/selectors.ts';
import { setCallDetailsModalStatus } from '#core/sip/callRecords.ts';
import { CallDetailsModalStatus, CallOriginator, type SipCall } from '#core/sip/types.ts';
import { useAppDispatch, useAppSelector } from '#core/store/hooks.ts';
import { Button } from '#ui/button/Button.tsx';
import { Modal } from '#ui/modal/Modal.tsx';
import { PopupWide } from '#ui/popup/PopupWide.tsx';
import { Tooltip } from '#ui/tooltip/Tooltip.tsx';
import { useContactDisplayInfo } from '../contact-display/useContactDisplayInfo.ts';
import { CallDetails, CallDirection } from './details/CallDetails.tsx';
import { CallNotes } from './details/CallNotes.tsx';
import { CallTags } from './details/CallTags.tsx';
import styles from './ModalsCallDetails.module.css';
import { useTagsAndNote } from './useTagsAndNote.ts';

/** The tags and the note of a call that is over. The company can have it open by itself, and ask for a tag. */
export function ModalsCallDetails({ callData }: { callData: SipCall }) {
  const { ids, originator, phoneNumbers, statuses, timestamps } = callData;
  const dispatch = useAppDispatch();
  const contact = useAppSelector(selectContactByPhoneNumber(phoneNumbers.remote));
  const otherParty = useContactDisplayInfo({ phoneNumberRemote: phoneNumbers.remote, contact });

  const isReminder = statuses.modalCallDetails === CallDetailsModalStatus.OPENED_BY_REMINDER;
  const isOpen = isReminder || statuses.modalCallDetails === CallDetailsModalStatus.OPENED;
  const close = () =>
    dispatch(
      setCallDetailsModalStatus({
        propCallIdTransaction: ids.transaction,
        propCallStatusModalCallDetails: CallDetailsModalStatus.CLOSED,
      }),
    );
  const { tags, note, hasTags, isChanged, isDraft, isSaving, save } = useTagsAndNote({
    callId: ids.callIdentifier,
    origin: CallNoteOrigin.CALL_ACTIONS,
    areDraftsEnabled: true,
    isOpen,
    close,
  });

  const isTagged = tags.selectedTagIds.length > 0;
  const saveButton = (
    <Button
      size="large"
      disabled={note.isNoteOverLimit || !(isReminder ? isTagged : isChanged)}
      loading={isSaving}
      onClick={save}
    >
      <FormattedMessage id="Modals.CallDetails.button_save" />
    </Button>
  );

  return (
    <Modal
      isOpen={isOpen}
      comesByItself={isReminder ? 'asNextStep' : undefined}
      onClose={close}
      overlayCanClose={!isReminder}
    >
      <PopupWide className={hasTags ? undefined : styles.narrow}>
        <PopupWide.Columns>
          {hasTags && (
            <PopupWide.Column className={styles.tags}>
              <CallTags
                tagsArray={tags.tagsArray}
                selectedTagIds={tags.selectedTagIds}
                tagClickHandler={tags.tagClickHandler}
              />
            </PopupWide.Column>
          )}
          <PopupWide.Column className={styles.details}>
            <CallDetails
              callDurationStart={timestamps.callAnswered}
              callDurationEnd={timestamps.callTerminated}
              callDirection={originator === CallOriginator.LOCAL ? CallDirection.OUTGOING : CallDirection.INCOMING}
              contactName={otherParty.contactDisplayName}
              companyName={otherParty.callDisplayCompanyName}
              phoneNumber={otherParty.callDisplayPhoneNumber}
              phoneNumberType={otherParty.callDisplayPhoneNumberType}
            />
            <CallNotes isDraft={isDraft} value={note.note} onChange={note.noteChangeHandler} />
          </PopupWide.Column>
        </PopupWide.Columns>
        <PopupWide.Footer>
          {isReminder ? (
            <Tooltip
              content={<FormattedMessage id="Modals.CallDetails.button_save_tooltip" />}
              placement="top"
              gutter={15}
              isDisabled={isTagged}
            >
              {saveButton}
            </Tooltip>
          ) : (
            <>
              <Button variant="ghost" colorScheme="black" size="large" onClick={close}>
                <FormattedMessage id="Modals.CallDetails.button_cancel" />
              </Button>
              {saveButton}
            </>
          )}
        </PopupWide.Footer>
      </PopupWide>
    </Modal>
  );
}
