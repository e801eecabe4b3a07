// One drawn waterfall, and what fingers do to it. The app hears of a turn or a zoom when they let go.
import { watchFingers } from '../../ui/fingers';
import { createPainter, type Scene } from './painter';
import { highestPoint, type Picked, pickLine } from './pickLine';
import { alphaRange, betaRange, type Row, type View } from './projection';
import type { Range } from './spectra';
import { fittedTo, zoomed } from './zoomed';

export interface WaterfallWishes {
  limits: { x: Range; y: Range };
  isLocked?: boolean;
  /** Without it two fingers do nothing. */
  onZoomed?: (x: Range, y: Range) => void;
  /**
   * Called once when a drag ends, not while the finger moves.
   */
  onTurned?: (view: View) => void;
}

export interface WaterfallBox {
  /** The marked line's highest point is pointed out. */
  show: (scene: Scene, marked: number | null) => void;
  close: () => void;
}

const isSame = (one: Range, other: Range | null) => one.min === other?.min && one.max === other.max;

const within = (value: number, [low, high]: readonly [number, number]) => Math.min(Math.max(value, low), high);

/** Degrees of the view for one pixel of a finger's way. */
const turnSpeed = 0.03;

/**
 * The scene is replaced and never altered in place, and `rows` holds the result of the last paint.
 * Taps and zooms measure against those rows, so they depend on a paint having happened.
 */
export const createWaterfallBox = (
  element: HTMLElement,
  wishes: () => WaterfallWishes,
  onPointed: (picked: Picked | null) => void,
): WaterfallBox => {
  const painter = createPainter(element);
  let scene: Scene | null = null;
  let marked: number | null = null;
  let rows: Row[] = [];
  let frame = 0;
  /** The heights when the user hasn't chosen any: they follow the visible part of the spectra. */
  let fitted: Range | null = null;

  const paint = () => {
    if (!scene) return;
    rows = painter.paint(scene);
    // A mark beyond the spectra or rows yields undefined, and null is then reported, just as
    // without a mark.
    const [line, row] = marked === null ? [] : [scene.spectra[marked], rows[marked]];
    onPointed(line && row && marked !== null ? highestPoint(line, marked, row, scene.x, scene.y) : null);
  };
  // Dropping the frame already asked for means that several changes between two frames cost one
  // paint.
  const paintSoon = () => {
    cancelAnimationFrame(frame);
    frame = requestAnimationFrame(paint);
  };
  const change = (part: Partial<Scene>) => {
    if (scene) scene = { ...scene, ...part };
    paintSoon();
  };

  // Movement across changes beta and movement up or down changes alpha: 100 pixels make 3 degrees,
  // until the end of the range is reached.
  const turn = (byX: number, byY: number) => {
    if (!scene) return;
    const { view } = scene;
    change({
      view: {
        ...view,
        alpha: within(view.alpha + byY * turnSpeed, alphaRange),
        beta: within(view.beta + byX * turnSpeed, betaRange),
      },
    });
  };
  const zoom = (wider: number, higher: number, from: number, to: number) => {
    const [front] = rows;
    if (!scene || !front) return;
    const { limits } = wishes();
    // Finger positions become shares of the front row. With its left at 50 and a width of 400, a
    // move from 150 to 250 zooms around 0.5 and shifts by 0.25.
    const x = zoomed(scene.x, limits.x, wider, (to - front.left) / front.width, (to - from) / front.width);
    // The heights keep following only if the pinch leaves them alone and they are still the whole
    // or the last fitted ones. Heights the user has chosen are not overwritten.
    const isFollowing = higher === 1 && (isSame(scene.y, limits.y) || isSame(scene.y, fitted));
    fitted = isFollowing ? fittedTo(scene.spectra, x, limits.y) : null;
    // Zooming around 0 holds the lower end in place: 0 to 8 with a factor of 2 becomes 0 to 4.
    change({ x, y: fitted ?? zoomed(scene.y, limits.y, higher, 0, 0) });
  };

  const stopWatching = watchFingers(element, () => {
    const { isLocked, onZoomed, onTurned } = wishes();
    const onTap = (x: number, y: number) =>
      scene && onPointed(pickLine(scene.spectra, rows, scene.x, scene.y, { x, y }));
    // A locked chart can still be tapped, but not turned or zoomed.
    if (isLocked) return { onTap };
    return {
      onTap,
      onDrag: turn,
      onPinch: onZoomed && ((_growth, from, to, { wider, higher }) => zoom(wider, higher, from.x, to.x)),
      zoomsByWheel: true,
      onEnd: what => {
        if (!scene) return;
        if (what === 'drag') onTurned?.(scene.view);
        else onZoomed?.(scene.x, scene.y);
      },
    };
  });
  const watcher = new ResizeObserver(paintSoon);
  watcher.observe(element);

  return {
    show: (next, mark) => {
      scene = next;
      marked = mark;
      paintSoon();
    },
    // Whatever can ask for a paint is stopped first, then the waiting frame is cancelled, so that
    // none reaches the closed painter.
    close: () => {
      stopWatching();
      watcher.disconnect();
      cancelAnimationFrame(frame);
      painter.close();
    },
  };
};
