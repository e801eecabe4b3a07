/*
 * Shows the sensor dashboard chart page with the latest call it made; it offers no controls and
 * sends nothing itself.
 */
import { ChartStage } from '@/components/showroom/chartPages/ChartStage';
import { useSampleChart } from '@/components/showroom/chartPages/useSampleChart';

export const SensorDashboardViewPage = () => {
  const { lastCall, WebViewWithBridge } = useSampleChart('sensor_dashboard');
  return (
    <ChartStage lastCall={lastCall}>
      <WebViewWithBridge errorId="Sensor Dashboard Chart" scrollEnabled />
    </ChartStage>
  );
};
