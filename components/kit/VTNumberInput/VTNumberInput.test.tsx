import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { PaperProvider } from 'react-native-paper';
import { finishTyping } from './typing';
import { VTNumberInput, type VTNumberInputProps } from './VTNumberInput';

const heard: (number | string)[] = [];
beforeEach(() => heard.splice(0));

const Owner = ({ first, ...rest }: { first?: number | string } & VTNumberInputProps) => {
  const [value, setValue] = useState(first);
  const hear = (next: number) => {
    heard.push(next);
    setValue(next);
  };
  return <VTNumberInput inputValue={value} setInputValueNum={hear} testID="COUNT" {...rest} />;
};

const draw = (element: React.ReactElement) => render(element, { wrapper: PaperProvider });
const type = (text: string) => fireEvent.changeText(screen.getByTestId('COUNT'), text);
const leave = () => fireEvent(screen.getByTestId('COUNT'), 'blur');
const shown = () => screen.getByTestId('COUNT').props.value as string;

test('each key is reported, and a count never passes its maximum', () => {
  draw(<Owner first={0} maxValue={9999} realtimeValueChangeCallback />);
  for (const digit of '12345') type(shown() === '0' ? digit : shown() + digit);
  expect(heard).toEqual([0, 1, 12, 123, 1234, 9999]);
  expect(shown()).toBe('9999');
});

test('by default only leaving the field reports, within the limits', () => {
  draw(<Owner first={5} minValue={2} maxValue={10} />);
  type('1');
  expect(heard).toEqual([]);
  leave();
  expect(heard).toEqual([2]);
  expect(shown()).toBe('2');
});

test('whoever acts while the keyboard is still open gets the typed number first, and it is told once', () => {
  draw(<Owner first={5} />);
  fireEvent(screen.getByTestId('COUNT'), 'focus');
  type('12');
  act(() => finishTyping());
  expect(heard).toEqual([12]);
  leave();
  finishTyping();
  expect(heard).toEqual([12]);
});

test('an emptied field returns to its very first value', () => {
  draw(<Owner first={5} />);
  type('7');
  leave();
  type('');
  leave();
  expect(heard).toEqual([7, 5]);
});

test('the first value can stay unreported, what the filter makes of it is not', () => {
  draw(<Owner first="007" realtimeValueChangeCallback ignoreFirstRender />);
  expect(heard).toEqual([7]);
});

test('a new value of the owner replaces the shown text', () => {
  const { rerender } = draw(<VTNumberInput inputValue={3} testID="COUNT" />);
  type('4');
  rerender(<VTNumberInput inputValue={8} testID="COUNT" />);
  expect(shown()).toBe('8');
});
