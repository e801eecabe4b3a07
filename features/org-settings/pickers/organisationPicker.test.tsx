import { act, fireEvent, screen } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { renderInApp } from '@/test/render';
import { bottomSheetRef } from '@/components/kit/VTBottomSheet/bottomSheetRef';
import { OrgSubOrgList } from '../invitations/components/OrgSubOrgList';
import { isUserThere } from '../selectors';
import { sampleUser } from '../testing/sampleUser';
import { deleteUserFromUserList, FetchUsersActions } from '../users/actions';
import { CustomOrgGroupBottomSheetComponent } from './CustomOrgGroupBottomSheetComponent';

// The library's stand-in for tests can't hold a recycling list.
jest.mock('@/components/kit/VTBottomSheet/sheetScrollComponent', () => ({}));

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const nodes = [
  {
    id: 'acme',
    name: 'Acme',
    children: [
      { id: 'p1', name: 'Plant 1' },
      { id: 'p2', name: 'Plant 2' },
    ],
  },
];

type Picker = (props: { ticked: readonly string[]; onChange: (ids: string[]) => void }) => ReactElement;

const pickers: [name: string, Picker][] = [
  [
    "on a user's card",
    ({ ticked, onChange }) => (
      <CustomOrgGroupBottomSheetComponent
        listData={nodes}
        preSelectedIds={ticked}
        bottomSheetSelectionChange={onChange}
        onDonePress={jest.fn()}
        onCancelPress={jest.fn()}
      />
    ),
  ],
  [
    'of an invitation',
    ({ ticked, onChange }) => (
      <OrgSubOrgList listData={nodes} preSelectedOrgIds={ticked} onOrgSubOrgSelection={onChange} />
    ),
  ],
];

const open = (Sheet: Picker, preSelectedIds: string[]) => {
  let ticked: string[] = [];
  renderInApp(<Sheet ticked={preSelectedIds} onChange={ids => void (ticked = ids)} />);
  return { ticked: () => ticked, press: (name: string) => fireEvent.press(screen.getByRole('checkbox', { name })) };
};

describe.each(pickers)('the picker %s', (_, Sheet) => {
  test('all places one by one are not yet the whole organisation', () => {
    const sheet = open(Sheet, ['p1']);
    sheet.press('Plant 2');
    expect(sheet.ticked()).toEqual(['p1', 'p2']);
  });

  test('the organisation stands for all its places, until one of them is taken out', () => {
    const sheet = open(Sheet, ['p1']);
    sheet.press('Acme');
    expect(sheet.ticked()).toContain('acme');
    sheet.press('Plant 2');
    expect(sheet.ticked()).toEqual(['p1']);
  });
});

test("the picker on a user's card closes once somebody has deleted the user", () => {
  const hideBottomSheet = jest.fn();
  (bottomSheetRef as { current: unknown }).current = { hideBottomSheet };
  const [ada, bruno] = [sampleUser('1'), sampleUser('2')];
  const { dispatch } = renderInApp(
    <CustomOrgGroupBottomSheetComponent
      listData={nodes}
      preSelectedIds={[]}
      bottomSheetSelectionChange={() => {}}
      onDonePress={jest.fn()}
      onCancelPress={jest.fn()}
      isStillMeant={isUserThere('2')}
    />,
    { before: [FetchUsersActions.usersListSuccess([ada, bruno])] },
  );
  act(() => dispatch(deleteUserFromUserList([{ id: '1' }])));
  expect(hideBottomSheet).not.toHaveBeenCalled();
  act(() => dispatch(deleteUserFromUserList([{ id: '2' }])));
  expect(hideBottomSheet).toHaveBeenCalled();
});
