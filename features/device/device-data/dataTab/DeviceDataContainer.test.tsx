import { act, fireEvent, screen } from '@testing-library/react-native';
import { useState } from 'react';
import type { AppBridge } from '@/components/webview/bridge/appBridge';
import type { DeviceDataState } from '@/components/webview/contracts/deviceData';
import { DEVICE } from '@/core/identity/rightNames';
import { AccessControl } from '@/core/identity/rights';
import { deviceDetailsActions as Details } from '@/features/device/records/public';
import { renderInApp } from '@/test/render';
import { sampleDevice } from '@/test/sampleSite';
import { DeviceDataContainer } from './DeviceDataContainer';

type Params = Record<string, unknown>;

let mockPage: AppBridge<DeviceDataState>;
jest.mock('@/components/webview/useWebViewBridge', () => ({
  useWebViewBridge: ({ appBridge }: { appBridge: typeof mockPage }) => {
    mockPage = appBridge;
    return { WebViewWithBridge: () => null };
  },
}));
jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual<object>('@react-navigation/native'),
  useIsFocused: () => true,
}));
jest.mock('./connectOnce', () => ({ connectToBrokerOnce: async () => {} }));

it('the next alarm of a sensor leads to its own datapoint; one that names none leaves what the user chose', () => {
  let follow: (params: Params) => void = () => {};
  const Sensor = () => {
    const [otherParams, setParams] = useState<Params>({ datapointId: '14' });
    follow = params => act(() => setParams(params));
    return (
      <AccessControl value={{ permissions: [DEVICE.VIEW_DATA] }}>
        <DeviceDataContainer deviceId={1} otherParams={otherParams} testID="DATA" />
      </AccessControl>
    );
  };
  renderInApp(<Sensor />, {
    before: [Details.fetchDeviceDetails('acme', 1), Details.deviceDetailsSuccess(sampleDevice(1, '', {}))],
    slug: { slug: 'acme' },
  });
  const marked = () => mockPage.getState().deviceDataContainerData.data as { dpToHighlight?: string };
  const range = () => screen.getByTestId('DATA/DATE_RANGE');
  expect(marked().dpToHighlight).toBe('14');
  fireEvent.press(screen.getByTestId('DATA/BTN_TOGGLE/HISTORICAL'));
  follow({});
  expect(range()).toBeEnabled();
  follow({ datapointId: '13' });
  expect(marked().dpToHighlight).toBe('13');
  expect(range()).toBeDisabled();
});
