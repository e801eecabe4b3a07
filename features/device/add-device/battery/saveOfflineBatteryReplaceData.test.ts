import { getLastInsertedBatteryReplacementDevice } from '@/framework/offline/batteryReplacements';
import { saveOfflineBatteryReplaceData } from './saveOfflineBatteryReplaceData';

it.each([
  ['No', false, undefined],
  ['Yes', true, expect.objectContaining({ device_id: 7, slug: 'acme' })],
])('notes a new battery only after consent (%s)', async (answer, isNoted, kept) => {
  const press = (action: object) => {
    const { payload } = action as { payload: { buttons: { text: string; onPress: () => void }[] } };
    payload.buttons.find(({ text }) => text === answer)!.onPress();
  };
  const dispatch = <Action extends object>(action: Action) => {
    press(action);
    return action;
  };
  expect(await saveOfflineBatteryReplaceData(7, 'acme', 'Acme', true, () => {}, dispatch)).toBe(isNoted);
  expect(await getLastInsertedBatteryReplacementDevice()).toEqual(kept);
});
