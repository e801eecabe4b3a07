import { act, render, screen } from '@testing-library/react-native';
import { AppState, type AppStateStatus } from 'react-native';
import { HeadlessCheck } from './HeadlessCheck';

jest.mock('./App', () => ({ App: () => 'The app' }));

it('draws nothing for a push in the background, and the app once it is opened', () => {
  let tell: (state: AppStateStatus) => void = () => {};
  jest.spyOn(AppState, 'addEventListener').mockImplementation((_, handler) => {
    tell = handler as typeof tell;
    return { remove: () => {} } as ReturnType<typeof AppState.addEventListener>;
  });
  AppState.currentState = 'background';
  render(<HeadlessCheck />);
  expect(screen.toJSON()).toBeNull();
  AppState.currentState = 'active';
  act(() => tell('active'));
  // Leaving the app again keeps it as it is.
  AppState.currentState = 'background';
  act(() => tell('background'));
  expect(screen.toJSON()).toMatchObject({ children: ['The app'] });
});
