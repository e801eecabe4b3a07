// The charting library, by the parts that every page needs: each one is read by the phone before the first chart.
import 'echarts/lib/chart/line';
import 'echarts/lib/component/dataZoomInside';
import 'echarts/lib/component/grid';
import 'echarts/lib/component/tooltip';
import { type EChartsType, init, use as register } from 'echarts/core';
import { CanvasRenderer } from 'echarts/renderers';
import { measureTextsFaster } from './measureText';

register(CanvasRenderer);
measureTextsFaster();

export type Chart = EChartsType;

export const createChart = (element: HTMLElement): Chart => init(element, null, { renderer: 'canvas' });

/** Gives the canvas its new size without painting the old picture on it once more: a new one must follow at once. */
export const fitCanvas = (chart: Chart, size: { width: number; height: number }): void => {
  const canvas = chart.getZr();
  const shown = canvas.storage.getRoots().filter(({ ignore }) => !ignore);
  for (const part of shown) part.ignore = true;
  canvas.resize(size);
  for (const part of shown) part.ignore = false;
};

interface InnerModel {
  getComponent: (
    kind: string,
  ) => { coordinateSystem?: { getRect: () => { x: number; y: number; width: number; height: number } } } | undefined;
}

/** Where the data stand within the chart. The library has no public way to ask. */
export const frameOf = (chart: Chart) =>
  (chart as unknown as { getModel: () => InnerModel | undefined })
    .getModel()
    ?.getComponent('grid')
    ?.coordinateSystem?.getRect();

/** Places of data on the canvas, in CSS pixels, and back. Holds until the chart is drawn anew. */
export const scaleOf = (chart: Chart) => {
  const frame = frameOf(chart);
  if (!frame) return null;
  const { x: left, y: top, width, height } = frame;
  const [fromX = 0, highY = 0] = chart.convertFromPixel('grid', [left, top]);
  const [toX = 0, lowY = 0] = chart.convertFromPixel('grid', [left + width, top + height]);
  return {
    left,
    top,
    width,
    height,
    toX: (x: number) => left + ((x - fromX) / (toX - fromX || 1)) * width,
    toY: (y: number) => top + ((highY - y) / (highY - lowY || 1)) * height,
    fromX: (pixel: number) => fromX + ((pixel - left) / width) * (toX - fromX),
  };
};
