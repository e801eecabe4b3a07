import type { DialogRecord } from '@/core/feedback/dialogs';
import { quieten } from '@/test/quietConsole';
import { initLogout } from './initLogout';

let pending: object[] = [];
jest.mock('@/framework/offline/offlineData', () => ({ getPhotos: async () => pending }));
quieten('info');

const normal = 'Are you sure you want to log out?';
const photos = 'Photos saved in offline are still pending to be uploaded, do you still want to logout?';

test.each([
  ['asks', undefined, false, [], normal],
  ['does not ask when told not to', true, false, [], undefined],
  ['asks all the same when photos wait', true, false, [{}], photos],
  ['asks all the same while photos are sent', true, true, [], photos],
])('%s', async (_, skipConfirm, isUploading, waiting, message) => {
  pending = waiting;
  const leave = jest.fn();
  const shown: { payload: DialogRecord }[] = [];
  await initLogout(((action: never) => shown.push(action)) as never, isUploading, leave, skipConfirm);
  expect(shown.map(({ payload }) => payload.message)).toEqual(message ? [message] : []);
  expect(leave).toHaveBeenCalledTimes(message ? 0 : 1);
  shown[0]?.payload.buttons?.find(({ text }) => text === 'No')?.onPress();
  expect(leave).toHaveBeenCalledTimes(message ? 0 : 1);
  shown[0]?.payload.buttons?.find(({ text }) => text === 'Yes')?.onPress();
  expect(leave).toHaveBeenCalledTimes(1);
});
