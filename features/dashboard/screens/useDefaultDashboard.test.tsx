/*
 * Checks when useDefaultDashboard chooses a dashboard, by running it in a component that draws
 * nothing. The organisation is in place before the first render; each test then dispatches the
 * list and the features and reads the selection from the store. Focus comes from a module variable
 * that has to be set before the component is drawn.
 */
import { act } from '@testing-library/react-native';
import { OrgSelectActions, SubOrgListActions } from '@/features/organisation/public';
import { GetFeatureConfigActions } from '@/features/org-settings/public';
import { renderInApp } from '@/test/render';
import { DashboardListActions } from '../list/dashboardList';
import { useDefaultDashboard } from './useDefaultDashboard';

/**
 * The prefix "mock" is required: Jest lifts the mock factory above the imports and lets it refer
 * only to outside variables named this way.
 */
let mockIsFocused = true;
jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual<object>('@react-navigation/native'),
  // Reads the variable on each call, so a later render sees a changed value.
  useIsFocused: () => mockIsFocused,
}));

const Stack = () => {
  useDefaultDashboard();
  return null;
};

/**
 * The uuid "a" returns in the sub-organisation and in the features below, which ties the three
 * together.
 */
const acme = { slug: 'acme', name: 'Acme', org_uuid: 'a' };
const features = (isOn: boolean) =>
  GetFeatureConfigActions.fetchOrgFeatureConfigSuccess([
    { suborg_uuid: 'a', features: [{ unique_name: 'machine_health_dashboard', feature_config: String(isOn) }] },
  ] as never);
const subOrgs = SubOrgListActions.fetchSubOrgListSuccess([{ uuid: 'a', slug: '_phantom', name: '_phantom' }]);
/**
 * The flagged default is the one that depends on a feature. With the feature off it drops out, no
 * default is left, and the first remaining one, "plant", is chosen.
 */
const list = DashboardListActions.handleGetDashboardListSuccess([
  { dashboard_uuid: 'health', name: 'Machine Health', is_default: true },
  { dashboard_uuid: 'plant', name: 'Plant' },
]);

const open = () => {
  const drawn = renderInApp(<Stack />, {
    before: [OrgSelectActions.switchOrgSuccess(acme), subOrgs],
    slug: { slug: 'acme' },
  });
  // A function, so that each call reads the state as it is by then.
  const selected = () => drawn.state().features.dashboard.dashboardList.selectedDashboardUUID;
  return { ...drawn, selected };
};

// The last test turns focus off; resetting it keeps the tests independent of their order.
beforeEach(() => (mockIsFocused = true));

it.each([
  [true, 'health'],
  [false, 'plant'],
])('opens the default once the features are known; machine health is one: %s', (isOn, uuid) => {
  const { dispatch, selected } = open();
  act(() => dispatch(list));
  // The list alone must not decide. Choosing now could open a dashboard that the features then
  // take away.
  expect(selected()).toBeUndefined();
  act(() => dispatch(features(isOn)));
  expect(selected()).toBe(uuid);
});

it('leaves whoever is elsewhere, or has asked for another dashboard, alone', () => {
  mockIsFocused = false;
  const away = open();
  act(() => [features(true), list].forEach(away.dispatch));
  expect(away.selected()).toBeUndefined();

  mockIsFocused = true;
  const { dispatch, selected } = open();
  // The link comes first, so a selection already stands when the list is ready. It stays although
  // "linked" is not in that list.
  act(() => [DashboardListActions.updateSelectedDashboardUUID('linked'), features(true), list].forEach(dispatch));
  expect(selected()).toBe('linked');
});
