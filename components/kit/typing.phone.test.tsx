import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { Dimensions, Keyboard, Pressable, StyleSheet, View } from 'react-native';
import { raiseSheet } from '@/test/raiseSheet';
import { renderInApp as render } from '@/test/render';
import { closeKeyboard, keyboardHeight, openKeyboard, touch } from '@/test/touch';
import { sheetScrollComponent as SheetScrollView } from './VTBottomSheet/sheetScrollComponent';
import { SheetTextInput } from './VTBottomSheet/SheetTextInput';
import type { SheetMethods, VTBottomSheetProps } from './VTBottomSheet/types';
import { VTBottomSheet } from './VTBottomSheet/VTBottomSheet';
import { VTFlashList } from './VTFlashList/VTFlashList';
import { VTFlatList } from './VTFlatList/VTFlatList';
import { VTKeyboardAvoidingScrollView } from './VTKeyboardAvoidingScrollView/VTKeyboardAvoidingScrollView';
import { VTScrollView } from './VTScrollView/VTScrollView';
import { WheelScroll } from './Wheel/WheelScroll';

jest.mock('react-native/Libraries/Components/ScrollView/ScrollView', () =>
  jest.requireActual('react-native/Libraries/Components/ScrollView/ScrollView'),
);

afterEach(closeKeyboard);

const sheet = (contents: Partial<VTBottomSheetProps>) => (
  <VTBottomSheet sheetRef={{ current: null }} snapPoints={{ portrait: ['50%'], landscape: ['50%'] }} {...contents} />
);

const places: Record<string, (button: ReactElement) => ReactElement> = {
  'a scroll view': button => <VTScrollView>{button}</VTScrollView>,
  'a form': button => <VTKeyboardAvoidingScrollView>{button}</VTKeyboardAvoidingScrollView>,
  'a list': button => <VTFlatList data={[1]} renderItem={() => button} />,
  'a long list': button => <VTFlashList data={[1]} ListHeaderComponent={button} renderItem={() => null} />,
  'a sheet': button => sheet({ CustomComponent: <SheetScrollView>{button}</SheetScrollView> }),
  'the list of a sheet': button => sheet({ flatListData: { data: [1], renderItem: () => button } }),
  'a wheel': button => <WheelScroll>{button}</WheelScroll>,
};

it.each(Object.entries(places))('a press in %s counts while a keyboard is open', (_name, draw) => {
  const save = jest.fn();
  render(draw(<Pressable onPress={save} testID="SAVE" />));
  openKeyboard();
  touch(screen.getByTestId('SAVE'));
  expect(save).toHaveBeenCalledTimes(1);
});

it('a form is as high as before once the keyboard has gone', async () => {
  render(places['a form']!(<Pressable testID="SAVE" />));
  const form = screen.UNSAFE_root.findAll(({ type, props }) => typeof type === 'string' && props.onLayout)[0]!;
  const heights = () =>
    screen.UNSAFE_root.findAllByType(View).map(({ props }) => StyleSheet.flatten(props.style)?.height);
  const before = heights();
  const { width, height } = Dimensions.get('window');
  await act(async () =>
    form.props.onLayout({ persist: () => {}, nativeEvent: { layout: { x: 0, y: 0, width, height } } }),
  );
  openKeyboard();
  closeKeyboard();
  await act(async () => {});
  expect(heights()).toEqual(before);
});

describe('a sheet', () => {
  const ref: { current: SheetMethods | null } = { current: null };
  const top = () => {
    const moved = screen.UNSAFE_root.findAll(({ props }) => props.jestAnimatedStyle?.value?.transform?.[0]?.translateY);
    return Math.round(moved[0]?.props.jestAnimatedStyle.value.transform[0].translateY);
  };

  it('rises with the keyboard of its own field, and comes back', async () => {
    const rest = jest.fn();
    render(sheet({ sheetRef: ref, onChange: rest, CustomComponent: <SheetTextInput testID="FIELD" /> }));
    const middle = Dimensions.get('window').height / 2;
    await raiseSheet(ref.current!);
    await waitFor(() => expect(rest).toHaveBeenCalledWith(0));
    fireEvent(screen.getByTestId('FIELD'), 'focus', { nativeEvent: { target: 1 } });
    openKeyboard();
    await waitFor(() => expect(top()).toBe(middle - keyboardHeight));
    closeKeyboard();
    await waitFor(() => expect(top()).toBe(middle));
  });

  it('closes the keyboard of the screen below, which would cover it', async () => {
    const dismiss = jest.spyOn(Keyboard, 'dismiss');
    render(sheet({ sheetRef: ref }));
    openKeyboard();
    await raiseSheet(ref.current!);
    expect(dismiss).toHaveBeenCalled();
  });
});
