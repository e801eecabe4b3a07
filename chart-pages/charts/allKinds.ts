// What charts need of the charting library beyond plain lines. Whoever draws such a chart imports this: the analysis page
// does without, and a view that draws by itself never runs it.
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
