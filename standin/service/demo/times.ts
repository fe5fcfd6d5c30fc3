const MINUTE_MS = 60_000;
const DAY_MS = 24 * 60 * MINUTE_MS;

export const daysFromNow = (days: number) => new Date(Date.now() + days * DAY_MS).toISOString();
export const addSeconds = (time: string, seconds: number) => new Date(Date.parse(time) + seconds * 1000).toISOString();

/** The evening of the last working day before this moment. */
function findEveningBefore(time: number): number {
  const evening = new Date(time - DAY_MS);
  while (evening.getDay() === 0 || evening.getDay() === 6) evening.setDate(evening.getDate() - 1);
  return evening.setHours(18, 40, 0, 0);
}

/** When things happened, newest first: some in the last hours, the others in the office hours of the days before. */
export function createPastTimes(count: number, perDay: number): string[] {
  let latest = Date.now() - 7 * MINUTE_MS;
  return Array.from({ length: count }, (_, index) => {
    const place = index % perDay;
    if (index > 0 && place === 0) latest = findEveningBefore(latest);
    const gapMs = ((index < perDay ? 210 : 600) / perDay) * MINUTE_MS;
    const shiftMs = ((index * 7) % 10) * (gapMs / 20);
    return new Date(latest - place * gapMs - (place && shiftMs)).toISOString();
  });
}
