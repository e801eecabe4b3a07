import { act, render as renderAlone, screen } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { KeyboardHost } from '@/components/hosts/keyboard/KeyboardHost';
import { closeKeyboard, openKeyboard, touch } from '@/test/touch';
import { VTFlashList } from './VTFlashList/VTFlashList';
import { VTFlatList } from './VTFlatList/VTFlatList';
import { VTKeyboardAvoidingScrollView } from './VTKeyboardAvoidingScrollView/VTKeyboardAvoidingScrollView';
import { VTScrollView } from './VTScrollView/VTScrollView';

jest.mock('react-native/Libraries/Components/ScrollView/ScrollView', () =>
  jest.requireActual('react-native/Libraries/Components/ScrollView/ScrollView'),
);

afterEach(closeKeyboard);

const render = (element: ReactElement) => renderAlone(element, { wrapper: KeyboardHost });

const places: Record<string, (button: ReactElement) => ReactElement> = {
  'a scroll view': button => <VTScrollView>{button}</VTScrollView>,
  'a form': button => <VTKeyboardAvoidingScrollView>{button}</VTKeyboardAvoidingScrollView>,
  'a list': button => <VTFlatList data={[1]} renderItem={() => button} />,
  'a long list': button => <VTFlashList data={[1]} ListHeaderComponent={button} renderItem={() => null} />,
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
  await act(async () =>
    form.props.onLayout({ persist: () => {}, nativeEvent: { layout: { x: 0, y: 0, width: 400, height: 800 } } }),
  );
  openKeyboard();
  closeKeyboard();
  await act(async () => {});
  expect(heights()).toEqual(before);
});
