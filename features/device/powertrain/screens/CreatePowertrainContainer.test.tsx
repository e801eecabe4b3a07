/*
 * Checks that an open editor leaves the navigation stack when the organisation changes, even while
 * another screen covers it. The app under test keeps the slug in state and gives it to the screens
 * through a context. The test opens the editor, goes on to a device's details, switches the slug
 * and compares the names of the routes before and after.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { act } from '@testing-library/react-native';
import { useEffect, useState } from 'react';
import { SlugContext } from '@/core/contexts';
import { globalNavigationRef } from '@/core/navigationRef';
import { renderInApp } from '@/test/render';
import { PowertrainActions } from '../form/actions';
import type { PowertrainsRoutes } from '../routes';
import { savedPowertrain } from '../testing/savedPowertrain';
import { CreatePowertrainContainer } from './CreatePowertrainContainer';

const Stack = createStackNavigator<PowertrainsRoutes & { DeviceDetails: undefined }>();
const Screen = () => null;

test('a saved powertrain is not offered to another organisation, to whose sensor a link has led', () => {
  // Replaced by the real setter once the app has mounted, so it does nothing before the render.
  let switchTo = (_slug: string) => {};
  const App = () => {
    const [slug, setSlug] = useState('acme');
    useEffect(() => {
      switchTo = setSlug;
    }, []);
    return (
      <SlugContext value={{ slug }}>
        <NavigationContainer ref={globalNavigationRef}>
          <Stack.Navigator screenOptions={{ headerShown: false, animation: 'none' }}>
            <Stack.Screen name="PowertrainsScreen" component={Screen} />
            <Stack.Screen name="CreatePowertrainContainer" component={CreatePowertrainContainer} />
            <Stack.Screen name="DeviceDetails" component={Screen} />
          </Stack.Navigator>
        </NavigationContainer>
      </SlugContext>
    );
  };
  // The form is filled beforehand, as it would be for an edit.
  renderInApp(<App />, { before: [PowertrainActions.setCurrentPowertrain(savedPowertrain, 'edit')] });
  const names = () => globalNavigationRef.getRootState()?.routes.map(({ name }) => name);
  act(() => globalNavigationRef.navigate('CreatePowertrainContainer', { ...savedPowertrain, mode: 'edit' }));
  act(() => globalNavigationRef.navigate('DeviceDetails' as never));
  expect(names()).toEqual(['PowertrainsScreen', 'CreatePowertrainContainer', 'DeviceDetails']);
  act(() => switchTo('beta'));
  // The route in the middle goes, and the details on top stay open.
  expect(names()).toEqual(['PowertrainsScreen', 'DeviceDetails']);
});
