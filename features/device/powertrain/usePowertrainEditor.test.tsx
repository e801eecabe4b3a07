import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { act } from '@testing-library/react-native';
import { useEffect, useState } from 'react';
import { SlugContext } from '@/core/contexts';
import { globalNavigationRef } from '@/core/navigationRef';
import { renderInApp } from '@/test/render';
import { GetPowertrainActions } from './cloud/actions';
import { savedPowertrain } from './testing/savedPowertrain';
import { usePowertrainEditor } from './usePowertrainEditor';

const Stack = createStackNavigator();
const opened: string[] = [];
const hands = { edit: () => {}, switchTo: (_slug: string) => {} };

const List = () => {
  const open = usePowertrainEditor(({ name, mode }) => void opened.push(`${mode} ${name}`));
  useEffect(() => {
    hands.edit = () => open(savedPowertrain, 'edit');
  });
  return null;
};
const Elsewhere = () => null;

const App = () => {
  const [slug, setSlug] = useState('acme');
  useEffect(() => {
    hands.switchTo = setSlug;
  }, []);
  return (
    <SlugContext value={{ slug }}>
      <NavigationContainer ref={globalNavigationRef}>
        <Stack.Navigator screenOptions={{ animation: 'none' }}>
          <Stack.Screen name="List" component={List} />
          <Stack.Screen name="Elsewhere" component={Elsewhere} />
        </Stack.Navigator>
      </NavigationContainer>
    </SlugContext>
  );
};

const answer = GetPowertrainActions.getPowertrainSuccess(savedPowertrain);

test.each([
  ['opens with its answer', () => {}, ['edit Feed Train']],
  ['does not open in another organisation', () => hands.switchTo('beta'), []],
  [
    'does not open over the screen to which a link has led',
    () => globalNavigationRef.navigate('Elsewhere' as never),
    [],
  ],
])('an editor that was asked for %s', (_, meanwhile, expected) => {
  opened.length = 0;
  const { dispatch, dispatched } = renderInApp(<App />);
  act(() => hands.edit());
  act(meanwhile);
  act(() => dispatch(answer));
  if (globalNavigationRef.canGoBack()) act(() => globalNavigationRef.goBack());
  expect(opened).toEqual(expected);
  const isGivenUp = dispatched.some(({ type }) => type === GetPowertrainActions.getPowertrainReset.type);
  expect(isGivenUp).toBe(expected.length === 0);
});
