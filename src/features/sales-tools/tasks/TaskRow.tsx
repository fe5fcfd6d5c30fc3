/*
 * Renders one task as a table row with a checkbox, due time, contact, company, status badge and
 * actions. The contact is looked up in the store by the task's phone number, and a missing date,
 * time, name, number or company is replaced by a common "not available" text. A click on the row
 * toggles its selection, except in the first and last cells, which keep their clicks to
 * themselves. The last cell holds a call or message button that suits the task's type, followed by
 * the menu passed as children.
 */
import type { MouseEvent, ReactNode } from 'react';
import { FormattedMessage, useIntl } from 'react-intl';
import { IconCommon } from '#components/icon/IconCommon.tsx';
import { IconName } from '#components/icon/IconName.ts';
import { IconSize } from '#components/icon/IconSize.ts';
import { selectCategoryById } from '#core/categories/selectors.ts';
import { selectContactByPhoneNumber } from '#core/contacts/selectors.ts';
import type { SimpleContact } from '#core/contacts/types.ts';
import { dayjs, formatShortDate } from '#core/dates.ts';
import { formatPhoneNumberByCountry } from '#core/phone/phoneNumbers.ts';
import { CallCTA } from '#core/sip/types.ts';
import { useAppSelector } from '#core/store/hooks.ts';
import { getTaskDisplayStatus } from '#core/tasks/schedule.ts';
import { type Task, type TaskStatus, TaskType } from '#core/tasks/types.ts';
import { selectUserCountryIsoCode } from '#core/user/selectors.ts';
import { useCallAndMessage } from '#features/call-screen/useCallAndMessage.ts';
import { Badge, type BadgeColorScheme } from '#ui/badge/Badge.tsx';
import { IconButton } from '#ui/button/IconButton.tsx';
import { Checkbox } from '#ui/checkbox/Checkbox.tsx';
import { Table } from '#ui/configurable-list/Table.tsx';
import { Tooltip } from '#ui/tooltip/Tooltip.tsx';
import styles from './TaskRow.module.css';
import { TASK_STATUS_LABELS, TASK_TYPE_LABELS } from './taskLabels.ts';

/**
 * Typed as a full Record, so a status added to TaskStatus fails to compile until it has a colour
 * here.
 */
const STATUS_COLORS: Record<TaskStatus, BadgeColorScheme> = {
  PLANNED: 'grey-dark',
  OVERDUE: 'category-red',
  DONE: 'emerald-green',
};
const TYPE_ICONS: Record<TaskType, IconName> = { CALL: IconName.CALL, SMS: IconName.MESSAGE };

/**
 * Stops a click in a cell from reaching the row's own onClick. Without it one click on the
 * checkbox would call onToggle twice, once from the box and once from the row. React passes events
 * up the component tree even out of a portal, so this also holds back clicks in the row's menu.
 */
const keepClick = (event: MouseEvent) => event.stopPropagation();

type Props = { task: Task; isSelected: boolean; onToggle: () => void /** The row's menu. */; children: ReactNode };

export function TaskRow({ task, isSelected, onToggle, children }: Props) {
  // These fields can be absent, hence the fallbacks below. A time is cut to its first five
  // characters, so "14:30:00" shows as "14:30".
  const { date, time, taskType, targetNumber = '' } = task;
  const { formatMessage } = useIntl();
  const contact = useAppSelector(selectContactByPhoneNumber(targetNumber));
  const countryCode = useAppSelector(selectUserCountryIsoCode);
  // Worked out at each render, which lets a planned task turn overdue when the list renders again.
  // Without a status the row has no badge.
  const status = getTaskDisplayStatus(task);
  const missing = formatMessage({ id: 'Features.Tasks.List.ListItems.not_available' });
  // Names the row's checkbox for screen readers. The || also skips an empty display name, so the
  // number comes next and the common text last.
  const name = contact?.displayName || targetNumber || missing;

  return (
    // The checkbox is the keyboard's way to select, so the row is no stop of its own.
    <Table.Row isSelected={isSelected} tabIndex={undefined} onClick={onToggle}>
      <Table.BodyCell size="small" onClick={keepClick}>
        <Checkbox
          aria-label={formatMessage({ id: 'Features.Tasks.List.ListItems.aria_label_select_task' }, { name })}
          checked={isSelected}
          onChange={onToggle}
        />
      </Table.BodyCell>
      <Table.BodyCell>
        {date && dayjs(date).isValid() ? formatShortDate(date) : missing}
        <div className={styles.second}>{time?.slice(0, 5) || missing}</div>
      </Table.BodyCell>
      <Table.BodyCell>
        <div className={styles.party}>
          {taskType && (
            <span
              role="img"
              aria-label={formatMessage({ id: TASK_TYPE_LABELS[taskType] })}
              data-type={taskType}
              className={styles.disc}
            >
              <IconCommon name={TYPE_ICONS[taskType]} size={IconSize.TINY} />
            </span>
          )}
          <div className={styles.lines}>
            <OneLine text={contact?.displayName} fallback={missing} />
            <div className={styles.second}>
              {formatPhoneNumberByCountry({ phoneNumber: targetNumber, countryCode }) || missing}
            </div>
          </div>
        </div>
      </Table.BodyCell>
      <Table.BodyCell>
        <OneLine text={contact?.company} fallback={missing} />
      </Table.BodyCell>
      <Table.BodyCell>
        {status && (
          <Badge size="small" variant="ghost" colorScheme={STATUS_COLORS[status]} className={styles.status}>
            <FormattedMessage id={TASK_STATUS_LABELS[status]} />
          </Badge>
        )}
      </Table.BodyCell>
      <Table.BodyCell onClick={keepClick}>
        <div className={styles.actions}>
          <RowActionsCallAndMessage task={task} contact={contact} />
          {children}
        </div>
      </Table.BodyCell>
    </Table.Row>
  );
}

/**
 * Repeats the text in a tooltip; a missing text shows the fallback, which gets no tooltip.
 */
const OneLine = ({ text, fallback }: { text?: string; fallback: string }) => (
  <Tooltip
    content={text}
    isDisabled={!text}
    size="small"
    placement="top-start"
    referenceClassName={styles.line}
    usePortal
  >
    {text || fallback}
  </Tooltip>
);

function RowActionsCallAndMessage({
  task: { id, taskType, targetNumber = '' },
  contact,
}: {
  task: Task;
  contact?: SimpleContact;
}) {
  const { formatMessage } = useIntl();
  const category = useAppSelector(selectCategoryById(contact?.categoryId ?? ''));
  // Called before the returns below, since React needs the same hooks in the same order at every
  // render, whichever button comes out.
  const actions = useCallAndMessage({
    phoneNumber: targetNumber,
    category,
    contactId: contact?.id,
    analyticsCTA: CallCTA.CTA_TASKS,
    analyticsHasContact: contact !== undefined,
  });

  if (taskType === TaskType.CALL && actions.canMakeCall) {
    return (
      <IconButton
        colorScheme="black"
        aria-label={formatMessage({ id: 'Features.Tasks.List.RowActions.aria_label_call' })}
        testId={`tasks-list-row-actions-call-${id}`}
        disabled={actions.isCallDisabled}
        onClick={actions.makeCall}
      >
        <IconCommon name={IconName.CALL} />
      </IconButton>
    );
  }
  // A call task also gets here when calling is not possible. Its type is not SMS, so it ends with
  // no button and is not offered a message instead.
  if (taskType !== TaskType.SMS || !actions.canSendMessage) return null;
  return (
    <IconButton
      colorScheme="black"
      aria-label={formatMessage({ id: 'Features.Tasks.List.RowActions.aria_label_send_message' })}
      testId={`tasks-list-row-actions-message-${id}`}
      onClick={actions.sendMessage}
    >
      <IconCommon name={IconName.MESSAGE} />
    </IconButton>
  );
}
