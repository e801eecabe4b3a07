// The parts of the vibration analysis that other features draw.
export { useVATrendLineChartWebviewBridge } from './trendline/useVATrendLineChartWebviewBridge';
