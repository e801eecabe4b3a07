// A screen that others may cover, for tests of what happens meanwhile and when the user comes back to it. Covered, it
// sleeps as on phones: nothing of it is drawn, and none of its effects runs.
import { NavigationContext, type NavigationProp, type ParamListBase } from '@react-navigation/native';
import { act } from '@testing-library/react-native';
import { type ReactElement, type ReactNode, Suspense, useSyncExternalStore } from 'react';

const forEver = new Promise<never>(() => undefined);
const Sleeper = ({ isAsleep, children }: { isAsleep: boolean; children: ReactNode }) => {
  if (isAsleep) throw forEver;
  return children;
};

const signal = () => {
  let isOn = true;
  const listeners = new Set<() => void>();
  return {
    isOn: () => isOn,
    listen: (listener: () => void) => {
      listeners.add(listener);
      return () => listeners.delete(listener);
    },
    turn: (on: boolean) =>
      act(() => {
        isOn = on;
        listeners.forEach(tell => tell());
      }),
  };
};

export const coveredScreen = (content: ReactElement) => {
  const focus = signal();
  const life = signal();
  const navigation = {
    isFocused: focus.isOn,
    addListener: (_: string, listener: () => void) => focus.listen(listener),
  } as unknown as NavigationProp<ParamListBase>;
  const Screen = () => {
    const isAwake = useSyncExternalStore(life.listen, life.isOn);
    return (
      <Suspense fallback={null}>
        <Sleeper isAsleep={!isAwake}>{content}</Sleeper>
      </Suspense>
    );
  };
  const show = (isShown: boolean) => {
    // It wakes before it hears that it is on top, and hears that it is covered before it sleeps.
    if (isShown) life.turn(true);
    focus.turn(isShown);
    if (!isShown) life.turn(false);
  };
  const screen = (
    <NavigationContext value={navigation}>
      <Screen />
    </NavigationContext>
  );
  return { screen, show };
};
