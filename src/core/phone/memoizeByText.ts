const MAX_ENTRIES = 100_000;

/** Caches each result, and empties the cache when it grows too large. */
export function memoizeByText<Value>(compute: (text: string) => Value): (text: string) => Value {
  const results = new Map<string, { value: Value }>();
  return (text) => {
    const known = results.get(text);
    if (known) return known.value;
    if (results.size >= MAX_ENTRIES) results.clear();
    const value = compute(text);
    results.set(text, { value });
    return value;
  };
}
