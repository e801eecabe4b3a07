/*
 * Puts the settings tab at the bottom of a real stack, opens the profile's settings above it,
 * saves a value, edits it again and goes back. The tab learns of the saved profile only when it
 * renders again, and that must not replace the newer working copy. Hours 1, 2 and 3 mark the
 * loaded, the saved and the later edited value, so the final number tells which one survived.
 */
import { NavigationContainer, createNavigationContainerRef } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { act, screen } from '@testing-library/react-native';
import { enableFreeze } from 'react-native-screens';
import { slidingStack } from '@/components/theme/slidingStack';
import { AccessControl } from '@/core/identity/rights';
import { DEVICE, DEVICE_PROFILE } from '@/core/identity/rightNames';
import { DeviceProfileDownloadActions, ProfileUpdateActions } from '@/features/device/records/public';
import { CurrentNewSensorSettingsActions as Edits, selectWorkingCopy } from '@/features/device/device-settings/public';
import * as SettingsPages from '@/features/device/device-settings/navigation';
import { renderInApp } from '@/test/render';
import { sampleProfile } from '@/test/sampleProfile';
import { DeviceSettingsContainer } from './DeviceSettingsContainer';

const Stack = createStackNavigator();
const rights = { permissions: [DEVICE.VIEW_DETAILS, DEVICE_PROFILE.UPDATE], setPermissions: () => {} };
const savedHour = (hour: number) => sampleProfile({ battery: { hour } });

it('what is edited after a save outlives the waking of the tab below', async () => {
  // Lets covered screens stop rendering, so that they catch up with the store when they are
  // uncovered.
  enableFreeze(true);
  const app = createNavigationContainerRef<Record<string, object | undefined>>();
  const Tab = ({ navigation }: { navigation: never }) => (
    <DeviceSettingsContainer navigation={navigation} testID="TAB" />
  );
  const { dispatch, state } = renderInApp(
    <AccessControl value={rights}>
      <NavigationContainer ref={app}>
        <Stack.Navigator screenOptions={{ ...slidingStack, animation: 'none' }}>
          <Stack.Screen name="Details" component={Tab as never} />
          <Stack.Screen name="DeviceSensorList" component={SettingsPages.DeviceSensorList as never} />
          <Stack.Screen name="SensorSettings" component={SettingsPages.SensorSettingsContainer as never} />
        </Stack.Navigator>
      </NavigationContainer>
    </AccessControl>,
    { before: [DeviceProfileDownloadActions.deviceProfileDownloadSuccess(savedHour(1))] },
  );
  // Each screen is opened in an act of its own, so the first is mounted before the second covers
  // it. The tab ends up two screens down.
  await act(async () => app.navigate('DeviceSensorList', { deviceId: 1 }));
  await act(async () => app.navigate('SensorSettings', { sensorType: 'Schedule' }));
  // Plays a finished save: the edited copy and the downloaded profile both become hour 2 in one
  // batch.
  await act(async () => {
    dispatch(ProfileUpdateActions.copyEditedProfileType(savedHour(2)));
    dispatch(DeviceProfileDownloadActions.deviceProfileDownloadSuccess(savedHour(2)));
  });
  // Differs from the saved 2 on purpose: a 2 at the end would mean that the save had overwritten
  // the edit.
  await act(async () => dispatch(Edits.modifyCUIBatterySettings('cloud_update_interval_bat_fe', 'hour', 3)));
  // Returns to the sensor list only, which leaves the tab directly beneath it.
  await act(async () => app.goBack());
  expect(selectWorkingCopy(state())?.profile_objects.cloud_configuration.cloud_update_interval_bat_fe.hour).toBe(3);
  // Hour 3 is still unsaved, so saving must remain possible.
  expect(screen.getByTestId(/SENSOR_SETTINGS\/BTN_SAVE$/)).toBeEnabled();
});
