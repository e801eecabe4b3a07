interface GroupChange {
  /** Groups that the user belongs to; with a group he belongs to all below it. */
  joined: readonly string[];
  /** What was ticked when the sheet opened: a group is ticked by itself when all groups below it are. */
  atFirst: readonly string[];
  after: readonly string[];
  /** The groups that a group lies in. */
  above: (id: string) => readonly string[];
}

/** Only what the user of the sheet changed counts, so that an untouched "Done" joins no parent group. */
export const planGroupChange = ({ joined, atFirst, after, above }: GroupChange) => {
  const dissociate = joined.filter(id => atFirst.includes(id) && !after.includes(id));
  // Whoever leaves a group for a part of what lies below stays in the rest, which he was in through the group alone.
  const isLeftBehind = (id: string) =>
    above(id).some(group => dissociate.includes(group)) && !above(id).some(group => after.includes(group));
  const associate = after.filter(id => !joined.includes(id) && (!atFirst.includes(id) || isLeftBehind(id)));
  return associate.length + dissociate.length > 0 ? { associate, dissociate } : null;
};
