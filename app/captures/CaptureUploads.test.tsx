import { act } from '@testing-library/react-native';
import { keyCapturesOwner } from '@/core/config/storageKeys';
import { logoutRef } from '@/core/identity/logoutRef';
import { keyValue } from '@/core/phone/keyValue';
import { insertBatteryReplacementDevice } from '@/framework/offline/batteryReplacements';
import { clearTheWay } from '../links/clearTheWay';
import { clearAllOfflineDataTables, readWaitingCaptures } from '@/framework/offline/cleanup';
import { renderInApp } from '@/test/render';
import { CaptureUploads } from './CaptureUploads';

jest.mock('@/core/identity/storedSession', () => ({ lastUser: () => 'ada' }));
jest.mock('@/features/device/field-capture/views', () => ({
  OfflineDataUploadHandler: () => {
    const { Text } = jest.requireActual<typeof import('react-native')>('react-native');
    return <Text>Uploads run</Text>;
  },
}));

const open = async (owner: string, hasWork: boolean) => {
  await keyValue.setItem(keyCapturesOwner, owner);
  if (hasWork) await insertBatteryReplacementDevice(7, 'acme');
  const drawn = renderInApp(<CaptureUploads />);
  await act(() => new Promise(resolve => setTimeout(resolve, 50)));
  const dialog = drawn.state().framework.dialog.at(-1);
  const press = (text: string) =>
    act(async () => {
      dialog?.buttons?.find(button => button.text === text)?.onPress();
      await new Promise(resolve => setTimeout(resolve, 50));
    });
  /** What is still asked once a link has cleared its way. */
  const follow = () => {
    act(() => clearTheWay(drawn.state().framework.dialog, drawn.dispatch as never));
    return drawn.state().framework.dialog;
  };
  return { dialog, press, follow, isRunning: () => drawn.queryByText('Uploads run') !== null };
};

const waits = async () => (await readWaitingCaptures()).hasOthers;

afterEach(async () => {
  logoutRef.current = null;
  await clearAllOfflineDataTables();
});

it.each([
  ['nobody before', '', true],
  ['the same account', 'ada', true],
  ['another account that left nothing', 'bob', false],
])('uploads run at once after %s', async (_, owner, hasWork) => {
  const { dialog, isRunning } = await open(owner, hasWork);
  expect([dialog, isRunning(), await waits()]).toEqual([undefined, true, hasWork]);
  expect(await keyValue.getItem(keyCapturesOwner)).toBe('ada');
});

it('captures of another account wait for an answer, and go when the user says so', async () => {
  const { dialog, press, isRunning } = await open('bob', true);
  expect([dialog?.isDismissible, isRunning(), await waits()]).toEqual([false, false, true]);
  await press('Delete');
  expect([isRunning(), await waits(), await keyValue.getItem(keyCapturesOwner)]).toEqual([true, false, 'ada']);
});

it('a link that comes with the sign-in leaves the question standing', async () => {
  const { dialog, follow } = await open('bob', true);
  expect(follow()).toEqual([dialog]);
});

it('captures of another account stay for it when the user makes room', async () => {
  const leave = jest.fn();
  logoutRef.current = { initLogout: jest.fn(), leave };
  const { press, isRunning } = await open('bob', true);
  await press('Log out');
  expect(leave).toHaveBeenCalledTimes(1);
  expect([isRunning(), await waits(), await keyValue.getItem(keyCapturesOwner)]).toEqual([false, true, 'bob']);
});
