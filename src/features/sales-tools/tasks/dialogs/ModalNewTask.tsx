/*
 * Collects a type, a due time and a phone number for a new task and creates it. The schedule draft
 * comes from a hook, whose picker props go to the schedule picker and whose confirmSchedule gives
 * the due values on saving. Saving is offered once a number and a schedule are there. On success
 * the owner is told first and the dialog closed second; a failure is reported and the dialog stays
 * open with its input.
 */
import { useState } from 'react';
import { FormattedMessage, useIntl } from 'react-intl';
import { ContactNumberSelector } from '#components/contact-number-selector/ContactNumberSelector.tsx';
import { handleApiError } from '#core/http/handleApiError.ts';
import { useCreateTaskMutation } from '#core/tasks/api.ts';
import { TaskType } from '#core/tasks/types.ts';
import { removeWhitespace } from '#core/text.ts';
import { useOnSuccess } from '#core/useOnSuccess.ts';
import { isKeyOf } from '#core/values.ts';
import { InputLabel } from '#ui/input/InputLabel.tsx';
import { Modal } from '#ui/modal/Modal.tsx';
import { PopupWide } from '#ui/popup/PopupWide.tsx';
import { Select } from '#ui/select/Select.tsx';
import { SchedulePicker } from '../../schedule-picker/SchedulePicker.tsx';
import { TASK_TYPE_LABELS } from '../taskLabels.ts';
import styles from './ModalNewTask.module.css';
import { TaskDialogFooter } from './TaskDialogFooter.tsx';
import { useScheduleDraft } from './useScheduleDraft.ts';

type Props = { onClose: () => void; onTaskCreated: () => void };

/** Mount it for each opening: it starts empty. */
export function ModalNewTask({ onClose, onTaskCreated }: Props) {
  const [createTask, { isLoading, isSuccess }] = useCreateTaskMutation();
  const { pickerProps, schedule, confirmSchedule } = useScheduleDraft();
  const [taskType, setTaskType] = useState<TaskType>(TaskType.CALL);
  // Undefined until a number is picked, which keeps the save button disabled.
  const [phoneNumber, setPhoneNumber] = useState<string>();
  // One object made at the first render and kept, so repeated tries from the same opening send the
  // same form, while a new opening sends a new one.
  const [form] = useState({});

  const create = async () => {
    // Confirms the schedule at the moment of saving, even though the button already needs one; an
    // empty result ends the save without a request.
    const due = confirmSchedule();
    if (!due || !phoneNumber) return;
    // A number picked as "12 34" is sent as "1234". The due values are spread last, so they would
    // win over a field of the same name.
    const task = { targetNumber: removeWhitespace(phoneNumber), taskType, ...due };
    const { error } = await createTask({ task, form });
    if (error) handleApiError({ error });
  };
  useOnSuccess(isSuccess, () => {
    onTaskCreated();
    onClose();
  });

  return (
    <Modal isOpen onClose={onClose}>
      <PopupWide>
        <PopupWide.Columns className={styles.columns}>
          <PopupWide.Column className={styles.column}>
            <PopupWide.Heading>
              <FormattedMessage id="Features.Tasks.ModalNewTask.title" />
            </PopupWide.Heading>
            <TaskTypeSelect value={taskType} onChange={setTaskType} />
            <SchedulePicker {...pickerProps} />
          </PopupWide.Column>
          <PopupWide.Column className={styles.column}>
            <h3 className={styles.heading}>
              <FormattedMessage id="Features.Tasks.ModalNewTask.heading_select_contact" />
            </h3>
            <ContactNumberSelector
              className={styles.selector}
              selectedPhoneNumber={phoneNumber}
              onPoneNumberSelect={setPhoneNumber}
            />
          </PopupWide.Column>
        </PopupWide.Columns>
        <TaskDialogFooter
          testId="modal-new-task"
          cancelId="Features.Tasks.ModalNewTask.button_cancel"
          saveId="Features.Tasks.ModalNewTask.button_create_task"
          canSave={Boolean(phoneNumber && schedule)}
          isSaving={isLoading}
          onCancel={onClose}
          onSave={create}
        />
      </PopupWide>
    </Modal>
  );
}

/**
 * The select reports plain ids, which isKeyOf narrows to a TaskType; others are ignored. The check
 * goes by the keys of TaskType while the items use its values, so a key has to equal its value, as
 * with CALL and SMS.
 */
function TaskTypeSelect({ value, onChange }: { value: TaskType; onChange: (value: TaskType) => void }) {
  const { formatMessage } = useIntl();
  return (
    <div>
      <InputLabel.Text>{formatMessage({ id: 'Features.Tasks.TaskTypeSelect.label' })}</InputLabel.Text>
      <Select
        usePortal
        selected={value}
        triggerElementProps={{ 'aria-label': formatMessage({ id: 'Features.Tasks.TaskTypeSelect.aria_label' }) }}
        onChange={(id) => isKeyOf(TaskType, id) && onChange(id)}
      >
        {Object.values(TaskType).map((type) => (
          <Select.Item key={type} id={type}>
            {formatMessage({ id: TASK_TYPE_LABELS[type] })}
          </Select.Item>
        ))}
      </Select>
    </div>
  );
}
