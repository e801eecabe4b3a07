/** @jsxImportSource preact */
import { useCallback, useMemo } from 'preact/hooks';
import '../../../charts/allKinds';
import { Chart } from '../../../charts/Chart';
import type { ChartBox } from '../../../charts/chartBox';
import type { Room } from '../../../charts/plan';
import { useLatest } from '../../../ui/useLatest';
import { holdTimer } from './hold';
import { plainGroundPlan } from './plainGround';
import type { Place } from './places';

export const PlainMapView = ({ places, onHold }: { places: readonly Place[]; onHold: (place: Place) => void }) => {
  const latestRef = useLatest({ places, onHold });
  const makePlan = useMemo(() => (room: Room) => plainGroundPlan(places, room), [places]);
  // The handlers are set up for the chart once and not again at each drawing, so they read places
  // and `onHold` through the ref.
  const onReady = useCallback(
    ({ chart }: ChartBox) => {
      const hold = holdTimer();
      let from = { x: 0, y: 0 };
      const pointer = chart.getZr();
      pointer.on('mousedown', ({ offsetX: x, offsetY: y }: { offsetX: number; offsetY: number }) => {
        from = { x, y };
      });
      // The plan makes its series data in the order of the places, so the index of a bubble is
      // also that of its place.
      chart.on('mousedown', ({ dataIndex }) => {
        const place = latestRef.current.places[dataIndex];
        if (place) hold.start(() => latestRef.current.onHold(place));
      });
      pointer.on('mousemove', ({ offsetX, offsetY }: { offsetX: number; offsetY: number }) => {
        // Further than 10 pixels from the press it is a drag, not a hold. A move by 6 and 8 is
        // exactly 10 and keeps the hold running.
        if (Math.hypot(offsetX - from.x, offsetY - from.y) > 10) hold.stop();
      });
      pointer.on('mouseup', hold.stop);
      return hold.stop;
    },
    [latestRef],
  );
  return <Chart makePlan={makePlan} label="Map" onReady={onReady} />;
};
