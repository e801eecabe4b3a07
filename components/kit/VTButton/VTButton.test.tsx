import { fireEvent, render, screen } from '@testing-library/react-native';
import { PaperProvider } from 'react-native-paper';
import { VTButton } from './VTButton';

test('a button whose request still runs starts no second one', () => {
  const send = jest.fn();
  const draw = (isBusy: boolean) => (
    <VTButton onPress={send} loading={isBusy} testID="SEND">
      Send
    </VTButton>
  );
  const { rerender } = render(draw(false), { wrapper: PaperProvider });
  const press = () => fireEvent.press(screen.getByTestId('SEND'));
  press();
  rerender(draw(true));
  press();
  expect(send).toHaveBeenCalledTimes(1);
  rerender(draw(false));
  press();
  expect(send).toHaveBeenCalledTimes(2);
});
