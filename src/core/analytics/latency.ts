/** How long something took, in the steps by which analytics compare it; both times in milliseconds. */
export function getLatencyBucketLabel(start: number, end: number): string {
  const limit = [2, 5, 10].find((seconds) => end - start <= seconds * 1000);
  return limit ? `<= ${limit} secs` : '10+ secs';
}
