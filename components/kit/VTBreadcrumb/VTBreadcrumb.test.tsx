import { fireEvent, render, screen } from '@testing-library/react-native';
import { PaperProvider } from 'react-native-paper';
import { VTBreadcrumb } from './VTBreadcrumb';

test('every crumb but the current one leads to its place', () => {
  const press = jest.fn();
  render(
    <VTBreadcrumb entities={['Assets', 'Hall 1', 'Hall 1', 'Pump']} flowDepth={3} onCrumbPress={press} testID="path" />,
    { wrapper: PaperProvider },
  );
  expect(screen.getAllByText('  >')).toHaveLength(3);
  fireEvent.press(screen.getAllByTestId('PATH/HALL_1')[1]!);
  fireEvent.press(screen.getByTestId('PATH/PUMP'));
  expect(press.mock.calls).toEqual([[2]]);
});
