// What a press on each control feels like.
import { fireEvent, render, screen } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { PaperProvider } from 'react-native-paper';
import { pictures } from '@/assets/pictures';
import { phoneRecords } from '@/core/phone/records';
import { AppBarRightButton } from './AppBarRightButton/AppBarRightButton';
import { AppBarRightIconButton } from './AppBarRightButton/AppBarRightIconButton';
import { VTAppBarButton } from './VTAppBarButton/VTAppBarButton';
import { VTButton } from './VTButton/VTButton';
import { VTFab } from './VTFab/VTFab';
import { VTRadioButton } from './VTRadioButton/VTRadioButton';
import { VTTooltipButton } from './VTTooltipButton/VTTooltipButton';

const onPress = () => undefined;
const icon = { iconName: 'send' };

test.each<[string, () => ReactElement, string[]]>([
  ['a button without an action of its own', () => <VTButton enableHaptics testID="T" />, ['soft']],
  ['a plain button', () => <VTButton onPress={onPress} testID="T" />, []],
  ['a disabled button', () => <VTButton enableHaptics disabled onPress={onPress} testID="T" />, []],
  ['a button whose last press is still at work', () => <VTButton enableHaptics loading testID="T" />, []],
  [
    'an icon button with a tooltip',
    () => <VTTooltipButton tooltip="Send" iconButtonProps={icon} enableHaptics onPress={onPress} testID="T" />,
    ['tap'],
  ],
  [
    'the same without an action',
    () => <VTTooltipButton tooltip="Send" iconButtonProps={icon} enableHaptics testID="T" />,
    [],
  ],
  ['a word in the app bar', () => <VTAppBarButton text="LIVE" testID="T" />, ['soft']],
  ['a pill in the app bar', () => <AppBarRightButton text="Next" testID="T" />, ['soft']],
  ['a disabled pill', () => <AppBarRightButton text="Next" disabled testID="T" />, []],
  ['a picture in the app bar', () => <AppBarRightIconButton source={pictures.filter} testID="T" />, []],
  [
    'a picture that asks for it',
    () => <AppBarRightIconButton source={pictures.filter} enableHaptics testID="T" />,
    ['soft'],
  ],
  ['a radio button', () => <VTRadioButton value onValueChange={onPress} testID="T" />, ['soft']],
  [
    'a closed floating button',
    () => <VTFab open={false} visible icon="plus" actions={[]} onStateChange={onPress} testID="T" />,
    ['light'],
  ],
  [
    'an open floating button',
    () => <VTFab open visible icon="plus" actions={[]} onStateChange={onPress} testID="T" />,
    ['soft'],
  ],
])('%s', (_name, control, haptics) => {
  render(control(), { wrapper: PaperProvider });
  phoneRecords.length = 0;
  fireEvent.press(screen.getByTestId('T'));
  expect(phoneRecords.filter(({ service }) => service === 'haptics').map(({ args }) => args[0])).toEqual(haptics);
});
