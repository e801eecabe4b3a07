/*
 * Presses Android's back key while several layers are open and checks which one answers. The tests
 * render an element beside VTModalController inside ModalHost: dialogs and spinners come from
 * actions given to `send`, menus, sheets and pickers from the element itself. The mock `left` is
 * shared and cleared before each test; it records the presses that got past the layers. Layers
 * open and close in real time here, so several checks wait for their result.
 */
import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { act, configure, screen, waitFor } from '@testing-library/react-native';
import { type ReactElement, Suspense, use, useState } from 'react';
import { DeviceEventEmitter, Platform, Text } from 'react-native';
import { enableFreeze } from 'react-native-screens';
import { useBackKey, useBackKeyOfCover } from '@/components/hooks/useBackKey';
import type { SheetMethods } from '@/components/kit/VTBottomSheet/types';
import { VTBottomSheet } from '@/components/kit/VTBottomSheet/VTBottomSheet';
import { VTMenu } from '@/components/kit/VTMenu/VTMenu';
import { ModalHost } from '@/components/kit/VTModal/ModalHost';
import { VTModal } from '@/components/kit/VTModal/VTModal';
import { slidingStack } from '@/components/theme/slidingStack';
import { showDialog } from '@/core/feedback/dialogs';
import { removeProgressFor, showProgressFor } from '@/core/feedback/progress';
import { raiseSheet } from '@/test/raiseSheet';
import { renderInApp } from '@/test/render';
import { VTModalController } from './VTModalController';

/**
 * Elsewhere than on Android the whole group is reported as skipped, since only that system has a
 * back key.
 */
const onAndroid = Platform.OS === 'android' ? describe : describe.skip;
/**
 * Emits the event that React Native's BackHandler listens for. The async act lets state changes
 * caused by the press settle before the next check.
 */
const pressBackKey = () =>
  act(async () => {
    DeviceEventEmitter.emit('hardwareBackPress');
  });

/** What the page shows is read also where a layer hides it. */
const isOpen = (what: string) => screen.findByText(`Open: ${what}`, { includeHiddenElements: true });

// A busy machine takes its time to move a sheet.
configure({ asyncUtilTimeout: 30_000 });
const left = jest.fn();
beforeEach(() => left.mockClear());

/**
 * Dispatching inside an async act means that a layer which an action opens or closes is rendered
 * before the next step.
 */
const start = (element: ReactElement) => {
  const { dispatch } = renderInApp(
    <ModalHost>
      <VTModalController />
      {element}
    </ModalHost>,
  );
  return { send: (action: { type: string }) => act(async () => dispatch(action)) };
};

/**
 * Filled through Page's `sheetRef`, so Page has to be mounted before a test reads `current`.
 */
const sheet: { current: SheetMethods | null } = { current: null };
const snapPoints = { portrait: ['50%'], landscape: ['50%'] };

/**
 * Its text names the open layers in a fixed order: sheet and menu give "Open: sheet, menu",
 * nothing open gives "Open: ". A layer that closed too early or too late therefore fails the exact
 * match. The sheet counts as up for every index but -1.
 */
const Page = () => {
  const [isMenuOpen, setIsMenuOpen] = useState(false);
  const [isUp, setIsUp] = useState(false);
  useBackKey(left);
  return (
    <>
      <Text>{`Open: ${[isUp && 'sheet', isMenuOpen && 'menu'].filter(Boolean).join(', ')}`}</Text>
      <VTBottomSheet
        sheetRef={sheet}
        snapPoints={snapPoints}
        onChange={index => setIsUp(index !== -1)}
        CustomComponent={
          <VTMenu
            visible={isMenuOpen}
            onDismiss={() => setIsMenuOpen(false)}
            triggerComponent={<Text onPress={() => setIsMenuOpen(true)}>Menu</Text>}
            items={[{ title: 'Rename' }]}
          />
        }
      />
    </>
  );
};

/**
 * Here `left` stands for what the menu does with the key, not for leaving a screen. Nothing sets
 * `isOpen` back, so the menu stays ready for the key once it was opened.
 */
const FieldWithMenu = () => {
  const [isOpen, setIsOpen] = useState(false);
  useBackKeyOfCover(isOpen, left);
  return <Text onPress={() => setIsOpen(true)}>Menu</Text>;
};

const Stack = createStackNavigator();

onAndroid('the back key', () => {
  it('closes what lies on top, one press for each, and only then leaves the screen', async () => {
    const { send } = start(<Page />);
    await raiseSheet(sheet.current!);
    await isOpen('sheet');
    await act(async () => screen.getByText('Menu').props.onPress());
    // Without `isDismissible` useClosing returns at once, and the first press would leave the
    // question open.
    await send(showDialog({ id: 'SURE', title: 'Sure?', isDismissible: true }));

    await pressBackKey();
    await waitFor(() => expect(screen.queryByText('Sure?')).toBeNull());
    await isOpen('sheet, menu');
    await pressBackKey();
    await isOpen('sheet');
    await pressBackKey();
    await isOpen('');
    expect(left).not.toHaveBeenCalled();
    await pressBackKey();
    expect(left).toHaveBeenCalledTimes(1);
  });

  it('never reaches what opens below a spinner', async () => {
    const { send } = start(<FieldWithMenu />);
    // Taken before the spinner comes, because getByText leaves out elements that a layer hides.
    const { onPress } = screen.getByText('Menu').props;
    await send(showProgressFor('READ'));
    // BackHandler asks the newest handler first. A menu that opens after the spinner would get the
    // key if the order of opening alone decided.
    await act(async () => onPress());
    await pressBackKey();
    expect(left).not.toHaveBeenCalled();
    await send(removeProgressFor('READ'));
    // The spinner stays for a moment after its operation, so early presses may still end there and
    // count nothing. The first one that gets through makes the count 1 and ends the wait.
    await waitFor(async () => {
      await pressBackKey();
      expect(left).toHaveBeenCalledTimes(1);
    });
  });

  it('leaves out a menu that was open when its screen fell asleep', async () => {
    // Never settles, so `Sleep` suspends for good. It is made outside the components because `use`
    // needs the same promise at each render.
    const forever = new Promise<never>(() => undefined);
    const Sleep = () => use(forever);
    // Takes the key without a trace, so a press that it gets shows only in `left` not being
    // called. When Suspense hides it, React cleans up its layout effects but keeps its passive
    // ones.
    const OpenMenu = () => {
      useBackKeyOfCover(true, () => undefined);
      return null;
    };
    const Screens = () => {
      const [isAsleep, setIsAsleep] = useState(false);
      useBackKey(left);
      return (
        <>
          <Text onPress={() => setIsAsleep(true)}>Go on</Text>
          <Suspense>
            <OpenMenu />
            {isAsleep ? <Sleep /> : null}
          </Suspense>
        </>
      );
    };
    start(<Screens />);
    await pressBackKey();
    expect(left).not.toHaveBeenCalled();
    await act(async () => screen.getByText('Go on').props.onPress());
    await pressBackKey();
    expect(left).toHaveBeenCalledTimes(1);
  });

  it('belongs to the screen on top, not to a picker of one that sleeps', async () => {
    enableFreeze(true);
    const app = createNavigationContainerRef<Record<string, object | undefined>>();
    // Stays visible throughout and is never closed, so only the sleep of its screen can take it
    // out of the way.
    const Picker = () => (
      <VTModal visible>
        <Text>Choose a date</Text>
      </VTModal>
    );
    start(
      <NavigationContainer ref={app}>
        <Stack.Navigator screenOptions={{ ...slidingStack, animation: 'none' }}>
          <Stack.Screen name="Picker" component={Picker} />
          <Stack.Screen name="Alarm" component={() => null} />
          <Stack.Screen name="Page" component={Page} />
        </Stack.Navigator>
      </NavigationContainer>,
    );
    await act(async () => app.navigate('Alarm'));
    await act(async () => app.navigate('Page'));
    await waitFor(() => expect(screen.queryByText('Choose a date')).toBeNull());
    await pressBackKey();
    expect(left).toHaveBeenCalledTimes(1);
  });
});
