import { padTwoDigits } from '#core/text.ts';

const SECOND_MS = 1000;
const MINUTE_MS = 60 * SECOND_MS;
const HOUR_MS = 60 * MINUTE_MS;

const pad = (value: number) => padTwoDigits(Math.trunc(value));

/**
 * The time that has passed since `timestampEnd`, when the call was answered, until `timestampStart`, which is now. Both
 * are in milliseconds.
 */
export function formatElapsedCallTime({
  timestampStart,
  timestampEnd,
}: {
  timestampStart: number;
  timestampEnd: number;
}): { timeAsHhMmSs: string } {
  if (timestampStart < 1 || timestampEnd < 1) return { timeAsHhMmSs: '00:00' };

  // The clock of the computer may have been set back since.
  const elapsedMs = Math.max(0, timestampStart - timestampEnd);
  const minutesAndSeconds = `${pad((elapsedMs % HOUR_MS) / MINUTE_MS)}:${pad((elapsedMs % MINUTE_MS) / SECOND_MS)}`;
  const isOverAnHour = elapsedMs >= HOUR_MS;
  return { timeAsHhMmSs: isOverAnHour ? `${pad(elapsedMs / HOUR_MS)}:${minutesAndSeconds}` : minutesAndSeconds };
}
