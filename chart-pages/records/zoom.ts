import type { Options, ZoomAxis } from '../charts/plan';
import { ink } from '../styles/palette';

interface ZoomNeed {
  axis: ZoomAxis;
  /** How many places along the axis hold data. */
  places: number;
  hasSlider: boolean;
  /** Of the legend below it. */
  legendHeight: number;
}

interface Zoom {
  dataZoom: Options[];
  zoomAxes: ZoomAxis[];
  leastZoomSpan: number;
  /** Room below the chart. */
  height: number;
}

export const zoomModel = (axis: ZoomAxis): Options => ({
  id: axis,
  type: 'inside',
  disabled: true,
  filterMode: 'none',
  [`${axis}AxisIndex`]: 0,
});

/** Fingers zoom on the chart itself; long lines also get a slim slider that shows where one is. */
export const zoomOptions = ({ axis, places, hasSlider, legendHeight }: ZoomNeed): Zoom => {
  if (places < 8) return { dataZoom: [], zoomAxes: [], leastZoomSpan: 100, height: 0 };
  const zoom = { zoomAxes: [axis], leastZoomSpan: Math.min(100, 400 / places) };
  if (axis === 'y' || places < 60 || !hasSlider) return { ...zoom, dataZoom: [zoomModel(axis)], height: 0 };
  const slider = {
    ...zoomModel(axis),
    type: 'slider',
    disabled: false,
    minSpan: zoom.leastZoomSpan,
    throttle: 30,
    height: 6,
    bottom: legendHeight ? legendHeight + 6 : 10,
    left: 24,
    right: 24,
    brushSelect: false,
    showDetail: false,
    showDataShadow: false,
    borderColor: 'transparent',
    backgroundColor: ink.grid,
    fillerColor: '#bfcfe2',
    moveHandleSize: 0,
    handleIcon: 'circle',
    handleSize: 16,
    handleStyle: { color: ink.ground, borderColor: '#8fa9c6', borderWidth: 1.5 },
  };
  return { ...zoom, dataZoom: [slider], height: 24 };
};
