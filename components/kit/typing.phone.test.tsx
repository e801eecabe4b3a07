import { render, screen } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { Pressable } from 'react-native';
import { closeKeyboard, openKeyboard, touch } from '@/test/touch';
import { VTFlashList } from './VTFlashList/VTFlashList';
import { VTFlatList } from './VTFlatList/VTFlatList';
import { VTKeyboardAvoidingScrollView } from './VTKeyboardAvoidingScrollView/VTKeyboardAvoidingScrollView';
import { VTScrollView } from './VTScrollView/VTScrollView';

jest.mock('react-native/Libraries/Components/ScrollView/ScrollView', () =>
  jest.requireActual('react-native/Libraries/Components/ScrollView/ScrollView'),
);

afterEach(closeKeyboard);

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
