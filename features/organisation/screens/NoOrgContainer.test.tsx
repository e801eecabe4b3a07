/*
 * Renders the screen of a user without an organisation, once for each platform, and presses its
 * button.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { Platform } from 'react-native';
import { logoutRef } from '@/core/identity/logoutRef';
import { renderInApp } from '@/test/render';
import { NoOrgContainer } from './NoOrgContainer';

// The replaced `Platform.OS` and the logout handle would outlive their test and reach the next
// one.
afterEach(() => {
  jest.restoreAllMocks();
  logoutRef.current = null;
});

it.each([
  ['ios', true],
  ['android', false],
] as const)('advises on the browser on %s: %p', (system, isAdvised) => {
  // Replaced before rendering, because the component reads it while it renders.
  jest.replaceProperty(Platform, 'OS', system);
  renderInApp(<NoOrgContainer />);
  expect(screen.queryByText(/changing the default web browser to Safari/) !== null).toBe(isAdvised);
});

it('logs out without a question', () => {
  const initLogout = jest.fn();
  logoutRef.current = { initLogout };
  renderInApp(<NoOrgContainer />);
  fireEvent.press(screen.getByText('OK'));
  expect(initLogout).toHaveBeenCalledWith(true);
});
