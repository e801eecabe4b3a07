import { fireEvent, render, screen } from '@testing-library/react-native';
import { Linking } from 'react-native';
import { VTMarkdownText } from './VTMarkdownText';

test.each([
  ['https://acme.test/help', true],
  ['mailto:help@acme.test', true],
  ['tel:+123', false],
  ['otherapp://pay', false],
])('a link to %s opens: %s', (address, isOpened) => {
  const open = jest.spyOn(Linking, 'openURL').mockResolvedValue(undefined);
  render(<VTMarkdownText content={`See [this](${address})`} />);
  fireEvent.press(screen.getByText('this'));
  expect(open.mock.calls).toEqual(isOpened ? [[address]] : []);
  open.mockRestore();
});
