/*
 * Draws the battery and menu of one sensor in the app's test wrapper and presses menu entries by
 * their titles. Navigation is replaced by a recorder, so the tests compare the screens that were
 * opened and the actions that were dispatched. Most tests start with draw, which sets up sensor,
 * role and organisation. Timers are fake, so time has to be moved on by hand.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { useState } from 'react';
import type { showDialog } from '@/core/feedback/dialogs';
import type { Destination } from '@/core/navigation';
import { AccessControl } from '@/core/identity/rights';
import { DEVICE } from '@/core/identity/rightNames';
import { UserSelfActions } from '@/features/organisation/public';
import { renderInApp } from '@/test/render';
import { sampleDevice } from '@/test/sampleSite';
import type { DeviceRecord } from '@/core/records/device';
import { SensorListAction } from './SensorListAction';
import type { SensorAction } from './sensorActions';

// The menu fades away on a phone's animation thread, which isn't there.
jest.mock('react-native/src/private/animated/NativeAnimatedHelper', () => {
  const { default: helper } = jest.requireActual('react-native/src/private/animated/NativeAnimatedHelper');
  // Without the native driver the animation runs in JavaScript, where the fake timers can carry it
  // to its end. The rest of the helper stays real.
  return { __esModule: true, default: { ...helper, shouldUseNativeDriver: () => false } };
});
// The fake timers must be in place before anything is drawn, or timers started by the drawing
// would run in real time.
beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

/**
 * Being outside an organisation is written as slug '': an undefined slug would be replaced by the
 * default 'acme' in draw. Only on the way to renderInApp does '' become undefined.
 */
interface User {
  role?: string;
  slug?: string;
}

const draw = async (
  sensor: Partial<DeviceRecord> & { batt_remaining_fetch_status?: string },
  { role = 'Admin', slug = 'acme' }: User = {},
) => {
  const opened: unknown[] = [];
  // Stack and target are merged into one flat object, so a test can name the stack beside screen
  // and params.
  const navigation = { navigate: (...[stack, target]: Destination) => void opened.push({ stack, ...target }) };
  const self = {
    first_name: 'Ada',
    last_name: 'Admin',
    email: 'ada@acme.test',
    role: { id: 1, name: role },
    role_actions: [],
  };
  // The right to delete is granted here for each test that uses draw; the role is set apart from
  // it, by the user record that is put into the store beforehand.
  const { dispatched } = renderInApp(
    <AccessControl value={{ permissions: [DEVICE.DELETE] }}>
      <SensorListAction asset={sampleDevice(7, '12', sensor)} navigation={navigation} />
    </AccessControl>,
    { slug: { slug: slug || undefined }, before: [UserSelfActions.fetchSelfSuccess(self as never)] },
  );
  // Lets short timers and waiting promises finish inside act, so that the presses meet a settled
  // screen.
  await act(() => jest.advanceTimersByTimeAsync(10));
  // The entries are built only once the menu is open, so the title is awaited instead of being
  // read at once.
  const choose = async (title: SensorAction) => {
    fireEvent.press(screen.getByTestId('SENSOR_LIST_ACTION'));
    fireEvent.press(await screen.findByText(title));
  };
  return { opened, dispatched, choose };
};

test('a sensor without a unit gets one by a scan, but not from a viewer', async () => {
  const sensor = { provisioning_status: 'DE-PROVISIONED' } as const;
  const admin = await draw(sensor);
  await admin.choose('Attach Device');
  expect(admin.opened).toMatchObject([
    {
      stack: 'ProvisionDeviceStackNavigator',
      screen: 'ScanDeviceProvScreen',
      params: { softDeviceInfo: { id: 7 }, provisionLinkType: 1 },
    },
  ]);
  screen.unmount();

  const viewer = await draw(sensor, { role: 'User' });
  await viewer.choose('Attach Device');
  // Both halves matter: no screen was opened, and the message is the only action dispatched, since
  // the arrays must agree in length.
  expect(viewer.opened).toEqual([]);
  expect(viewer.dispatched).toMatchObject([
    { notification: { message: 'You are not authorized to attach or re-provision a device' } },
  ]);
});

// The menu says 'Activity' while the tab is called 'Activity Logs'. toEqual compares the whole
// object, so a further parameter would fail too.
test('a tab of the sensor opens so that going back leads to the powertrains', async () => {
  const { opened, choose } = await draw({});
  await choose('Activity');
  expect(opened).toEqual([
    {
      stack: 'DeviceStack',
      screen: 'DeviceDetails',
      pop: true,
      params: { tabName: 'Activity Logs', deviceId: 7, navSource: 'powertrain_screen' },
    },
  ]);
});

// The id 7 has to arrive as the string '7'. Without an organisation the press ends in a message
// and opens no screen.
test('vibration analysis starts anew with this sensor, and only inside an organisation', async () => {
  const inside = await draw({});
  await inside.choose('Vibration Analysis');
  expect(inside.opened).toMatchObject([
    {
      stack: 'GlobalWorkflowStack',
      params: { params: { slug: 'acme', source: 4, vaNavigationParams: { sensorKeys: '7' } } },
    },
  ]);
  screen.unmount();

  const outside = await draw({}, { slug: '' });
  await outside.choose('Vibration Analysis');
  expect(outside.opened).toEqual([]);
  expect(outside.dispatched).toMatchObject([
    { notification: { title: 'Failed to open VA', message: 'Invalid org slug' } },
  ]);
});

test('a sensor that never had a unit is deleted after a question', async () => {
  const { dispatched, choose } = await draw({ provisioning_status: 'NEVER-PROVISIONED' });
  await choose('Delete');
  // The question is the last action dispatched. Taking it off the list leaves only what its button
  // dispatches for the comparison below.
  const { payload } = dispatched.pop() as ReturnType<typeof showDialog>;
  expect(payload.message).toBe('All the data for Sensor 7 sensor will be deleted, do you want to continue?');
  // The first button is the one that confirms; the deletion must not be dispatched before it is
  // pressed.
  payload.buttons?.[0]?.onPress();
  expect(dispatched).toMatchObject([{ payload: { slug: 'acme', deviceId: 7 } }]);
});

// A charge of 0 is shown as '--', just like a missing one. During 'PROGRESS' a spinner takes the
// place of the text, so no text is found although 87 is known.
test.each([
  ['its charge', { batt_remaining: 87, batt_remaining_fetch_status: 'SUCCESS' }, ['87 %']],
  ['an empty battery', { batt_remaining: 0, batt_remaining_fetch_status: 'SUCCESS' }, ['--']],
  ['nothing while it is read', { batt_remaining: 87, batt_remaining_fetch_status: 'PROGRESS' }, []],
])('the battery tells %s', async (_, battery, expected) => {
  await draw(battery);
  // The pattern fits both forms of the text, and queryAll gives an empty list where nothing is
  // drawn instead of throwing.
  expect(screen.queryAllByText(/%|--/).map(({ props }) => props.children as string)).toEqual(expected);
});

test('a menu closes when the list gives its row to another sensor', async () => {
  // Row hands out its setter here, so the test can change the sensor without mounting
  // SensorListAction anew. A new mount would lose the open state and prove nothing.
  let showSensor = (_id: number) => {};
  const Row = () => {
    const [id, setId] = useState(7);
    showSensor = setId;
    return <SensorListAction asset={sampleDevice(id, '12')} navigation={{ navigate: () => {} }} />;
  };
  renderInApp(<Row />);
  fireEvent.press(screen.getByTestId('SENSOR_LIST_ACTION'));
  await screen.findByText('Dashboard');
  // The entries leave only after the menu has faded, so a second passes before the check.
  await act(async () => {
    showSensor(8);
    await jest.advanceTimersByTimeAsync(1000);
  });
  expect(screen.queryByText('Dashboard')).toBeNull();
});
