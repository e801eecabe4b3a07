import { fireEvent, screen } from '@testing-library/react-native';
import { renderInApp } from '@/test/render';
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

const open = (preSelectedIds: string[]) => {
  let ticked: string[] = [];
  renderInApp(
    <CustomOrgGroupBottomSheetComponent
      listData={nodes}
      preSelectedIds={preSelectedIds}
      bottomSheetSelectionChange={ids => void (ticked = ids)}
      onDonePress={jest.fn()}
      onCancelPress={jest.fn()}
    />,
  );
  return { ticked: () => ticked, press: (name: string) => fireEvent.press(screen.getByRole('checkbox', { name })) };
};

test('all places one by one are not yet the whole organisation', () => {
  const sheet = open(['p1']);
  sheet.press('Plant 2');
  expect(sheet.ticked()).toEqual(['p1', 'p2']);
});

test('the organisation stands for all its places, until one of them is taken out', () => {
  const sheet = open(['p1']);
  sheet.press('Acme');
  expect(sheet.ticked()).toContain('acme');
  sheet.press('Plant 2');
  expect(sheet.ticked()).toEqual(['p1']);
});
