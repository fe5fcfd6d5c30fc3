import { countReceived } from '../readers.ts';

/**
 * The changes to records while a page was loading: their changed fields, or null for a deleted one. The page may be
 * older than these. It is `undefined` when no page is loading.
 */
export type ChangesSinceRequest<Item> = Readonly<Record<string, Partial<Item> | null>> | undefined;

export function noteChange<Item>(
  changes: ChangesSinceRequest<Item>,
  id: string,
  fields: Partial<Item>,
): ChangesSinceRequest<Item> {
  return changes && changes[id] !== null
    ? { ...changes, [id]: { ...changes[id], ...fields } as Partial<Item> }
    : changes;
}

export function noteRemovals<Item>(changes: ChangesSinceRequest<Item>, ids: string[]): ChangesSinceRequest<Item> {
  return changes && { ...changes, ...Object.fromEntries(ids.map((id) => [id, null])) };
}

/**
 * Adds a page to the records held. A push may have brought some of them before: these move to their place on the page,
 * and keep what the push said.
 */
export function addPage<Item>(
  held: Item[],
  page: Item[],
  getId: (item: Item) => string,
  changes?: ChangesSinceRequest<Item>,
): Item[] {
  const heldById = new Map(held.map((item) => [getId(item), item]));
  const pageById = new Map<string, Item>();
  for (const item of page) {
    const id = getId(item);
    const change = changes?.[id];
    if (change !== null) {
      pageById.set(id, heldById.get(id) ?? (change ? { ...item, ...change } : item));
    }
  }
  return [...held.filter((item) => !pageById.has(getId(item))), ...pageById.values()];
}

/** Goes by how many records came, not by how many could be read. A page without a readable one gives no next cursor. */
export const isLastPage = (page: readonly unknown[], pageSize: number): boolean =>
  page.length === 0 || countReceived(page) < pageSize;
