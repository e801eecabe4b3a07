import { act, fireEvent, screen } from '@testing-library/react-native';
import type { AssetTreeNode } from '@/features/device/assets/public';
import { renderInApp } from '@/test/render';
import { AlarmFilterContext } from '../context';
import { PathFilterCustomComponent } from './PathFilterCustomComponent';

const idle = () => undefined;
const modifyFilter = jest.fn();
const controls = { setBottomSheetData: idle, toggleBottomSheet: idle, applyFilter: idle, modifyFilter };

beforeEach(() => modifyFilter.mockClear());

const open = (nodes: readonly AssetTreeNode[], preselectedIds: readonly number[]) =>
  renderInApp(
    <AlarmFilterContext value={controls}>
      <PathFilterCustomComponent nodes={nodes} preselectedIds={preselectedIds} />
    </AlarmFilterContext>,
  );

const hall = {
  id: '1G',
  name: 'Hall',
  children: [
    { id: '7', name: 'Pump' },
    { id: '8', name: 'Fan' },
  ],
};

it('keeps the sensors of a link when the sheet is closed without a choice, also while no tree is there', () => {
  open([], [7]).unmount();
  expect(modifyFilter).not.toHaveBeenCalled();
});

it('"Clear All" also takes away sensors that the tree lacks', () => {
  const { unmount } = open([hall] as unknown as AssetTreeNode[], [99]);
  fireEvent.press(screen.getByText('Clear All'));
  unmount();
  expect(modifyFilter).toHaveBeenCalledWith('deviceIds', []);
});

it('a ticked group stands for its sensors once the sheet closes', () => {
  const { unmount } = open([hall] as unknown as AssetTreeNode[], [7]);
  act(() => fireEvent.press(screen.getByRole('checkbox', { name: 'Hall' })));
  expect(modifyFilter).not.toHaveBeenCalled();
  unmount();
  expect(modifyFilter).toHaveBeenCalledWith('deviceIds', [7, 8]);
});
