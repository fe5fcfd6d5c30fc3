/** The page that follows the record with this id; the first one without an id. */
export function pageAfter<Entry extends { id: string }>(
  entries: Entry[],
  id: string | undefined,
  limit: number,
): Entry[] {
  const start = id ? entries.findIndex((entry) => entry.id === id) + 1 : 0;
  return entries.slice(start, start + limit);
}
