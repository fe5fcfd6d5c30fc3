/*
 * Edits the weekly ranges of one category in a timetable and hands them on to the summary modal.
 * The ranges come from a hook that takes the category and any ranges given by the opener, such as
 * those sent back from the summary. The timetable writes each change to that state, and "Continue"
 * reads it. The two dialogs thus pass the unsaved week to and fro as modal props.
 */
import { FormattedMessage, useIntl } from 'react-intl';
import { getLocalizedWeekdayNames } from '#core/categories/weeklyRanges.ts';
import { useModalInstance } from '#core/modals/ModalInstance.ts';
import { ModalId, type ModalProps } from '#core/modals/modalIds.ts';
import { showModal } from '#core/modals/modalStackStore.ts';
import { testIds } from '#core/testIds.ts';
import { Button } from '#ui/button/Button.tsx';
import { classNames } from '#ui/classNames.ts';
import { Loading } from '#ui/loading/Loading.tsx';
import { PopupVertical } from '#ui/popup/PopupVertical.tsx';
import { CategoryIconSmall } from './CategoryIconSmall.tsx';
import { Scheduler } from './scheduling/grid/Scheduler.tsx';
import styles from './scheduling/scheduleDialog.module.css';
import { useCategoryOfModal } from './scheduling/useCategoryOfModal.ts';
import { useEditedRanges } from './scheduling/useEditedRanges.ts';
import { useOwnTimeZone } from './scheduling/useOwnTimeZone.ts';

/** Lets the user draw the hours in which a number is on. Nothing is sent before the summary's "Save". */
export default function ModalCategorySchedulingEdit({
  categoryId,
  ranges: givenRanges,
}: ModalProps['CATEGORY_SCHEDULING_EDIT']) {
  const { formatMessage, locale } = useIntl();
  const { close } = useModalInstance();
  const category = useCategoryOfModal(categoryId);
  const timezone = useOwnTimeZone();
  // `ranges` may be undefined, which is told apart from an empty week: undefined shows the loading
  // sign in place of the timetable, while an empty array shows a timetable without ranges.
  // "Continue" is disabled in both cases.
  const [ranges, setRanges] = useEditedRanges(categoryId, givenRanges);
  // Stands below the hooks, because React needs the same hooks to run in the same order on each
  // render.
  if (!category) return null;

  const { name, color } = category;
  // One array serves both the heading row and the timetable, so names and columns keep the same
  // order.
  const weekdays = Object.values(getLocalizedWeekdayNames(locale));
  // This dialog closes before the summary opens, so the two do not stack. The button that calls
  // this needs at least one range, so the empty fallback mainly satisfies the type.
  const showSummary = () => {
    close();
    void showModal(ModalId.CATEGORY_SCHEDULING_SUMMARY, { categoryId, ranges: ranges ?? [] });
  };

  // The timetable is mounted only once the ranges are known, as it takes them through
  // `defaultRanges` and reports changes through `onChange`. Its single group has the category's
  // id, which is also the active group. "Cancel" closes the dialog without passing the ranges on.
  return (
    <PopupVertical size="large" className={classNames(styles.card, styles.editor)}>
      <PopupVertical.Header className={styles.header}>
        <PopupVertical.Heading className={styles.heading}>
          <CategoryIconSmall color={color} />
          {name}
        </PopupVertical.Heading>
        <p className={styles.description}>
          <FormattedMessage
            id="Category.Scheduling.Edit.description"
            values={{ timezone, b: (text) => <b>{text}</b> }}
          />
        </p>
      </PopupVertical.Header>
      <Scheduler className={styles.scheduler}>
        <Scheduler.Weekdays weekdays={weekdays} />
        {ranges ? (
          <Scheduler.Timetable
            label={formatMessage({ id: 'Categories.Labels.week' }, { name })}
            weekdays={weekdays}
            groups={[{ id: categoryId, color }]}
            activeGroupId={categoryId}
            defaultRanges={ranges}
            onChange={setRanges}
            cellTestId={testIds.categorySchedulingEditCell}
            rangeTestId={testIds.categorySchedulingEditRange}
          />
        ) : (
          <Loading />
        )}
      </Scheduler>
      <PopupVertical.Footer className={styles.footer}>
        <Button
          size="large"
          variant="ghost"
          colorScheme="black"
          testId={testIds.categorySchedulingEditCancelButton}
          onClick={() => close()}
        >
          <FormattedMessage id="Category.Scheduling.Edit.button_cancel" />
        </Button>
        <Button
          size="large"
          testId={testIds.categorySchedulingEditContinueButton}
          disabled={!ranges?.length}
          onClick={showSummary}
        >
          <FormattedMessage id="Category.Scheduling.Edit.button_continue" />
        </Button>
      </PopupVertical.Footer>
    </PopupVertical>
  );
}
