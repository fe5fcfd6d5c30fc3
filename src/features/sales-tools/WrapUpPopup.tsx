import { useIntl } from 'react-intl';
import { CallTagsList } from '#components/call-tags/CallTagsList.tsx';
import { focusAtEnd } from '#components/inputs/focusAtEnd.ts';
import { TextareaWithCounter } from '#components/inputs/TextareaWithCounter.tsx';
import { POWER_DIALER_NOTE_MAX_LENGTH } from '#core/power-dialer/constants.ts';
import { usePowerDialerSessionState } from '#core/power-dialer/phase.ts';
import { PowerDialerSessionState } from '#core/power-dialer/types.ts';
import { PopupWide } from '#ui/popup/PopupWide.tsx';
import { SectionHeading } from './power-dialer/SectionHeading.tsx';
import { useCallTagsAndNotes } from './power-dialer/useCallTagsAndNotes.ts';
import { CallbackSection } from './power-dialer/wrap-up/CallbackSection.tsx';
import { CallLine } from './power-dialer/wrap-up/CallLine.tsx';
import { OutcomeSelect } from './power-dialer/wrap-up/OutcomeSelect.tsx';
import { PitchStageSelect } from './power-dialer/wrap-up/PitchStageSelect.tsx';
import { useWrapUpForm } from './power-dialer/wrap-up/useWrapUpForm.ts';
import { WrapUpFooter } from './power-dialer/wrap-up/WrapUpFooter.tsx';
import styles from './WrapUpPopup.module.css';

const TITLE_ID = 'Features.PowerDialer.WrapUp.heading_call_details';
const NOTES_ID = 'Features.PowerDialer.WrapUp.label_call_notes';

/** A note that was being written when the call ended goes on here. */
function focusStartedNote(field: HTMLTextAreaElement | null): void {
  if (field?.value) focusAtEnd(field);
}

/** Asks how a call to a prospect went. All its values live in the session. */
export default function WrapUpPopup() {
  const { formatMessage } = useIntl();
  const phase = usePowerDialerSessionState();
  const { tags, callTagIds, notes, toggleTag, changeNotes } = useCallTagsAndNotes();
  const form = useWrapUpForm(tags.length > 0);
  if (phase.status !== PowerDialerSessionState.WRAP_UP) return null;

  return (
    <PopupWide aria-label={formatMessage({ id: TITLE_ID })} data-testid="power-dialer-wrap-up">
      <PopupWide.Columns className={styles.columns}>
        {tags.length > 0 && (
          <PopupWide.Column data-testid="power-dialer-wrap-up-tags" className={styles.tags}>
            <SectionHeading textId="Features.PowerDialer.WrapUp.heading_call_tags" />
            <CallTagsList tags={tags} selectedTagIds={callTagIds} onTagClick={toggleTag} />
          </PopupWide.Column>
        )}
        <PopupWide.Column className={styles.details}>
          <div>
            <SectionHeading textId={TITLE_ID} isDialogTitle />
            <CallLine wrapUp={phase.wrapUp} />
          </div>
          <div className={styles.selects}>
            <PitchStageSelect value={form.values.salesPitch} onChange={form.setSalesPitch} />
            <OutcomeSelect value={form.values.callOutcome} onChange={form.setCallOutcome} />
          </div>
          {form.hasCallback && <CallbackSection callback={form.values.callback} onChange={form.setCallback} />}
          <div>
            <SectionHeading textId={NOTES_ID} hintId="Features.PowerDialer.WrapUp.tooltip_call_notes" />
            <TextareaWithCounter
              ref={focusStartedNote}
              value={notes}
              onChange={changeNotes}
              maxLength={POWER_DIALER_NOTE_MAX_LENGTH}
              aria-label={formatMessage({ id: NOTES_ID })}
              placeholder={formatMessage({ id: 'Features.PowerDialer.WrapUp.placeholder_call_notes' })}
              propTestId="power-dialer-wrap-up-notes"
              className={styles.notes}
            />
          </div>
        </PopupWide.Column>
      </PopupWide.Columns>
      <WrapUpFooter isValid={form.isValid} onSave={form.save} />
    </PopupWide>
  );
}
