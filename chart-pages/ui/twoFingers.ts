/** Tells when two fingers start and stop working an element. */
export const watchTwoFingers = (element: HTMLElement, tell: (isTouching: boolean) => void): (() => void) => {
  let isTouching = false;
  const count = ({ touches }: TouchEvent) => {
    if (isTouching === touches.length > 1) return;
    isTouching = !isTouching;
    tell(isTouching);
  };
  const kinds = ['touchstart', 'touchend', 'touchcancel'] as const;
  // Before the chart sees them, which keeps some to itself.
  for (const kind of kinds) element.addEventListener(kind, count, { capture: true, passive: true });
  return () => {
    for (const kind of kinds) element.removeEventListener(kind, count, { capture: true });
    if (isTouching) tell(false);
  };
};
