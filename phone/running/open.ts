// A phone with the app on it, and a local cloud of its own.
import { readFileSync } from 'node:fs';
// @ts-expect-error It is plain JavaScript, read by build tools.
import { expo } from '@/app.config';
import { makeCloud } from '@/e2e/harness/cloud';
import { localSettings } from '@/core/config/localSettings';
import type { Settings } from '@/core/config/settingsTypes';
import { startLocalCloud } from '@/scripts/lib/localCloud';
import { needPhoneBundle } from '@/scripts/lib/phoneBundles';
import { makeCommands, type RunLine } from '../commands';
import { createDevice, type Device } from '../device';
import { newPhone, readScreen, usualScreens } from '../facts';
import type { Manifest, System } from '../types';

export interface PhoneOptions {
  /** 412x915@2.625 */
  screen?: string;
  /** Shows the app's log and its requests. */
  isTalkative?: boolean;
  /** Of the local cloud; any free one unless said otherwise. */
  port?: number;
}
export interface OpenPhone {
  device: Device;
  run: RunLine;
  leave: () => Promise<void>;
}

/** The port of the cloud in the settings that are compiled into the app. */
const builtInPort = () => {
  const { HOST_URL = localSettings().HOST_URL } = JSON.parse(readFileSync('.env.json', 'utf8')) as Partial<Settings>;
  const { hostname, port } = new URL(HOST_URL);
  if (hostname !== '127.0.0.1')
    throw new Error(`.env.json names a deployment (${hostname}). Move it away: this phone meets a local cloud only.`);
  return Number(port);
};
const manifest: Manifest = expo;

export const openPhone = async (
  system: System,
  print: (line: string) => void,
  { screen = usualScreens[system], isTalkative = false, port = 0 }: PhoneOptions = {},
): Promise<OpenPhone> => {
  const bundle = await needPhoneBundle(system);
  const cloud = await startLocalCloud(port);
  // Each phone has a cloud of its own, at another port.
  const code = readFileSync(bundle.code, 'utf8').replace(new RegExp(`\\b${builtInPort()}\\b`, 'g'), String(cloud.port));
  const phone = newPhone(system, readScreen(screen), manifest);
  const device = await createDevice({ phone, code, map: bundle.map, cloudPort: cloud.port, print, isTalkative });
  await device.start();
  return {
    device,
    run: makeCommands({ device, cloud: makeCloud(cloud.url), bundle }),
    leave: async () => {
      await device.leave();
      await cloud.stop();
    },
  };
};
