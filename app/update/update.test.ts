import { keyInAppUpdateAlertCounter } from '@/core/config/storageKeys';
import { keyValue } from '@/core/phone/keyValue';
import type { StoreAction } from '@/core/reducer';
import { quieten } from '@/test/quietConsole';
import { checkVersionUpdate } from './checkVersionUpdate';
import { getUpdateType, UpdateType } from './updateType';

let storeVersion: () => string = () => '5.11.0';
jest.mock('@/core/phone/storeVersion', () => ({ readStoreVersion: async () => storeVersion() }));
jest.mock('@/core/phone/device', () => ({ installedVersion: () => '5.11.0' }));

quieten('info', 'warn', 'error');

it.each([
  ['5.11.0', '5.11.2', UpdateType.OPTIONAL],
  ['5.11.0', '5.12.0', UpdateType.FORCED],
  ['5.11.9', '6.0.0', UpdateType.FORCED],
  ['5.9.0', '5.11.0', UpdateType.FORCED],
  ['5.11.0', '5.11.0', UpdateType.NONE],
  ['5.11.0', '5.10.9', UpdateType.NONE],
  ['5.11.0', '5.12', UpdateType.NONE],
  ['', '5.12.0', UpdateType.NONE],
  ['5.11.0', '5.12.0-beta.1', UpdateType.OPTIONAL],
  ['5.12.0-beta.2', '5.12.0-beta.10', UpdateType.OPTIONAL],
  ['5.12.0-rc', '5.12.0-beta', UpdateType.NONE],
  ['5.12.0', '5.12.0-rc', UpdateType.NONE],
  ['5.12.0+7', '5.12.0+8', UpdateType.NONE],
])('from %s to %s', (installed, offered, type) => {
  expect(getUpdateType(installed, offered)).toBe(type);
});

async function check() {
  const sent: StoreAction[] = [];
  await checkVersionUpdate(
    action => sent.push(action),
    () => undefined,
  );
  return sent.map(
    action =>
      (action as unknown as { payload: { title: string; buttons: { disableDismissOnPress?: boolean }[] } }).payload,
  );
}
const counter = () => keyValue.getItem(keyInAppUpdateAlertCounter);

it('offers a patch three times for each version, and again for the next', async () => {
  storeVersion = () => '5.11.1';
  const offers = [];
  for (let start = 0; start < 5; start++) offers.push((await check()).length);
  expect(offers).toEqual([1, 1, 1, 0, 0]);
  expect(await counter()).toBe('5');
  storeVersion = () => '5.11.2';
  expect(await check()).toHaveLength(1);
  expect(await counter()).toBe('1');
});

it('a forced update cannot be dismissed', async () => {
  storeVersion = () => '6.0.0';
  const [dialog] = await check();
  expect(dialog).toMatchObject({ title: 'Veltrane Cloud Portal needs an update', isDismissible: false });
  expect(dialog?.buttons).toEqual([expect.objectContaining({ text: 'Update', disableDismissOnPress: true })]);
});

it('a store that does not answer changes nothing', async () => {
  const before = await counter();
  storeVersion = () => {
    throw new Error('No network');
  };
  expect(await check()).toEqual([]);
  expect(await counter()).toBe(before);
});
