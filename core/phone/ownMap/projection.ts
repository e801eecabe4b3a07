// Places on a small flat piece of the earth, and where they lie on the screen.
import type { MapPoint } from '../map.types';

export interface MapView {
  center: MapPoint;
  /** Degrees of latitude from the upper to the lower edge. */
  span: number;
  width: number;
  height: number;
}

interface Pixels {
  x: number;
  y: number;
}

/** Meridians draw together towards the poles. */
const scaleOf = ({ center, span, height }: MapView) => {
  const vertical = height / span;
  return { vertical, horizontal: vertical * Math.cos((center.latitude * Math.PI) / 180) };
};

export const toPixels = (view: MapView, { latitude, longitude }: MapPoint): Pixels => {
  const scale = scaleOf(view);
  return {
    x: view.width / 2 + (longitude - view.center.longitude) * scale.horizontal,
    y: view.height / 2 - (latitude - view.center.latitude) * scale.vertical,
  };
};

/** The place that lies this far to the right of another one, and below it. */
export const movedBy = (view: MapView, from: MapPoint, { x, y }: Pixels): MapPoint => {
  const scale = scaleOf(view);
  return { latitude: from.latitude - y / scale.vertical, longitude: from.longitude + x / scale.horizontal };
};

const leastGap = 90;

/** Round degrees that lie apart far enough to be read. */
export const gridLines = (view: MapView, direction: 'latitude' | 'longitude') => {
  const isUpright = direction === 'longitude';
  const pixelsPerDegree = scaleOf(view)[isUpright ? 'horizontal' : 'vertical'];
  const least = leastGap / pixelsPerDegree;
  const power = 10 ** Math.floor(Math.log10(least));
  const step = power * (least / power <= 2 ? 2 : least / power <= 5 ? 5 : 10);
  const half = (isUpright ? view.width : view.height) / 2 / pixelsPerDegree;
  const first = Math.ceil((view.center[direction] - half) / step);
  const last = Math.floor((view.center[direction] + half) / step);
  const digits = Math.max(0, -Math.floor(Math.log10(step)));
  return Array.from({ length: last - first + 1 }, (_, index) => {
    const degrees = (first + index) * step;
    const pixels = toPixels(view, { ...view.center, [direction]: degrees })[isUpright ? 'x' : 'y'];
    return { pixels, label: `${degrees.toFixed(digits)}°` };
  });
};
