// What Bluetooth costs the app: fifty sensors in range, one long message, a megabyte of firmware.
import type { Page } from 'playwright-core';
import { makeCloud, type Cloud } from '@/e2e/harness/cloud';
import { exposeStore, type StorePage } from '@/e2e/harness/store';
import { getFormedReadData } from '@/framework/ble/packets/readData';
import { getFormedWriteData } from '@/framework/ble/packets/writeData';
import { withApp } from './inBrowser/withApp';
import { scriptMs } from './inBrowser/scriptMs';
import { median } from './lib/median';

const longMessage = () => {
  const payload = new TextEncoder().encode(JSON.stringify({ text: 'x'.repeat(65_535 - 11) }));
  const times = Array.from({ length: 50 }, () => {
    const start = performance.now();
    const request = { swModuleType: 'Prov', packetType: 'CMD', deviceType: 'VevurUduzu', mcuType: 'M-MCU' } as const;
    const { data } = getFormedWriteData({ ...request, payload });
    if (!getFormedReadData(data).jsonData) throw new Error('The message was not joined');
    return performance.now() - start;
  });
  console.log(`${payload.length} bytes are cut and joined in ${median(times).toFixed(2)} ms (goal: 5)`);
};

const listUpdates = (page: Page) =>
  page.evaluate(() => {
    const { appStore } = window as unknown as StorePage & { updates: number };
    const list = () =>
      (appStore.getState() as { framework: { bleFramework: { scanningHandler: { scannedDeviceList: object } } } })
        .framework.bleFramework.scanningHandler.scannedDeviceList;
    let last = list();
    let count = 0;
    (appStore as unknown as { subscribe: (run: () => void) => void }).subscribe(() => {
      if (list() !== last) count += 1;
      last = list();
      Object.assign(window, { listUpdates: count });
    });
  });

const seconds = 10;

const manySensors = async (page: Page, cloud: Cloud) => {
  for (let place = 0; place < 50; place += 1) {
    const id = `bench-${place}`;
    await cloud.post('sensors', { id, serial_no: `B${place}`, advertiseEveryMs: 100 });
    await cloud.post(`sensors/${id}/button`);
  }
  await page.waitForTimeout(4000);
  await exposeStore(page);
  await listUpdates(page);
  const script = await scriptMs(page, () => page.waitForTimeout(seconds * 1000));
  const updates = await page.evaluate(() => (window as unknown as { listUpdates: number }).listUpdates);
  const share = script / (seconds * 10);
  console.log(
    `50 sensors in range: ${(updates / seconds).toFixed(1)} updates a second (goal: 1), ${share.toFixed(1)} % of a core (goal: 5)`,
  );
  for (let place = 0; place < 50; place += 1) await cloud.delete(`sensors/bench-${place}`);
};

const firmware = async (page: Page, cloud: Cloud) => {
  await cloud.post('sensors/new-cellular/button');
  await page.getByText('RW Ready').waitFor({ timeout: 60_000 });
  const blocks = Math.ceil((1024 * 1024) / 6238);
  const script = await scriptMs(page, () =>
    page.evaluate(async count => {
      const { appStore } = window as unknown as StorePage;
      const state = () =>
        (appStore.getState() as { framework: { bleFramework: { readWriteWrapper: Record<string, unknown> } } })
          .framework.bleFramework.readWriteWrapper;
      const block = new Uint8Array(6238).fill(7);
      for (let sent = 0; sent < count; sent += 1) {
        const request = { dataType: 'byte_array', data: block, swModuleType: 'ModemOTA', packetType: 'CMD' };
        const options = { mcuType: 'M-MCU', readTimeout: 10_000, retryCount: 0, writeDelay: 0, _sentBefore: 0 };
        appStore.dispatch({ type: 'DATA_FORM_AND_WRITE', ...request, ...options } as never);
        while (!state().readWrapperData) {
          if (state().readWrapperError) throw new Error('The sensor refused a block');
          await new Promise(resolve => setTimeout(resolve, 5));
        }
      }
    }, blocks),
  );
  console.log(`1 MB to a sensor: ${script.toFixed(0)} ms of script (goal: 1000)`);
};

longMessage();
void withApp({ place: 'bluetooth-test' }, async (page, cloudUrl) => {
  const cloud = makeCloud(cloudUrl);
  await page.getByText('BLE State: PoweredOn').waitFor();
  await manySensors(page, cloud);
  await page.waitForTimeout(6000);
  await firmware(page, cloud);
});
