import { act, fireEvent, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { SlugContext } from '@/core/contexts';
import type { StoreAction } from '@/core/reducer';
import { OrgListActions } from '@/features/organisation/public';
import { renderInApp } from '@/test/render';
import { DeviceAndGroupListActions as Actions, MergedAssetListActions } from '@/features/device/assets/public';
import { sampleGroup } from '@/test/sampleSite';
import { CreateGroupTestIDs as Ids, announcePick } from '@/features/device/groups/public';
import { CreateGroupContainer } from './CreateGroupContainer';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const inGroup34 = [
  OrgListActions.fetchOrgListSuccess([{ name: 'Acme', slug: 'acme', org_uuid: 'a' }]),
  Actions.getGroupList('acme'),
  Actions.handleGroupListSuccess({ results: [sampleGroup(12), sampleGroup(34, '12')] }),
  Actions.handleDeviceListSuccess({ results: [] }),
  MergedAssetListActions.assetListSetCurrentFQDGPath('12.34'),
];

const open = (before: StoreAction[] = inGroup34, navSource = 'deviceList') => {
  const steps: string[] = [];
  const navigation = { goBack: () => void steps.push('back'), navigate: (name: string) => void steps.push(name) };
  const screenProps = { navigation, route: { params: { navSource } } } as never as Parameters<
    typeof CreateGroupContainer
  >[0];
  const drawn = renderInApp(<CreateGroupContainer {...screenProps} />, { slug: { slug: 'acme' }, before });
  const type = (name: string) => fireEvent.changeText(screen.getByTestId(Ids.INPUT_CREATE_GROUP), name);
  const save = () => fireEvent.press(screen.getByText('Save'));
  return { ...drawn, steps, type, save };
};
const created = (name: string, fq_dg_path: string) => Actions.createGroup({ slug: 'acme', name, fq_dg_path });
const pick = (fqdgPath: string, selectedGroupName: string, selectedOrgName: string) =>
  act(() => announcePick({ fqdgPath, selectedGroupName, selectedOrgName, selectedGroupId: fqdgPath }));

test('the new group belongs to the one that was open, its name as typed, and is made once', () => {
  const { type, save, dispatched } = open();
  expect(screen.getByText('Group 34')).toBeTruthy();
  save();
  expect(screen.getByText('Enter group name')).toBeTruthy();
  type(' Fans ');
  act(() => jest.advanceTimersByTime(1000));
  expect(screen.queryByText('Enter group name')).toBeNull();
  save();
  save();
  expect(dispatched).toEqual([created(' Fans ', '12.34')]);
});

test('whoever wants the new group at the top instead clears the open one', () => {
  const { type, save, dispatched } = open();
  fireEvent.press(screen.getByTestId(`${Ids.BOTTOMSHEET_FIELD_GROUP_SELECTION}/BTN_CLEAR`));
  expect(screen.queryByText('Group 34')).toBeNull();
  type('Fans');
  save();
  expect(dispatched).toEqual([created('Fans', '')]);
});

test('nothing is made in the group above when somebody deletes the open one meanwhile', () => {
  const { type, save, dispatch, dispatched } = open();
  act(() => dispatch(MergedAssetListActions.deleteGroupFromList([{ fq_dg_path: '12.34' }])));
  type('Fans');
  save();
  expect(dispatched.at(-1)).toEqual(created('Fans', '12.34'));
});

test('nothing is put into a machine that the device list still has open', () => {
  const machine = MergedAssetListActions.addGroupToListAction([sampleGroup(34, '12', { is_powertrain: true })]);
  const { type, save, dispatched } = open([...inGroup34, machine], 'powertrain_screen');
  type('Fans');
  save();
  expect(dispatched).toEqual([created('Fans', '')]);
});

test('a picked place counts instead, with a note when another sub-organisation owns it; without it the top', () => {
  const { type, save, dispatch, dispatched } = open();
  type('Fans');
  pick('12', 'Group 12', 'Acme');
  expect(screen.queryByText(/^Note - /)).toBeNull();
  pick('50', 'Hall', 'Plant 2');
  expect(
    screen.getByText(/^Note - The group will be created in the selected Plant 2 Sub-Organization\.$/),
  ).toBeTruthy();
  save();
  act(() => dispatch(Actions.handleCreateGroupFailure('No network')));
  fireEvent.press(screen.getByTestId(`${Ids.BOTTOMSHEET_FIELD_GROUP_SELECTION}/BTN_CLEAR`));
  expect(screen.queryByText(/^Note - /)).toBeNull();
  save();
  expect(dispatched.filter(({ type }) => type === Actions.createGroup.type)).toEqual([
    created('Fans', '50'),
    created('Fans', ''),
  ]);
});

test('a place that was picked in another organisation no longer counts', () => {
  let switchTo = (_slug: string) => {};
  const Form = () => {
    const [slug, setSlug] = useState('beta');
    switchTo = setSlug;
    const screenProps = { navigation: {}, route: {} } as never as Parameters<typeof CreateGroupContainer>[0];
    return (
      <SlugContext value={{ slug }}>
        <CreateGroupContainer {...screenProps} />
      </SlugContext>
    );
  };
  const { dispatched } = renderInApp(<Form />);
  pick('50', 'Hall', 'Beta');
  act(() => switchTo('acme'));
  expect(screen.queryByText('Hall')).toBeNull();
  fireEvent.changeText(screen.getByTestId(Ids.INPUT_CREATE_GROUP), 'Fans');
  fireEvent.press(screen.getByText('Save'));
  expect(dispatched).toEqual([created('Fans', '')]);
});

test('the screen leaves once its own group is made, back to where it was opened', () => {
  const success = Actions.handleCreateGroupSuccess({} as never);
  const { type, save, steps, dispatch } = open([...inGroup34, success], 'powertrain_screen');
  expect(steps).toEqual([]);
  type('Fans');
  save();
  act(() => dispatch(Actions.handleCreateGroupFailure('Taken')));
  expect(steps).toEqual([]);
  save();
  act(() => dispatch(success));
  expect(steps).toEqual(['back', 'FeaturesLayout']);
});

test.each([
  ["the header's button", () => fireEvent.press(screen.getByTestId(Ids.BTN_BACK))],
  ["the phone's back key", () => act(() => void (globalThis as unknown as { phoneBack: () => boolean }).phoneBack())],
])('%s leads back to where the screen was opened', (_, goBack) => {
  const { steps } = open(inGroup34, 'powertrain_screen');
  goBack();
  expect(steps).toEqual(['back', 'FeaturesLayout']);
});
