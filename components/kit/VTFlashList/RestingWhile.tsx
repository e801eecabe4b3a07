import { type ReactNode, Suspense, use } from 'react';

interface RestingWhileProps {
  isHidden: boolean;
  children: ReactNode;
}

const forever = new Promise<never>(() => {});

const Resting = ({ isHidden, children }: RestingWhileProps): ReactNode => {
  if (isHidden) use(forever);
  return children;
};

/**
 * Doesn't draw its contents again while they are hidden. Hidden contents have no size: a recycling list would take its
 * rows for rows without height and draw all of its thousands.
 */
export const RestingWhile = (props: RestingWhileProps) => (
  <Suspense fallback={null}>
    <Resting {...props} />
  </Suspense>
);
