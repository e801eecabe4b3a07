/*
 * Tests how open sensor screens close when the organisation changes, with a real navigator and
 * real screens over an empty device list. Each test builds up details, sensor list and settings
 * with an unsaved edit, then switches the organisation. It then reads the routes that are left and
 * the dialogs that were dispatched.
 */
import { NavigationContainer, createNavigationContainerRef } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { act } from '@testing-library/react-native';
import { useEffect, useState } from 'react';
import { enableFreeze } from 'react-native-screens';
import { slidingStack } from '@/components/theme/slidingStack';
import { SlugContext } from '@/core/contexts';
import { SHOW_DIALOG } from '@/core/feedback/dialogs';
import { AccessControl } from '@/core/identity/rights';
import { DEVICE_PROFILE } from '@/core/identity/rightNames';
import { CurrentNewSensorSettingsActions as Edits } from '@/features/device/device-settings/public';
import { DeviceSensorList, SensorSettingsContainer } from '@/features/device/device-settings/navigation';
import { DeviceProfileDownloadActions } from '@/features/device/records/public';
import { OrgSelectActions } from '@/features/organisation/public';
import { renderInApp } from '@/test/render';
import { sampleProfile } from '@/test/sampleProfile';
import { DeviceDetailsContainer } from './DeviceDetailsContainer';

const Stack = createStackNavigator();
const rights = { permissions: [DEVICE_PROFILE.UPDATE], setPermissions: () => {} };

/**
 * Builds the app for one test and returns the means to drive it: the store's helpers, the
 * navigation ref, openUnsaved and switchTo.
 */
const start = () => {
  // Lets covered screens be frozen, so the tests also show that screens beneath the top one still
  // close.
  enableFreeze(true);
  const app = createNavigationContainerRef<Record<string, object | undefined>>();
  // Does nothing until the effect in Screens puts the real setter here.
  let switchTo = (_slug: string) => {};
  const Screens = () => {
    const [slug, setSlug] = useState('acme');
    useEffect(() => {
      switchTo = setSlug;
    }, []);
    return (
      <SlugContext value={{ slug }}>
        <AccessControl value={rights}>
          <NavigationContainer ref={app}>
            <Stack.Navigator screenOptions={{ ...slidingStack, animation: 'none' }}>
              <Stack.Screen name="DeviceList" component={() => null} />
              <Stack.Screen name="DeviceDetails" component={DeviceDetailsContainer as never} />
              <Stack.Screen name="DeviceSensorList" component={DeviceSensorList as never} />
              <Stack.Screen name="SensorSettings" component={SensorSettingsContainer as never} />
            </Stack.Navigator>
          </NavigationContainer>
        </AccessControl>
      </SlugContext>
    );
  };
  const drawn = renderInApp(<Screens />);
  const open = (name: string, params?: object) => act(async () => app.navigate(name, params));
  // Leaves four routes, from DeviceList up to SensorSettings, with one edit that was not saved.
  // The profile is put into the store before the settings open and are edited.
  const openUnsaved = async () => {
    await open('DeviceDetails', { deviceId: 1 });
    await open('DeviceSensorList', { deviceId: 1 });
    await act(async () => drawn.dispatch(DeviceProfileDownloadActions.deviceProfileDownloadSuccess(sampleProfile())));
    await open('SensorSettings', { sensorType: 'Schedule' });
    await act(async () => drawn.dispatch(Edits.modifyCUIBatterySettings('cloud_update_interval_bat_fe', 'hour', 3)));
  };
  // Wrapped in a function that looks switchTo up at each call. Handing out the variable itself
  // would fix the value it has now, before any later change to it.
  return { ...drawn, app, openUnsaved, switchTo: (slug: string) => switchTo(slug) };
};

it('settings of a sensor close with its organisation, also unsaved ones', async () => {
  const { app, openUnsaved, dispatched, switchTo } = start();
  await openUnsaved();
  await act(async () => switchTo('beta'));
  // All three sensor screens are gone, not just the settings on top.
  expect(app.getRootState()!.routes.map(({ name }) => name)).toEqual(['DeviceList']);
  // Leaving with unsaved edits could ask the user first; here no dialog may appear, since the
  // organisation has already changed.
  expect(dispatched.filter(({ type }) => type === SHOW_DIALOG)).toEqual([]);
});

it('a link to a sensor of another organisation opens it in place of the open one', async () => {
  const { app, openUnsaved, dispatch, dispatched, switchTo } = start();
  await openUnsaved();
  // Context, store and navigation change within one act, so the closing of the old screens and the
  // opening of the new sensor meet, as with a link.
  await act(async () => {
    switchTo('beta');
    dispatch(OrgSelectActions.switchOrg({ slug: 'beta' } as never));
    app.navigate('DeviceDetails', { deviceId: 5 }, { pop: true });
  });
  expect(dispatched.filter(({ type }) => type === SHOW_DIALOG)).toEqual([]);
  // Exactly one details route remains, now for sensor 5: the link's target is neither closed with
  // the old organisation nor stacked on sensor 1.
  expect(app.getRootState()!.routes.map(({ name, params }) => [name, params])).toEqual([
    ['DeviceList', undefined],
    ['DeviceDetails', { deviceId: 5 }],
  ]);
});
