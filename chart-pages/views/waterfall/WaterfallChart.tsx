/** @jsxImportSource preact */
import { useEffect, useLayoutEffect, useRef, useState } from 'preact/hooks';
import { useLatest } from '../../ui/useLatest';
import { eventTitle } from './eventTitle';
import { notePlace, noteTexts } from './note';
import type { Scene } from './painter';
import type { Picked } from './pickLine';
import { createWaterfallBox, type WaterfallBox, type WaterfallWishes } from './waterfallBox';

/**
 * The props beyond the scene and the mark are wishes, handed on as one group, so a wish added to
 * the box's type needs no change here.
 */
interface WaterfallChartProps extends WaterfallWishes {
  scene: Scene;
  /** A line to point out, by its place. */
  marked?: number | null;
}

/**
 * Percentages in the transform count in the note's own size, so its width needn't be measured. In
 * a chart 400 wide, a point at 100 gives a share of 0.25: a quarter of the note stands left of the
 * point.
 */
const Note = ({ picked, scene, width }: { picked: Picked; scene: Scene; width: number }) => {
  const { left, share } = notePlace(picked.left, width);
  const transform = `translate(${-100 * share}%, -100%)`;
  const { reading, place } = noteTexts(picked, scene);
  return (
    <>
      <i class="spot" style={{ left: `${picked.left}px`, top: `${picked.top}px` }} />
      <div class="tip note" style={{ left: `${left}px`, top: `${Math.max(picked.top - 14, 62)}px`, transform }}>
        <div class="quiet small">{eventTitle(scene.spectra[picked.index]?.event ?? {})}</div>
        <b>{reading}</b> at {place}
      </div>
    </>
  );
};

export const WaterfallChart = ({ scene, marked = null, ...wishes }: WaterfallChartProps) => {
  const elementRef = useRef<HTMLDivElement>(null);
  const boxRef = useRef<WaterfallBox | null>(null);
  // The box reads the wishes through this ref, so new callbacks on a later render don't rebuild
  // it.
  const wishesRef = useLatest(wishes);
  const [pointed, setPointed] = useState<{ picked: Picked; width: number } | null>(null);

  // Layout effects run before plain effects, so the box exists by the time the effect below first
  // shows a scene. The cleanup closes it on unmount.
  useLayoutEffect(() => {
    const element = elementRef.current;
    if (!element) return undefined;
    // The width is taken at the moment of pointing, so that it belongs to the same layout as the
    // point's own place.
    const point = (picked: Picked | null) => setPointed(picked && { picked, width: element.clientWidth });
    const box = createWaterfallBox(element, () => wishesRef.current, point);
    boxRef.current = box;
    return box.close;
  }, [wishesRef]);

  // Scenes are compared by identity: a caller that builds a new object on each render causes a new
  // call each time.
  useEffect(() => boxRef.current?.show(scene, marked), [scene, marked]);

  // While the chart takes zoom gestures, the browser must not scroll with the same touch.
  // Otherwise vertical panning is left to the page.
  const isHeld = !wishes.isLocked && wishes.onZoomed !== undefined;
  const label = `Waterfall chart of ${scene.spectra.length} spectra`;
  return (
    <div class="chart" style={{ touchAction: isHeld ? 'none' : 'pan-y' }} role="img" aria-label={label}>
      <div class="canvas" ref={elementRef} />
      {pointed && <Note picked={pointed.picked} scene={scene} width={pointed.width} />}
    </div>
  );
};
