/*
 * Tests components made by onDemand with loaders that fail on purpose: a load that is rejected, a
 * load ahead of the first drawing, and a component that throws while it is drawn. Each test calls
 * onDemand anew, because the loaded code is kept per call. The number of loader calls then tells
 * whether that code was kept or asked for again.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { Text } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { VTBugsnag } from '@/core/logging/bugsnag';
import { quieten } from '@/test/quietConsole';
import { onDemand } from './onDemand';

quieten('error');
beforeEach(() => jest.spyOn(VTBugsnag, 'notify').mockImplementation(() => {}));

const metrics = { frame: { x: 0, y: 0, width: 412, height: 915 }, insets: { top: 0, left: 0, right: 0, bottom: 0 } };
const draw = (element: ReactElement) => render(<SafeAreaProvider initialMetrics={metrics}>{element}</SafeAreaProvider>);
/**
 * An empty async act lets the loader's promise settle and the state it sets be drawn.
 */
const settle = () => act(async () => {});

test('code that could not be read is asked for again', async () => {
  const load = jest.fn(async () => () => <Text>Users</Text>).mockRejectedValueOnce(new Error('offline'));
  const Users = onDemand(load);
  draw(<Users />);
  await settle();
  expect(screen.queryByText('Users')).toBeNull();
  fireEvent.press(screen.getByText('Retry'));
  await settle();
  screen.getByText('Users');
  // Read once, it is drawn at once.
  draw(<Users />);
  screen.getByText('Users');
  expect(load).toHaveBeenCalledTimes(2);
});

test('code read ahead is drawn at once, and read again when that failed', async () => {
  const load = jest.fn(async () => () => <Text>Users</Text>).mockRejectedValueOnce(new Error('offline'));
  const Users = onDemand(load);
  await Users.readAhead();
  // The first call swallows the rejection and keeps nothing, so this one loads again and succeeds.
  // Drawing then needs no third call.
  await Users.readAhead();
  draw(<Users />);
  screen.getByText('Users');
  expect(load).toHaveBeenCalledTimes(2);
});

test('a screen that fails leaves what stands around it, and can be tried again', async () => {
  let isBroken = true;
  const Users = onDemand(async () => () => {
    if (isBroken) throw new Error('an odd field');
    return <Text>Users</Text>;
  });
  draw(
    <>
      <Text>Menu</Text>
      <Users />
    </>,
  );
  await settle();
  screen.getByText('Menu');
  // Set before the press, as the retry draws the component again at once and nothing is awaited
  // after it.
  isBroken = false;
  fireEvent.press(screen.getByText('Retry'));
  expect(screen.getByText('Users')).toBeTruthy();
});
