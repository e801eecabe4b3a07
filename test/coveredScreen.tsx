// A screen that others may cover, for tests of what happens when the user comes back to it.
import { NavigationContext, type NavigationProp, type ParamListBase } from '@react-navigation/native';
import { act } from '@testing-library/react-native';
import type { ReactElement } from 'react';

export const coveredScreen = (content: ReactElement) => {
  let isFocused = true;
  const listeners = new Set<() => void>();
  const navigation = {
    isFocused: () => isFocused,
    addListener: (_: string, listener: () => void) => {
      listeners.add(listener);
      return () => listeners.delete(listener);
    },
  } as unknown as NavigationProp<ParamListBase>;
  const show = (isShown: boolean) =>
    act(() => {
      isFocused = isShown;
      listeners.forEach(tell => tell());
    });
  return { screen: <NavigationContext value={navigation}>{content}</NavigationContext>, show };
};
