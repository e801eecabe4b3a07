import { act, fireEvent, screen } from '@testing-library/react-native';
import { configureActions } from '@/features/auth/public';
import { quieten } from '@/test/quietConsole';
import { renderInApp } from '@/test/render';
import { FeaturesLayout } from './FeaturesLayout';

jest.mock('@/app/navigation/FeaturesAuthRouter', () => ({ FeaturesAuthRouter: () => null }));
jest.mock('@/core/phone/reachability', () => ({ listenToReachability: () => () => undefined }));
quieten('warn');

it('fetches the settings of the current organisation, applies them, and again after a failure', () => {
  const { dispatch, dispatched } = renderInApp(<FeaturesLayout />, { slug: { slug: 'acme' } });
  const last = () => dispatched.at(-1);
  expect(last()).toEqual(configureActions.requestConfigs('acme'));
  const config = { authenticationFlowType: 'USER_SRP_AUTH' };
  act(() => dispatch(configureActions.requestConfigSuccess(config)));
  expect(last()).toEqual(configureActions.configureAmplify(config));
  act(() => dispatch(configureActions.configureAmplifyFailure('no')));
  fireEvent.press(screen.getByText('Retry'));
  expect(last()).toEqual(configureActions.requestConfigs('acme'));
});
