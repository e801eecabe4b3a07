interface GroupChange {
  /** Groups that the user was added to. Belonging to a group includes all groups below it. */
  joined: readonly string[];
  /**
   * What was ticked when the sheet opened. That can be more than `joined`: a group is also ticked when all groups below
   * it are.
   */
  atFirst: readonly string[];
  after: readonly string[];
  /** The groups that a group lies in. */
  above: (id: string) => readonly string[];
}

/**
 * Compares with what was ticked at first, so that "Done" without a change joins no group that was only ticked by
 * itself.
 */
export const planGroupChange = ({ joined, atFirst, after, above }: GroupChange) => {
  const dissociate = joined.filter(id => atFirst.includes(id) && !after.includes(id));
  // When the user leaves a group but keeps some of the groups below it, those have to be joined by themselves: until
  // now he was in them through the group.
  const isLeftBehind = (id: string) =>
    above(id).some(group => dissociate.includes(group)) && !above(id).some(group => after.includes(group));
  const associate = after.filter(id => !joined.includes(id) && (!atFirst.includes(id) || isLeftBehind(id)));
  return associate.length + dissociate.length > 0 ? { associate, dissociate } : null;
};
