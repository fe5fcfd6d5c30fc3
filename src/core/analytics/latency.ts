/** Gives the label of the bucket into which a duration falls. Both times are in milliseconds. */
export function getLatencyBucketLabel(start: number, end: number): string {
  const limit = [2, 5, 10].find((seconds) => end - start <= seconds * 1000);
  return limit ? `<= ${limit} secs` : '10+ secs';
}
