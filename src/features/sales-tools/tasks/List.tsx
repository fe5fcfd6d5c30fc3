/*
 * Shows one page of tasks as a table with selection, bulk and row actions, and a pager below it.
 * Tasks, filters and paging come in from outside, while the ticked ids and the open dialog are
 * state here. A status change goes straight to the mutation; deleting and rescheduling first open
 * a dialog by way of that state. During a fetch the table gives way to a loading sign, so what
 * must outlast a reload cannot live in the rows.
 */
import { useEffect, useReducer, useState } from 'react';
import { FormattedMessage, useIntl } from 'react-intl';
import { PaginationControls } from '#components/pagination/PaginationControls.tsx';
import { handleApiError } from '#core/http/handleApiError.ts';
import { useUpdateTasksMutation } from '#core/tasks/api.ts';
import { getTaskDisplayStatus } from '#core/tasks/schedule.ts';
import { type Task, TaskStatus, TaskType } from '#core/tasks/types.ts';
import { ConfigurableList } from '#ui/configurable-list/ConfigurableList.tsx';
import { EmptyState } from '#ui/configurable-list/EmptyState.tsx';
import { Table } from '#ui/configurable-list/Table.tsx';
import { useSelection } from '#ui/configurable-list/useSelection.ts';
import { Loading } from '#ui/loading/Loading.tsx';
import { isNarrowing } from '../list-layout/isNarrowing.ts';
import { ModalConfirmDelete } from './dialogs/ModalConfirmDelete.tsx';
import { ModalRescheduleTask } from './dialogs/ModalRescheduleTask.tsx';
import styles from './List.module.css';
import { BulkActions, ListHeadings } from './ListHeadings.tsx';
import { RowActionsMenu } from './RowActionsMenu.tsx';
import { TaskRow } from './TaskRow.tsx';
import { TasksEmptyIllustration } from './TasksEmptyIllustration.tsx';
import { useKeptFocus } from './useKeptFocus.ts';
import type { TaskPages } from './useTaskPages.ts';

const PLANNED_TASKS_CHECK_INTERVAL_MS = 30_000;

/**
 * One value holds at most one dialog together with what it needs, so two cannot be open at once.
 * Bulk deletion sets onDeleted to clear the selection; deletion from a row leaves it out, and the
 * other ticks stay.
 */
type OpenDialog = { kind: 'reschedule'; task: Task } | { kind: 'delete'; taskIds: string[]; onDeleted?: () => void };

/** Renders again now and then while a task can still fall due, so that its label turns to overdue. */
function usePlannedTasksTicker(tasks: Task[]): void {
  // The count itself is not read; it changes at each tick, which makes React render again.
  const [, renderAgain] = useReducer((ticks: number) => ticks + 1, 0);
  // Worked out anew at each render: once the last planned task has become overdue this turns
  // false, and the effect clears its timer. As the effect depends on this flag and not on the
  // array, a new array of tasks does not restart the timer.
  const hasPlanned = tasks.some((task) => getTaskDisplayStatus(task) === TaskStatus.PLANNED);
  useEffect(() => {
    if (!hasPlanned) return;
    const timer = setInterval(renderAgain, PLANNED_TASKS_CHECK_INTERVAL_MS);
    return () => clearInterval(timer);
  }, [hasPlanned]);
}

/** The table with its pager. The dialogs stand here and not in the rows, which every reload replaces. */
export function List({ filters, tasks, isFetching, pager }: TaskPages) {
  const { formatMessage } = useIntl();
  const [updateTasks, { isLoading: isUpdating }] = useUpdateTasksMutation();
  const [dialog, setDialog] = useState<OpenDialog>();
  // It may hold tasks of other pages; only the shown ones count.
  const [selectedIds, setSelectedIds] = useState<string[]>([]);
  const keptFocus = useKeptFocus(isFetching || isUpdating || dialog !== undefined);
  usePlannedTasksTicker(tasks);

  const shownIds = tasks.map(({ id }) => id);
  // Filtering the shown ids keeps them in table order and drops ids of other pages: shown a, b, c
  // with stored x, c, a gives a, c.
  const selected = shownIds.filter((id) => selectedIds.includes(id));
  const selection = useSelection({
    values: shownIds,
    selected,
    // Keeps stored ids that are not on this page and replaces the rest: stored x, a with a, b
    // shown and ticked becomes x, a, b.
    onChange: (ids) => setSelectedIds([...selectedIds.filter((id) => !shownIds.includes(id)), ...ids]),
  });
  // Drops the ticks of other pages as well.
  const clearSelection = () => setSelectedIds([]);
  const closeDialog = () => setDialog(undefined);
  // onDone runs after a success and may be left out. A failure goes to handleApiError instead, so
  // the selection stays for another try.
  const setStatus = (ids: string[], taskStatus: TaskStatus, onDone?: () => void) =>
    updateTasks({ tasks: ids.map((id) => ({ id, taskStatus })) })
      .unwrap()
      .then(onDone, (error) => handleApiError({ error }));

  const renderContent = () => {
    if (isFetching) return <Loading />;
    // Asks for the total and not for tasks.length, so a page without rows still gets the table and
    // the pager while other pages hold tasks.
    if (pager.totalItemCount === 0) {
      // One narrowing filter is enough to say that there are no results; otherwise the text says
      // that there are no tasks.
      const isNarrowed = isNarrowing(filters.taskStatuses, TaskStatus) || isNarrowing(filters.taskTypes, TaskType);
      return (
        <EmptyState illustration={<TasksEmptyIllustration />}>
          <FormattedMessage id={`Features.Tasks.List.empty_state_no_${isNarrowed ? 'results' : 'tasks'}`} />
        </EmptyState>
      );
    }
    return (
      <Table aria-label={formatMessage({ id: 'Features.Tasks.List.aria_label' })}>
        <colgroup>
          {['select', 'due', 'contact', 'company', 'status', 'actions'].map((name) => (
            <col key={name} className={styles[name]} />
          ))}
        </colgroup>
        <ListHeadings selection={selection}>
          {selected.length > 0 && (
            <BulkActions
              selected={selected.length}
              total={tasks.length}
              isDisabled={isUpdating}
              onComplete={() => void setStatus(selected, TaskStatus.DONE, clearSelection)}
              onDelete={() => setDialog({ kind: 'delete', taskIds: selected, onDeleted: clearSelection })}
            />
          )}
        </ListHeadings>
        <Table.Body>
          {tasks.map((task) => (
            <TaskRow
              key={task.id}
              task={task}
              isSelected={selection.isSelected(task.id)}
              onToggle={() => selection.toggle(task.id)}
            >
              <RowActionsMenu
                task={task}
                onSetStatus={(status) => void setStatus([task.id], status)}
                onReschedule={() => setDialog({ kind: 'reschedule', task })}
                onDelete={() => setDialog({ kind: 'delete', taskIds: [task.id] })}
              />
            </TaskRow>
          ))}
        </Table.Body>
      </Table>
    );
  };

  return (
    <>
      <div {...keptFocus} className={styles.list}>
        <ConfigurableList.ScrollContainer>{renderContent()}</ConfigurableList.ScrollContainer>
        {pager.totalItemCount > 0 && (
          <nav aria-label={formatMessage({ id: 'Features.Tasks.List.aria_label_pagination' })} className={styles.pager}>
            <PaginationControls {...pager} />
          </nav>
        )}
      </div>
      {dialog?.kind === 'reschedule' && <ModalRescheduleTask task={dialog.task} onClose={closeDialog} />}
      {dialog?.kind === 'delete' && (
        <ModalConfirmDelete taskIds={dialog.taskIds} onDeleted={dialog.onDeleted} onClose={closeDialog} />
      )}
    </>
  );
}
