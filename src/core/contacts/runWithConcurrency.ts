/** Runs the job on every item, a few at a time. The results come in the order of the items. */
export async function runWithConcurrency<Item, Result>(
  items: Item[],
  workerCount: number,
  job: (item: Item) => Promise<Result>,
): Promise<Result[]> {
  const results: Result[] = [];
  const waiting = items.entries();
  const work = async () => {
    // All workers take their items from the same iterator.
    for (const [index, item] of waiting) results[index] = await job(item);
  };
  await Promise.all(Array.from({ length: workerCount }, work));
  return results;
}
