/** @jsxImportSource preact */
import { useEffect, useMemo } from 'preact/hooks';
import type { PageLink } from '../../link/viewLink';
import { useEvents } from '../../link/useEvents';
import { Busy, Message, Waiting } from '../../ui/states';
import { useLatest } from '../../ui/useLatest';
import type { View } from './projection';
import { pruned, type Range } from './spectra';
import { initialWaterfall, reduceWaterfall } from './state';
import { WaterfallChart } from './WaterfallChart';

export const WaterfallView = ({ link }: { link: PageLink<'waterfall'> }) => {
  const [state, change] = useEvents(link, reduceWaterfall, initialWaterfall);
  const { spectra, limits, view, isMonochrome, isPruned, unit, yAxisUnit, untold } = state;
  // A range of null or undefined means unzoomed: the axis then follows the limits, also when new
  // data change them.
  const x = state.x ?? limits?.x;
  const y = state.y ?? limits?.y;
  // The reporting effect reads the ranges from here, so a change of range alone doesn't set it
  // off.
  const rangesRef = useLatest({ x, y });

  // Kept apart from the scene, so that switching between few and all points needn't search the
  // spectra again.
  const few = useMemo(() => spectra.map(spectrum => pruned(spectrum)), [spectra]);
  // The chart draws again when it gets another scene object, so the memo spares it renders that
  // change nothing visible, such as a rise of the untold count.
  const scene = useMemo(
    () =>
      x && y ? { spectra: isPruned ? few : spectra, x, y, view, isMonochrome, xUnit: unit, yUnit: yAxisUnit } : null,
    [spectra, few, isPruned, x, y, view, isMonochrome, unit, yAxisUnit],
  );

  useEffect(() => {
    if (!limits) return;
    link.call('setXAxisRangeLimitData', limits.x);
    link.call('setYAxisRangeLimitData', limits.y);
  }, [link, limits]);
  // Only reports ranges that were changed on this page. Reporting those of the app back to it could go on for ever.
  useEffect(() => {
    // The count is 0 until a zoom or reset raises it. As each raise gives a new number, choosing
    // the same range twice is still reported twice.
    const { x: shownX, y: shownY } = rangesRef.current;
    if (untold === 0 || !shownX || !shownY) return;
    link.call('setXAxisRangeData', shownX);
    link.call('setYAxisRangeData', shownY);
  }, [link, rangesRef, untold]);

  // The order matters: an error wins over waiting, and data without usable limits end as "No data
  // found". Below this point the limits are known, which the handlers rely on.
  if (state.errorText) return <Message text={state.errorText} isError />;
  if (!state.data) return <Waiting />;
  if (!scene || !limits) return <Message text="No data found" />;

  const zoomTo = (nextX: Range, nextY: Range) => {
    // Only the widths are compared. With limits of 0 to 1000, a range of 0 to 1000 is stored as
    // null and so counts as unzoomed, while 200 to 600 is kept.
    const isWhole = (range: Range, whole: Range) => range.max - range.min >= whole.max - whole.min;
    change({
      x: isWhole(nextX, limits.x) ? null : nextX,
      y: isWhole(nextY, limits.y) ? null : nextY,
      untold: untold + 1,
    });
    link.call('setOnZoomEnd', { margins: view.margins });
  };
  const turnTo = ({ alpha, beta }: View) => {
    // Only the two angles are replaced; margins, line gap and viewing distance stay as they were.
    change({ view: { ...view, alpha, beta } });
    link.call('setOnRotationEnd', { alpha, beta });
  };
  const showAll = () => {
    // Raising the count makes the effect above report the full limits, since both ranges fall back
    // to them.
    change({ x: null, y: null, untold: untold + 1 });
    link.call('onResetXZoom');
    link.call('onResetYZoom');
  };

  return (
    <div class="fill full">
      {state.isUpdating && <Busy />}
      <WaterfallChart scene={scene} limits={limits} isLocked={state.isLocked} onZoomed={zoomTo} onTurned={turnTo} />
      {(state.x || state.y) && (
        <button type="button" class="action corner" onClick={showAll}>
          Reset zoom
        </button>
      )}
    </div>
  );
};
