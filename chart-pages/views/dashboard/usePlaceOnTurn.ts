import { useEffect, useLayoutEffect, useRef } from 'preact/hooks';

/** The first widget of which at least half is in view. */
const firstInView = (board: HTMLElement): number =>
  [...board.children].findIndex(widget => {
    const { top, height } = widget.getBoundingClientRect();
    return top + height / 2 >= 0;
  });

/** Whoever turns the phone goes on looking at the same widget: one lies alone in landscape, all in a column else. */
export const usePlaceOnTurn = (isLandscape: boolean, shown: number, show: (index: number) => void) => {
  const board = useRef<HTMLElement>(null);
  const seen = useRef(0);

  useEffect(() => {
    if (isLandscape) return;
    const note = () => {
      if (board.current) seen.current = Math.max(0, firstInView(board.current));
    };
    // Whatever scrolls around the board.
    document.addEventListener('scroll', note, { capture: true, passive: true });
    return () => document.removeEventListener('scroll', note, { capture: true });
  }, [isLandscape]);

  const latestRef = useRef({ shown, show });
  useLayoutEffect(() => {
    latestRef.current = { shown, show };
  });
  useLayoutEffect(() => {
    const now = latestRef.current;
    if (isLandscape) now.show(seen.current);
    else if (now.shown !== seen.current) board.current?.children[now.shown]?.scrollIntoView();
  }, [isLandscape]);
  return board;
};
