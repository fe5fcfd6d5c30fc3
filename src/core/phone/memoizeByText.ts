import { perSession } from '../sessionMemo.ts';

const MAX_ENTRIES = 100_000;

/** Caches each result until the session ends, or the cache grows too large. */
export const memoizeByText = <Value>(compute: (text: string) => Value) =>
  perSession(() => {
    const results = new Map<string, { value: Value }>();
    return (text: string): Value => {
      const known = results.get(text);
      if (known) return known.value;
      if (results.size >= MAX_ENTRIES) results.clear();
      const value = compute(text);
      results.set(text, { value });
      return value;
    };
  });
