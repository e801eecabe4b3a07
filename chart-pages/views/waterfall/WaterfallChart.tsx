/** @jsxImportSource preact */
import { useEffect, useLayoutEffect, useRef, useState } from 'preact/hooks';
import { readingText, shortNumber } from '../../format/numbers';
import { useLatest } from '../../ui/useLatest';
import { eventTitle } from './eventTitle';
import type { Scene } from './painter';
import type { Picked } from './pickLine';
import type { Range } from './spectra';
import { createWaterfallBox, type WaterfallBox, type WaterfallWishes } from './waterfallBox';

interface WaterfallChartProps extends WaterfallWishes {
  scene: Scene;
  /** A line to point out, by its place. */
  marked?: number | null;
}

/** Shows tiny values as 0, because they are only rounding errors. */
const visible = (value: number, { max }: Range): number => (Math.abs(value) < max * 1e-6 ? 0 : value);

const Note = ({ picked, scene, width }: { picked: Picked; scene: Scene; width: number }) => {
  // The further right the point, the further left of it the note begins. So the note always stays inside the chart.
  const left = Math.min(Math.max(picked.left, 0), width);
  const transform = `translate(${(-100 * left) / width}%, -100%)`;
  return (
    <>
      <i class="spot" style={{ left: `${picked.left}px`, top: `${picked.top}px` }} />
      <div class="tip note" style={{ left: `${left}px`, top: `${Math.max(picked.top - 14, 62)}px`, transform }}>
        <div class="quiet small">{eventTitle(scene.spectra[picked.index]?.event ?? {})}</div>
        <b>{readingText(visible(picked.y, scene.y), scene.yUnit)}</b> at {shortNumber(visible(picked.x, scene.x))}{' '}
        {scene.xUnit}
      </div>
    </>
  );
};

export const WaterfallChart = ({ scene, marked = null, ...wishes }: WaterfallChartProps) => {
  const elementRef = useRef<HTMLDivElement>(null);
  const boxRef = useRef<WaterfallBox | null>(null);
  const wishesRef = useLatest(wishes);
  const [pointed, setPointed] = useState<{ picked: Picked; width: number } | null>(null);

  useLayoutEffect(() => {
    const element = elementRef.current;
    if (!element) return undefined;
    const point = (picked: Picked | null) => setPointed(picked && { picked, width: element.clientWidth });
    const box = createWaterfallBox(element, () => wishesRef.current, point);
    boxRef.current = box;
    return box.close;
  }, [wishesRef]);

  useEffect(() => boxRef.current?.show(scene, marked), [scene, marked]);

  const isHeld = !wishes.isLocked && wishes.onZoomed !== undefined;
  const label = `Waterfall chart of ${scene.spectra.length} spectra`;
  return (
    <div class="chart" style={{ touchAction: isHeld ? 'none' : 'pan-y' }} role="img" aria-label={label}>
      <div class="canvas" ref={elementRef} />
      {pointed && <Note picked={pointed.picked} scene={scene} width={pointed.width} />}
    </div>
  );
};
