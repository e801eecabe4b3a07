// What an installer does beside a machine before a sensor is looked for.
import type { Page } from 'playwright-core';
import { control, expectText } from './page';
import { choosePicture } from './photos';

const orientation = 'FEATURES/DEVICE/ADD_DEVICE/DEVICE_ORIENTATION';
const asked = [/^Capture Overall machine/, /^Capture close up/, /^Capture machine nameplate/];

type TakePicture = (page: Page, name: string) => Promise<void>;

/** Turns the sensor twice and confirms that orientation. */
export const chooseOrientation = async (page: Page, picture?: TakePicture) => {
  await expectText(page, 'Select Orientation');
  await control(page, `${orientation}/ORIENTATION_VIEWER/ROTATE_UP`).click();
  await control(page, `${orientation}/ORIENTATION_VIEWER/ROTATE_RIGHT`).click();
  await expectText(page, 'Orientation 6: Y=Axial, Z=Horizontal, X=Vertical');
  await picture?.(page, 'provisioning-orientation');
  await control(page, `${orientation}/BTN_NEXT`).click();
};

/** Three photos and an orientation. */
export const captureSensor = async (page: Page, picture?: TakePicture) => {
  for (const [seed, text] of asked.entries()) {
    await expectText(page, text);
    await choosePicture(page, seed);
  }
  await chooseOrientation(page, picture);
};
