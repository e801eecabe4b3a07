// Where the user stands after somebody else moved or deleted the group on screen.
import { lastIdOf, segmentsOf } from '@/core/records/groupPaths';
import type { GroupPatch } from '../actions';

/** Goes along with the group. */
export const pathAfterMoves = (path: string, groups: readonly GroupPatch[]): string => {
  const ownId = lastIdOf(path);
  return groups.find(({ id }) => String(id) === ownId)?.fq_dg_path ?? path;
};

/** Steps up to the deepest group that is left. */
export const pathAfterDeletions = (path: string, deleted: ReadonlySet<string>): string => {
  const steps = segmentsOf(path);
  const firstGone = steps.findIndex((_, index) => deleted.has(steps.slice(0, index + 1).join('.')));
  return firstGone < 0 ? path : steps.slice(0, firstGone).join('.');
};
