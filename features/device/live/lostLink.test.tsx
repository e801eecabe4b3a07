// Where a lost link leads, with the real screens on their stack.
import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { act, screen, waitFor } from '@testing-library/react-native';
import type { ComponentType } from 'react';
import { View } from 'react-native';
import { DIALOG_LIVE_MODE_SWITCHING_ORG, DIALOG_PROV_DISCONNECT, showDialog } from '@/core/feedback/dialogs';
import { globalNavigationRef } from '@/core/navigationRef';
import { ConnectionManagerActions, ConnectionStateType } from '@/framework/ble/public';
import { quieten } from '@/test/quietConsole';
import { renderInApp } from '@/test/render';
import { builtInAllODREnabledProfile } from './builtInProfile';
import { LiveOscStackNavigator } from './navigation';

// The web view draws nothing here, and the reachability listener just returns an unsubscribe
// function that does nothing.
jest.mock('@/components/webview/hosts/BridgeWebView', () => ({ BridgeWebView: () => null }));
jest.mock('@/core/phone/reachability', () => ({ listenToReachability: () => () => undefined }));

quieten('debug', 'info', 'warn', 'error');

const Root = createStackNavigator();
/**
 * Takes the place of the analysis under its real route name, so a test can cover the live screens
 * without loading the workflow.
 */
const Analysis: ComponentType = () => <View testID="ANALYSIS" />;
/**
 * Only builds the action; the link changes once a test dispatches it.
 */
const link = (state: ConnectionStateType) => ConnectionManagerActions.updateConnectionState(state);

/** Screens load when they are first opened. */
const see = (text: string) => screen.findByText(text, {}, { timeout: 30_000 });

/**
 * Starts with a connected link, so that a later DISCONNECTED is a real change. Each screen's text
 * is awaited before the next step, because the screens load on demand, and the list ends up on top
 * of the scan screen.
 */
const openList = async (isTestMode: boolean) => {
  const drawn = renderInApp(
    <NavigationContainer ref={globalNavigationRef}>
      <Root.Navigator screenOptions={{ headerShown: false, animation: 'none' }}>
        <Root.Screen
          name="LiveOscStackNavigator"
          component={LiveOscStackNavigator}
          initialParams={{ screen: 'ScanDeviceOscScreen', params: { isTestMode } }}
        />
        <Root.Screen name="GlobalWorkflowStack" component={Analysis} />
      </Root.Navigator>
    </NavigationContainer>,
    { before: [link(ConnectionStateType.CONNECTED)] },
  );
  // Addresses a screen inside the nested navigator, and act lets the resulting render finish
  // before the test goes on.
  const go = (name: string, params: object) =>
    act(() => globalNavigationRef.navigate('LiveOscStackNavigator', { screen: name, params } as never));
  await see(isTestMode ? 'Test Mode' : 'Live Mode');
  go('SensorListOscScreen', { profile: builtInAllODREnabledProfile, isTestMode });
  await see('Select Sensor');
  return { ...drawn, go };
};

/**
 * Gives the innermost focused route, so the names are those of the nested screens and not of the
 * stack around them.
 */
const place = () => globalNavigationRef.getCurrentRoute();

test('a link that went under the analysis ends the list once the user is back there', async () => {
  const { dispatch } = await openList(false);
  // The list stays mounted beneath the analysis. Losing the link there must not pull the user
  // away; the way to the scan screen opens only on going back.
  act(() => globalNavigationRef.navigate('GlobalWorkflowStack' as never));
  act(() => dispatch(link(ConnectionStateType.DISCONNECTED)));
  expect(place()?.name).toBe('GlobalWorkflowStack');
  act(() => globalNavigationRef.goBack());
  expect(place()?.name).toBe('ScanDeviceOscScreen');
});

test('a link that goes while the organisation changes leaves no dialog that nobody can close', async () => {
  const { dispatch, state } = await openList(false);
  // The switching dialog is already up when the link goes. Afterwards the disconnect dialog must
  // be the only one in the store.
  act(() => dispatch(showDialog({ id: DIALOG_LIVE_MODE_SWITCHING_ORG })));
  act(() => dispatch(link(ConnectionStateType.DISCONNECTED)));
  // The list goes once it has slid away.
  await waitFor(() => expect(state().framework.dialog.map(({ id }) => id)).toEqual([DIALOG_PROV_DISCONNECT]));
});

test('a test stays a test when the link goes in the chart of a value', async () => {
  const { dispatch, go } = await openList(true);
  // The title is the text that shows the chart has loaded; the chart needs no readings for this.
  const metaData = { sensor_count: 1, sensor_names: ['T'], sensor_colors: [], sensor_title: 'Temperature' };
  go('OscilloscopeChartScreen', { sensorData: [], metaData });
  await see('Temperature');
  // Fake timers begin after the chart has loaded but before the link goes, so timers set by the
  // loss run within the 200 ms advanced below.
  jest.useFakeTimers();
  act(() => dispatch(link(ConnectionStateType.DISCONNECTED)));
  act(() => jest.advanceTimersByTime(200));
  jest.useRealTimers();
  expect(place()).toMatchObject({ name: 'ScanDeviceOscScreen', params: { isTestMode: true } });
});
