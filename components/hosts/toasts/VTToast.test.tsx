/*
 * Sends toasts through the store to VTToastHost and VTToast and checks which one is on screen, who
 * waits behind it and when it goes. Fake timers make the display times exact. `dispatched` lists
 * the actions sent, so a test can also see what the toasts themselves dispatch.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { closeAllToasts, removeToast, showToast, type ToastVariant } from '@/core/feedback/toasts';
import { renderInApp } from '@/test/render';
import { VTToast } from './VTToast';
import { VTToastHost } from './VTToastHost';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const start = () => {
  const { dispatch, dispatched } = renderInApp(
    <>
      <VTToastHost />
      <VTToast />
    </>,
  );
  // Sends all its actions within one act, with no time passing between them.
  return { dispatched, send: (...actions: { type: string }[]) => act(() => actions.forEach(dispatch)) };
};

const toast = (title: string, variant: ToastVariant = 'success', ms?: number, id?: string) =>
  showToast(title, '', variant, false, ms, undefined, id);
const pass = (ms: number) => act(() => jest.advanceTimersByTime(ms));
const isShown = (title: string) => screen.queryByText(title) !== null;

it('shows the newest first and the others after it, and counts who waits', () => {
  const { send } = start();
  send(toast('One'), toast('Two'), toast('Three'));
  expect([isShown('Three'), isShown('2')]).toEqual([true, true]);
  pass(6000);
  expect([isShown('Two'), isShown('1')]).toEqual([true, true]);
  pass(6000);
  expect([isShown('One'), isShown('1')]).toEqual([true, false]);
  pass(6000);
  // Nothing follows the last toast, so it gets another 600 ms to leave the screen.
  pass(600);
  expect(isShown('One')).toBe(false);
});

it('puts a newer toast in the place of the one on screen, which then shows for its whole time', () => {
  const { send } = start();
  send(toast('Long', 'info', 8000));
  pass(7000);
  send(toast('Short', 'message', 2000));
  expect([isShown('Long'), isShown('Short')]).toEqual([false, true]);
  pass(2000);
  expect(isShown('Long')).toBe(true);
  // "Long" had 1000 ms left when it was displaced. Still being there after 7999 shows that its
  // 8000 began anew.
  pass(7999);
  expect(isShown('Long')).toBe(true);
});

it('replaces older toasts on the same subject only', () => {
  const { send } = start();
  send(toast('Device 8', 'success', 1000, 'P-8'), toast('Old', 'success', 1000, 'P-7'));
  send(toast('New', 'success', 1000, 'P-7'));
  // "New" took the place of "Old", so only "Device 8" waits; otherwise the badge would say 2.
  expect(isShown('1')).toBe(true);
  pass(1000);
  expect(isShown('Device 8')).toBe(true);
});

it('keeps an error until it is closed', () => {
  const { send } = start();
  // The 1000 ms given to the error must have no effect, and the time of "Below" must not run while
  // it waits.
  send(toast('Below'), toast('Failed', 'error', 1000));
  pass(60_000);
  expect(isShown('Failed')).toBe(true);
  fireEvent.press(screen.getByTestId('TOAST/BTN_CLOSE'));
  expect(isShown('Below')).toBe(true);
});

it('hides an error once it was removed from the store', () => {
  const { send } = start();
  // Kept in a variable because removal needs the key that this very action carries.
  const failed = toast('Failed', 'error');
  send(failed);
  send(removeToast(failed.notification.key));
  pass(600);
  expect(isShown('Failed')).toBe(false);
});

it('clears errors away on a close-all and shows the rest again', () => {
  const { send, dispatched } = start();
  send(toast('Done', 'success', 5000, 'subject'), toast('Failed', 'error'));
  // Emptied in place, so that the list still being written to holds only what follows the
  // close-all.
  dispatched.length = 0;
  send(closeAllToasts());
  expect([isShown('Failed'), isShown('Done')]).toEqual([false, true]);
  const again = dispatched.filter(({ type }) => type === showToast.type) as ReturnType<typeof showToast>[];
  // "Done" is sent again exactly once, with its kind and time but without its subject.
  expect(again.map(({ notification }) => notification.options)).toMatchObject([
    { variant: 'success', timeout_ms: 5000, toastId: undefined },
  ]);
});
