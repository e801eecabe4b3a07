// Looks that several charts share.
import { Colors } from '@/components/theme/Colors';

export const defaultRangeSelectorBtnTheme = {
  fill: 'none',
  stroke: 'none',
  'stroke-width': 0,
  style: { fontWeight: 'bold' },
  states: { hover: { fill: 'none' }, select: { fill: 'none', style: { color: 'white' } } },
};

export const defaultRangeSelectorButtons = [{ type: 'all', text: 'Reset' }];

export const commonRangeSelectorButtonConfig = {
  enabled: true,
  inputEnabled: false,
  labelStyle: { display: 'none' },
  buttonTheme: defaultRangeSelectorBtnTheme,
};

export const dashboardRangeSelectorConfig = {
  buttonPosition: { align: 'right', x: -25 },
  buttons: defaultRangeSelectorButtons,
  ...commonRangeSelectorButtonConfig,
};

export const deviceDataRangeSelectorConfig = {
  ...dashboardRangeSelectorConfig,
  buttonPosition: { align: 'right', x: 0, y: 15 },
};

export const singlePointLiveDataChartRangeSelectorConfig = {
  ...dashboardRangeSelectorConfig,
  buttons: [{ type: 'all', text: 'View All Data' }],
};

export const getXAxisColorConfig = (isLineShown: boolean) => ({
  lineColor: isLineShown ? Colors.graphDefaultGrid : Colors.transparent,
  tickColor: Colors.graphDefaultGrid,
  tickWidth: 1.5,
});

export const fftTimeChartXAxisConfig = () => ({
  gridLineWidth: 1,
  gridLineDashStyle: 'LongDash',
  gridLineColor: Colors.graphDefaultGrid,
});

export const defaultYAxisLabelFormatter = ({ value }: { value: unknown }): string =>
  Number.isInteger(value) ? String(value) : (Number(value) || 0).toPrecision(4);

export const commonChartStyle = { fontSize: '15px' };
export const commonChartTitleStyle = { fontWeight: 'normal', fontSize: '13px' };

const plotLineLabelStyle = { textOutline: `2px ${Colors.background}`, fontSize: '11px' };

export const plotLineHorizontalLabelOptions = {
  verticalAlign: 'top',
  textAlign: 'right',
  rotation: 0,
  x: -8,
  y: 15,
  style: plotLineLabelStyle,
};

export const plotLineVerticalLabelOptions = { align: 'left', x: 8, style: plotLineLabelStyle };

export const cornerTooltipOptions = {
  useHTML: true,
  shadow: false,
  borderWidth: 0,
  padding: 0,
  backgroundColor: `${Colors.background}CC`,
};

export const getCornerTooltipPositioner = (chart: { plotLeft: number; plotWidth: number }, size: string) => ({
  x: chart.plotLeft + chart.plotWidth - (size === 'large' ? 230 : 145),
  y: -0.5,
});

export const getCornerTooltipStyle = (size: string) => ({
  width: `${size === 'large' ? 300 : 250}px!important;`,
  zIndex: 100,
});
