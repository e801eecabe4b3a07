import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { VTText } from '@/components/kit/VTText/VTText';
import { phoneRecords } from '@/core/phone/records';
import { VTAccordion } from './VTAccordion';

const Sections = () => {
  const [open, setOpen] = useState('');
  return ['Network', 'Battery'].map(title => (
    <VTAccordion
      key={title}
      id={title}
      title={title}
      expandedID={open}
      onAccordionPress={id => setOpen(id === open ? '' : id)}
    >
      <VTText>{`About ${title}`}</VTText>
    </VTAccordion>
  ));
};

test('one section of a set is open at most, and its body does not close it', () => {
  jest.useFakeTimers();
  phoneRecords.length = 0;
  render(<Sections />);
  const press = (text: string) => {
    fireEvent.press(screen.getByText(text));
    act(() => jest.advanceTimersByTime(600));
  };
  const shown = () => screen.queryAllByText(/^About/).map(({ props }) => props.children);

  press('Network');
  press('Battery');
  expect(shown()).toEqual(['About Battery']);
  expect(screen.getByRole('button', { expanded: true })).toHaveTextContent('Battery');
  press('About Battery');
  expect(shown()).toEqual(['About Battery']);
  press('Battery');
  expect(shown()).toEqual([]);
  expect(phoneRecords.map(({ args }) => args[0])).toEqual(['soft', 'light', 'soft', 'light', 'soft', 'soft']);
  jest.useRealTimers();
});
