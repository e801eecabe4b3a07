// What fingers or a mouse do on an element.
export interface Spot {
  x: number;
  y: number;
}

interface FingerActions {
  onDrag?: (byX: number, byY: number, to: Spot) => void;
  /** How much further two fingers stand apart than at their last move, and where their middle was and is. */
  onPinch?: (growth: number, from: Spot, to: Spot, apart: { wider: number; higher: number }) => void;
  onTap?: (x: number, y: number) => void;
  onEnd?: (what: 'drag' | 'pinch') => void;
  /** Where nothing scrolls, the wheel zooms by itself. */
  zoomsByWheel?: boolean;
}

const tapReach = 8;
const wheelPauseMs = 200;

const middleOf = (one: Spot, other: Spot): Spot => ({ x: (one.x + other.x) / 2, y: (one.y + other.y) / 2 });
/**
 * How much the fingers have moved apart in one direction. If they are close in it, the ratio would be wild, so a least
 * distance is assumed.
 */
const ratio = (now: number, before: number) => Math.max(32, Math.abs(now)) / Math.max(32, Math.abs(before));

/**
 * Asks for `actions` anew at each event, so the caller can change its handlers without listening
 * again. The returned function removes the listeners and the wheel's pending end.
 */
export const watchFingers = (element: HTMLElement, actions: () => FingerActions): (() => void) => {
  const fingers = new Map<number, Spot>();
  const quit = new AbortController();
  let travelled = 0;
  let doing: 'drag' | 'pinch' | null = null;
  let wheelEnd = 0;

  const placed = (event: MouseEvent): Spot => {
    const frame = element.getBoundingClientRect();
    return { x: event.clientX - frame.left, y: event.clientY - frame.top };
  };

  const down = (event: PointerEvent) => {
    // Only the first finger resets the path, so a second one put down during a drag turns it into
    // a pinch at once.
    if (fingers.size === 0) travelled = 0;
    fingers.set(event.pointerId, placed(event));
    // Moves and the lift still arrive here when the finger leaves the element, so its entry gets
    // removed.
    element.setPointerCapture(event.pointerId);
  };

  const move = (event: PointerEvent) => {
    const before = fingers.get(event.pointerId);
    if (!before) return;
    const now = placed(event);
    const other = [...fingers].find(([id]) => id !== event.pointerId)?.[1];
    fingers.set(event.pointerId, now);
    travelled += Math.hypot(now.x - before.x, now.y - before.y);
    // Trembling stays a tap: paths of 3 and 4 pixels make 7 and report nothing. The new spot is
    // stored already, so a drag that starts later doesn't jump.
    if (travelled < tapReach) return;
    if (other) {
      doing = 'pinch';
      const growth = ratio(
        Math.hypot(now.x - other.x, now.y - other.y),
        Math.hypot(before.x - other.x, before.y - other.y),
      );
      // Fingers 100 apart across and 5 in height that move to 120 and 9 give a `wider` of 1.2, but
      // a `higher` of 1, as both heights count as 32.
      actions().onPinch?.(growth, middleOf(before, other), middleOf(now, other), {
        wider: ratio(now.x - other.x, before.x - other.x),
        higher: ratio(now.y - other.y, before.y - other.y),
      });
    } else if (doing !== 'pinch') {
      // Not after a pinch, or the finger left on the element would drag until it lifts too.
      doing = 'drag';
      actions().onDrag?.(now.x - before.x, now.y - before.y, now);
    }
  };

  const up = (event: PointerEvent) => {
    // The gesture ends with the last finger; pointers that never went down here are ignored.
    if (!fingers.delete(event.pointerId) || fingers.size > 0) return;
    if (doing) actions().onEnd?.(doing);
    else if (event.type === 'pointerup') actions().onTap?.(placed(event).x, placed(event).y);
    doing = null;
  };

  const wheel = (event: WheelEvent) => {
    const { onPinch, onEnd, zoomsByWheel } = actions();
    if (!onPinch || !(zoomsByWheel || event.ctrlKey)) return;
    event.preventDefault();
    // Exponential, so that turning back undoes it: -400 gives about 2.72 and 400 about 0.37, its
    // inverse.
    const growth = Math.exp(-event.deltaY / 400);
    onPinch(growth, placed(event), placed(event), { wider: growth, higher: 1 });
    clearTimeout(wheelEnd);
    // A wheel has no end event, so a pause of 200 ms counts as one.
    wheelEnd = window.setTimeout(() => onEnd?.('pinch'), wheelPauseMs);
  };

  const { signal } = quit;
  element.addEventListener('pointerdown', down, { signal });
  element.addEventListener('pointermove', move, { signal });
  element.addEventListener('pointerup', up, { signal });
  element.addEventListener('pointercancel', up, { signal });
  // `preventDefault` has no effect in a passive listener.
  element.addEventListener('wheel', wheel, { signal, passive: false });
  return () => {
    clearTimeout(wheelEnd);
    quit.abort();
  };
};
