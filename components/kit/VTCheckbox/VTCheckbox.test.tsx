import { fireEvent, render, screen } from '@testing-library/react-native';
import { PaperProvider } from 'react-native-paper';
import { phoneRecords } from '@/core/phone/records';
import { VTCheckbox, type VTCheckboxProps } from './VTCheckbox';

const pressed = (what: 'box' | 'label', props: Partial<VTCheckboxProps>) => {
  phoneRecords.length = 0;
  const next: boolean[] = [];
  render(<VTCheckbox value={false} text="Pump" testID="BOX" onValueChange={value => next.push(value)} {...props} />, {
    wrapper: PaperProvider,
  });
  fireEvent.press(what === 'box' ? screen.getByTestId('BOX') : screen.getByText('Pump'));
  return { next, haptics: phoneRecords.map(({ args }) => args[0]) };
};

test.each<['box' | 'label', Partial<VTCheckboxProps>, boolean[], string[]]>([
  ['box', { value: false }, [true], ['light']],
  ['label', { value: true }, [false], ['soft']],
  ['box', { value: 'indeterminate' }, [true], ['light']],
  ['box', { value: false, disabled: true }, [], ['warning']],
  ['label', { value: false, disabled: true }, [], []],
  ['box', { value: false, blockCheckboxTouches: true }, [], ['warning']],
  ['label', { value: false, blockCheckboxTouches: true }, [], []],
])('a press on the %s with %j', (what, props, next, haptics) => {
  expect(pressed(what, props)).toEqual({ next, haptics });
});
