// What fingers or a mouse do on an element of our own drawing.
export interface FingerActions {
  onDrag?: (byX: number, byY: number) => void;
  /** How much wider and higher two fingers stand apart than at their last move, around their middle. */
  onPinch?: (wider: number, higher: number, middle: { x: number; y: number }, byX: number) => void;
  onTap?: (x: number, y: number) => void;
  onEnd?: (what: 'drag' | 'pinch') => void;
}

interface Finger {
  x: number;
  y: number;
}

/**
 * In CSS pixels, summed over all moves since the first finger came down.
 */
const tapReach = 8;

/**
 * Follows pointers by their id and sorts what they do into drag, pinch or tap. The actions are
 * asked for anew at each event, so the caller may change them in between. The returned function
 * removes every listener and the waiting end of a wheel turn.
 */
export const watchFingers = (element: HTMLElement, actions: () => FingerActions): (() => void) => {
  const fingers = new Map<number, Finger>();
  let travelled = 0;
  let doing: 'drag' | 'pinch' | null = null;

  const placed = (event: PointerEvent | WheelEvent): Finger => {
    const frame = element.getBoundingClientRect();
    return { x: event.clientX - frame.left, y: event.clientY - frame.top };
  };

  const down = (event: PointerEvent) => {
    // A second finger must not reset the way travelled, or a gesture under way would stall.
    if (fingers.size === 0) travelled = 0;
    fingers.set(event.pointerId, placed(event));
    // Keeps the moves coming after the finger has left the element.
    element.setPointerCapture(event.pointerId);
  };

  const move = (event: PointerEvent) => {
    const before = fingers.get(event.pointerId);
    // A mouse that hovers without a pressed button has no entry.
    if (!before) return;
    const now = placed(event);
    const other = [...fingers].find(([id]) => id !== event.pointerId)?.[1];
    fingers.set(event.pointerId, now);
    // The way is summed, not measured from the start: 4 to the right and 4 back make 8 and count
    // as a drag.
    travelled += Math.abs(now.x - before.x) + Math.abs(now.y - before.y);
    if (travelled < tapReach) return;
    if (!other) {
      // After a pinch, the finger that stays down does not start a drag; that needs all fingers
      // lifted first.
      if (doing !== 'pinch') {
        doing = 'drag';
        actions().onDrag?.(now.x - before.x, now.y - before.y);
      }
      return;
    }
    doing = 'pinch';
    // The floor of 24 keeps near fingers from giving huge factors: from 10 to 30 apart gives 30 /
    // 24 = 1.25, not 3.
    const apart = (one: number, two: number) => Math.max(24, Math.abs(one - two));
    const middle = { x: (now.x + other.x) / 2, y: (now.y + other.y) / 2 };
    // One finger moves per event, so the middle shifts by half its way.
    actions().onPinch?.(apart(now.x, other.x) / apart(before.x, other.x), apart(now.y, other.y) / apart(before.y, other.y), middle, (now.x - before.x) / 2);
  };

  const up = (event: PointerEvent) => {
    // The gesture ends with the last finger, and a cancelled touch is not a tap.
    if (!fingers.delete(event.pointerId) || fingers.size > 0) return;
    if (doing) actions().onEnd?.(doing);
    else if (event.type === 'pointerup') actions().onTap?.(placed(event).x, placed(event).y);
    doing = null;
  };

  let wheelEnd = 0;
  const wheel = (event: WheelEvent) => {
    const { onPinch, onEnd } = actions();
    if (!onPinch) return;
    event.preventDefault();
    // Equal turns back and forth cancel out: -100 gives about 1.28, and 100 gives its inverse.
    const factor = Math.exp(-event.deltaY / 400);
    onPinch(factor, 1, placed(event), 0);
    clearTimeout(wheelEnd);
    // A wheel has no end of its own, so 200 ms without a turn count as one.
    wheelEnd = window.setTimeout(() => onEnd?.('pinch'), 200);
  };

  element.addEventListener('pointerdown', down);
  element.addEventListener('pointermove', move);
  element.addEventListener('pointerup', up);
  element.addEventListener('pointercancel', up);
  // A passive listener could not stop the page from scrolling.
  element.addEventListener('wheel', wheel, { passive: false });
  return () => {
    clearTimeout(wheelEnd);
    element.removeEventListener('pointerdown', down);
    element.removeEventListener('pointermove', move);
    element.removeEventListener('pointerup', up);
    element.removeEventListener('pointercancel', up);
    element.removeEventListener('wheel', wheel);
  };
};
