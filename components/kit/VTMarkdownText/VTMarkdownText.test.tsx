import { fireEvent, render, screen } from '@testing-library/react-native';
import { Image, Linking } from 'react-native';
import { settings } from '@/core/config/settings';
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

const store = settings.IMAGE_STORE_URL.replace(/\/$/, '');

test.each([
  ['https://stranger.test/?d=what+was+asked', false],
  ['//stranger.test/a.png', false],
  [`${store}.stranger.test/a.png`, false],
  [`${store}/../strangers/a.png`, false],
  [`${store}/plant/%2E%2e/.%2e/strangers/a.png`, false],
  [`${store}/plant%2f..%2F..%2Fstrangers/a.png`, false],
  [`${store}/plant&bsol;..&bsol;..&bsol;strangers/a.png`, false],
  [`${store}/plant/..?size=2`, false],
  [`${store}/pump.png`, true],
  [`${store}/plant..2/pump...png?from=/../`, true],
  ['data:image/png;base64,AAAA', true],
])('the picture %s loads by itself: %s', (address, isLoaded) => {
  const sources = jest.spyOn(Image, 'getSize').mockImplementation(() => undefined as never);
  const drawn = render(<VTMarkdownText content={`Look: [![The pump](${address})](https://acme.test)`} />);
  expect(JSON.stringify(drawn.toJSON()).includes(address)).toBe(isLoaded);
  expect(sources.mock.calls.length > 0).toBe(isLoaded);
  sources.mockRestore();
});
