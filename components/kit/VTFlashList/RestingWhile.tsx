import { type ReactNode, Suspense, use } from 'react';
import type { RestingWhileProps } from './RestingWhile.types';

const forever = new Promise<never>(() => {});

const Resting = ({ isHidden, children }: RestingWhileProps): ReactNode => {
  if (isHidden) use(forever);
  return children;
};

/**
 * Screens that aren't on top stay mounted, but a browser gives them no size. A recycling list would then find
 * that its rows have no height and draw every one of its thousands, so it isn't drawn again until its screen is back.
 */
export const RestingWhile = (props: RestingWhileProps) => (
  <Suspense fallback={null}>
    <Resting {...props} />
  </Suspense>
);
