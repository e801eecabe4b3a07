// Phones short of memory end the pages of web views. What opens again in their place isn't empty.
import { fireEvent, screen } from '@testing-library/react-native';
import { act } from 'react';
import { Platform } from 'react-native';
import { createAppBridge } from '@/components/webview/bridge/appBridge';
import { useWebViewBridge } from '@/components/webview/useWebViewBridge';
import { nativeEventEmitter } from '@/core/config/events';
import { renderInApp } from '@/test/render';
import { eventOnSingleValueSensorData } from '../polling/poller';
import type { OscChartParams } from './types';
import { useLivePage } from './useLivePage';

/**
 * The prefix `mock` is needed: Jest lifts `jest.mock` above the imports and lets its factory use
 * outer variables only if their names start that way.
 */
const mockToldPage = jest.fn<void, [script: string]>();
jest.mock('react-native/Libraries/ReactNative/RendererProxy', () => ({
  ...jest.requireActual<object>('react-native/Libraries/ReactNative/RendererProxy'),
  // Records the script that would be run in the web view. It is the first item in the argument
  // list of the command. The rest of the renderer stays real.
  dispatchCommand: (_view: unknown, _command: string, [script]: [string]) => mockToldPage(script),
}));

/**
 * Starts with a single reading, 77 at 1000. It travels inside `allSensorData`, so it must not show
 * up as a `singleValueSensorData` message of its own.
 */
const params: OscChartParams = {
  sensorData: [{ index: 0, type: '', dpid: 1, sensor_name: 'T', plot_data: [[1000, 77, 0]] }],
  metaData: {
    sampling_frequency: 0.2,
    unit: '°F',
    sensor_count: 1,
    sensor_title: 'T',
    sensor_names: ['T'],
    sensor_colors: ['red'],
    isSingleValueSensor: true,
  },
};
const Chart = () => useLivePage(params, false).page;

const page = (name = 'live mode chart') => screen.getByLabelText(name);
/**
 * Each platform reports an ended page by its own event, so the helper picks the one that fits the
 * platform under test.
 */
const end = (name?: string) =>
  fireEvent(page(name), Platform.OS === 'ios' ? 'contentProcessDidTerminate' : 'renderProcessGone', {
    nativeEvent: {},
  });
/**
 * Plays one full load of the page and returns the types of the messages sent during it, in order.
 */
const load = () => {
  fireEvent(page(), 'loadingStart', { nativeEvent: { url: 'about:blank' } });
  fireEvent(page(), 'loadingFinish', { nativeEvent: { url: 'about:blank' } });
  // First the page settles, then the data follow.
  for (let wait = 0; wait < 2; wait += 1) act(() => jest.advanceTimersByTime(200));
  // `splice(0)` empties the record while reading it, so the next load reports just its own
  // messages. From a script with "type":"type.configData" the pattern takes `configData`.
  return mockToldPage.mock.calls.splice(0).map(([script]) => /"type":"type\.(\w+)"/.exec(script)?.[1]);
};

test('a live chart whose page the phone has ended shows its readings again', () => {
  jest.useFakeTimers();
  renderInApp(<Chart />);
  expect(load()).toEqual(['configData', 'landscapeModeConfig', 'allSensorData']);
  const point = { epoch: 2000, value: 78, fractionalTs: '0', interval: 5000 } as const;
  act(() => nativeEventEmitter.emit(eventOnSingleValueSensorData, point));
  // The new reading was also sent the moment it arrived. Dropping that record means the messages
  // below can come from the second load alone.
  mockToldPage.mockClear();
  end();
  // The fourth message is the reading 78 at 2000, sent again from the points the hook has kept.
  expect(load()).toEqual(['configData', 'landscapeModeConfig', 'allSensorData', 'singleValueSensorData']);
});

test('a page that shares fields with its screen hears all of them again', () => {
  const appBridge = createAppBridge<{ feature: string; teeth: number }>(() => ({ feature: 'dashboard', teeth: 1 }));
  const Gear = () => {
    const { WebViewWithBridge } = useWebViewBridge({ appBridge });
    return <WebViewWithBridge errorId="gear" />;
  };
  renderInApp(<Gear />);
  // Changes the field before the page has said hello, so the page can learn of 44 only from the
  // answer to its greeting.
  act(() => appBridge.setState({ teeth: 44 }));
  // The first round is a fresh page, the second one opened after the first has ended. Both must
  // get one script with the current 44, not the initial 1.
  for (let visit = 0; visit < 2; visit += 1) {
    mockToldPage.mockClear();
    fireEvent(page('gear'), 'message', { nativeEvent: { data: '{"hello":true}' } });
    expect(mockToldPage.mock.calls).toEqual([[expect.stringContaining('44')]]);
    end('gear');
  }
});
