import { act } from '@testing-library/react-native';
import { useEffect, useState } from 'react';
import { newsMissed } from '@/core/channels/missedNews';
import { SlugContext } from '@/core/contexts';
import { DIALOG_CREATE_EDIT_GROUP_NAME, showDialog } from '@/core/feedback/dialogs';
import sessionStore from '@/core/utils/sessionStore';
import { AccessControl } from '@/core/identity/rights';
import { DeviceAndGroupListActions } from '@/features/device/assets/public';
import { OrgListActions, OrgSelectActions, UserSelfActions } from '@/features/organisation/public';
import { renderInApp } from '@/test/render';
import { sampleGroup } from '@/test/sampleSite';
import { toastTexts } from '@/test/toasts';
import { useDrawerStart } from './useDrawerStart';

let mockEmail: string | undefined;
jest.mock('@/core/identity/ownEmail', () => ({ getSelfEmailId: async () => mockEmail }));

const Start = () => {
  useDrawerStart();
  return null;
};

const org = (slug: string, more = {}) => ({ slug, name: slug, org_uuid: slug, ...more });
const acme = org('acme', { last_switched_to: true, suborgs: [{ slug: 'plant_1', name: 'Plant 1' }] });
const typesOf = (actions: { type: string }[]) => actions.map(({ type }) => type);

const setPermissions = jest.fn();
let current: string | undefined;
let switchTo: (slug: string | undefined) => void;

// Keeps the slug as the app's layout does.
const Layout = ({ first }: { first?: string }) => {
  const [slug, setSlug] = useState(first);
  useEffect(() => {
    current = slug;
    switchTo = setSlug;
  }, [slug]);
  return (
    <SlugContext value={{ slug, setSlug }}>
      <AccessControl value={{ setPermissions }}>
        <Start />
      </AccessControl>
    </SlugContext>
  );
};

const start = (slug?: string, before: Parameters<typeof renderInApp>[1] = {}) =>
  renderInApp(<Layout first={slug} />, before);

beforeEach(() => {
  mockEmail = 'ada@acme.test';
  jest.useFakeTimers();
});
afterEach(() => jest.useRealTimers());

it('loads the data of an organisation in order, and empties it when the drawer goes', async () => {
  const app = start('acme');
  await act(async () => {});
  const loads = [
    'FEATURES/ORG_SETTINGS/USERS/USER_LIST/FETCH',
    'FEATURES/USERSETTINGS/FETCH_USER_SELF_PROGRESS',
    'FEATURES/ORG_SETTINGS/USERS/ROLES_LIST/FETCH',
    'FEATURES/SUB_ORGANISATION/FETCH_LIST_PROGRESS',
    'FEATURES/DEVICE/FETCH_ASSET_LIST',
    'FEATURES/DEVICE/FETCH_DEVICE_TYPE_PROGRESS',
    'FEATURES/ORG_SETTINGS/FEATURE_CONFIG/FETCH',
  ];
  expect(typesOf(app.dispatched).filter(type => loads.includes(type))).toEqual(loads);
  app.dispatched.length = 0;
  app.unmount();
  expect(typesOf(app.dispatched)).toEqual([
    'FRAMEWORK/ORGANISATION/LEFT',
    'FEATURES/ORG_SETTINGS/USERS/USER_LIST/RESET',
    'FEATURES/DEVICE/RESET_ASSET_LIST',
    'FEATURES/ORG_SETTINGS/ORG_UPDATE/RESET',
    'FEATURES/FIRMWARE/ACTIONS/RESET_FETCH_FIRMWARE',
  ]);
});

it('reads its data again when changes were missed, and takes nothing from the screen before they come', async () => {
  const self = { first_name: 'Ada', role_actions: [{ name: 'view device' }] } as never;
  const app = start('acme');
  await act(async () => {
    app.dispatch(OrgListActions.fetchOrgListSuccess([acme]));
    app.dispatch(UserSelfActions.fetchSelfSuccess(self));
    app.dispatch(DeviceAndGroupListActions.handleGroupListSuccess({ results: [sampleGroup(1)] }));
    app.dispatch(DeviceAndGroupListActions.handleDeviceListSuccess({ results: [] }));
    // A refresh before had no network.
    app.dispatch(DeviceAndGroupListActions.handleDeviceListFailure('offline'));
  });
  const shown = app.state().features;
  app.dispatched.length = 0;
  act(() => app.dispatch(newsMissed()));
  expect(typesOf(app.dispatched)).toEqual(
    expect.arrayContaining([OrgListActions.fetchOrgList.type, UserSelfActions.fetchSelf.type]),
  );
  expect(app.state().features.userSelf).toBe(shown.userSelf);
  expect(app.state().features.organisations).toBe(shown.organisations);
  // Its first load would empty the list.
  expect(typesOf(app.dispatched)).toContain('FEATURES/DEVICE/REFRESH_ASSET_LIST');
  expect(typesOf(app.dispatched)).not.toContain('FEATURES/DEVICE/FETCH_ASSET_LIST');
});

it('chooses an organisation once the list is there, and hands the rights of the role on', async () => {
  const app = start();
  await act(async () => app.dispatch(OrgListActions.fetchOrgListSuccess([acme])));
  expect(current).toBe('acme');
  expect(app.dispatched).toContainEqual(expect.objectContaining({ type: OrgSelectActions.switchOrgSuccess.type }));
  await act(async () =>
    app.dispatch(
      UserSelfActions.fetchSelfSuccess({ role_actions: [{ name: 'view device' }, { name: 'view alarms' }] } as never),
    ),
  );
  expect(setPermissions).toHaveBeenLastCalledWith(['view device', 'view alarms']);
});

it('whose record names no rights has none, and keeps none of the last organisation', async () => {
  const app = start('acme');
  await act(async () => app.dispatch(UserSelfActions.fetchSelfSuccess({ role: { name: 'Guest' } })));
  expect(setPermissions).toHaveBeenLastCalledWith([]);
});

it('leaves an organisation that the user no longer belongs to, and says so; what was asked there goes with it', async () => {
  const app = start('beta', { before: [OrgListActions.fetchOrgListSuccess([acme, org('beta')])] });
  app.dispatch(showDialog({ id: DIALOG_CREATE_EDIT_GROUP_NAME }));
  await act(async () => app.dispatch(OrgSelectActions.switchOrgSuccess(org('beta'))));
  await act(async () => app.dispatch(OrgListActions.fetchOrgListSuccess([acme])));
  expect(current).toBe('acme');
  expect(toastTexts(app.dispatched)).toEqual(['You no longer belong to beta.']);
  expect(app.state().framework.dialog).toEqual([]);
});

it("another role's rights count at once, and the user is told", async () => {
  const self = (name: string) => ({ role: { name }, role_actions: [{ name: `view ${name}` }] }) as never;
  const app = start('acme', { before: [OrgListActions.fetchOrgListSuccess([acme])] });
  await act(async () => app.dispatch(UserSelfActions.fetchSelfSuccess(self('Admin'))));
  await act(async () => app.dispatch(UserSelfActions.fetchSelfSuccess(self('User'))));
  expect(setPermissions).toHaveBeenLastCalledWith(['view User']);
  expect(toastTexts(app.dispatched)).toEqual(['Your role is now User.']);
  await act(async () => switchTo('plant_1'));
  await act(async () => app.dispatch(UserSelfActions.fetchSelfSuccess(self('Viewer'))));
  expect(toastTexts(app.dispatched)).toHaveLength(1);
});

it('returns to the organisation on screen when a switch has failed', async () => {
  const app = start('plant_1', { before: [OrgListActions.fetchOrgListSuccess([acme])] });
  await act(async () => app.dispatch(OrgSelectActions.switchOrgFailure('no')));
  expect(current).toBe('plant_1');
  expect(app.dispatched.at(-1)).toMatchObject({
    type: OrgSelectActions.switchOrgSuccess.type,
    payload: { slug: 'plant_1' },
  });
});

it.each([
  ['another organisation', 'beta', true],
  ['a sub-organisation of the same one', 'plant_1', false],
])('a switch to %s ends the chat: %s %p', async (_, next, isEnded) => {
  const list = OrgListActions.fetchOrgListSuccess([acme, org('beta')]);
  const app = start('acme', { before: [list] });
  await act(async () => switchTo(next));
  expect(typesOf(app.dispatched).includes('FEATURES/GEN_AI_BOT/RESET')).toBe(isEnded);
});

it('ends the chat also when the list of organisations could not be read at the switch', async () => {
  const list = OrgListActions.fetchOrgListSuccess([acme, org('beta')]);
  const app = start('acme', { before: [list] });
  await act(async () => app.dispatch(OrgListActions.fetchOrgListFailure('')));
  await act(async () => switchTo('beta'));
  await act(async () => app.dispatch(list));
  expect(typesOf(app.dispatched)).toContain('FEATURES/GEN_AI_BOT/RESET');
});

it.each([
  ['review@acme.test', true],
  ['ada@acme.test', false],
])('drops the spinners of %s for four seconds: %p', async (email, isDropped) => {
  mockEmail = email;
  start('acme');
  await act(async () => {});
  jest.advanceTimersByTime(5000);
  expect(sessionStore.getItem('DISABLE_MODAL_PROGRESS') === true).toBe(isDropped);
  jest.advanceTimersByTime(4000);
  expect(sessionStore.getItem('DISABLE_MODAL_PROGRESS')).toBe(false);
});
