/*
 * Shows the evaluation of one call in a wide popup, as an accordion with one row per parameter of
 * the evaluation. listParameters turns the evaluation into name and parameter pairs; each pair
 * feeds the row's header, its details and the analytics event sent when the row opens. The
 * subheading is built separately from the call log, with the contact's name looked up in the
 * store. The component keeps no state of its own: the parent decides through isOpen and onClose
 * whether the popup is shown.
 */
import { FormattedMessage, useIntl } from 'react-intl';
import { IconCommon } from '#components/icon/IconCommon.tsx';
import { IconName } from '#components/icon/IconName.ts';
import { AnalyticsEvent } from '#core/analytics/events.ts';
import { analyticsService } from '#core/analytics/service.ts';
import type { CallEvaluationParameter, CallEvaluationResult } from '#core/calls/call-transcription/types.ts';
import { formatCallDuration } from '#core/calls/callDuration.ts';
import type { CallLog } from '#core/calls/types.ts';
import { selectContactByPhoneNumber } from '#core/contacts/selectors.ts';
import { dayjs } from '#core/dates.ts';
import { useAppSelector } from '#core/store/hooks.ts';
import { Accordion } from '#ui/accordion/Accordion.tsx';
import { Modal } from '#ui/modal/Modal.tsx';
import { PopupWide } from '#ui/popup/PopupWide.tsx';
import { Tooltip } from '#ui/tooltip/Tooltip.tsx';
import { CalendarGlyph, ClockGlyph } from '../glyphs.ts';
import { EvaluationItem, EvaluationItemDetails, EvaluationItemHeader, listParameters } from './EvaluationItem.tsx';
import styles from './ModalsCallEvaluationResults.module.css';

type Props = { isOpen: boolean; onClose: () => void; callLog: CallLog; evaluation: CallEvaluationResult };

export function ModalsCallEvaluationResults({ isOpen, onClose, callLog, evaluation }: Props) {
  // Runs from onOpenChange, which calls it just for a change to expanded, so folding a row sends
  // nothing while opening it a second time sends a second event. The four values are picked out by
  // name, so a further field of the parameter does not reach analytics unless it is added here.
  const reportOpened = (
    evaluationItem: string,
    { score, confidence, weight, qualitativeRating }: CallEvaluationParameter,
  ) =>
    analyticsService.pushToDataLayer({
      event: AnalyticsEvent.AI_SCORECARD_DRILLDOWN_OPENED,
      variables: { callLogId: callLog.id, evaluationItem, score, confidence, weight, qualitativeRating },
    });

  return (
    <Modal isOpen={isOpen} onClose={onClose}>
      <PopupWide>
        <PopupWide.CloseButton onClick={onClose} />
        <PopupWide.Header className={styles.header}>
          <PopupWide.Heading>
            <FormattedMessage id="Features.CallTranscription.CallEvaluation.insights" />
          </PopupWide.Heading>
          <PopupWide.SubHeading>
            <CallInfo callLog={callLog} />
          </PopupWide.SubHeading>
        </PopupWide.Header>
        <PopupWide.Body className={styles.body}>
          <EvaluationItemHeader className={styles.columns} />
          <Accordion>
            {listParameters(evaluation).map(([name, parameter]) => (
              <Accordion.Item key={name} onOpenChange={(isExpanded) => isExpanded && reportOpened(name, parameter)}>
                <Accordion.Item.Header>
                  <EvaluationItem name={name} parameter={parameter} />
                </Accordion.Item.Header>
                <Accordion.Item.Body>
                  <EvaluationItemDetails parameter={parameter} />
                </Accordion.Item.Body>
              </Accordion.Item>
            ))}
          </Accordion>
        </PopupWide.Body>
      </PopupWide>
    </Modal>
  );
}

function CallInfo({ callLog: { incoming, secondPartyPhone, endedAt, duration } }: { callLog: CallLog }) {
  const { formatMessage } = useIntl();
  const contact = useAppSelector(selectContactByPhoneNumber(secondPartyPhone));
  // The || operators also pass over empty strings, which ?? would keep. A contact with a blank
  // display name is therefore shown by phone number, and a call without a number by the translated
  // text for a withheld caller.
  const name =
    contact?.displayName ||
    secondPartyPhone ||
    formatMessage({ id: 'App.clir_calling_line_identification_restriction' });

  // The check on endedAt matters because dayjs(undefined) means the present moment: without it, a
  // call that has no end time would show today's date.
  return (
    <div className={styles.call}>
      <span className={styles.party}>
        <IconCommon name={incoming ? IconName.INCOMING_CALL : IconName.OUTGOING_CALL} />
        <Tooltip content={name} placement="bottom" referenceClassName={styles.name} usePortal>
          {name}
        </Tooltip>
      </span>
      <span>
        <CalendarGlyph />
        {endedAt && dayjs(endedAt).format('YYYY-MM-DD · HH:mm')}
      </span>
      <span>
        <ClockGlyph />
        {formatCallDuration({ callDuration: duration }).callDurationAsFormatted}
      </span>
    </div>
  );
}
