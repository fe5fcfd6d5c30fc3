/*
 * Lets the user move one task to another date and time. The draft hook holds what is picked and
 * feeds the picker; its schedule decides whether saving is enabled, and the hook reads the
 * schedule again when save is pressed. A successful update closes the dialog through the success
 * hook, while an error goes to the shared API error handler and does not close it.
 */
import { FormattedMessage } from 'react-intl';
import { handleApiError } from '#core/http/handleApiError.ts';
import { useUpdateTasksMutation } from '#core/tasks/api.ts';
import { type Task, TaskStatus } from '#core/tasks/types.ts';
import { useOnSuccess } from '#core/useOnSuccess.ts';
import { Modal } from '#ui/modal/Modal.tsx';
import { PopupWide } from '#ui/popup/PopupWide.tsx';
import { SchedulePicker } from '../../schedule-picker/SchedulePicker.tsx';
import styles from './ModalRescheduleTask.module.css';
import { TaskDialogFooter } from './TaskDialogFooter.tsx';
import { useScheduleDraft } from './useScheduleDraft.ts';

/** A task that is moved is planned again, whatever its status was. */
export function ModalRescheduleTask({ task, onClose }: { task: Task; onClose: () => void }) {
  const [updateTasks, { isLoading, isSuccess }] = useUpdateTasksMutation();
  const { pickerProps, schedule: shown, confirmSchedule } = useScheduleDraft(task);
  // The task's time is cut to five characters because the draft starts from the same cut: a stored
  // 09:30:00 equals a drafted 09:30, so an untouched task does not count as moved. An incomplete
  // or past draft is undefined and keeps saving disabled too.
  const isMoved = shown !== undefined && (shown.date !== task.date || shown.time !== task.time?.slice(0, 5));

  const save = async () => {
    const schedule = confirmSchedule();
    if (!schedule) return;
    const { error } = await updateTasks({ tasks: [{ id: task.id, taskStatus: TaskStatus.PLANNED, ...schedule }] });
    if (error) handleApiError({ error });
  };
  useOnSuccess(isSuccess, onClose);

  return (
    <Modal isOpen onClose={onClose}>
      <PopupWide className={styles.card}>
        <PopupWide.Header>
          <PopupWide.Heading>
            <FormattedMessage id="Features.Tasks.ModalRescheduleTask.title" />
          </PopupWide.Heading>
        </PopupWide.Header>
        <PopupWide.Body>
          <SchedulePicker {...pickerProps} />
        </PopupWide.Body>
        <TaskDialogFooter
          testId="modal-reschedule-task"
          cancelId="Features.Tasks.ModalRescheduleTask.button_cancel"
          saveId="Features.Tasks.ModalRescheduleTask.button_save"
          canSave={isMoved}
          isSaving={isLoading}
          onCancel={onClose}
          onSave={save}
        />
      </PopupWide>
    </Modal>
  );
}
