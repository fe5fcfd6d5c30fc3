const RUNNING_OUT_SHARE = 0.8;

export function getAllowanceState(spentSeconds: number, fullSeconds: number) {
  if (spentSeconds >= fullSeconds) return 'ran-out';
  return spentSeconds / fullSeconds >= RUNNING_OUT_SHARE ? 'running-out' : 'ample';
}

/** Writes `45sec`, `2hrs` or `1h30m`: several parts have short units, and beside hours there are no seconds. */
export function formatBalanceDuration(totalSeconds: number): string {
  const hours = Math.floor(totalSeconds / 3600);
  const parts = [
    { count: hours, unit: hours > 1 ? 'hrs' : 'hr' },
    { count: Math.floor((totalSeconds % 3600) / 60), unit: 'min' },
    { count: hours > 0 ? 0 : Math.floor(totalSeconds % 60), unit: 'sec' },
  ].filter(({ count }) => count > 0);
  return parts.map(({ count, unit }) => count + (parts.length > 1 ? unit.charAt(0) : unit)).join('') || '0';
}
