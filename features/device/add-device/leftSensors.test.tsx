import { act, fireEvent, screen } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { keyOfflineOrgList } from '@/core/config/storageKeys';
import type { ScreenProps } from '@/core/navigation';
import type { BLEDevice } from '@/core/phone/bluetooth.types';
import { keyValue } from '@/core/phone/keyValue';
import type { StoreAction } from '@/core/reducer';
import {
  BLEFrameworkMasterControllerActions,
  BleMasterControllerWrapperActions,
  ConnectionManagerActions,
  ConnectionStateType,
  D2M,
  ReadWriteWrapperActions,
  ScanningHandlerActions,
  ServiceCharsDiscoveryState,
  setServiceAndCharsDiscoveryState,
} from '@/framework/ble/public';
import { quieten } from '@/test/quietConsole';
import { renderInApp } from '@/test/render';
import { BLEBatteryReplaceScreen } from './battery/BLEBatteryReplaceScreen';
import { RebootDeviceScreen } from './reboot/RebootDeviceScreen';

jest.mock('@/core/phone/reachability', () => ({ listenToReachability: () => () => undefined }));

quieten('warn', 'error');
beforeEach(() => jest.useFakeTimers({ now: new Date(2026, 0, 5, 10, 5) }));
afterEach(() => jest.useRealTimers());

const sensor = { id: 'a', localName: 'iot-1C00', name: null, manufacturerData: null } as BLEDevice;
const { updateConnectionState, connectDevice, disconnectDevice, leaveDevice } = ConnectionManagerActions;
const heard = [ScanningHandlerActions.scanEnabled(), ScanningHandlerActions.updateScannedDeviceList([sensor])];
const linkUp = [
  BLEFrameworkMasterControllerActions.startBleFrameworkModules(),
  connectDevice(sensor),
  updateConnectionState(ConnectionStateType.CONNECTING, sensor),
  updateConnectionState(ConnectionStateType.CONNECTED, sensor),
  setServiceAndCharsDiscoveryState(ServiceCharsDiscoveryState.RW_READY),
];
const linkDown = [updateConnectionState(ConnectionStateType.DISCONNECTED), ...heard];

const navigation = { navigate: jest.fn(), goBack: jest.fn(), addListener: () => () => undefined };
const props = { navigation, route: undefined } as unknown as ScreenProps<'BLEBatteryReplaceScreen'> &
  ScreenProps<'RebootDeviceScreen'>;

interface Shown {
  payload?: { buttons?: { text: string; onPress: () => void }[] };
}

/** A field job whose sensor has told of itself. */
const openWithSensor = async (element: ReactElement, more: object) => {
  const { dispatch, dispatched } = renderInApp(element);
  const send = (...actions: readonly StoreAction[]) =>
    act(async () => {
      actions.forEach(dispatch);
      await jest.advanceTimersByTimeAsync(1000);
    });
  await send(...linkUp);
  const own = { prov_state: 'provisioned', serial_no: 'SN1', org_uuid: 'org-1', device_id: 7, ...more };
  const jsonData = { response_type: D2M.devinfo, result: { error_code: 0 }, ...own };
  await send(ReadWriteWrapperActions.readWrapperData({ swModuleType: 'Prov', jsonData }));
  return { dispatched, send };
};

it.each([
  ['a battery that was not replaced', <BLEBatteryReplaceScreen key="own" {...props} />, {}, 'No'],
  ['a battery of strangers', <BLEBatteryReplaceScreen key="other" {...props} />, { org_uuid: 'org-2' }, 'OK'],
  ['a restart before its set-up', <RebootDeviceScreen key="new" {...props} />, { prov_state: 'unprovisioned' }, 'OK'],
])('a sensor is not asked again for %s until the user wants it', async (_, element, more, answer) => {
  await keyValue.setItem(keyOfflineOrgList, JSON.stringify([{ org_uuid: 'org-1', slug: 'acme', name: 'Acme' }]));
  const { dispatched, send } = await openWithSensor(element, more);
  const buttons = dispatched.flatMap(action => (action as Shown).payload?.buttons ?? []);
  await act(async () => buttons.find(({ text }) => text === answer)!.onPress());
  expect(dispatched).toContainEqual(disconnectDevice());

  dispatched.length = 0;
  await send(...linkDown);
  await act(() => jest.advanceTimersByTimeAsync(20_000));
  expect(dispatched).not.toContainEqual(connectDevice(sensor));
  fireEvent.press(screen.getByText('Connect to iot-1C00 again'));
  expect(dispatched).toContainEqual(connectDevice(sensor));
});

it('a sensor that took its restart but kept the link is not restarted again by itself', async () => {
  const versions = { primary_MCU_fw_version: '2.4.0', secondary_MCU_fw_version: '1.8.2' };
  const { dispatched, send } = await openWithSensor(<RebootDeviceScreen {...props} />, versions);
  await send(ReadWriteWrapperActions.writeWrapperSucces());
  await act(() => jest.advanceTimersByTimeAsync(20_000));
  expect(dispatched).toContainEqual(disconnectDevice());

  dispatched.length = 0;
  await send(...linkDown);
  await act(() => jest.advanceTimersByTimeAsync(20_000));
  expect(dispatched).not.toContainEqual(connectDevice(sensor));

  const { startBLEFramework, stopBLEFramework } = BleMasterControllerWrapperActions;
  dispatched.length = 0;
  // Into the next busy time, and out of it.
  for (const minutes of [9, 2]) await act(() => jest.advanceTimersByTimeAsync(minutes * 60_000));
  expect(dispatched).toEqual([stopBLEFramework(), startBLEFramework(false), leaveDevice()]);
});
