import { fireEvent, render, screen } from '@testing-library/react-native';
import { PaperProvider } from 'react-native-paper';
import { VTMenu } from './VTMenu';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('an item closes the menu before it acts, unless it keeps it open; a disabled one does nothing', async () => {
  const steps: string[] = [];
  const item = (title: string) => ({ title, onPress: () => void steps.push(title) });
  render(
    <VTMenu
      visible
      onDismiss={() => void steps.push('closed')}
      items={[
        item('Open'),
        { ...item('Refresh'), preventAutoCloseOnPress: true },
        { ...item('Delete'), disabled: true },
      ]}
      testID="CARD"
    />,
    { wrapper: PaperProvider },
  );
  for (const title of ['Open', 'Refresh', 'Delete']) fireEvent.press(await screen.findByTestId(`CARD/${title}`));
  expect(steps).toEqual(['closed', 'Open', 'Refresh']);
});
