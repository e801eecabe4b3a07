import { NavigationContext } from '@react-navigation/native';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { AccessControl } from '@/core/identity/rights';
import { DEVICE } from '@/core/identity/rightNames';
import { renderInApp } from '@/test/render';
import { DeviceListFAB } from './DeviceListFAB';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

/** The library reads out the row around the button, and hides the button itself from readers. */
const actionButton = (action: string) => screen.queryByTestId(`ADD/${action}`, { includeHiddenElements: true });

const open = ({
  isPTFab = false,
  isInPowertrain = false,
  permissions = [DEVICE.CREATE_GROUP, DEVICE.CREATE_POWERTRAIN] as string[],
} = {}) => {
  const opened: unknown[] = [];
  // Keeps the arguments of one call together as an array, so each entry reads as target and
  // options.
  const navigation = { navigate: (...target: unknown[]) => void opened.push(target) };
  const { dispatched } = renderInApp(
    <AccessControl value={{ permissions }}>
      <DeviceListFAB
        isInPowertrain={isInPowertrain}
        isPTFab={isPTFab}
        selectedDeviceGroupCount={0}
        navigation={navigation}
        testID="ADD"
      />
    </AccessControl>,
  );
  const unfold = () => fireEvent.press(screen.getByTestId('ADD'));
  const press = (action: string) => {
    unfold();
    // Throws if the choice isn't offered, so tests for a missing choice query `actionButton`
    // instead.
    fireEvent.press(actionButton(action)!);
  };
  return { opened, dispatched, unfold, press };
};

test('from the asset list', () => {
  const { opened, press } = open();
  press('GROUP');
  press('POWERTRAIN');
  expect(opened).toEqual([
    ['CreateGroupContainer', { navSource: 'deviceList' }],
    ['DeviceStack', { screen: 'CreatePowertrainContainer', params: { mode: 'add', navSource: 'device_list' } }],
  ]);
});

test('from the powertrains, whose stack has no screen for groups', () => {
  const { opened, press } = open({ isPTFab: true });
  press('GROUP');
  press('POWERTRAIN');
  // The group's target also carries `initial: false`, which `toMatchObject` lets pass unmentioned.
  expect(opened).toMatchObject([
    ['DeviceStack', { screen: 'CreateGroupContainer', params: { navSource: 'powertrain_screen' } }],
    [
      'PowertrainsStack',
      { screen: 'CreatePowertrainContainer', params: { mode: 'add', navSource: 'powertrain_screen' } },
    ],
  ]);
});

test('only what the user may create is offered, and nothing inside a powertrain', () => {
  open({ permissions: [DEVICE.CREATE_POWERTRAIN] });
  // The choices are looked up without unfolding, as they are rendered even while folded away.
  expect([actionButton('GROUP') === null, actionButton('POWERTRAIN') === null]).toEqual([true, false]);
  screen.unmount();
  const { dispatched, unfold } = open({ isInPowertrain: true });
  unfold();
  // The array has to match in length, so the message is the only action dispatched.
  expect(dispatched).toMatchObject([
    {
      notification: {
        title: '',
        message: 'Creating a powertrain or creating a group inside a powertrain is not allowed',
      },
    },
  ]);
});

test('whoever leaves past the choices comes back to the list', () => {
  let isFocused = true;
  const listeners = new Set<() => void>();
  const place = {
    isFocused: () => isFocused,
    // Ignores the event's name: every listener hears each change of focus.
    addListener: (_: string, changed: () => void) => {
      listeners.add(changed);
      return () => listeners.delete(changed);
    },
  };
  const show = (isSeen: boolean) => {
    // Set before the listeners run, so that one asking `isFocused()` gets the new answer.
    isFocused = isSeen;
    act(() => listeners.forEach(changed => changed()));
  };
  renderInApp(
    <AccessControl value={{ permissions: [DEVICE.CREATE_GROUP] }}>
      <NavigationContext value={place as never}>
        <DeviceListFAB isInPowertrain={false} selectedDeviceGroupCount={0} navigation={place as never} testID="ADD" />
      </NavigationContext>
    </AccessControl>,
  );
  /** The back key closes the choices, if they are there. */
  const back = () => {
    let isTaken = false;
    act(() => void (isTaken = (globalThis as unknown as { phoneBack: () => boolean }).phoneBack()));
    return isTaken;
  };
  fireEvent.press(screen.getByTestId('ADD'));
  // Shows that open choices do take the back key. Without this step the `false` at the end would
  // prove nothing.
  expect(back()).toBe(true);
  fireEvent.press(screen.getByTestId('ADD'));
  show(false);
  show(true);
  expect(back()).toBe(false);
});
