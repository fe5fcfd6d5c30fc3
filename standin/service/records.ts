import { Refusal } from './requests.ts';

/** The page that follows the record with this id; the first one without an id. */
export function pageAfter<Entry extends { id: string }>(
  entries: Entry[],
  id: string | undefined,
  limit: number,
): Entry[] {
  const start = id ? entries.findIndex((entry) => entry.id === id) + 1 : 0;
  return entries.slice(start, start + limit);
}

/** The record with this id; without one the request is refused. */
export function findRecord<Entry extends { id?: string }>(entries: Entry[], id: string | undefined): Entry {
  const record = entries.find((entry) => entry.id === id);
  if (!record) throw new Refusal(209, { code: 'request.invalid', description: `There is no record ${id}` });
  return record;
}
