/** @jsxImportSource preact */
import { useLayoutEffect, useRef, useState } from 'preact/hooks';
import { type ChartBox, type ChartBoxOptions, createChartBox } from './chartBox';
import type { MakePlan } from './plan';

interface ChartProps {
  /** Redraws whenever this is another function. */
  makePlan: MakePlan;
  label?: string;
  resetText?: string;
  /** Must stay the same function: another one draws the chart anew. */
  onReady?: (box: ChartBox) => void | (() => void);
  /** Must stay the same record. */
  boxOptions?: Omit<ChartBoxOptions, 'onZoomed'>;
}

export const Chart = ({ makePlan, label = 'Chart', resetText = 'Reset', onReady, boxOptions }: ChartProps) => {
  const canvasRef = useRef<HTMLDivElement>(null);
  const boxRef = useRef<ChartBox | null>(null);
  const [isZoomed, setZoomed] = useState(false);

  // Has to stand before the effect that draws: effects run in their order, and that one needs the
  // box this one puts into the ref. A layout effect runs before the browser paints.
  useLayoutEffect(() => {
    if (!canvasRef.current) return undefined;
    const created = createChartBox(canvasRef.current, { ...boxOptions, onZoomed: setZoomed });
    boxRef.current = created;
    const done = onReady?.(created);
    return () => {
      // What onReady returned is called first, while the box it may still use is open.
      done?.();
      created.close();
    };
  }, [onReady, boxOptions]);

  // Depends on onReady and boxOptions as well, because a change of either replaces the box, and
  // the new one is empty until it is given the plan, even if the plan is the same.
  useLayoutEffect(() => boxRef.current?.draw(makePlan), [makePlan, onReady, boxOptions]);

  return (
    <div class="chart" role="img" aria-label={label}>
      <div class="canvas" ref={canvasRef} />
      {isZoomed && (
        <button type="button" class="action corner" onClick={() => boxRef.current?.showAll()}>
          {resetText}
        </button>
      )}
    </div>
  );
};
