import { act, render } from '@testing-library/react-native';
import { PaperProvider } from 'react-native-paper';
import { phoneRecords } from '@/core/phone/records';
import { bottomSheetRef } from './bottomSheetRef';
import type { BottomSheetProps, VTBottomSheetProps } from './types';
import { VTBottomSheetController } from './VTBottomSheetController';

// The sheet itself slides in a browser flow; here only what its owner asks of it counts.
const mockCalls: (string | number)[] = [];
let mockSheet: VTBottomSheetProps;
jest.mock('./VTBottomSheet', () => ({
  VTBottomSheet: (props: VTBottomSheetProps) => {
    mockSheet = props;
    mockSheet.sheetRef.current = {
      snapToIndex: index => mockCalls.push(index),
      expand: () => mockCalls.push('expand'),
      close: () => mockCalls.push('close'),
      forceClose: () => mockCalls.push('forceClose'),
      isBottomSheetOpen: false,
    };
    return null;
  },
}));

const sheet = () => bottomSheetRef.current!;
const people = (): BottomSheetProps => ({
  id: 'people',
  title: 'People',
  snapPoints: { portrait: [300], landscape: [200] },
});
const taps = () => phoneRecords.filter(({ args }) => args[0] === 'tap').length;
const wait = (ms = 10) => act(() => jest.advanceTimersByTime(ms));
const settle = (index: number) => act(() => mockSheet.onChange?.(index));

beforeEach(() => {
  jest.useFakeTimers();
  phoneRecords.splice(0);
  render(<VTBottomSheetController ref={bottomSheetRef} />, { wrapper: PaperProvider });
  mockCalls.splice(0);
});
afterEach(() => jest.useRealTimers());

test('calls made together show together, and the sheet rises once', () => {
  act(() => {
    sheet().showBottomSheet(people());
    sheet().updateProps({ closeButtonText: '', isCloseable: false });
    expect([sheet().state, sheet().id]).toEqual(['opened', 'people']);
  });
  expect(mockSheet).toMatchObject({ title: 'People', closeButtonText: '', isCloseable: false });
  expect(mockCalls).toEqual([]);
  wait();
  expect([mockCalls, taps()]).toEqual([[0], 1]);
});

test('a sheet hidden at once never rises', () => {
  act(() => {
    sheet().showBottomSheet(people());
    sheet().hideBottomSheet();
  });
  wait(100);
  expect([mockCalls.includes(0), taps(), sheet().state]).toEqual([false, 0, 'closed']);
});

test('the user closes it: its owner hears -1 and the sheet counts as closed', () => {
  const change = jest.fn();
  act(() => sheet().showBottomSheet({ ...people(), onChange: change }));
  wait();
  settle(0);
  settle(-1);
  expect(change.mock.calls).toEqual([[0], [-1]]);
  expect([sheet().state, sheet().id]).toEqual(['closed', 'people']);
});

test('a refusing sheet that is forced down stays opened, is noted, and can be shown again', () => {
  const warn = jest.spyOn(console, 'warn').mockImplementation(() => {});
  const refusing = { ...people(), isCloseable: false };
  act(() => sheet().showBottomSheet(refusing));
  wait();
  settle(-1);
  expect(sheet().state).toBe('opened');
  expect(warn).toHaveBeenCalledWith('Bottom sheet cannot be closed');
  act(() => sheet().showBottomSheet(refusing));
  wait();
  expect(mockCalls).toEqual([0, 0]);
});

test('the end of one sheet does not close the next that is about to rise', () => {
  act(() => sheet().showBottomSheet(people()));
  wait();
  act(() => sheet().showBottomSheet({ ...people(), id: 'units' }));
  settle(-1);
  wait();
  expect([sheet().state, sheet().id, mockCalls]).toEqual(['opened', 'units', [0, 0]]);
});
