// Whatever fails on the way: in the end the cloud holds each capture once.
import { addFault } from '@/local-cloud/core/faults';
import { isJustReplaced } from '@/local-cloud/data/batteries';
import {
  deviceId,
  slug,
  sensor,
  eventually,
  app,
  photosRun,
  comeOnline,
  hasSentOthers,
  savePhotos,
  photosInCloud,
  isInstall,
  orientationInCloud,
  everyCapture,
} from '@/test/waitingCaptures';

const page = '<!DOCTYPE html><html><body>Please log in to this network</body></html>';

const failures = [
  ['status 500', { status: 500 }],
  ['no answer', { delayMs: 800, drop: true }],
  ['a cut connection', { drop: true }],
  ['the page of a guest network', { status: 200, body: page }],
  ['the page of a proxy that forbids', { status: 403, body: page }],
] as const;

describe.each(failures)('%s', (_, failure) => {
  it.each([
    ['the list of photos', 'GET', 'device_photos_meta', 4],
    ['the announcement of new ones', 'POST', 'device_photos_meta', 1],
    ['one file', 'PUT', 'additional_photo', 1],
    ['the removal of an old one', 'DELETE', 'device_photos_meta', 1],
  ])('at %s loses no photo and doubles none', async (_step, method, path, times) => {
    const untouched = photosInCloud().shown.filter(name => name.includes('-3-additional') || name.includes('overall'));
    await savePhotos();
    addFault({ method, path, times, ...failure });
    await comeOnline();
    await eventually(async () => !(await app.readWaitingCaptures()).hasPhotos && !photosRun());
    expect(photosInCloud().captures).toEqual(everyCapture);
    expect(photosInCloud().shown).toEqual(expect.arrayContaining(untouched));
    expect(photosInCloud().shown.filter(isInstall)).toHaveLength(1);
  });

  it.each([
    ['GET', `devices/${deviceId}$`],
    ['GET', 'device_profiles'],
    ['PUT', 'device_profiles'],
  ])('at an orientation (%s %s) loses nothing', async (method, path) => {
    await app.insertDevice(deviceId, 'SN100003', 'uuid', slug, 'NORMAL');
    await app.insertDeviceOrientation(deviceId, slug, '4.2');
    addFault({ method, path, times: 4, ...failure });
    await comeOnline();
    await eventually(hasSentOthers);
    expect(orientationInCloud()).toBe('4.1');
  });

  it('at a position loses nothing', async () => {
    await app.insertDevice(deviceId, 'SN100003', 'uuid', slug, 'NORMAL');
    await app.insertDeviceLocation(deviceId, slug, '37.2628', '-121.9577');
    addFault({ method: 'PUT', path: `devices/${deviceId}$`, times: 1, ...failure });
    await comeOnline();
    await eventually(hasSentOthers);
    expect(sensor().location).toEqual({ lat: 37.2628, long: -121.9577 });
  });

  it.each([
    ['GET', 'battery_status'],
    ['PATCH', 'derived_datapoints'],
  ])('at a replaced battery (%s %s) loses nothing', async (method, path) => {
    await app.insertBatteryReplacementDevice(deviceId, slug);
    addFault({ method, path, times: 4, ...failure });
    await comeOnline();
    await eventually(hasSentOthers);
    expect(isJustReplaced(sensor())).toBe(true);
  });
});
