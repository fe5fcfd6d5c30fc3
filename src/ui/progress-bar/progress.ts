/** The figures of a progress bar: whole percent, dropped rather than rounded, so that 100 % means done. */
export function getProgress(currentValue: number, maxValue: number) {
  const total = Math.max(0, maxValue);
  const current = Math.max(0, currentValue);
  return {
    // Multiplied first: 29 / 100 * 100 is a little less than 29.
    percent: total === 0 ? 0 : Math.trunc(Math.min(100, (current * 100) / total)),
    current: withTwoDecimals(current),
    total: withTwoDecimals(total),
  };
}

const withTwoDecimals = (value: number) => String(Number(value.toFixed(2)));
