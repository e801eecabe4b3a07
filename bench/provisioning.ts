// What the app itself adds to setting up a sensor, from the ready link to the success; cloud and sensor answer at once.
import type { Browser, Page } from 'playwright-core';
import { assetCard } from '@/e2e/harness/assets';
import { makeCloud, type Cloud } from '@/e2e/harness/cloud';
import { exposeStore, type StorePage } from '@/e2e/harness/store';
import { signIn } from '@/e2e/harness/signIn';
import { workBetweenMarks } from './inBrowser/mainThread';
import { withApp } from './inBrowser/withApp';

interface Record {
  prevWriteWrapperData?: object;
  readWrapperData?: object;
}
interface State {
  framework: {
    bleFramework: {
      readWriteWrapper: Record;
      scanningHandler: { scannedDeviceList: object[] };
      rwHandler: { state: number };
    };
  };
  features: { devices: { provisioning: { provisionMasterController: { status: string } } } };
}

const steps = [
  'asking the sensor who it is',
  'reading its answer',
  'cloud: registration, device, one-time code, orientation',
  'handing the code over',
  'telling cloud and installer',
];

const connect = async (page: Page, cloud: Cloud) => {
  await cloud.post('sensors/new-cellular/button');
  await exposeStore(page);
  await page.evaluate(async () => {
    const { appStore } = window as unknown as StorePage;
    const framework = () => (appStore.getState() as State).framework.bleFramework;
    const until = async (isTrue: () => boolean) => {
      while (!isTrue()) await new Promise(resolve => setTimeout(resolve, 50));
    };
    appStore.dispatch({ type: 'START_BLE_FRAMEWORK_WRAPPER' });
    await until(() => framework().scanningHandler.scannedDeviceList.length === 1);
    const [device] = framework().scanningHandler.scannedDeviceList;
    appStore.dispatch({ type: 'CONNECT_BLE_DEVICE', device } as never);
    await until(() => framework().rwHandler.state === 2);
  });
};

/** Marks where a step begins: a request to the sensor, its answer, the end. */
const setUp = (page: Page, device: object) =>
  page.evaluate(async chosen => {
    const { appStore } = window as unknown as StorePage & { appStore: { subscribe: (run: () => void) => void } };
    const state = () => appStore.getState() as State;
    const record = () => state().framework.bleFramework.readWriteWrapper;
    const status = () => state().features.devices.provisioning.provisionMasterController.status;
    const mark = () => console.timeStamp('bench');
    let { prevWriteWrapperData: request, readWrapperData: reply } = record();
    const done = new Promise<void>((resolve, reject) => {
      appStore.subscribe(() => {
        const now = record();
        if (now.prevWriteWrapperData !== request && now.prevWriteWrapperData) mark();
        if (now.readWrapperData !== reply && now.readWrapperData) mark();
        ({ prevWriteWrapperData: request, readWrapperData: reply } = now);
        if (status() === 'FAILURE') reject(new Error('The set-up failed'));
        if (status() === 'SUCCESS') resolve();
      });
    });
    mark();
    const locationPromise = Promise.resolve({ coords: { latitude: 52, longitude: 5 } });
    appStore.dispatch({ type: 'DEVICE/PROVISIONING/MASTER_CONTROLLER/START', ...chosen, locationPromise } as never);
    await done;
    mark();
  }, device);

const measure = async (page: Page, cloudUrl: string, browser: Browser) => {
  const cloud = makeCloud(cloudUrl);
  await signIn(page, 'installer@acme.test');
  await assetCard(page, 'Spare Sensor 30').waitFor();
  await connect(page, cloud);
  const device = await page.evaluate(() => {
    const { appStore } = window as unknown as StorePage;
    const { assetList } = (appStore.getState() as { features: { devices: { assetList: object } } }).features.devices;
    const found = JSON.stringify(assetList).match(
      /\{"id":30,"name":"Spare Sensor 30".*?"device_profile_uuid":"[^"]*"/,
    )?.[0];
    return JSON.parse(`${found}}`) as { id: number; device_type_uuid: string; device_profile_uuid: string };
  });
  const start = {
    slug: 'acme',
    provisionLinkType: 1,
    deviceTypeFromDevice: 'VevurUduzu',
    orientationId: '1.1',
    photosData: { overall_machine: {}, install: {}, name_plate: {}, additional_photo: [] },
    softDeviceId: device.id,
    profileUUID: device.device_profile_uuid,
    deviceTypeUUIDFromSoftDeviceInfo: device.device_type_uuid,
  };
  const times = await workBetweenMarks(browser, page, () => setUp(page, start));
  times.forEach((ms, place) => console.log(`${ms.toFixed(0).padStart(5)} ms  ${steps[place] ?? 'more'}`));
  console.log(
    `${times
      .reduce((sum, ms) => sum + ms, 0)
      .toFixed(0)
      .padStart(5)} ms  in all (goal: 500)`,
  );
};

void withApp({}, measure);
