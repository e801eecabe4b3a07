// What stands on lines and beside them: marks, single dots, and the slider that shows which stretch is in view.
import 'echarts/lib/chart/scatter';
import 'echarts/lib/component/dataZoomSlider';
import 'echarts/lib/component/markLine';
import 'echarts/lib/component/markPoint';
