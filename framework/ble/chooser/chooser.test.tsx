/*
 * Tests the device list and AutoConnectionHandler in a rendered app with a store. Actions given as
 * before set the scene; later ones go through send(), and dispatched records these along with what
 * the components dispatch. Connections are played by sending their state changes, and time moves
 * only through pass().
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import type { BLEDevice } from '@/core/phone/bluetooth.types';
import type { ScreenProps } from '@/core/navigation';
import { renderInApp } from '@/test/render';
import { ConnectionManagerActions, ConnectionStateType } from '../connection/actions';
import { ServiceCharsDiscoveryState, setServiceAndCharsDiscoveryState } from '../link/actions';
import { ScanningHandlerActions } from '../scan/actions';
import { AutoConnectionHandler } from '../scan/AutoConnectionHandler';
import { BLEDeviceListScreen } from './BLEDeviceListScreen';
import { winkRequest } from './winkRequest';

// The fake clock must be in place before a component mounts, or its timeouts would run on the real
// one.
beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

/**
 * The name serves as the id too, so two sensors made from one name count as the same.
 */
const sensor = (name: string): BLEDevice => ({
  id: name,
  name,
  localName: name,
  manufacturerData: 'Eg==',
  rssi: -50,
  mtu: 23,
});
const [first, second] = [sensor('iot-1S00'), sensor('iot-2C00')];
const { updateConnectionState, connectDevice, disconnectDevice } = ConnectionManagerActions;
/**
 * The scan is enabled along with the list, because the screen takes over no heard sensors while
 * the status is anything else.
 */
const found = [ScanningHandlerActions.scanEnabled(), ScanningHandlerActions.updateScannedDeviceList([first, second])];

/**
 * The screen uses only goBack of its navigation and never reads the route, so the rest can be left
 * out.
 */
const open = (before = found) => {
  const goBack = jest.fn();
  const navigation = { goBack } as unknown as ScreenProps<'BLEDeviceListScreen'>['navigation'];
  const drawn = renderInApp(<BLEDeviceListScreen navigation={navigation} route={undefined as never} />, { before });
  const pass = (ms: number) => act(() => jest.advanceTimersByTime(ms));
  const send = (...actions: readonly { type: string }[]) => act(() => actions.forEach(drawn.dispatch));
  return { ...drawn, goBack, pass, send };
};

/** What the store learns of a link from the first attempt until requests are taken. */
const link = (device: BLEDevice) => [
  updateConnectionState(ConnectionStateType.CONNECTING, device),
  ScanningHandlerActions.scanDisabled(),
  updateConnectionState(ConnectionStateType.CONNECTED, device),
  setServiceAndCharsDiscoveryState(ServiceCharsDiscoveryState.RW_READY),
];
const unlink = [
  updateConnectionState(ConnectionStateType.DISCONNECTING),
  updateConnectionState(ConnectionStateType.DISCONNECTED),
];

it('connects the sensor that was picked and goes back', () => {
  const { dispatched, goBack } = open();
  screen.getByText('S/N: iot-2C00');
  // getByText throws when several elements match, so this also shows that only one of the two
  // sensors has this type.
  fireEvent.press(screen.getByText('VevurUduzu'));
  expect(dispatched).toEqual([connectDevice(first)]);
  expect(goBack).toHaveBeenCalledTimes(1);
});

it('leaves by itself when there is nothing to choose', () => {
  const empty = open([ScanningHandlerActions.scanEnabled()]);
  screen.getByText('Waiting for devices...');
  // 4900 ms is just short of the 5000 ms limit for an empty list, and the next 200 ms cross it.
  empty.pass(4900);
  expect(empty.goBack).not.toHaveBeenCalled();
  empty.pass(200);
  expect(empty.goBack).toHaveBeenCalledTimes(1);
  // Without an enabled scan the shorter limit of 2000 ms applies, so 2100 ms are enough.
  const idle = open([]);
  idle.pass(2100);
  expect(idle.goBack).toHaveBeenCalledTimes(1);
});

it('stays while a sensor winks, and unlocks the list once others are heard again', () => {
  const { dispatched, goBack, pass, send } = open();
  fireEvent.press(screen.getByTestId('FRAMEWORK/BLE/DEVICE_LIST/iot-2C00/BTN_WINK'));
  expect(dispatched).toEqual([connectDevice(second, true)]);
  send(...link(second));
  // The wink itself is requested only over the link, so it follows the connection states sent
  // above.
  expect(dispatched.at(-1)).toEqual(winkRequest(second));
  expect(winkRequest(second).mcuType).toBe('B-MCU');
  // Far beyond both departure limits, with the scan disabled by the link, so only the wink keeps
  // the screen open.
  pass(20_000);
  expect(goBack).not.toHaveBeenCalled();
  screen.getByText('S/N: iot-1S00');
  send(...unlink, ...found);
  pass(2600);
  screen.getByText('Winked');
});

it('keeps every row in its place while the list is open', () => {
  const { send, dispatched } = open();
  const third = sensor('iot-0S00');
  const shown = () => screen.getAllByText(/^S\/N/).map(({ props }) => String(props.children));
  const hear = (...sensors: BLEDevice[]) => send(ScanningHandlerActions.updateScannedDeviceList(sensors));
  // Filtered by type because dispatched also holds the lists that hear() sends.
  const connected = () => dispatched.filter(({ type }) => type === connectDevice.type);
  // Heard in another order and with a newcomer: the known rows stay put and the new one goes to
  // the end.
  hear(third, second, first);
  const places = ['S/N: iot-1S00', 'S/N: iot-2C00', 'S/N: iot-0S00'];
  expect(shown()).toEqual(places);
  // Five lists without the first sensor put it to sleep. Its row keeps its place, but a press on
  // it connects nothing.
  for (let times = 0; times < 5; times++) hear(second);
  expect(shown()).toEqual(places);
  fireEvent.press(screen.getByText('S/N: iot-1S00'));
  expect(connected()).toEqual([]);
  // Being heard once is enough to wake the row and make it selectable again.
  hear(first);
  fireEvent.press(screen.getByText('S/N: iot-1S00'));
  expect(connected()).toEqual([connectDevice(first)]);
});

it('drops the link of a wink when nobody picked that sensor', () => {
  const { dispatched, send, unmount } = open();
  fireEvent.press(screen.getByTestId('FRAMEWORK/BLE/DEVICE_LIST/iot-1S00/BTN_WINK'));
  send(...link(first));
  unmount();
  // The link was made only for the wink, so leaving without a choice must release it.
  expect(dispatched.at(-1)).toEqual(disconnectDevice());
});

describe('a screen that needs a sensor', () => {
  const onMultiDeviceDetect = jest.fn();
  const wait = (before: readonly { type: string }[]) => {
    // The mock is shared by the cases of this block, so each one starts its count at zero.
    onMultiDeviceDetect.mockClear();
    const drawn = renderInApp(<AutoConnectionHandler onMultiDeviceDetect={onMultiDeviceDetect} />, {
      before: [...before],
    });
    const pass = (ms: number) => act(() => jest.advanceTimersByTime(ms));
    return { ...drawn, pass, send: (...actions: { type: string }[]) => act(() => actions.forEach(drawn.dispatch)) };
  };

  it('connects a lone one after a while, unless a second one comes', () => {
    const lone = ScanningHandlerActions.updateScannedDeviceList([first]);
    const { dispatched, pass, send } = wait([lone]);
    pass(4900);
    // The second sensor arrives 100 ms before the lone one would be connected. The following 5000
    // ms bring no connection, which shows that the wait was dropped and not just delayed.
    send(found[1]!);
    pass(5000);
    expect(dispatched).toEqual([found[1]]);
    expect(onMultiDeviceDetect).toHaveBeenCalledTimes(1);
    send(lone);
    pass(5000);
    expect(dispatched.at(-1)).toEqual(connectDevice(first));
  });

  it('connects the sensor that is there, not one whose place it has taken', () => {
    const { dispatched, pass, send } = wait([ScanningHandlerActions.updateScannedDeviceList([first])]);
    pass(4000);
    // The list still holds one sensor, but a different one, so watching the count alone would not
    // notice the swap.
    send(ScanningHandlerActions.updateScannedDeviceList([second]));
    pass(5000);
    expect(dispatched.at(-1)).toEqual(connectDevice(second));
  });

  it('offers a choice that led to no link again, but not at once', () => {
    const { pass, send } = wait(found);
    send(connectDevice(second));
    // The pick ends without a link. The first offer came at the start, and the second is expected
    // between 4900 and 5100 ms after this.
    send(disconnectDevice());
    pass(4900);
    expect(onMultiDeviceDetect).toHaveBeenCalledTimes(1);
    pass(200);
    expect(onMultiDeviceDetect).toHaveBeenCalledTimes(2);
  });

  it('does not offer the choice again while the picked sensor waits for an earlier link to end', () => {
    const { send } = wait([]);
    // The pick is sent before the list, so a choice is already pending when two sensors appear.
    send(connectDevice(second), ...found);
    expect(onMultiDeviceDetect).not.toHaveBeenCalled();
  });
});
