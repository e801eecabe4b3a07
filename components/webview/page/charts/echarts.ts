// The charting library, by the parts that our charts use.
import { BarChart, CustomChart, GaugeChart, LineChart, PieChart, ScatterChart } from 'echarts/charts';
import { DataZoomInsideComponent, DataZoomSliderComponent, GridComponent, LegendScrollComponent, MarkAreaComponent, MarkLineComponent, MarkPointComponent, TooltipComponent } from 'echarts/components';
import { type EChartsType, init, use as register } from 'echarts/core';
import { CanvasRenderer } from 'echarts/renderers';

// The core build of the library draws just the kinds registered with it. A series or component
// named in an option but missing from this list would not appear, so a new kind needs its entry
// here too.
register([
  BarChart,
  CustomChart,
  GaugeChart,
  LineChart,
  PieChart,
  ScatterChart,
  DataZoomInsideComponent,
  DataZoomSliderComponent,
  GridComponent,
  LegendScrollComponent,
  MarkAreaComponent,
  MarkLineComponent,
  MarkPointComponent,
  TooltipComponent,
  CanvasRenderer,
]);

export type Chart = EChartsType;

export const createChart = (element: HTMLElement): Chart => init(element, null, { renderer: 'canvas' });

/**
 * The small part of the library's inner model that shownRange reads. Neither the model nor the
 * component nor its axis is sure to be there, so each step is optional and a missing one ends in
 * undefined.
 */
interface InnerModel {
  getComponent: (kind: string, index: number) => { axis?: { scale: { getExtent: () => [number, number] } } } | undefined;
}

/** The stretch that an axis shows now. The library has no public way to ask. */
export const shownRange = (chart: Chart, axis: 'xAxis' | 'yAxis', index = 0): [number, number] | undefined =>
  (chart as unknown as { getModel: () => InnerModel | undefined }).getModel()?.getComponent(axis, index)?.axis?.scale.getExtent();
