import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { act, screen } from '@testing-library/react-native';
import { quieten } from '@/test/quietConsole';
import { renderInApp } from '@/test/render';
import { UniversalLinkingActions } from '../links/actions';
import { AuthStackNavigator } from '../navigation';
import { ResetPasswordFormTestIDs } from '../resetPassword/ResetPasswordForm';

quieten('debug', 'info');
beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('whoever goes back from a reset is not asked about it after the sign-in', async () => {
  const navigation = createNavigationContainerRef();
  const url = 'http://x.test/acme/auth/forgot-password?email=ada%40acme.test&code=1';
  const { state } = renderInApp(
    <NavigationContainer ref={navigation}>
      <AuthStackNavigator />
    </NavigationContainer>,
    { before: [UniversalLinkingActions.universalLinkingSuccess({ url, otherInfo: {} })] },
  );
  await act(() => jest.advanceTimersByTimeAsync(2000));
  expect(screen.getByTestId(ResetPasswordFormTestIDs.INPUT_PASSWORD)).toBeTruthy();
  expect(state().universalLinking.url).toBe(url);
  act(() => navigation.goBack());
  expect(state().universalLinking.status).toBe('INIT');
});
