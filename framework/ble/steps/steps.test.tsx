/*
 * Checks the problem cards through a table of plain function calls, and the Bluetooth step by
 * rendering it. The rendered tests bring the store into a state with real actions, then look at
 * the texts on the screen, at the line's visibility in the step list and at the actions that a
 * press sends.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { useEffect, useState } from 'react';
import type { TimeLineData } from '@/components/kit/TimelineStep/timeLineData';
import { quieten } from '@/test/quietConsole';
import { renderInApp } from '@/test/render';
import { BLELocationActions, LocationStateTypes } from '../checks/actions';
import { ScanningHandlerActions } from '../scan/actions';
import { problemsOf } from './problems';
import { withBleErrorOrPressBlueButtonView } from './withBleErrorOrPressBlueButtonView';

quieten('warn');
beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

/**
 * This system and android11 differ only in the flag, which decides whether an unauthorized radio
 * gets a card of its own.
 */
const android = { os: 'android', hasNearbyDevicesPermission: true } as const;
const android11 = { os: 'android', hasNearbyDevicesPermission: false } as const;
const ios = { os: 'ios', hasNearbyDevicesPermission: false } as const;
const Location = LocationStateTypes;

// Text with the label of its button.
it.each([
  ['Unknown', Location.LOCATION_STATE_UNKNOWN, android, ['Checking Bluetooth state', 'Checking Location state']],
  ['PoweredOff', Location.LOCATION_NOT_REQUIRED, android, ['Turn On Bluetooth|Enable']],
  ['PoweredOff', Location.LOCATION_NOT_REQUIRED, ios, ['Turn On Bluetooth']],
  [
    'Unauthorized',
    Location.LOCATION_STATE_OFF,
    android,
    [expect.stringMatching(/^Allow Bluetooth.*Settings$/s), 'Turn On Location|Enable'],
  ],
  ['Unauthorized', Location.LOCATION_STATE_OFF, android11, ['Turn On Location|Enable']],
  ['Unauthorized', Location.LOCATION_STATE_ON_IOS, ios, ['Bluetooth permission denied|Open App Settings']],
  ['PoweredOn', Location.LOCATION_PERMISSION_NOT_GRANTED, ios, ['Location permission denied|Open App Settings']],
  ['PoweredOn', Location.LOCATION_STATE_ON_LOW_ACCURACY, android, ['Turn On High Accuracy Location|Enable']],
  [
    'PoweredOn',
    Location.LOCATION_PERMISSION_APPROXIMATE,
    android,
    [expect.stringMatching(/only with the precise one\.\|Allow Precise Location$/)],
  ],
  ['Unsupported', Location.LOCATION_PERMISSION_GRANTED, android, []],
] as const)('with Bluetooth %s and location %i on %j it shows %j', (radio, location, system, expected) => {
  // Each problem becomes one string, so that a row checks text, button and order together: 'Turn
  // On Bluetooth|Enable' has a button, 'Turn On Bluetooth' has none.
  const cards = problemsOf(radio, location, system).map(({ text, fix }) => (fix ? `${text}|${fix.label}` : text));
  // The whole list is compared, so a card too many fails just as a missing one does.
  expect(cards).toEqual(expected);
});

/**
 * Records the line's visibility on each change of the list. The tests ask for the last call,
 * because the value from the still empty list is recorded too.
 */
const line = jest.fn();
/**
 * Plays the part of a field screen: it owns the list and places the step at index 2, since a step
 * at index 0 would get no line.
 */
const Step = ({ isConnecting = false }) => {
  const [data, setData] = useState<TimeLineData>([]);
  useEffect(() => line(data[2]?.isVisible), [data]);
  return withBleErrorOrPressBlueButtonView(2, data, setData, isConnecting, 'reboot');
};

/**
 * Brings the store to where no problem is left and scanning is enabled, so the hint shows.
 */
const ready = [
  BLELocationActions.updateBleState('PoweredOn'),
  BLELocationActions.updateLocationState(Location.LOCATION_STATE_ON_HIGH_ACCURACY),
  ScanningHandlerActions.scanEnabled(),
];
/**
 * Belongs to the purpose 'reboot' that Step passes.
 */
const hint = 'Press the blue button to reboot the device';

it('shows the hint while it scans, and the line to the next step with it', () => {
  const { dispatch } = renderInApp(<Step />, { before: ready });
  screen.getByText(hint);
  expect(line).toHaveBeenLastCalledWith(true);
  // Both changes go into one act, so the checks below see the step after scanning has ended and
  // the radio is off.
  act(() => {
    dispatch(ScanningHandlerActions.scanDisabled());
    dispatch(BLELocationActions.updateBleState('PoweredOff'));
  });
  expect(screen.queryByText(hint)).toBeNull();
  screen.getByText('Turn On Bluetooth');
  // The hint has gone, and its cleanup has set the line to false.
  expect(line).toHaveBeenLastCalledWith(false);
});

it('offers to scan again once scanning was stopped, but not over a link', () => {
  const stopped = [...ready, ScanningHandlerActions.setScanStop(true), ScanningHandlerActions.scanDisabled()];
  const drawn = renderInApp(<Step />, { before: stopped });
  // The s flag lets the dot cross the line breaks between the numbered steps.
  screen.getByText(/^Scanning stopped\. .*Reopen Veltrane Cloud Portal app/s);
  fireEvent.press(screen.getByText('Retry Scan'));
  // The order counts: the stop flag is lifted first, then the scan is restarted.
  expect(drawn.dispatched).toEqual([ScanningHandlerActions.setScanStop(false), ScanningHandlerActions.restartScan()]);
  // Taken down before the same stopped state is drawn with a connection in progress, where the
  // hint must show.
  drawn.unmount();
  renderInApp(<Step isConnecting />, { before: stopped });
  screen.getByText(hint);
});
