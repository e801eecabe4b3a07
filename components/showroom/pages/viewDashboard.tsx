/*
 * Shows the dashboard chart page and plays the app's part around it. Orientation flows into the
 * bridge's state, and a battery reported as replaced is answered with a message to remove that
 * device.
 */
import { useCallback, useEffect, useState } from 'react';
import { useOrientation } from '@/components/hooks/useOrientation';
import { ChartStage } from '@/components/showroom/chartPages/ChartStage';
import { useSampleChart } from '@/components/showroom/chartPages/useSampleChart';
import type { Told } from '@/components/showroom/chartSamples/bridges';
import { isTablet } from '@/components/theme/metrics';
import type { BatteryStatusRecord } from '@/components/webview/contracts/dashboard';

export const DashboardViewPage = () => {
  const isLandscapeMode = useOrientation() === 'LANDSCAPE';
  const [replaced, setReplaced] = useState<number | null>(null);
  // Other calls pass without effect here. useCallback keeps one identity across renders.
  const onCall: Told = useCallback((name, row) => {
    if (name === 'markBatteryReplaced') setReplaced((row as BatteryStatusRecord).device_id);
  }, []);
  const { bridge, lastCall, WebViewWithBridge, postMessage } = useSampleChart('dashboard', onCall);

  useEffect(
    () => bridge.setState({ isLandscapeMode, isTablet, isScrollEnabled: !isLandscapeMode }),
    [bridge, isLandscapeMode],
  );
  // Compares with null rather than testing truthiness, so a device id of 0 would still be posted.
  useEffect(() => {
    if (replaced !== null) postMessage('type.dashboardRemoveBatteryReplacedDevice', { deviceId: replaced });
  }, [postMessage, replaced]);

  // Portrait scrolls through the widgets, so the buttons for stepping between them exist in
  // landscape only.
  const controls: Record<string, () => void> = isLandscapeMode
    ? { Previous: () => postMessage('type.prevWidgetPress'), Next: () => postMessage('type.nextWidgetPress') }
    : {};
  return (
    <ChartStage controls={controls} lastCall={lastCall}>
      <WebViewWithBridge errorId="Dashboard charts" scrollEnabled={!isLandscapeMode} />
    </ChartStage>
  );
};
