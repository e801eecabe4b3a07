// The photos in a sensor's settings, as flows use them.
import type { Page } from 'playwright-core';
import { DevicePhotosTestIDs as Ids } from '@/features/device/photos/testIds';
import { drawMachine } from '@/local-cloud/pictures/drawing';
import type { Cloud } from './cloud';
import { control, expectText, shown } from './page';

export { DevicePhotosTestIDs as PhotoIds } from '@/features/device/photos/testIds';

export const tile = (page: Page, place: string) => control(page, `${Ids.TILE}/${place}`);
export const removeButton = (page: Page, place: string) => control(page, `${Ids.BTN_REMOVE}/${place}`);

/** Chooses a picture in the dialog that is open. */
export const choosePicture = async (page: Page, seed: number, from: 'LIBRARY' | 'CAMERA' = 'LIBRARY') => {
  const chooser = page.waitForEvent('filechooser');
  await control(page, Ids[`BTN_${from}`]).click();
  await (await chooser).setFiles({ name: 'photo.png', mimeType: 'image/png', buffer: drawMachine(seed) });
};

export const openPhotos = async (page: Page) => {
  await control(page, 'FEATURES/DEVICE/DEVICE_DETAILS/TAB/DEVICESETTINGS').click();
  await shown(page, 'Device Photos').click();
  await expectText(page, 'Overall Machine View');
};

interface StoredFile {
  key: string;
  type: string;
  size: number;
}

/** What arrived for a sensor since the start of the flow. */
export const uploadedPhotos = async (cloud: Cloud, deviceId: number) => {
  const files = await cloud.get<StoredFile[]>('files');
  return files.filter(({ key, type }) => key.startsWith(`device_photos/${deviceId}/`) && type === 'image/jpeg');
};
