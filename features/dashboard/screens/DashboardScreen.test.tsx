/*
 * Draws the dashboard screen for a user who may only view alarms while a dashboard is already
 * selected, and expects the refusal in place of the widgets and no dispatched action.
 */
import { screen } from '@testing-library/react-native';
import { AccessControl } from '@/core/identity/rights';
import type { ScreenProps } from '@/core/navigation';
import { renderInApp } from '@/test/render';
import { DashboardListActions } from '../list/dashboardList';
import { DashboardScreen } from './DashboardScreen';

// Listening hands back a function that does nothing, so a cleanup has something to call.
jest.mock('@/core/phone/motion', () => ({ listenToDeviceMotion: () => () => undefined }));
jest.mock('react-native-webview', () => ({ WebView: () => null }));

it('a link to a dashboard tells a user without the right why there is none', () => {
  // No navigation is given; this works as long as drawing the screen merely passes it on.
  const props = {} as ScreenProps<'DashboardScreen'>;
  const { dispatched } = renderInApp(
    <AccessControl value={{ permissions: ['view alarm'] }}>
      <DashboardScreen {...props} />
    </AccessControl>,
    { before: [DashboardListActions.updateSelectedDashboardUUID('plant')], slug: { slug: 'acme' } },
  );
  screen.getByText('You are not authorized to perform this operation');
  // The selection made in "before" does not count here; only what drawing the screen itself causes
  // would show up.
  expect(dispatched).toEqual([]);
});
