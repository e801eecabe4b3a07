import { fireEvent, render, screen } from '@testing-library/react-native';
import { PaperProvider } from 'react-native-paper';
import { VTBugsnag } from '@/core/logging/bugsnag';
import { VTHeader, type VTHeaderProps } from './VTHeader';

const draw = (props: Partial<VTHeaderProps>) =>
  render(<VTHeader navTitle="Sensor 12" testID="LEFT" {...props} />, { wrapper: PaperProvider });

test.each<[string, Partial<VTHeaderProps>, string[]]>([
  ['a menu opens the drawer', { isMenu: true }, ['drawer', 'after']],
  ['back goes where the screen says', { onBackClicked: () => done('own') }, ['own', 'after']],
  ['back held off', { onBackClicked: () => done('own'), isBackDisabled: true }, ['after']],
  ['back without a say of the screen', { isBackDisabled: true }, ['navigation', 'after']],
  ['nothing to go back to', { navigation: undefined }, ['after']],
])('%s', (_name, props, expected) => {
  const navigation = { toggleDrawer: () => done('drawer'), goBack: () => done('navigation') };
  draw({ navigation, onLeftBtnPressModifier: () => done('after'), ...props });
  fireEvent.press(screen.getByTestId('LEFT'));
  expect(steps.splice(0)).toEqual(expected);
});

const steps: string[] = [];
const done = (step: string) => void steps.push(step);

test('crash reports hear which screen is left and which is entered', () => {
  const context = jest.spyOn(VTBugsnag, 'setContext').mockImplementation(() => {});
  const { rerender, unmount } = draw({});
  rerender(<VTHeader navTitle="Settings" />);
  unmount();
  expect(context.mock.calls.flat()).toEqual(['In - Sensor 12', 'Left - Sensor 12', 'In - Settings', 'Left - Settings']);
});

test('only a subtitle with a text has a strip', () => {
  const { rerender } = draw({ subtitle: { text: 'Hall 1' } });
  expect(screen.getByText('Hall 1')).toBeTruthy();
  rerender(<VTHeader navTitle="Sensor 12" subtitle={{ text: '' }} />);
  expect(screen.getAllByText(/./)).toHaveLength(1);
});
