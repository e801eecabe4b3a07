// What a key press costs in the form of a powertrain with 20 components, on a phone four times slower.
import { control } from '@/e2e/harness/page';
import { signIn } from '@/e2e/harness/signIn';
import { DeviceListTestIDs } from '@/features/device/groups/testIds';
import { PowertrainTestIDs as Ids } from '@/features/device/powertrain/testIds';
import { scriptMs } from './inBrowser/scriptMs';
import { withApp } from './inBrowser/withApp';
import { medianOf } from './lib/median';

const runs = 9;
const keys = 'Motor';

void withApp({}, async page => {
  const costOfKey = async (what: string, id: string) => {
    await control(page, id).click();
    const type = () => scriptMs(page, () => page.keyboard.type(keys, { delay: 80 }));
    console.log(`${what}: ${((await medianOf(runs, type)) / keys.length).toFixed(1)} ms of script (goal: under 16)`);
  };
  await signIn(page, 'admin@acme.test');
  await control(page, DeviceListTestIDs.DEVICE_LIST_FAB).click();
  await control(page, `${DeviceListTestIDs.DEVICE_LIST_FAB}/POWERTRAIN`).click();
  for (let count = 1; count < 20; count += 1) await control(page, Ids.ADD_COMPONENT).click();
  await control(page, `${Ids.COMPONENT_FORM}/10`).click();
  await page.waitForTimeout(2000);
  await (await page.context().newCDPSession(page)).send('Emulation.setCPUThrottlingRate', { rate: 4 });
  await costOfKey("a key in the powertrain's name", Ids.INPUT_PT_NAME);
  await costOfKey("a key in a component's name", `${Ids.COMPONENT_FORM}/10/INPUT_NAME`);
});
