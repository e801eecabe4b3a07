import { act } from '@testing-library/react-native';
import { useRef } from 'react';
import * as types from '@/components/webview/chartPage/messages';
import type { TrendlineMessage, TrendlineState } from '@/components/webview/contracts/trendline';
import type { AppBridge } from '@/components/webview/bridge/appBridge';
import { renderInApp } from '@/test/render';
import { startVAMasterController, VAMasterControllerActions as Controller } from '../controller/actions';
import { useVATrendlineChart } from '../trendline/useVATrendlineChart';
import type { VAGroupedNarrowband } from '../types';
import { VASource } from '../vaSource';
import { noReports } from './chartTools';
import { useEventChartPage } from './useEventChartPage';
import { useTraceMessages } from './useTraceMessages';
import type { ChartTools } from './chartTools';

let mockBridge: AppBridge<TrendlineState>;
const mockEmit = jest.fn();
jest.mock('@/components/webview/useWebViewBridge', () => ({
  useWebViewBridge: ({ appBridge }: { appBridge: AppBridge<TrendlineState> }) => {
    mockBridge = appBridge;
    return {};
  },
}));
jest.mock('@/components/webview/hosts/BridgeWebView', () => ({ BridgeWebView: () => null }));
jest.mock('@/components/webview/chartPage/useChartPageChannel', () => ({
  useChartPageChannel: () => ({ emit: mockEmit }),
}));
jest.mock('@/components/webview/chartPage/usePageLoad', () => ({
  settleMs: 0,
  usePageLoad: () => ({ isLoaded: true }),
}));

const nothing = () => undefined;

/** Both pages of the charts screen, with their ends of the links open to the test. */
const draw = () => {
  const Charts = () => {
    const trendline = useVATrendlineChart(useRef([]), nothing);
    useEventChartPage({
      tools: {} as ChartTools,
      initialReports: noReports,
      takeYRange: nothing,
      onTwoFingers: nothing,
      tellTrendline: trendline.setVATrendLineChartData,
    });
    useTraceMessages(trendline);
    return null;
  };
  const app = renderInApp(<Charts />);
  const told: TrendlineMessage[] = [];
  mockBridge.subscribe((_state, _before, { vaTrendLineChartData }) => {
    if (vaTrendLineChartData) told.push(vaTrendLineChartData);
  });
  return {
    told,
    send: (...actions: { type: string }[]) => act(() => actions.forEach(app.dispatch)),
    controller: () => app.state().features.workflow.va.vaMasterController,
  };
};

beforeEach(() => void jest.useFakeTimers());
afterEach(() => void jest.useRealTimers());

it('both charts name the unit in which their data came, whichever is chosen by then', () => {
  const { told, send } = draw();
  const spectrum = { plotDataArray: [[]], sensorNameArray: [], sensorColorArray: [], sensorKeys: [] };
  send(
    Controller.modifyVASetting('yAxisUnit', 'G'),
    Controller.trendlineChartDataReady([], 'mm'),
    Controller.eventChartDataReady(spectrum, 'mm'),
  );
  act(() => jest.runAllTimers());
  expect(told).toContainEqual({
    type: types.typeTrendlineChartData,
    data: expect.objectContaining({ yAxisUnit: 'mm' }),
  });
  expect(mockEmit).toHaveBeenCalledWith(types.typeAllSensorData, expect.objectContaining({ unit: 'mm' }));
});

it.each([
  [VASource.CLOUD_ONLY, 24.6],
  [VASource.LIVE_UNPROVISIONED_KORVI, ''],
])('a trendline names the frequency of the peak only where it was measured (kind %i)', (vaSource, peakFrequency) => {
  const { told, send } = draw();
  const band = { name: 'TVE', frequency_at_peak_amp: 24.6 } as VAGroupedNarrowband;
  send(startVAMasterController({ vaSource }), Controller.modifyVASetting('selectedNarrowband', band));
  send(Controller.trendlineChartDataReady([]));
  expect(told.at(-1)).toMatchObject({ type: types.typeTrendlineChartData, data: { peakFrequency } });
});

it('the trendline of other sensors waits for no traces of the former ones', () => {
  const { send } = draw();
  const traceStatus = () => mockBridge.getState().vaTrendLineTraceStatus;
  send(Controller.trendlineChartDataReady([]), Controller.traceDataLoading());
  expect(traceStatus()).toBe('PROGRESS');
  const sensor = { deviceID: 1, deviceName: '', name: 'Axial', dpids: [], isSelected: true };
  send(Controller.modifyVASetting('selectedSensors', [sensor], true));
  send(Controller.trendlineChartDataReady([]));
  expect(traceStatus()).toBe('INIT');
});

it('marked bands of one event never reach the chart of the next, however fast it follows', () => {
  const { send } = draw();
  const band = { name: 'BPFO', fmin: 50, fmax: 55 } as VAGroupedNarrowband;
  const show = (eventID: number) => [
    Controller.modifyVASetting('selectedEvent', { eventID, deviceID: 7, nbDPID: '10', speedHz: 25 }),
    Controller.vaSettingApplied(['selectedEvent', 'selectedMarkNarrowbands']),
  ];
  const bandsTold = () =>
    mockEmit.mock.calls.flatMap(([type, data]) => (type === types.typeMarkNarrowband ? data.nbPlotData : []));
  send(Controller.modifyVASetting('selectedMarkNarrowbands', [band]), ...show(5));
  send(Controller.eventBandsReady(5, [band]));
  act(() => jest.advanceTimersByTime(300));
  send(...show(6));
  act(() => jest.runAllTimers());
  expect(bandsTold()).toEqual([]);
  send(Controller.eventBandsReady(6, [band]));
  act(() => jest.runAllTimers());
  expect(bandsTold()).toEqual([{ name: 'BPFO', frequencyRange: [50, 55], frequencyUnit: 'Hz' }]);
});

it('a tap on the chosen event keeps its corrected speed, which the trendline may not have yet', async () => {
  const { send, controller } = draw();
  const event = { eventID: 5, deviceID: 7, nbDPID: '10', speedHz: 25 };
  send(Controller.modifyVASetting('selectedEvent', { ...event, speedHz: 30 }));
  await act(() =>
    mockBridge.getState().setVATrendLineChartData({ type: types.typeTrendlinePointClickData, data: event }),
  );
  expect(controller().qSettings.selectedEvent.speedHz).toBe(30);
});
