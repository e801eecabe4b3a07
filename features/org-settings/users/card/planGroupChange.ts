interface GroupChange {
  /** Groups that the user belongs to. */
  joined: readonly string[];
  /** What was ticked when the sheet opened: a group is ticked by itself when all groups below it are. */
  atFirst: readonly string[];
  after: readonly string[];
}

/** Only what the user of the sheet changed counts, so that an untouched "Done" joins no parent group. */
export const planGroupChange = ({ joined, atFirst, after }: GroupChange) => {
  const associate = after.filter(id => !atFirst.includes(id) && !joined.includes(id));
  const dissociate = joined.filter(id => atFirst.includes(id) && !after.includes(id));
  return associate.length + dissociate.length > 0 ? { associate, dissociate } : null;
};
