import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { PaperProvider } from 'react-native-paper';
import { VTDateTimePickerDialog, type VTDateTimePickerDialogProps } from './VTDateTimePickerDialog';

const at = (day: number, hour: number, minute = 0) => new Date(2026, 4, day, hour, minute);
const dayMs = 86_400_000;
const save = jest.fn();
const show = jest.fn();
beforeEach(() => {
  save.mockClear();
  show.mockClear();
});

const dialog = (props: Partial<VTDateTimePickerDialogProps> = {}) => (
  <GestureHandlerRootView>
    {/* New date objects at each drawing, as screens pass them. */}
    <VTDateTimePickerDialog
      timePickerVisible
      setTimePickerVisible={show}
      saveClicked={save}
      fromDateTime={at(10, 9, 5)}
      toDateTime={at(12, 8)}
      minDate={new Date(2020, 0, 1)}
      maxDate={at(28, 0)}
      testID="DATES"
      {...props}
    />
  </GestureHandlerRootView>
);
const draw = (props?: Partial<VTDateTimePickerDialogProps>) => render(dialog(props), { wrapper: PaperProvider });
const press = (name: string) => fireEvent.press(screen.getByLabelText(name));

test('a To on the day of From that would lie before it becomes From plus one minute', () => {
  draw();
  press('DATES/BTN_TOGGLE/TO');
  press('10 May 2026');
  press('DATES/BTN_SAVE');
  expect(save).toHaveBeenCalledWith(at(10, 9, 5), at(10, 9, 6));
  expect(show).toHaveBeenCalledWith(false);
});

test('a cancelled edit is gone, a redrawn one is not', () => {
  const { rerender } = draw();
  press('11 May 2026');
  rerender(dialog());
  press('DATES/BTN_SAVE');
  expect(save).toHaveBeenLastCalledWith(at(11, 9, 5), at(12, 8));

  press('5 May 2026');
  fireEvent(screen.getByTestId('DATES/BTN_SAVE'), 'requestClose');
  press('DATES/BTN_SAVE');
  expect(save).toHaveBeenLastCalledWith(at(11, 9, 5), at(12, 8));
});

test('a range over the maximum can not be saved until it is shortened', () => {
  draw({ maxDateRangeMs: 3 * dayMs, errorText: 'At most 3 days' });
  press('1 May 2026');
  press('DATES/BTN_SAVE');
  expect(save).not.toHaveBeenCalled();
  press('10 May 2026');
  press('DATES/BTN_SAVE');
  expect(save).toHaveBeenCalledTimes(1);
});

test('a single date has no switch and leaves the other end alone', () => {
  draw({ isNotRangeSelection: true, toDateTime: at(31, 0) });
  expect(screen.queryByLabelText('DATES/BTN_TOGGLE/TO')).toBeNull();
  press('20 May 2026');
  press('DATES/BTN_SAVE');
  expect(save).toHaveBeenCalledWith(at(20, 9, 5), at(31, 0));
});

test('what is pressed while a wheel still turns takes nothing from its time', async () => {
  jest.useFakeTimers();
  draw();
  const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));
  const turnTo = (name: string, place: number) =>
    act(async () => {
      const wheel = screen.getByLabelText(name);
      fireEvent(wheel, 'scrollBeginDrag');
      fireEvent(wheel, 'scrollEndDrag', { nativeEvent: { contentOffset: { y: place * 40 } } });
      await jest.advanceTimersByTimeAsync(40);
    });
  await turnTo('Hour', 11);
  await turnTo('Minute', 30);
  press('11 May 2026');
  press('DATES/BTN_TOGGLE/TO');
  for (let count = 0; count < 5; count += 1) await pass(40);
  await turnTo('Hour', 9);
  press('DATES/BTN_SAVE');
  await pass(200);
  expect(save).toHaveBeenCalledWith(at(11, 11, 30), at(12, 9));
  jest.useRealTimers();
});
