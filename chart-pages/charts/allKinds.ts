// All that dashboards draw. Each view imports no more than it needs: a page reads only that before its first chart.
// Every part is named by its own file, because whoever names one of a list shares the whole list.
import 'echarts/lib/chart/bar';
import 'echarts/lib/chart/custom';
import 'echarts/lib/chart/gauge';
import 'echarts/lib/chart/pie';
import 'echarts/lib/component/legendScroll';
import './lineExtras';
