/** Does a job for each item, so many at a time; the results keep the order of the items. */
export async function mapLimited<Item, Result>(
  items: readonly Item[],
  limit: number,
  job: (item: Item) => Promise<Result>,
): Promise<Result[]> {
  const results: Result[] = [];
  // One for all workers: each takes the next item as soon as it is free.
  const waiting = items.entries();
  const work = async () => {
    for (const [place, item] of waiting) results[place] = await job(item);
  };
  await Promise.all(Array.from({ length: limit }, work));
  return results;
}
