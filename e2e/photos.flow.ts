import type { Locator, Page } from 'playwright-core';
import { control, eventually, expectNoText, expectText, flow, pressUntil } from './harness';
import { assetCard, openGroups } from './harness/assets';
import { switchOrganisation } from './harness/organisations';
import { choosePicture, openPhotos, PhotoIds, removeButton, tile, uploadedPhotos } from './harness/photos';

const openSensorPhotos = async (page: Page, ...path: string[]) => {
  await openGroups(page, ...path.slice(0, -1));
  await assetCard(page, path.at(-1)!).click();
  await openPhotos(page);
};

/** The question that comes right after another one closes with Escape, too. */
const closeAndReopen = async (page: Page, question: Locator) => {
  await pressUntil(
    'a closed question',
    () => page.keyboard.press('Escape'),
    async () => (await question.count()) === 0,
  );
  await tile(page, 'INSTALL').click();
};

flow('three photos are asked for, and arrive over a slow line', async ({ openSignedIn, cloud, picture }) => {
  const page = await openSignedIn('installer@acme.test');
  await cloud.fault({ path: 'device_photos', delayMs: 1500 });
  await openSensorPhotos(page, 'Water Works', 'Pump House', 'Pump House Drive End');
  await expectText(page, 'Fetching Uploaded Device Images');
  await picture(page, 'photos-fetching');
  for (const [seed, label] of ['Overall Machine View', 'Device Install View', 'Machine Nameplate'].entries()) {
    // The tiles below have the same names.
    const question = page.getByRole('dialog').filter({ hasText: label });
    await question.waitFor();
    await picture(page, `photos-dialog-${seed}`);
    if (seed === 1) await closeAndReopen(page, question);
    await choosePicture(page, seed, seed === 1 ? 'CAMERA' : 'LIBRARY');
  }
  await expectNoText(page, 'Upload Device Photo');
  await picture(page, 'photos-sending');
  await eventually('three photos in the cloud', async () => (await uploadedPhotos(cloud, 9)).length === 3);
  await control(page, PhotoIds.PROGRESS).waitFor({ state: 'detached' });
  await picture(page, 'photos-three');
});

flow('an optional photo that is removed goes from the cloud too', async ({ openSignedIn, cloud, picture }) => {
  const page = await openSignedIn();
  await openSensorPhotos(page, 'Rolling Mill', 'Finishing Stand', 'Main Drive', 'Main Drive Drive End');
  await removeButton(page, 'ADDITIONAL_PHOTO_1').waitFor();
  await picture(page, 'photos-six');
  await removeButton(page, 'ADDITIONAL_PHOTO_1').click();
  await tile(page, 'ADDITIONAL_PHOTO_2').waitFor({ state: 'detached' });
  const removal = await eventually('the removal', async () => (await cloud.requests('DELETE', 'photos_meta')).at(0));
  const { device_photos_meta: names } = removal.body as { device_photos_meta: string[] };
  if (names.length !== 1 || !names[0]!.endsWith('4-additional_photo.jpeg')) throw new Error(`Removed: ${names.join()}`);
  await control(page, PhotoIds.BTN_ADD_OPTIONAL).click();
  await expectText(page, 'Take Picture');
  await picture(page, 'photos-add-optional');
  await cloud.fault({ method: 'PUT', path: 'device_photos', delayMs: 2000 });
  await choosePicture(page, 5);
  // Remove the photo while its upload is still running.
  await removeButton(page, 'ADDITIONAL_PHOTO_2').click();
  const { key } = await eventually('the new one', async () => (await uploadedPhotos(cloud, 3)).at(0));
  await eventually('its removal', async () => {
    const names = await cloud.get<string[]>('photos/acme/3');
    return names.length === 5 && !names.some(name => key.endsWith(name));
  });
});

flow('staff crop a photo, and the new picture replaces the old one', async ({ openSignedIn, cloud, picture }) => {
  const page = await openSignedIn('super@staff.test', { size: 'tablet' });
  await switchOrganisation(page, 'SELECT_ORG', 'acme');
  await openSensorPhotos(page, 'Rolling Mill', 'Finishing Stand', 'Main Drive', 'Main Drive Drive End');
  await removeButton(page, 'INSTALL').waitFor();
  await picture(page, 'photos-tablet');
  await tile(page, 'INSTALL').click();
  await expectText(page, 'Device Install View');
  await control(page, 'FEATURES/GALLERY/BTN_EDIT').click();
  const corner = page.getByTestId('CROPPER/SE');
  const { x, y } = (await corner.boundingBox())!;
  await page.mouse.move(x + 22, y + 22);
  await page.mouse.down();
  await page.mouse.move(x - 180, y - 100, { steps: 5 });
  await page.mouse.up();
  await picture(page, 'photos-cropper');
  await page.getByTestId('CROPPER/DONE').click();
  await expectText(page, 'Showing Edited Image');
  await picture(page, 'photos-preview');
  await control(page, PhotoIds.BTN_EDIT_CONFIRM).click();
  await expectText(page, 'Device photo successfully updated with the edited version.');
  await picture(page, 'photos-edited');
  await eventually('the old one gone', async () => (await cloud.requests('DELETE', 'device_photos_meta')).length === 1);
  await control(page, 'FEATURES/GALLERY/BTN_BACK').click();
  await removeButton(page, 'INSTALL').waitFor();
  await picture(page, 'photos-after-edit');
});
