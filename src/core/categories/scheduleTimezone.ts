import { dayjs } from '../dates.ts';
import type { Category } from './types.ts';

/** A moment as its writer saw it. */
type WrittenTime = {
  instant: Date;
  offsetMinutes: number;
  /** The written date and time, for formatting. It is held in UTC, so the machine's own clock change cannot move it. */
  wallClock: dayjs.Dayjs;
};

function readOffsetMinutes(text: string): number | undefined {
  if (text.endsWith('Z')) return 0;
  const [, sign, hours, minutes] = /([+-])(\d\d):?(\d\d)$/.exec(text) ?? [];
  if (!sign) return undefined;
  return Number(`${sign}${hours}`) * 60 + Number(`${sign}${minutes}`);
}

/** Reads a text without an offset in the machine's time zone. Returns `undefined` for a text that is no date. */
export function parseWithWrittenOffset(text: string): WrittenTime | undefined {
  const instant = new Date(text);
  if (Number.isNaN(instant.getTime())) return undefined;
  const offsetMinutes = readOffsetMinutes(text) ?? -instant.getTimezoneOffset();
  return { instant, offsetMinutes, wallClock: dayjs.utc(instant).add(offsetMinutes, 'minute') };
}

/** `GMT+02:00` for 120. */
export function formatGmtOffset(offsetMinutes: number): string {
  const distance = dayjs.utc(0).add(Math.abs(offsetMinutes), 'minute').format('HH:mm');
  return `GMT${offsetMinutes < 0 ? '-' : '+'}${distance}`;
}

/** Returns `undefined` for a time zone that the runtime does not know. */
function getZoneOffsetMinutes(timeZone: string, instant: Date): number | undefined {
  try {
    // The text ends in "GMT+02:00", or in a bare "GMT".
    return (
      readOffsetMinutes(new Intl.DateTimeFormat('en', { timeZone, timeZoneName: 'longOffset' }).format(instant)) ?? 0
    );
  } catch {
    return undefined;
  }
}

/** Whether clocks in the given time zone show another time at the schedule's next switch than the schedule does. */
export function isScheduleTimezoneDifferent(scheduling: Category['scheduling'], timeZone?: string): boolean {
  if (!scheduling?.enabled || !scheduling.next?.at || !timeZone) return false;
  const next = parseWithWrittenOffset(scheduling.next.at);
  if (!next) return false;
  const zoneOffsetMinutes = getZoneOffsetMinutes(timeZone, next.instant);
  return zoneOffsetMinutes !== undefined && zoneOffsetMinutes !== next.offsetMinutes;
}
