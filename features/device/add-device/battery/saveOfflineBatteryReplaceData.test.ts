import { getLastInsertedBatteryReplacementDevice } from '@/framework/offline/batteryReplacements';
import { fakeCloud } from '@/test/fakeCloud';
import { signInAs } from '@/test/signInAs';
import { saveOfflineBatteryReplaceData } from './saveOfflineBatteryReplaceData';

beforeAll(() => signInAs('ada'));

const answering =
  (answer: string) =>
  <Action extends object>(action: Action): Action => {
    const { payload } = action as { payload?: { buttons: { text: string; onPress: () => void }[] } };
    // A label that the dialog lacks throws here, inside the promise of `ask`, and so fails the
    // save instead of leaving it waiting.
    payload?.buttons.find(({ text }) => text === answer)!.onPress();
    return action;
  };

// 'No' has to come first: it expects an empty store, which 'Yes' then fills.
it.each([
  ['No', false, undefined],
  ['Yes', true, expect.objectContaining({ device_id: 7, slug: 'acme' })],
])('notes a new battery only after consent (%s)', async (answer, isNoted, kept) => {
  const sensor = { deviceId: 7, serialNumber: 'SN7' };
  expect(await saveOfflineBatteryReplaceData(sensor, 'acme', 'Acme', true, () => {}, answering(answer))).toBe(isNoted);
  expect(await getLastInsertedBatteryReplacementDevice()).toEqual(kept);
});

const save = (deviceId: number, answer = 'Yes') =>
  saveOfflineBatteryReplaceData({ deviceId, serialNumber: 'SN' }, 'acme', 'Acme', false, () => {}, answering(answer));

it("gives a sensor's machine no new battery that a replaced unit got", async () => {
  // The unit on record differs from 'SN', so the dialog is a notice with 'Ok' alone, which answers
  // false.
  fakeCloud.answers('GET orgs/acme/devices/6', { id: 6, serial_number: 'SN of its successor' });
  expect(await save(6, 'Ok')).toBe(false);
  expect(await getLastInsertedBatteryReplacementDevice()).not.toMatchObject({ device_id: 6 });
});

it.each([504, 500])('notes a new battery also without a judgement (%i), but not against a refusal', async status => {
  fakeCloud.refuses('GET orgs/acme/devices/8', status);
  expect(await save(8)).toBe(true);
  expect(await getLastInsertedBatteryReplacementDevice()).toMatchObject({ device_id: 8 });
  // A 403 is thrown on before any dialog opens, so device 8 stays the last note.
  fakeCloud.refuses('GET orgs/acme/devices/9', 403);
  await expect(save(9)).rejects.toBeDefined();
  expect(await getLastInsertedBatteryReplacementDevice()).toMatchObject({ device_id: 8 });
});
