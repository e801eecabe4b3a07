import type { Page } from 'playwright-core';
import { control, eventually, expectText, flow } from './harness';
import { assetCard } from './harness/assets';
import { choosePicture, uploadedPhotos } from './harness/photos';
import { sensorOf } from './harness/radio';

const cellular = 30;
const orientation = 'FEATURES/DEVICE/ADD_DEVICE/DEVICE_ORIENTATION';

const capture = async (page: Page, picture?: (page: Page, name: string) => Promise<void>) => {
  for (const seed of [0, 1, 2]) await choosePicture(page, seed);
  await expectText(page, 'Select Orientation');
  await control(page, `${orientation}/ORIENTATION_VIEWER/ROTATE_UP`).click();
  await control(page, `${orientation}/ORIENTATION_VIEWER/ROTATE_RIGHT`).click();
  await expectText(page, 'Orientation 6: Y=Axial, Z=Horizontal, X=Vertical');
  await picture?.(page, 'provisioning-orientation');
  await control(page, `${orientation}/BTN_NEXT`).click();
  await expectText(page, 'Press the blue button to start installation');
};

flow(
  'an installer attaches a cellular sensor, and every open app sees it',
  async ({ openSignedIn, cloud, picture }) => {
    const other = await openSignedIn('admin@acme.test', { size: 'tablet' });
    await assetCard(other, `Spare Sensor ${cellular}`).getByText('Never Provisioned').waitFor();
    const page = await openSignedIn('installer@acme.test');
    await assetCard(page, `Spare Sensor ${cellular}`).click();
    await expectText(page, 'Attach Device');
    await picture(page, 'provisioning-photos');
    await capture(page, picture);
    await picture(page, 'provisioning-hint');
    await sensorOf(cloud, 'new-cellular').pressButton();
    await expectText(page, 'Attaching sensor to cloud endpoint');
    await picture(page, 'provisioning-running');
    await expectText(page, 'Sensor provisioning in process');
    await assetCard(page, `Spare Sensor ${cellular}`).waitFor();
    for (const app of [page, other]) {
      const card = assetCard(app, `Spare Sensor ${cellular}`);
      await eventually('the sensor at work', async () => !/Provision|Process/.test(await card.innerText()));
    }
    await eventually('its photos', async () => (await uploadedPhotos(cloud, cellular)).length === 3);
  },
);
