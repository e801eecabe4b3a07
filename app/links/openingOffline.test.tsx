/*
 * Follows a link into the app while each fetch fails, and checks that the signed-in user still
 * gets the screen or the question. The helper puts the organisation list and the link into the
 * store before the first render, with the link handler as the only screen of a real navigator. The
 * tests then read the outcome from the store and from the navigator's current route. Both run once
 * with a lasting session and once with an expired one.
 */
import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { waitFor } from '@testing-library/react-native';
import { settings } from '@/core/config/settings';
import { UniversalLinkingActions } from '@/features/auth/links/actions';
import { getQueryVariable } from '@/features/auth/links/query';
import { OrgListActions } from '@/features/organisation/public';
import { renderInApp } from '@/test/render';
import { signInAs } from '@/test/signInAs';
import { PostAuthUniversalLinkingURLHandler } from './PostAuthUniversalLinkingURLHandler';

const acme = { slug: 'acme', name: 'Acme', org_uuid: 'o1', suborgs: [] };

const follow = (path: string) => {
  const Stack = createStackNavigator();
  const places = createNavigationContainerRef<Record<string, object | undefined>>();
  const url = `${settings.BASE_PATH}acme/${path}`;
  const { state } = renderInApp(
    <NavigationContainer ref={places}>
      <Stack.Navigator>
        <Stack.Screen name="FeaturesLayout" component={PostAuthUniversalLinkingURLHandler} />
      </Stack.Navigator>
    </NavigationContainer>,
    {
      before: [
        OrgListActions.fetchOrgListSuccess([acme]),
        UniversalLinkingActions.universalLinkingSuccess({ url, otherInfo: getQueryVariable(url) }),
      ],
      slug: { slug: 'acme', setSlug: () => undefined },
    },
  );
  return { places, state };
};

// The number is the expiry in seconds since 1970: 4e9 lies near the end of this century, 1 is long
// past.
describe.each([
  ['a session that lasts', 4e9],
  ['a session that has run out while the app was away', 1],
])('without network and with %s', (_, exp) => {
  beforeEach(() => {
    jest.spyOn(globalThis, 'fetch').mockRejectedValue(new TypeError('Network request failed'));
    signInAs('ada', { email: 'ada@acme.test', exp });
  });
  afterEach(() => jest.restoreAllMocks());

  it('a tapped notice opens its alarm at once', async () => {
    const { places, state } = follow('app/alarms?alarm_type=SENSOR');
    // openLink navigates first and clears the link after that, so the route is settled once the
    // status is back to INIT.
    await waitFor(() => expect(state().universalLinking.status).toBe('INIT'));
    // No AlarmsStack is mounted here, so the target stays readable as nested params of the current
    // route.
    expect(places.getCurrentRoute()?.params).toMatchObject({
      screen: 'AlarmsStack',
      params: { params: { alarmTypeKey: 'SENSOR' } },
    });
  });

  // The capital in "Ada" checks that the case of an address doesn't make its owner another user.
  it.each([
    ['Ada@acme.test', 'The user is already logged in'],
    ['eve@acme.test', 'Another user is already logged in'],
  ])('a link for %s is told: %s', async (email, question) => {
    const { state } = follow(`auth/forgot-password?email=${email}`);
    await waitFor(() => expect(state().framework.dialog[0]?.message).toContain(question));
  });
});
