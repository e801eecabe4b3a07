import {
  createNavigatorFactory,
  DrawerRouter,
  NavigationContainer,
  useNavigationBuilder,
} from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { act, render } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { globalNavigationRef } from '@/core/navigationRef';
import { goTo } from './goTo';

/** A drawer without its looks. */
const Drawer = createNavigatorFactory(({ children }: { children: ReactNode }) => {
  const { state, descriptors, NavigationContent } = useNavigationBuilder(DrawerRouter, { children });
  return <NavigationContent>{state.routes.map(({ key }) => descriptors[key]?.render())}</NavigationContent>;
})();
const Stack = createStackNavigator();
const Screen = () => null;
const Powertrains = () => (
  <Stack.Navigator>
    <Stack.Screen name="PowertrainsScreen" component={Screen} />
    <Stack.Screen name="CreatePowertrainContainer" component={Screen} />
  </Stack.Navigator>
);

test('an entry of the menu brings back its screen from below an editor that a link has led away from', () => {
  render(
    <NavigationContainer ref={globalNavigationRef}>
      <Drawer.Navigator>
        <Drawer.Screen name="PowertrainsStack" component={Powertrains} />
        <Drawer.Screen name="AlarmsStack" component={Screen} />
      </Drawer.Navigator>
    </NavigationContainer>,
  );
  act(() => globalNavigationRef.navigate('CreatePowertrainContainer', { mode: 'add' }));
  act(() => globalNavigationRef.navigate('AlarmsStack'));
  act(() => goTo('PowertrainsStack', { screen: 'PowertrainsScreen' }));
  const [powertrains] = globalNavigationRef.getRootState()?.routes ?? [];
  expect(powertrains?.state?.routes.map(({ name }) => name)).toEqual(['PowertrainsScreen']);
});
