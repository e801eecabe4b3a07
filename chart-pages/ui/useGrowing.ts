import type { RefObject } from 'preact';
import { useEffect, useRef, useState } from 'preact/hooks';

const step = 100;

/**
 * How many rows of a long list are drawn: more whenever its end comes near. The reference belongs on an element after
 * the last row, inside the one that scrolls.
 */
export const useGrowing = <End extends HTMLElement>(total: number): [count: number, endRef: RefObject<End | null>] => {
  const [count, setCount] = useState(step);
  const endRef = useRef<End>(null);
  useEffect(() => {
    const end = endRef.current;
    if (!end || count >= total) return undefined;
    const watcher = new IntersectionObserver(
      entries => entries.some(({ isIntersecting }) => isIntersecting) && setCount(count + step),
      {
        root: end.closest('.scroller'),
        rootMargin: '600px',
      },
    );
    watcher.observe(end);
    return () => watcher.disconnect();
  }, [count, total]);
  return [count, endRef];
};
