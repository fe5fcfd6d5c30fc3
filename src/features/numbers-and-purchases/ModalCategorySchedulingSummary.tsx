/*
 * Sums up the drawn week and sends it to the service if it differs from what is stored. The ranges
 * arrive as modal props and are turned into schedule days for the request, then back into weekly
 * ranges for the display and the comparison. From here the user either saves, which ends the flow,
 * or goes back to the editor with the same ranges.
 */
import { FormattedMessage, useIntl } from 'react-intl';
import { SchedulingType } from '#core/categories/schedule.ts';
import { isScheduleTimezoneDifferent } from '#core/categories/scheduleTimezone.ts';
import { useChangeCategorySchedulingMutation } from '#core/categories/schedulingApi.ts';
import { toScheduleDays, toWeeklyRanges } from '#core/categories/weeklyRanges.ts';
import { handleApiError } from '#core/http/handleApiError.ts';
import { useModalInstance } from '#core/modals/ModalInstance.ts';
import { ModalId, type ModalProps } from '#core/modals/modalIds.ts';
import { showModal } from '#core/modals/modalStackStore.ts';
import { testIds } from '#core/testIds.ts';
import { isSameValue } from '#core/values.ts';
import { Button } from '#ui/button/Button.tsx';
import { PopupVertical } from '#ui/popup/PopupVertical.tsx';
import { showSuccessToast } from '#ui/toast/toastNotifications.ts';
import { Duration } from './scheduling/Duration.tsx';
import styles from './scheduling/scheduleDialog.module.css';
import { useCategoryOfModal } from './scheduling/useCategoryOfModal.ts';
import { useCategoryWeeklySchedule } from './scheduling/useCategoryWeeklySchedule.ts';
import { useOwnTimeZone } from './scheduling/useOwnTimeZone.ts';
import { WeekSummary } from './scheduling/WeekSummary.tsx';

/** Shows the week that was drawn in the editor, and saves it. Saving also switches the schedule on. */
export default function ModalCategorySchedulingSummary({
  categoryId,
  ranges,
}: ModalProps['CATEGORY_SCHEDULING_SUMMARY']) {
  const { formatMessage } = useIntl();
  const { close } = useModalInstance();
  const category = useCategoryOfModal(categoryId);
  const timeZone = useOwnTimeZone();
  const { weeklyRanges: storedWeek, isLoading } = useCategoryWeeklySchedule({ categoryId });
  const [changeScheduling, { isLoading: isSaving }] = useChangeCategorySchedulingMutation();
  if (!category) return null;

  // A category may have no `scheduling` yet. `isUnchanged` is then falsy, and saving sends the
  // request.
  const { scheduling, color } = category;
  const customWeek = { type: SchedulingType.CUSTOM, schedule: toScheduleDays(ranges) };
  // Derived from the very schedule that would be sent, so the summary shows what is saved. It also
  // gives the drawn week the form of `storedWeek`, without which the comparison by value would not
  // work.
  const week = toWeeklyRanges(customWeek);
  // The same hours in another time zone are another schedule.
  const isUnchanged =
    scheduling?.enabled && isSameValue(week, storedWeek) && !isScheduleTimezoneDifferent(scheduling, timeZone);

  // With the same hours, the same time zone and a schedule that is on, no request is sent, yet the
  // user still gets the success message and the dialog closes. If the same schedule is off, the
  // request goes out, because `enabled: true` is then a change.
  const save = async () => {
    try {
      // `unwrap` turns a failed mutation into a rejection. Without it the `catch` would not run,
      // and a failure would be reported as a success.
      if (!isUnchanged) await changeScheduling({ categoryId, enabled: true, ...customWeek }).unwrap();
    } catch (error) {
      handleApiError({ error });
      // Leaves the dialog open with the drawn week, so the user can try again.
      return;
    }
    showSuccessToast({
      heading: formatMessage({ id: 'Category.Scheduling.Notifications.saved_title' }),
      message: formatMessage({ id: 'Category.Scheduling.Notifications.saved_message' }),
    });
    close();
  };
  // Passes the ranges back as they were received. Without them the editor would not know of the
  // unsaved drawing.
  const backToEditing = () => {
    close();
    void showModal(ModalId.CATEGORY_SCHEDULING_EDIT, { categoryId, ranges });
  };

  // "Save" waits for the stored week, since `isUnchanged` cannot be judged before it is loaded.
  // "Back" is disabled during saving, so the editor is not opened while the request is on its way.
  // The total is counted over the ranges of all days, joined into one list.
  return (
    <PopupVertical size="large" className={styles.card}>
      <PopupVertical.Header className={styles.header}>
        <PopupVertical.Heading>
          <FormattedMessage id="Category.Scheduling.Summary.title" />
        </PopupVertical.Heading>
        <p className={styles.description}>
          <FormattedMessage id="Category.Scheduling.Summary.total_label" />{' '}
          <b data-testid={testIds.categorySchedulingSummaryTotal}>
            <Duration ranges={week.flatMap((day) => day.ranges)} />
          </b>
        </p>
      </PopupVertical.Header>
      <PopupVertical.Body>
        <WeekSummary week={week} color={color} />
      </PopupVertical.Body>
      <PopupVertical.Footer className={styles.footer}>
        <Button
          size="large"
          variant="ghost"
          colorScheme="black"
          testId={testIds.categorySchedulingSummaryBackButton}
          disabled={isSaving}
          onClick={backToEditing}
        >
          <FormattedMessage id="Category.Scheduling.Summary.button_back" />
        </Button>
        <Button
          size="large"
          testId={testIds.categorySchedulingSummarySaveButton}
          loading={isSaving}
          disabled={isLoading}
          onClick={save}
        >
          <FormattedMessage id="Category.Scheduling.Summary.button_save" />
        </Button>
      </PopupVertical.Footer>
    </PopupVertical>
  );
}
