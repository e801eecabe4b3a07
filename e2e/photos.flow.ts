import type { Page } from 'playwright-core';
import { control, eventually, expectNoText, expectText, flow, phoneRecords } from './harness';
import { assetCard, openGroups } from './harness/assets';
import { choosePicture, openPhotos, PhotoIds, removeButton, tile, uploadedPhotos } from './harness/photos';

const openSensorPhotos = async (page: Page, ...path: string[]) => {
  await openGroups(page, ...path.slice(0, -1));
  await assetCard(page, path.at(-1)!).click();
  await openPhotos(page);
};

flow('three photos are asked for, and arrive over a slow line', async ({ openSignedIn, cloud, picture }) => {
  const page = await openSignedIn('installer@acme.test');
  await cloud.fault({ path: 'device_photos', delayMs: 1500 });
  await openSensorPhotos(page, 'Water Works', 'Pump House', 'Pump House Drive End');
  await expectText(page, 'Fetching Uploaded Device Images');
  await picture(page, 'photos-fetching');
  for (const [seed, label] of ['Overall Machine View', 'Device Install View', 'Machine Nameplate'].entries()) {
    await expectText(page, 'Upload Device Photo');
    await expectText(page, label);
    await picture(page, `photos-dialog-${seed}`);
    await choosePicture(page, seed, seed === 1 ? 'CAMERA' : 'LIBRARY');
  }
  await expectNoText(page, 'Upload Device Photo');
  await picture(page, 'photos-sending');
  await eventually('three photos in the cloud', async () => (await uploadedPhotos(cloud, 9)).length === 3);
  await control(page, PhotoIds.PROGRESS).waitFor({ state: 'detached' });
  await picture(page, 'photos-three');
});
