import { type CategorySchedule, SchedulingType, WEEK_DAYS, WORK_DAYS } from '#core/categories/schedule.ts';
import type { ScheduledSwitch } from '#core/categories/types.ts';

function getDays({ type }: CategorySchedule, day?: string): string[] {
  if (day) return [day];
  return type === SchedulingType.WORKDAY ? WORK_DAYS : WEEK_DAYS;
}

/** The clock time on the day that comes so many days after today. */
function getTime(daysAhead: number, clockTime: string): Date {
  const time = new Date();
  time.setDate(time.getDate() + daysAhead);
  const [hours = 0, minutes = 0] = clockTime.split(':').map(Number);
  time.setHours(hours, minutes, 0, 0);
  return time;
}

/** When a schedule switches its number next. */
export function findNextSwitch(schedule: CategorySchedule): ScheduledSwitch | undefined {
  const switches = [0, 1, 2, 3, 4, 5, 6, 7].flatMap((daysAhead) => {
    const weekDay = WEEK_DAYS[(getTime(daysAhead, '00:00').getDay() + 6) % 7] ?? '';
    return schedule.schedule
      .filter(({ day }) => getDays(schedule, day).includes(weekDay))
      .flatMap(({ timeRanges }) => timeRanges.filter(({ enabled }) => enabled))
      .flatMap(({ from, until }) => [
        { at: getTime(daysAhead, from), action: 'ON' as const },
        { at: getTime(daysAhead, until), action: 'OFF' as const },
      ]);
  });
  const [next] = switches
    .filter(({ at }) => at.getTime() > Date.now())
    .sort((first, second) => first.at.getTime() - second.at.getTime());
  return schedule.enabled && next ? { ...next, at: next.at.toISOString() } : undefined;
}
