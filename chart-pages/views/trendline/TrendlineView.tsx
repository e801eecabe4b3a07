/** @jsxImportSource preact */
import { useCallback, useEffect, useMemo } from 'preact/hooks';
import type { TrendlineToApp } from '@/components/webview/contracts/trendline';
import type { MessageOf } from '@/components/webview/contracts/typing';
import '../../charts/lineExtras';
import { Chart } from '../../charts/Chart';
import type { ChartBox } from '../../charts/chartBox';
import type { Room } from '../../charts/plan';
import type { PageLink } from '../../link/viewLink';
import { useEvents } from '../../link/useEvents';
import { Legend } from '../../ui/Legend';
import { Busy, Message, Waiting } from '../../ui/states';
import { useLatest } from '../../ui/useLatest';
import { watchTwoFingers } from '../../ui/twoFingers';
import { peakText } from './peakText';
import { eventToStartWith, pickEvent } from './pickEvent';
import { initialTrendline, reduceTrendline } from './state';
import { shownLines, trendPlan } from './trendPlan';

export const TrendlineView = ({ link }: { link: PageLink<'va_trendline_chart'> }) => {
  const [state, change] = useEvents(link, reduceTrendline, initialTrendline);
  const { hidden, valuesAre, valueType, isMerged, selectedEventID, liveMs, frequencyUnit } = state;
  const lines = useMemo(
    () => shownLines({ lines: state.lines, traces: state.traces, hidden, valuesAre, valueType }),
    [state.lines, state.traces, hidden, valuesAre, valueType],
  );
  const linesRef = useLatest(lines);

  // Choose an event at the start, so that the charts beside this one have something to show. It is marked in the first
  // drawing already: a second one would follow at once.
  const first = useMemo(
    () => (selectedEventID === null ? eventToStartWith(lines, liveMs) : null),
    [lines, liveMs, selectedEventID],
  );
  const markedEventID = selectedEventID ?? first?.eventID ?? null;

  const makePlan = useMemo(
    () => (room: Room) => trendPlan({ isMerged, selectedEventID: markedEventID, liveMs, frequencyUnit }, lines, room),
    [lines, isMerged, markedEventID, liveMs, frequencyUnit],
  );

  const tell = useCallback(
    (message: MessageOf<TrendlineToApp>) => link.call('setVATrendLineChartData', message),
    [link],
  );

  useEffect(() => {
    if (!first || first.eventID === null) return;
    change({ selectedEventID: first.eventID });
    tell({ type: 'type.trendlinePointClickData', data: first });
  }, [first, change, tell]);

  const onReady = useCallback(
    (ready: ChartBox) => {
      ready.chart.getZr().on('click', ({ offsetX, offsetY }: { offsetX: number; offsetY: number }) => {
        const picked = pickEvent(ready.chart, linesRef.current, offsetX, offsetY);
        if (!picked) return;
        // After this the library shows the readings under the finger, which may be those of another event.
        queueMicrotask(() => ready.pointAt(picked.x, picked.y));
        change({ selectedEventID: picked.event.eventID });
        tell({ type: 'type.trendlinePointClickData', data: picked.event });
      });
      return watchTwoFingers(ready.chart.getDom(), isTouching =>
        tell({ type: 'type.twoFingerGestureStatus', data: { status: isTouching ? 'touching' : 'touch_end' } }),
      );
    },
    [linesRef, change, tell],
  );

  if (state.status === 'waiting') return <Waiting />;
  if (state.status === 'error') return <Message text={state.errorText} isError />;
  const all = [...state.lines, ...state.traces];
  if (all.length === 0) return state.isLoadingTraces ? <Waiting /> : <Message text="No data found" />;

  const toggle = (key: string) => {
    const off = new Set(hidden);
    if (!off.delete(key)) off.add(key);
    // Switching off the last line shows all of them again, since an empty chart is of no use.
    if (all.every(line => off.has(line.key))) off.clear();
    change({ hidden: off });
    const nbDpidKeys = state.lines.map(line => line.key).filter(own => !off.has(own));
    tell({ type: 'type.selectedChartSeriesSensorKeys', data: { nbDpidKeys } });
  };

  const peak = peakText(state, markedEventID);
  return (
    <div class="fill full">
      {(state.isUpdating || state.isLoadingTraces) && <Busy />}
      {peak && <p class="quiet small caption">{peak}</p>}
      <Chart makePlan={makePlan} label="Trend line" onReady={onReady} />
      <Legend
        entries={all.map(({ key, name, colour }) => ({ key, name, colour, isShown: !hidden.has(key) }))}
        isTall={state.isTallLegend}
        onPress={toggle}
      />
    </div>
  );
};
