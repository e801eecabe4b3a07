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
 * What is hidden but kept has no size. A recycling list would find that its rows have no height and draw
 * every one of its thousands, so it isn't drawn again until it can be seen.
 */
export const RestingWhile = (props: RestingWhileProps) => (
  <Suspense fallback={null}>
    <Resting {...props} />
  </Suspense>
);
