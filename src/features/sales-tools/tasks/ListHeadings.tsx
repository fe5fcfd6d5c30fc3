/*
 * Renders the sticky head row of the task table and the bar of bulk actions that can fill it. The
 * select-all box stays in place in both states, while the column headings give way to the children
 * that are passed. Neither component keeps state: the selection, the counts and the callbacks come
 * from the list, which also decides when the bar appears.
 */
import type { ReactNode } from 'react';
import { FormattedMessage, useIntl } from 'react-intl';
import { IconCommon } from '#components/icon/IconCommon.tsx';
import { IconName } from '#components/icon/IconName.ts';
import { IconButton } from '#ui/button/IconButton.tsx';
import { Checkbox } from '#ui/checkbox/Checkbox.tsx';
import { Table } from '#ui/configurable-list/Table.tsx';
import type { useSelection } from '#ui/configurable-list/useSelection.ts';
import { Tooltip } from '#ui/tooltip/Tooltip.tsx';
import styles from './ListHeadings.module.css';

type Props = {
  /**
   * Picks just what the select-all box needs, so this type follows the hook's own.
   */
  selection: Pick<ReturnType<typeof useSelection>, 'isAllSelected' | 'isSomeSelected' | 'toggleAll'>;
  /** Takes the place of the headings while tasks are selected. */
  children?: ReactNode;
};

/**
 * Truthy children replace five cells, the four named columns and the actions column, which is why
 * colSpan is 5; with the checkbox cell the row still spans six. A column added to the table needs
 * changes here as well as in the list's colgroup. A false child, as from a condition that fails,
 * keeps the headings.
 */
export function ListHeadings({ selection, children }: Props) {
  const { formatMessage } = useIntl();
  return (
    <Table.Head isSticky>
      <Table.HeadCell size="small">
        <Checkbox
          aria-label={formatMessage({ id: 'Features.Tasks.List.ListHeadings.aria_label_select_all' })}
          checked={selection.isAllSelected}
          indeterminate={selection.isSomeSelected}
          onChange={selection.toggleAll}
        />
      </Table.HeadCell>
      {children ? (
        <Table.HeadCell colSpan={5}>{children}</Table.HeadCell>
      ) : (
        <>
          {(['due_date', 'task_type_and_contact', 'company', 'status'] as const).map((column) => (
            <Table.HeadCell key={column} className={styles.heading}>
              <FormattedMessage id={`Features.Tasks.List.ListHeadings.${column}`} />
            </Table.HeadCell>
          ))}
          <Table.HeadCell aria-label={formatMessage({ id: 'Features.Tasks.List.ListHeadings.aria_label_actions' })} />
        </>
      )}
    </Table.Head>
  );
}

/**
 * Both numbers count tasks of the shown page, as the list passes them.
 */
type BulkProps = { selected: number; total: number; isDisabled: boolean; onComplete: () => void; onDelete: () => void };

export function BulkActions({ selected, total, isDisabled, onComplete, onDelete }: BulkProps) {
  const { formatMessage } = useIntl();
  // Used for both the tooltip and the button's name; the other button has a separate message for
  // each.
  const deleteLabel = formatMessage({ id: 'Features.Tasks.BulkActions.delete_selected_tasks' });
  return (
    <div className={styles.bulk}>
      <span role="status">
        <FormattedMessage id="Features.Tasks.BulkActions.selected_count" values={{ selected, total }} />
      </span>
      <Tooltip
        content={formatMessage({ id: 'Features.Tasks.BulkActions.tooltip_mark_as_completed' })}
        size="small"
        usePortal
      >
        <IconButton
          aria-label={formatMessage({ id: 'Features.Tasks.BulkActions.aria_label_mark_as_completed' })}
          testId="tasks-list-bulk-actions-mark-as-completed"
          disabled={isDisabled}
          onClick={onComplete}
        >
          <IconCommon name={IconName.CHECK} />
        </IconButton>
      </Tooltip>
      <Tooltip content={deleteLabel} size="small" usePortal>
        <IconButton
          colorScheme="destructive"
          aria-label={deleteLabel}
          testId="tasks-list-bulk-actions-delete"
          disabled={isDisabled}
          onClick={onDelete}
        >
          <IconCommon name={IconName.DELETE} />
        </IconButton>
      </Tooltip>
    </div>
  );
}
