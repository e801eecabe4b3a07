/*
 * Runs the app-wide modal together with pickers and menus in one ModalHost and checks what lies on
 * top, what stays and for how long. Actions dispatched to the store open and end dialogs and
 * spinners, while pickers keep their own state. Time moves only through `pass`, so fades and the
 * spinner's holding times can be stepped through. Queries with and without hidden elements tell a
 * layer that is fading from one that still covers the screen.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { Keyboard, Modal, Text } from 'react-native';
import { VTMenu } from '@/components/kit/VTMenu/VTMenu';
import { ModalHost } from '@/components/kit/VTModal/ModalHost';
import { VTModal } from '@/components/kit/VTModal/VTModal';
import { SafeScreen } from '@/components/screen-state/SafeScreen';
import { dismissDialog, showDialog } from '@/core/feedback/dialogs';
import { removeProgressFor, showProgressFor } from '@/core/feedback/progress';
import { countNativeViewsAround } from '@/test/nativeViews';
import { renderInApp } from '@/test/render';
import { VTModalController } from './VTModalController';

// Jest's fake timers move Date.now too, which useHeld needs to work out how long the spinner has
// been up.
beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

/**
 * About one frame at 60 a second, and well within the 50 ms for which the spinner waits for a next
 * operation.
 */
const frame = 16;
const pass = (ms: number) => act(() => jest.advanceTimersByTime(ms));
/** A layer that fades is still there, but lets every touch through. */
const isThere = () => screen.queryByTestId('MODAL/BACKDROP', { includeHiddenElements: true }) !== null;
/**
 * Skips hidden elements, so unlike `isThere` it is already false while the layer fades.
 */
const isCovered = () => screen.queryByTestId('MODAL/BACKDROP') !== null;
const spinner = () => screen.UNSAFE_queryByType('ActivityIndicator' as never);

const Picker = ({ isOpenAtFirst }: { isOpenAtFirst: boolean }) => {
  const [isOpen, setIsOpen] = useState(isOpenAtFirst);
  return (
    <VTModal visible={isOpen}>
      <Text onPress={() => setIsOpen(false)}>Choose a date</Text>
    </VTModal>
  );
};

const start = (hasPicker = false) => {
  const { dispatch } = renderInApp(
    <ModalHost>
      <VTModalController />
      <Picker isOpenAtFirst={hasPicker} />
    </ModalHost>,
  );
  return { send: (action: { type: string }) => act(() => dispatch(action)) };
};

it('covers the screen from the question to the end of what it started', () => {
  const { send } = start();
  // Lets one frame go by after the action, as between the end of one operation and the start of
  // the next.
  const step = (action: { type: string }) => {
    send(action);
    pass(frame);
  };
  step(showDialog({ id: 'SURE', title: 'Sure?' }));
  pass(1000);
  // What was answered begins while the question fades, which takes no time here.
  send(dismissDialog({ id: 'SURE' }));
  expect(isThere()).toBe(true);
  step(showProgressFor('DELETE'));
  pass(1000);
  step(removeProgressFor('DELETE'));
  // DELETE ran for longer than 250 ms, so the spinner is held for 50 ms more. Only 16 of them have
  // passed, and READ_AGAIN takes over the same cover.
  expect(isCovered()).toBe(true);
  step(showProgressFor('READ_AGAIN'));
  pass(1000);
  expect(spinner()).not.toBeNull();
  step(removeProgressFor('READ_AGAIN'));
  // The first pass ends the 50 ms of holding. Its state change is rendered only when act returns,
  // so a fade that starts from it needs the second pass to finish.
  pass(1000);
  pass(1000);
  expect(isThere()).toBe(false);
});

it('shows a question above a picker that is open, and the picker again after it', () => {
  const { send } = start(true);
  send(showDialog({ id: 'LOST', title: 'No connection', buttons: [{ text: 'OK', onPress: () => undefined }] }));
  // Of the system's own, an iPhone would show the first only.
  expect(screen.UNSAFE_queryByType(Modal)).toBeNull();
  fireEvent.press(screen.getByText('OK'));
  pass(1000);
  expect(screen.queryByText('No connection')).toBeNull();
  // getByText finds visible elements only, so the picker is back in view and not merely still
  // mounted.
  expect(screen.getByText('Choose a date')).toBeTruthy();
});

it('shows the spinner while a picker that has just closed still fades', () => {
  const { send } = start(true);
  fireEvent.press(screen.getByText('Choose a date'));
  send(showProgressFor('UPLOAD'));
  // No time has passed since the picker closed: the spinner must not wait for that fade to end.
  expect(spinner()).not.toBeNull();
  pass(1000);
  expect(screen.queryByText('Choose a date')).toBeNull();
  expect(spinner()).not.toBeNull();
});

it('shows a question above a menu that is open', () => {
  const { dispatch } = renderInApp(
    <ModalHost>
      <VTModalController />
      <VTMenu visible onDismiss={() => undefined} items={[{ title: 'Rename' }]} />
    </ModalHost>,
  );
  pass(0);
  expect(screen.queryByText('Rename')).not.toBeNull();
  act(() => dispatch(showDialog({ id: 'LOST', title: 'No connection' })));
  expect(screen.queryByText('No connection')).not.toBeNull();
  // The menu's `visible` stays true and nothing closes it, so null means that the question hides
  // it.
  expect(screen.queryByText('Rename')).toBeNull();
});

it('leaves the screens in the window when a layer comes: else a spinner would close the keyboard', () => {
  const { dispatch } = renderInApp(
    <ModalHost>
      <VTModalController />
      <Text>Name</Text>
    </ModalHost>,
  );
  const field = screen.getByText('Name');
  // Counted for the same field before and after. A layer that wrapped the screens or took them out
  // of their parent would change the number.
  const before = countNativeViewsAround(field);
  act(() => dispatch(showProgressFor('READ')));
  expect(countNativeViewsAround(field)).toBe(before);
});

it('closes the keyboard of a dialog that gets covered before the next one is drawn, which may open it again', () => {
  const { send } = start();
  send(showDialog({ id: 'REASON', title: 'Reason' }));
  const drawnThen: boolean[] = [];
  // Set up after the first dialog, so that only dismissals caused by the second are recorded.
  const dismissal = jest
    .spyOn(Keyboard, 'dismiss')
    .mockImplementation(() => void drawnThen.push(screen.queryByText('Update') !== null));
  send(showDialog({ id: 'UPDATE', title: 'Update' }));
  expect(screen.queryByText('Update')).not.toBeNull();
  // One entry means one dismissal, and false means that "Update" was not yet to be seen at that
  // moment.
  expect(drawnThen).toEqual([false]);
  dismissal.mockRestore();
});

it('leaves a picker that fails to the screen that has opened it', () => {
  // React reports a caught render error on the console as well, which would clutter the test
  // output.
  jest.spyOn(console, 'error').mockReturnValue();
  const Picker = () => {
    throw new Error('No such date');
  };
  const { dispatch } = renderInApp(
    <ModalHost>
      <VTModalController />
      <SafeScreen>
        <VTModal visible>
          <Picker />
        </VTModal>
      </SafeScreen>
    </ModalHost>,
  );
  expect(screen.getByText('Retry')).toBeTruthy();
  // Had the error gone up past SafeScreen, it would have taken the controller down too, and no
  // question could appear.
  act(() => dispatch(showDialog({ id: 'SURE', title: 'Sure?' })));
  expect(screen.queryByText('Sure?')).not.toBeNull();
});

it('covers for a moment the place whose press has opened or closed something: a second press means the first thing', () => {
  const { send } = start();
  const press = (pageX: number) =>
    fireEvent(screen.getByTestId('SCREENS', { includeHiddenElements: true }), 'touchEnd', {
      nativeEvent: { pageX, pageY: 200 },
    });
  const cover = () => screen.queryByTestId('PRESS_COVER', { includeHiddenElements: true });
  press(100);
  send(showDialog({ id: 'SURE', title: 'Sure?' }));
  // The cover starts 40 before the press in both directions: 100 gives 60 and 200 gives 160.
  // Below, a press at 300 gives 260.
  expect(cover()).toHaveStyle({ left: 60, top: 160 });
  pass(300);
  expect(cover()).toBeNull();
  press(300);
  send(dismissDialog({ id: 'SURE' }));
  expect(cover()).toHaveStyle({ left: 260 });
  pass(300);
  // What ends by itself covers nothing.
  send(showProgressFor('READ'));
  pass(1000);
  // A spinner leaves the dialog's id as it was, and useSecondPressIgnored is given nothing but
  // that id.
  send(removeProgressFor('READ'));
  expect(cover()).toBeNull();
});
