/*
 * Shows the bar that filters the tasks by status and type, sorts them by due date and resets both.
 * It keeps no state: the current filters come in as props, and a control reports just the field it
 * changes, which the owner has to merge into the rest. The reset button sends the default filters
 * as a whole instead, and is disabled while they already apply.
 */
import { useIntl } from 'react-intl';
import { IconCommon } from '#components/icon/IconCommon.tsx';
import { IconName } from '#components/icon/IconName.ts';
import { isKeyOf } from '#core/values.ts';
import { IconButton } from '#ui/button/IconButton.tsx';
import { FilterBar } from '#ui/configurable-list/FilterBar.tsx';
import { Select } from '#ui/select/Select.tsx';
import { Tooltip } from '#ui/tooltip/Tooltip.tsx';
import { CheckboxDropdown } from '../list-layout/CheckboxDropdown.tsx';
import { SortSelect } from '../list-layout/SortSelect.tsx';
import { DEFAULT_TASK_FILTERS, TASK_SORT_PARAMS, type TaskDueDateSort, type TaskFilters } from './taskFilters.ts';
import { TASK_STATUS_LABELS, TASK_TYPE_LABELS } from './taskLabels.ts';

/**
 * Builds the test ids of one dropdown from its trigger's id, so that "a" gives "a-select-all" and
 * the prefix "a-item-".
 */
const getTestIds = (trigger: string) => ({
  trigger,
  selectAll: `${trigger}-select-all`,
  itemPrefix: `${trigger}-item-`,
});

type Props = { filters: TaskFilters; onChange: (changes: Partial<TaskFilters>) => void };

export function Filters({ filters: { taskStatuses, taskTypes, dueDateSort }, onChange }: Props) {
  const { formatMessage } = useIntl();
  // The two lengths add up to 0 just when both lists are empty; one status and no types give 1 and
  // enable the button. The sort is compared with the defaults but the lists with empty, so a
  // default that preselects a status would need a change here too.
  const isDefault = taskStatuses.length + taskTypes.length === 0 && dueDateSort === DEFAULT_TASK_FILTERS.dueDateSort;
  // One text serves as tooltip and as accessible name, and changes with the state of the button.
  const resetLabel = formatMessage({
    id: `Features.Tasks.Filters.ResetFilterButton.${isDefault ? 'tooltip_already_default' : 'tooltip_reset'}`,
  });

  return (
    <FilterBar aria-label={formatMessage({ id: 'Features.Tasks.Filters.aria_label' })}>
      <CheckboxDropdown
        labels={TASK_STATUS_LABELS}
        placeholderId="Features.Tasks.Filters.placeholder_all_statuses"
        selectAllId="Features.Tasks.Filters.CheckboxDropdown.select_all"
        testIds={getTestIds('tasks-filter-by-status-trigger')}
        selected={taskStatuses}
        onChange={(taskStatuses) => onChange({ taskStatuses })}
      />
      <CheckboxDropdown
        labels={TASK_TYPE_LABELS}
        placeholderId="Features.Tasks.Filters.placeholder_all_tasks"
        selectAllId="Features.Tasks.Filters.CheckboxDropdown.select_all"
        testIds={getTestIds('tasks-filter-by-tasks-types-trigger')}
        selected={taskTypes}
        onChange={(taskTypes) => onChange({ taskTypes })}
      />
      <FilterBar.Separator />
      <SortByDate selected={dueDateSort} onChange={(dueDateSort) => onChange({ dueDateSort })} />
      <Tooltip content={resetLabel} size="small" width={200} usePortal>
        <IconButton
          size="small"
          colorScheme="black"
          aria-label={resetLabel}
          testId="tasks-filter-reset-button"
          disabled={isDefault}
          onClick={() => onChange(DEFAULT_TASK_FILTERS)}
        >
          <IconCommon name={IconName.REFRESH} />
        </IconButton>
      </Tooltip>
    </FilterBar>
  );
}

/**
 * The two items share one label and differ in their direction text. A picked id is passed on after
 * isKeyOf has narrowed it to a known sort; other ids are dropped.
 */
function SortByDate({ selected, onChange }: { selected: TaskDueDateSort; onChange: (sort: TaskDueDateSort) => void }) {
  const { formatMessage } = useIntl();
  const label = formatMessage({ id: 'Features.Tasks.DueDateSort.label' });
  // Earliest first counts as the resting state, so "date-desc" marks the control as active.
  const isEarliestFirst = selected === 'date-asc';

  return (
    <SortSelect
      label={formatMessage({ id: 'Features.Tasks.Filters.SortByDate.aria_label' })}
      testId="tasks-filter-sort-by-date-trigger"
      placement="bottom-end"
      selected={selected}
      isAscending={isEarliestFirst}
      isActive={!isEarliestFirst}
      onChange={(sort) => isKeyOf(TASK_SORT_PARAMS, sort) && onChange(sort)}
    >
      <Select.Item id="date-asc" addOn={formatMessage({ id: 'Features.Tasks.DueDateSort.direction_earliest_first' })}>
        {label}
      </Select.Item>
      <Select.Item id="date-desc" addOn={formatMessage({ id: 'Features.Tasks.DueDateSort.direction_latest_first' })}>
        {label}
      </Select.Item>
    </SortSelect>
  );
}
