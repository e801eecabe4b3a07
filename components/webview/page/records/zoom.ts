import type { Options } from '../charts/plan';
import { ink } from '../styles/palette';
import type { ChartRecord } from './types';

interface ZoomNeed {
  isSideways: boolean;
  /** How many places along the axis hold data. */
  places: number;
  hasLegend: boolean;
}

/** Pinch and drag on the chart itself; long lines also get a slim slider that shows where one is. */
export const zoomOptions = (record: ChartRecord, { isSideways, places, hasLegend }: ZoomNeed): { options: Options[]; height: number } => {
  if (places < 8) return { options: [], height: 0 };
  const axis = isSideways ? { yAxisIndex: 0 } : { xAxisIndex: 0 };
  const shared = { ...axis, filterMode: 'none', minSpan: Math.min(100, 400 / places) };
  const inside = {
    ...shared,
    type: 'inside',
    // The page scrolls under a finger or a wheel that passes over the chart.
    preventDefaultMouseMove: false,
    zoomOnMouseWheel: 'ctrl',
    moveOnMouseWheel: false,
  };
  if (isSideways || places < 60 || record.navigator?.enabled !== true) return { options: [inside], height: 0 };
  const slider = {
    ...shared,
    type: 'slider',
    height: 14,
    bottom: hasLegend ? 32 : 8,
    left: 24,
    right: 24,
    brushSelect: false,
    showDetail: false,
    showDataShadow: false,
    borderColor: 'transparent',
    backgroundColor: ink.grid,
    fillerColor: 'rgba(46,99,158,0.18)',
    moveHandleSize: 0,
    handleSize: 18,
    handleStyle: { color: ink.ground, borderColor: ink.primary },
  };
  return { options: [inside, slider], height: 26 };
};
