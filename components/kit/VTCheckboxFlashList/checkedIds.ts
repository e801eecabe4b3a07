// What a list of check boxes with a limit lets you check and see.
export type ItemId = number | string;

export const firstCheckedIds = <Id extends ItemId>(initial: readonly Id[] | undefined, maxCount: number): Id[] =>
  (initial ?? []).slice(0, Math.max(0, maxCount));

// The ids after a press, in the order in which they were checked, or the same list when the press changes nothing.
export const afterPress = <Id extends ItemId>(checked: Id[], id: Id, maxCount: number): Id[] => {
  if (checked.includes(id)) return checked.filter(other => other !== id);
  return checked.length < maxCount ? [...checked, id] : checked;
};

export const matchingItems = <Item>(
  data: readonly Item[],
  textOf: (item: Item) => string,
  searchTerm = '',
): readonly Item[] => {
  if (!searchTerm) return data;
  const term = searchTerm.toLowerCase();
  return data.filter(item => textOf(item).toLowerCase().includes(term));
};
