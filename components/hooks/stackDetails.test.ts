/*
 * Checks where readStackDetails says the user is, from hand-made navigation states: a stack with a
 * mounted screen, a stack that only holds a request for one, and no state at all.
 */
import { readStackDetails } from './stackDetails';

type State = ReturnType<Parameters<typeof readStackDetails>[0]>;

/**
 * The second route is focused (index 1), so routeNames[1], "AlarmsStack", is the expected name,
 * and the route passed in is where the walk inwards goes on.
 */
const drawer = (route: object) =>
  ({
    index: 0,
    routes: [
      {
        name: 'Features',
        state: { index: 1, routeNames: ['DeviceStack', 'AlarmsStack'], routes: [{ name: 'DeviceStack' }, route] },
      },
    ],
  }) as unknown as State;

test.each<[string, State, object]>([
  [
    'a mounted stack: its innermost screen',
    drawer({ name: 'AlarmsStack', state: { index: 0, routes: [{ name: 'AlarmDetails', params: { id: 7 } }] } }),
    { name: 'AlarmsStack', params: { id: 7 }, routeScreens: ['Features', 'AlarmsStack', 'AlarmDetails'] },
  ],
  [
    'a stack that is still to open its screen',
    drawer({ name: 'AlarmsStack', params: { screen: 'AlarmDetails', params: { id: 7 } } }),
    { name: 'AlarmsStack', params: { id: 7 }, routeScreens: ['Features', 'AlarmsStack', 'AlarmDetails'] },
  ],
  ['no navigator', undefined, { name: 'Unknown Stack', params: {}, routeScreens: [] }],
])('%s', (_what, state, expected) => {
  expect(readStackDetails(() => state)).toEqual(expected);
});
