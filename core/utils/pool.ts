/** Works through a list with so many at a time. Results stand in the list's order; the first failure ends it. */
export const inPool = async <Item, Result>(
  items: readonly Item[],
  size: number,
  work: (item: Item) => Promise<Result>,
): Promise<Result[]> => {
  const results: Result[] = [];
  let next = 0;
  let hasFailed = false;
  const takeTurns = async () => {
    while (next < items.length && !hasFailed) {
      const place = next++;
      try {
        // oxlint-disable-next-line no-await-in-loop -- One after the other is the point.
        results[place] = await work(items[place]!);
      } catch (error) {
        hasFailed = true;
        throw error;
      }
    }
  };
  await Promise.all(Array.from({ length: Math.min(size, items.length) }, takeTurns));
  return results;
};
