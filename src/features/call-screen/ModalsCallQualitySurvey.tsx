/*
 * Collects a rating, for a low one also its reasons, and submits them for the call whose data lies
 * in the store. The answers are kept in local state, and what is asked, sent and allowed is
 * derived from them on each render. The dialog closes after a successful submission or a
 * dismissal, and stays open after a failure.
 */
import { useState } from 'react';
import { FormattedMessage, useIntl } from 'react-intl';
import { submitCallQualitySurvey } from '#core/calls/call-quality-survey/operations.ts';
import {
  selectCallQualitySurveyData,
  selectCallQualitySurveyStatuses,
} from '#core/calls/call-quality-survey/selectors.ts';
import { endCallQualitySurvey } from '#core/calls/call-quality-survey/state.ts';
import { CallQualitySurveyReasonOption } from '#core/calls/call-quality-survey/types.ts';
import { handleApiError } from '#core/http/handleApiError.ts';
import { useModalInstance } from '#core/modals/ModalInstance.ts';
import { useAppDispatch, useAppSelector } from '#core/store/hooks.ts';
import { RequestStatus } from '#core/store/requestStatus.ts';
import { PopupVertical } from '#ui/popup/PopupVertical.tsx';
import { showSuccessToast } from '#ui/toast/toastNotifications.ts';
import styles from './ModalsCallQualitySurvey.module.css';
import { ModalsCallQualitySurveyActions } from './survey/ModalsCallQualitySurveyActions.tsx';
import { ModalsCallQualitySurveyGiveRating } from './survey/ModalsCallQualitySurveyGiveRating.tsx';
import { ModalsCallQualitySurveyGiveReason } from './survey/ModalsCallQualitySurveyGiveReason.tsx';

/** A higher rating is not followed by the question of what went wrong. */
const HIGHEST_RATING_WITH_REASONS = 3;

/** Asks how the last call sounded. */
export default function ModalsCallQualitySurvey() {
  const dispatch = useAppDispatch();
  const { formatMessage } = useIntl();
  const { close } = useModalInstance();
  const { transactionId = '', reasons: offeredReasons = [] } = useAppSelector(selectCallQualitySurveyData);
  const { submitSurvey } = useAppSelector(selectCallQualitySurveyStatuses);
  // Zero means that no rating was given yet, and it keeps the survey from being submitted.
  const [rating, setRating] = useState(0);
  const [selectedReasons, setSelectedReasons] = useState<string[]>([]);
  const [customReason, setCustomReason] = useState('');

  // Ratings 1 to 3 ask for reasons; 0 and 4 upwards do not.
  const isReasonAsked = rating > 0 && rating <= HIGHEST_RATING_WITH_REASONS;
  // Reasons picked for a low rating stay in the state but do not count for a high one. Whoever
  // picks two at rating 2 and then changes to 4 sends none, and finds both again on going back to
  // 3.
  const reasons = isReasonAsked ? selectedReasons : [];
  const isOther = reasons.includes(CallQualitySurveyReasonOption.OTHER);
  // The option for other reasons needs a text that is more than spaces, even if further reasons
  // are selected. With a rating of 2, that option and a text of two spaces, the survey cannot be
  // submitted.
  const hasReason = isOther ? customReason.trim() !== '' : reasons.length > 0;

  const submit = async () => {
    try {
      // An empty list and an unused text are left undefined. The text is trimmed only for the
      // check above and is sent as typed.
      await dispatch(
        submitCallQualitySurvey({
          transactionId,
          rating,
          reasons: reasons.length > 0 ? reasons : undefined,
          otherReason: (isOther && customReason) || undefined,
        }),
      );
      // Reached only if the submission did not throw, so a failure skips both the toast and the
      // closing, and the user can try again with the same answers.
      showSuccessToast({
        heading: formatMessage({ id: 'ModalCallQualitySurvey.notification_succeeded_heading' }),
        message: formatMessage({ id: 'ModalCallQualitySurvey.notification_succeeded_description' }),
      });
      close();
    } catch (error) {
      handleApiError({ error });
    }
  };

  return (
    <PopupVertical>
      <PopupVertical.Header className={styles.header}>
        <PopupVertical.Heading>
          <FormattedMessage id="ModalCallQualitySurvey.Header.title" />
        </PopupVertical.Heading>
        <p className={styles.subtitle}>
          <FormattedMessage id="ModalCallQualitySurvey.Header.subtitle" />
        </p>
      </PopupVertical.Header>
      <PopupVertical.Body className={styles.body}>
        <ModalsCallQualitySurveyGiveRating rating={rating} onChange={setRating} />
        {isReasonAsked && (
          <ModalsCallQualitySurveyGiveReason
            offeredReasons={offeredReasons}
            selectedReasons={selectedReasons}
            onReasonsChange={setSelectedReasons}
            customReason={customReason}
            onCustomReasonChange={setCustomReason}
          />
        )}
      </PopupVertical.Body>
      <ModalsCallQualitySurveyActions
        canSubmit={rating > 0 && (!isReasonAsked || hasReason)}
        isSubmitting={submitSurvey === RequestStatus.LOADING}
        onSubmit={submit}
        onDismiss={() => {
          // Ends the survey in the store as well; closing alone would only take the dialog away.
          dispatch(endCallQualitySurvey());
          close();
        }}
      />
    </PopupVertical>
  );
}
