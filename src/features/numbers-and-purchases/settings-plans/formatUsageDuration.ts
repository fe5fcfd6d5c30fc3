/** Writes whole hours and minutes, as in `1h30min`. Less than a minute is `-`. */
export function formatUsageDuration(seconds: number): string {
  const hours = Math.trunc(seconds / 3600);
  const minutes = Math.trunc((seconds % 3600) / 60);
  return `${hours > 0 ? `${hours}h` : ''}${minutes > 0 ? `${minutes}min` : ''}` || '-';
}
