import { getLastInsertedBatteryReplacementDevice } from '@/framework/offline/batteryReplacements';
import { fakeCloud } from '@/test/fakeCloud';
import { saveOfflineBatteryReplaceData } from './saveOfflineBatteryReplaceData';

const answering =
  (answer: string) =>
  <Action extends object>(action: Action): Action => {
    const { payload } = action as { payload?: { buttons: { text: string; onPress: () => void }[] } };
    payload?.buttons.find(({ text }) => text === answer)!.onPress();
    return action;
  };

it.each([
  ['No', false, undefined],
  ['Yes', true, expect.objectContaining({ device_id: 7, slug: 'acme' })],
])('notes a new battery only after consent (%s)', async (answer, isNoted, kept) => {
  expect(await saveOfflineBatteryReplaceData(7, 'acme', 'Acme', true, () => {}, answering(answer))).toBe(isNoted);
  expect(await getLastInsertedBatteryReplacementDevice()).toEqual(kept);
});

it('notes a new battery also in a network that brings no answers, but not against a refusal', async () => {
  const save = (deviceId: number) =>
    saveOfflineBatteryReplaceData(deviceId, 'acme', 'Acme', false, () => {}, answering('Yes'));
  fakeCloud.refuses('GET orgs/acme/devices/8', 504);
  expect(await save(8)).toBe(true);
  expect(await getLastInsertedBatteryReplacementDevice()).toMatchObject({ device_id: 8 });
  fakeCloud.refuses('GET orgs/acme/devices/9', 403);
  await expect(save(9)).rejects.toBeDefined();
  expect(await getLastInsertedBatteryReplacementDevice()).toMatchObject({ device_id: 8 });
});
