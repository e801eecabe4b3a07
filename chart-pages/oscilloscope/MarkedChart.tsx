/** @jsxImportSource preact */
import { useCallback, useEffect, useMemo, useRef } from 'preact/hooks';
import { typeTwoFingerGestureStatus } from '@/components/webview/chartPage/messages';
import { Chart } from '../charts/Chart';
import type { ChartBox } from '../charts/chartBox';
import { scaleOf } from '../charts/echarts';
import type { Reach } from '../charts/plan';
import { watchTwoFingers } from '../ui/twoFingers';
import { useLatest } from '../ui/useLatest';
import { postToApp } from './connect';
import { marksOf } from './marks/marksOf';
import { paintMarks } from './marks/paintMarks';
import type { Page } from './page';
import { planOf, usePicture } from './picture';
import { newestReach } from './plans/readingsPlan';
import { xFactor, yFactor } from './state/display';
import type { PageState } from './state/types';
import { watchTools } from './watchTools';

const paint = (canvas: HTMLCanvasElement, box: ChartBox, state: PageState, [from, to]: Reach) => {
  const scale = scaleOf(box.chart);
  const pen = canvas.getContext('2d');
  if (!scale || !pen) return;
  const [ratio, byX, byY] = [window.devicePixelRatio || 1, xFactor(state), yFactor(state)];
  const [width, height] = [box.chart.getWidth(), box.chart.getHeight()];
  // Setting the size also wipes the canvas.
  canvas.width = width * ratio;
  canvas.height = height * ratio;
  pen.scale(ratio, ratio);
  paintMarks(pen, marksOf(state, [from / byX, to / byX]), {
    ...scale,
    toX: x => scale.toX(x * byX),
    toY: y => scale.toY(y * byY),
  });
};

/** The lines, and above them on a canvas of its own whatever the tools mark. */
export const MarkedChart = ({ page, state }: { page: Page; state: PageState }) => {
  const canvasRef = useRef<HTMLCanvasElement>(null);
  const boxRef = useRef<ChartBox | null>(null);
  const shownRef = useRef<Reach>([0, 1]);
  const heldRef = useRef<Reach | null>(null);
  const latestRef = useLatest(state);
  const picture = usePicture(state);
  const makePlan = useMemo(() => planOf(picture), [picture]);

  const repaint = useCallback(() => {
    if (canvasRef.current && boxRef.current)
      paint(canvasRef.current, boxRef.current, latestRef.current, shownRef.current);
  }, [latestRef]);

  const boxOptions = useMemo(
    () => ({
      mayPan: () => !page.get().isPlacing,
      onMoved: () => {
        heldRef.current = null;
        page.leaveNewest();
      },
      onDrawn: (shown: Reach) => {
        shownRef.current = shown;
        heldRef.current ??= shown;
        repaint();
        page.tellView(shown);
      },
    }),
    [page, repaint],
  );

  const onReady = useCallback(
    (box: ChartBox) => {
      boxRef.current = box;
      const quit = [
        watchTools(box.chart, page, () => shownRef.current),
        watchTwoFingers(box.chart.getDom(), isTouching =>
          postToApp(typeTwoFingerGestureStatus, { status: isTouching ? 'touching' : 'touch_end' }),
        ),
      ];
      return () => quit.forEach(end => end());
    },
    [page],
  );

  // New readings lengthen the axis. Keep the same stretch in view, or follow the newest readings.
  useEffect(() => {
    if (!picture.isSingleValue) return;
    const reach = state.followsNewest ? newestReach(picture) : heldRef.current;
    if (reach) boxRef.current?.showReach(reach);
  }, [picture, state.followsNewest]);

  // A shared link or another event opens the chart on the stretch that was in view before.
  const { peakLimit } = state;
  useEffect(() => {
    const factor = xFactor(latestRef.current);
    if (peakLimit) boxRef.current?.showReach([peakLimit.fMinHz * factor, peakLimit.fMaxHz * factor]);
  }, [peakLimit, latestRef]);

  // The box shows values in the old units, or stems from before a tool took over the finger.
  const { isPlacing, frequencyUnit, speedHz, valueType } = state;
  useEffect(() => boxRef.current?.hideTip(), [isPlacing, frequencyUnit, speedHz, valueType]);

  useEffect(repaint, [state, repaint]);

  return (
    <div class="fill">
      <Chart makePlan={makePlan} onReady={onReady} boxOptions={boxOptions} label="Analysis chart" />
      <canvas class="marks" ref={canvasRef} />
    </div>
  );
};
