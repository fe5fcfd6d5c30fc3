/*
 * Renders the menu at the end of a task row. Which items it offers depends on the stored status: a
 * done task can be reopened, one that is not done can be completed or rescheduled, and both can be
 * deleted. The menu changes nothing itself but calls back to its owner, which updates the task or
 * opens a dialog.
 */
import calendar from '@material-design-icons/svg/round/event.svg?raw';
import undo from '@material-design-icons/svg/round/undo.svg?raw';
import { FormattedMessage, useIntl } from 'react-intl';
import { IconCommon } from '#components/icon/IconCommon.tsx';
import { IconName } from '#components/icon/IconName.ts';
import { isTaskOverdue } from '#core/tasks/schedule.ts';
import { type Task, TaskStatus } from '#core/tasks/types.ts';
import { IconButton } from '#ui/button/IconButton.tsx';
import { createGlyph } from '#ui/glyphs/createGlyph.tsx';
import { MoreGlyph } from '#ui/glyphs/glyphs.ts';
import { Menu } from '#ui/menu/Menu.tsx';

const CalendarGlyph = createGlyph(calendar);
const UndoGlyph = createGlyph(undo);

type Props = { task: Task; onSetStatus: (status: TaskStatus) => void; onReschedule: () => void; onDelete: () => void };

export function RowActionsMenu({ task, onSetStatus, onReschedule, onDelete }: Props) {
  const label = useIntl().formatMessage({ id: 'Features.Tasks.List.RowActionsMenu.aria_label' });
  // Ends in the task's id, as the menu occurs once per row: "delete" for task 7 gives
  // "tasks-list-row-actions-menu-delete-7".
  const getTestId = (name: string) => `tasks-list-row-actions-menu-${name}-${task.id}`;
  // Reads the stored status, not the display status that the row's badge shows.
  const isDone = task.taskStatus === TaskStatus.DONE;
  // The stored status is DONE by now, so the one to return to is worked out from isTaskOverdue.
  // This happens at the click and not at render, so a menu that has been on screen for a while
  // does not send an old answer.
  const reopen = () => onSetStatus(isTaskOverdue(task) ? TaskStatus.OVERDUE : TaskStatus.PLANNED);

  return (
    <Menu placement="bottom-end" gutter={4} usePortal>
      <Menu.Trigger>
        <IconButton colorScheme="black" aria-label={label} testId={getTestId('trigger')}>
          <MoreGlyph />
        </IconButton>
      </Menu.Trigger>
      <Menu.Content>
        {isDone ? (
          <Menu.Item icon={<UndoGlyph />} testId={getTestId('unmark-as-completed')} onClick={reopen}>
            <FormattedMessage id="Features.Tasks.List.RowActionsMenu.unmark_as_completed" />
          </Menu.Item>
        ) : (
          <Menu.Item
            icon={<IconCommon name={IconName.CHECK} />}
            testId={getTestId('mark-as-completed')}
            onClick={() => onSetStatus(TaskStatus.DONE)}
          >
            <FormattedMessage id="Features.Tasks.List.RowActionsMenu.mark_as_completed" />
          </Menu.Item>
        )}
        {!isDone && (
          <Menu.Item icon={<CalendarGlyph />} testId={getTestId('reschedule')} onClick={onReschedule}>
            <FormattedMessage id="Features.Tasks.List.RowActionsMenu.reschedule" />
          </Menu.Item>
        )}
        <Menu.Item
          colorScheme="destructive"
          icon={<IconCommon name={IconName.DELETE} />}
          testId={getTestId('delete')}
          onClick={onDelete}
        >
          <FormattedMessage id="Features.Tasks.List.RowActionsMenu.delete_task" />
        </Menu.Item>
      </Menu.Content>
    </Menu>
  );
}
