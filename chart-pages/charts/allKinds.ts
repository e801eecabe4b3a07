// What the charts of the bridge page need of the charting library beyond plain lines.
import { BarChart, CustomChart, GaugeChart, PieChart, ScatterChart } from 'echarts/charts';
import {
  DataZoomSliderComponent,
  LegendScrollComponent,
  MarkLineComponent,
  MarkPointComponent,
} from 'echarts/components';
import { use as register } from 'echarts/core';

register([
  BarChart,
  CustomChart,
  GaugeChart,
  PieChart,
  ScatterChart,
  DataZoomSliderComponent,
  LegendScrollComponent,
  MarkLineComponent,
  MarkPointComponent,
]);
