/*
 * Tests when a log-out starts at once and when the user is asked first. The handler is rendered in
 * the app and driven through logoutRef or a native event, and the tests then read the dispatched
 * startLogout actions and the newest dialog in the store.
 */
import { act } from '@testing-library/react-native';
import { eventSessionEnded, nativeEventEmitter } from '@/core/config/events';
import { logoutRef } from '@/core/identity/logoutRef';
import { quieten } from '@/test/quietConsole';
import { renderInApp } from '@/test/render';
import { startLogout } from './actions';
import { LogoutHandler } from './LogoutHandler';

quieten('info');

const clearWork = async () => undefined;
/**
 * The warning stands for work that would be lost; left out, there is nothing to lose.
 */
const open = (warning?: string) => {
  const { dispatched, state } = renderInApp(
    <LogoutHandler ref={logoutRef} readLossWarning={async () => warning} clearWork={clearWork} />,
    { slug: { slug: 'acme' } },
  );
  const started = () => dispatched.filter(({ type }) => type === startLogout.type);
  const dialog = () => state().framework.dialog.at(-1);
  // A missing dialog or button makes this do nothing, so the mistake shows in the next
  // expectation.
  const press = (text: string) =>
    act(() =>
      dialog()
        ?.buttons?.find(button => button.text === text)
        ?.onPress(),
    );
  return { started, dialog, press };
};
/**
 * Functions match by identity, so the action has to carry the very clearWork that was passed in.
 */
const own = { user: { slug: 'acme', clearWork } };

it('clears what the user leaves behind only after his own consent', async () => {
  const { started, dialog, press } = open('Photos wait');
  await act(() => logoutRef.current?.initLogout(true));
  // Even with true as argument, a loss warning brings up the dialog and holds the log-out back.
  expect([dialog()?.message, started()]).toEqual(['Photos wait', []]);
  press('No');
  expect(started()).toEqual([]);
  press('Yes');
  expect(started()).toMatchObject([own]);
});

it('asks before every log-out but those that lose nothing and were agreed to elsewhere', async () => {
  const { started, dialog } = open();
  await act(() => logoutRef.current?.initLogout());
  expect([dialog()?.message, started()]).toEqual(['Are you sure you want to log out?', []]);
  // With true and no warning the log-out starts without a press on any button.
  await act(() => logoutRef.current?.initLogout(true));
  expect(started()).toMatchObject([own]);
});

it('keeps everything when the session was ended elsewhere, and says so', () => {
  const { started } = open('Photos wait');
  // No consent is asked for here, and the waiting photos do not delay the log-out.
  act(() => nativeEventEmitter.emit(eventSessionEnded));
  const [log] = started();
  expect(log).toMatchObject({ user: { slug: 'acme', farewell: expect.stringContaining('has ended') } });
  // Without clearWork in the action, the user's unsaved work is not handed over for clearing.
  expect(log).not.toHaveProperty('user.clearWork');
});
