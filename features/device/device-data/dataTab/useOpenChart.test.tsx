/*
 * Checks when opening a chart at an index without a row gets reported. A bare component mounts the
 * hook, a bridge message opens the chart, and the calls to notify are counted.
 */
import { act } from '@testing-library/react-native';
import { createDeviceDataBridge, type DatapointRow } from '@/components/webview/contracts/deviceData';
import { ChartType } from '@/core/config/enums';
import { VTBugsnag } from '@/core/logging/bugsnag';
import { renderInApp } from '@/test/render';
import { useOpenChart } from './useOpenChart';

jest.mock('@/components/webview/useWebViewBridge', () => ({}));
jest.mock('@react-navigation/native', () => ({ useIsFocused: () => true }));

const row = { data: { dpid: 1 } } as unknown as DatapointRow;

it.each([
  ['still load', 0, []],
  ['are there without it', 1, [row]],
])('a chart that the page opens while its rows %s is reported %d times', (_what, reports, rows) => {
  // The reset lets each case count its reports from zero.
  const notify = jest.spyOn(VTBugsnag, 'notify').mockReset();
  const bridge = createDeviceDataBridge();
  const range = { start: new Date(0), end: new Date(1) };
  const Tab = () => {
    useOpenChart({ deviceId: 7, bridge, rows, chartType: ChartType.HISTORICAL, range, topics: {} });
    return null;
  };
  renderInApp(<Tab />, { slug: { slug: 'acme' } });
  // Index 3 has no row in either case. With no rows at all the hook returns quietly, but with one
  // row loaded it notifies once.
  act(
    () =>
      void bridge.getState().setdeviceDataContainerData({ type: 'visibilityChange', data: { index: 3, dpid: '4' } }),
  );
  expect(notify).toHaveBeenCalledTimes(reports);
});
