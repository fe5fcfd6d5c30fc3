/*
 * Offers one of two rows for a number's schedule, or nothing until it is known whether a schedule
 * is stored. If none is stored and scheduling is off, the row has a button for setting one up.
 * Otherwise it has a switch, with a settings button that opens the same scheduling screen. Whether
 * the switch is on comes from the category, and whether a schedule exists from the weekly schedule
 * query.
 */
import { FormattedMessage, useIntl } from 'react-intl';
import { IconCommon } from '#components/icon/IconCommon.tsx';
import { IconName } from '#components/icon/IconName.ts';
import { IconSize } from '#components/icon/IconSize.ts';
import { useChangeCategorySchedulingMutation } from '#core/categories/schedulingApi.ts';
import type { Category } from '#core/categories/types.ts';
import { handleApiError } from '#core/http/handleApiError.ts';
import { testIds } from '#core/testIds.ts';
import { classNames } from '#ui/classNames.ts';
import { useCategoryWeeklySchedule } from '../scheduling/useCategoryWeeklySchedule.ts';
import { useOpenCategoryScheduling } from '../scheduling/useOpenCategoryScheduling.ts';
import { CategoryCommonSwitch } from './CategoryCommonSwitch.tsx';
import styles from './optionRow.module.css';

/** The row that switches a number's schedule, or offers to set one up. */
export function CategoryCommonScheduling({ category: { id: categoryId, name, scheduling } }: { category: Category }) {
  const { formatMessage } = useIntl();
  const { hasStoredSchedule, isUninitialized, isLoading } = useCategoryWeeklySchedule({ categoryId });
  const [changeScheduling, { isLoading: isChanging }] = useChangeCategorySchedulingMutation();
  const openScheduling = useOpenCategoryScheduling();
  // Without this wait, a number that has a schedule could briefly be offered the setup button.
  if (isUninitialized || isLoading) return null;

  const text = formatMessage({ id: 'Category.Scheduling.label' });
  const isEnabled = scheduling?.enabled ?? false;

  // Both must be false. A stored schedule that is off still gets the switch, to turn it on again,
  // and one that is on keeps the switch even if no stored schedule is reported, so that it can be
  // turned off.
  if (!isEnabled && !hasStoredSchedule) {
    return (
      <div className={classNames(styles.row, styles.hasBorderTop)}>
        <span className={styles.text}>{text}</span>
        <button
          type="button"
          data-testid={testIds.categorySchedulingSetupButton}
          className={styles.pillButton}
          onClick={() => openScheduling(categoryId)}
        >
          <FormattedMessage id="Category.Scheduling.button_setup" />
        </button>
      </div>
    );
  }

  // unwrap turns a failed request into a rejection, which catch hands to the error handler.
  // Meanwhile isChanging disables both the switch and the settings button, so no second change
  // starts from this row.
  const switchScheduling = (enabled: boolean) =>
    changeScheduling({ categoryId, enabled })
      .unwrap()
      .catch((error) => handleApiError({ error }));

  return (
    <CategoryCommonSwitch
      text={text}
      categoryName={name}
      isSwitchedOn={isEnabled}
      isDisabled={isChanging}
      onSwitch={switchScheduling}
      iconSlot={
        <button
          type="button"
          aria-label={text}
          disabled={isChanging}
          data-testid={testIds.categorySchedulingSettingsButton}
          className={styles.iconButton}
          onClick={() => openScheduling(categoryId)}
        >
          <IconCommon name={IconName.SETTINGS} size={IconSize.TINY} />
        </button>
      }
    />
  );
}
