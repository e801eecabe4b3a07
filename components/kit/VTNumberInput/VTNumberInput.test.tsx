import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { PaperProvider } from 'react-native-paper';
import { readDecimalMark } from '@/core/phone/decimalMark';
import { finishTyping } from './typing';
import { VTNumberInput, type VTNumberInputProps } from './VTNumberInput';

jest.mock('@/core/phone/decimalMark');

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

/** Holds the number as a text, as forms do, and so gives back each key press. */
const Form = () => {
  const [text, setText] = useState('5');
  heard.push(text);
  return (
    <VTNumberInput
      inputValue={text}
      setInputValueStr={setText}
      realtimeValueChangeCallback
      acceptDecimal
      decimalPlacesAllowed={4}
      testID="COUNT"
    />
  );
};

test.each([
  ['.', '1,800', 1800],
  [',', '1,800', 1.8],
  ['.', '1,234,5', 5],
  [',', '24,5', 24.5],
  [',', '24,123456', 24.1235],
])('where "%s" parts decimals, "%s" stays as it is typed and is told as %d', (mark, keys, number) => {
  jest.mocked(readDecimalMark).mockReturnValue(mark);
  for (const owner of [<Owner key="number" first={5} acceptDecimal decimalPlacesAllowed={4} />, <Form key="text" />]) {
    const { unmount } = draw(owner);
    type('');
    for (const key of keys) type(shown() + key);
    expect(shown()).toBe(keys);
    leave();
    expect(Number(heard.at(-1))).toBe(number);
    unmount();
  }
});
