import { FormattedMessage, useIntl } from 'react-intl';
import { getNameInitials } from '#components/avatar/avatarType.ts';
import { TextButton } from '#components/buttons/TextButton.tsx';
import { useReadMore } from '#components/notes/useReadMore.ts';
import { dayjs } from '#core/dates.ts';
import { SALES_PITCH_STAGE_LABELS } from '#core/power-dialer/outcomes.ts';
import type { mapProspectHistoryToTimeline } from '#core/power-dialer/prospects.ts';
import type { SalesPitchStage } from '#core/power-dialer/types.ts';
import { testIdProps } from '#core/testIds.ts';
import { Badge } from '#ui/badge/Badge.tsx';
import { classNames } from '#ui/classNames.ts';
import { Tooltip } from '#ui/tooltip/Tooltip.tsx';
import { AttemptGlyph, OutcomeBadge, SalesPitchIcon } from './attemptMarks.tsx';
import employeeAvatarImage from './employee.svg';
import styles from './TimelineEntry.module.css';

type Entry = ReturnType<typeof mapProspectHistoryToTimeline>[number];

export const TimelineEntry = ({ entry }: { entry: Entry }) => (
  <li {...testIdProps(`power-dialer-prospect-timeline-entry-${entry.id}`)} className={styles.entry}>
    <AttemptGlyph size="small" className={styles.glyph} />
    <div className={styles.marks}>
      <Badge size="small" variant="outline" colorScheme="purple-violet">
        {entry.attempt}/{entry.maxAttempts}
      </Badge>
      <TimelineEmployee name={entry.employeeName} />
      {entry.callOutcome && <OutcomeBadge outcome={entry.callOutcome} />}
      {entry.salesPitch && <TimelineSalesPitch stage={entry.salesPitch} />}
    </div>
    {entry.notes && <TimelineNote notes={entry.notes} />}
    <TimelineMeta entry={entry} />
  </li>
);

/** Shows who made the attempt. The name of a colleague is not known. */
function TimelineEmployee({ name }: { name: string }) {
  const image = <img src={employeeAvatarImage} alt="" width={24} height={24} />;
  if (!name) return image;
  return (
    <Tooltip size="small" placement="bottom" content={name} usePortal>
      <span role="img" aria-label={name} className={styles.employee}>
        {image}
        <span className={styles.initials}>{getNameInitials(name)}</span>
      </span>
    </Tooltip>
  );
}

function TimelineSalesPitch({ stage }: { stage: SalesPitchStage }) {
  const label = useIntl().formatMessage({ id: SALES_PITCH_STAGE_LABELS[stage] });
  return (
    <Tooltip size="small" placement="bottom" content={label} usePortal>
      <span role="img" aria-label={label} className={styles.pitch}>
        <SalesPitchIcon stage={stage} />
      </span>
    </Tooltip>
  );
}

function TimelineNote({ notes }: { notes: string }) {
  const { ref, isExpanded, hasToggle, toggle } = useReadMore<HTMLParagraphElement>();

  return (
    <>
      <p ref={ref} className={classNames(styles.note, !isExpanded && styles.clamped)}>
        {notes}
      </p>
      {hasToggle && (
        <TextButton {...testIdProps('power-dialer-prospect-timeline-note-toggle')} size="small" onClick={toggle}>
          <FormattedMessage id={`Features.PowerDialer.CallInfo.Timeline.${isExpanded ? 'show_less' : 'read_more'}`} />
        </TextButton>
      )}
    </>
  );
}

function TimelineMeta({ entry: { startedAt, endedAt } }: { entry: Entry }) {
  const start = dayjs.utc(startedAt);
  if (!start.isValid()) return null;
  const seconds = dayjs.utc(endedAt).diff(start, 'second');

  return (
    <p className={styles.meta}>
      <span>{start.local().format('DD/MM - HH:mm')}</span>
      {seconds > 0 && (
        <span>
          <FormattedMessage
            id="Features.PowerDialer.CallInfo.Timeline.duration"
            values={{ minutes: Math.floor(seconds / 60), seconds: seconds % 60 }}
          />
        </span>
      )}
    </p>
  );
}
