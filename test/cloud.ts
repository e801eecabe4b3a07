// A fresh local cloud for one test file, with the app's settings pointing at it.
import { localSettings } from '@/core/config/localSettings';
import { startCloud, type Cloud } from '@/local-cloud/core/server';
import { routes, sockets } from '@/local-cloud/features';
import { identify } from '@/local-cloud/identify';

/** Import what reads settings only after this: they are taken in when the first module loads. */
export const startCloudForApp = async (): Promise<Cloud> => {
  const cloud = await startCloud({ port: 0, routes, sockets, identify, latencyMs: [0, 0] });
  globalThis.__SETTINGS__ = localSettings(cloud.port);
  return cloud;
};
