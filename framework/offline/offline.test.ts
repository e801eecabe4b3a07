import { files } from '@/core/phone/files';
import { insertBatteryReplacementDevice, getLastInsertedBatteryReplacementDevice } from './batteryReplacements';
import { clearAllOfflineDataTables, deleteCompletedEntriesFromOfflineTables, readWaitingCaptures } from './cleanup';
import { getDevice, insertDevice } from './devices';
import { deleteLocation, getLocation, insertDeviceLocation } from './locations';
import { noteOrganisations } from './organisations';
import { getOrientation, insertDeviceOrientation } from './orientations';
import { currentPhotoPath, findPhotoFolder, getPhotoPath } from './photoFolder';
import { notePredecessors } from './photoNames';
import { updatePhotosStatus } from './photoUploads';
import { deletePhotos, getPhotos, insertDevicePhotos } from './photos';
import { signInAs } from '@/test/signInAs';

beforeAll(() => signInAs('ada'));
beforeEach(() =>
  noteOrganisations([{ slug: 'acme', suborgs: [{ slug: 'plant_1' }, { slug: 'plant_2' }] }, { slug: 'beta' }]),
);

const slug = 'acme';
const save = async (deviceId: number, ...types: string[]) => {
  await insertDevice(deviceId, `SN${deviceId}`, 'u1', slug, deviceId < 10 ? 'HIGH' : 'NORMAL');
  const photos = types.map(type => ({ type, path: `/x/SyncPhotos/${deviceId}-${type}` }));
  return insertDevicePhotos(deviceId, slug, photos);
};

afterEach(clearAllOfflineDataTables);

it('knows a sensor once, by its newest plant, its newest unit and its first priority', async () => {
  await insertDevice(7, 'unknown', '', 'acme', 'NORMAL');
  await insertDevicePhotos(7, 'plant_1', [{ type: 'install', path: '/x' }]);
  await insertDevice('7', 'SN7', 'u2', 'plant_1', 'HIGH');
  await insertDevice(7, 'unknown', '', 'plant_2', 'HIGH');
  const [sensor] = await getDevice(7, 'acme');
  expect(sensor).toMatchObject({ device_id: 7, slug: 'plant_2', serial_number: 'SN7', priority: 'NORMAL' });
  expect(await getPhotos({ deviceId: 7, slug: 'acme' })).toHaveLength(1);
});

it('keeps what was captured in one organisation apart from what the sensor is in the next', async () => {
  await insertDevice(7, 'SN7', 'u1', 'acme', 'NORMAL');
  await insertDevicePhotos(7, 'acme', [{ type: 'install', path: '/x' }]);
  for (const place of ['beta', 'beta_plant']) await insertDevice(7, 'SN8', 'u2', place, 'NORMAL');
  // Whatever uuid is told for it, an organisation is known by its name.
  await insertDevice(7, 'SN7', 'u3', 'acme', 'NORMAL');
  await insertDeviceOrientation(7, 'beta_plant', '2.1');
  expect(await getPhotos({})).toMatchObject([{ slug: 'acme', deviceSerialNumber: 'SN7' }]);
  expect(await getOrientation({})).toMatchObject([{ slug: 'beta_plant' }]);
});

it('neither moves nor shows what waits in one organisation when the sensor gets a photo in the next', async () => {
  await insertDevice(7, 'unknown', '', 'plant_1', 'HIGH');
  await insertDevicePhotos(7, 'plant_1', [{ type: 'name_plate', path: '/x' }]);
  expect(await getPhotos({ deviceId: 7, slug: 'beta' })).toEqual([]);
  // Its settings there don't tell the organisation's uuid, a set-up does.
  for (const uuid of ['', 'u2']) await insertDevice(7, 'unknown', uuid, 'beta', 'HIGH');
  await insertDevicePhotos(7, 'beta', [{ type: 'install', path: '/y' }]);
  const waiting = await getPhotos({});
  expect(waiting.map(({ slug, dbPhotoTypeWithKey }) => [slug, Object.keys(dbPhotoTypeWithKey)])).toEqual([
    ['plant_1', ['name_plate']],
    ['beta', ['install']],
  ]);
});

it('a photo taken after a start without network replaces the one that waits since the settings of the plant', async () => {
  noteOrganisations([{ slug: 'acme', org_uuid: 'u1', suborgs: [{ slug: 'plant_1' }] }]);
  await insertDevice(7, 'unknown', '', 'plant_1', 'HIGH');
  await insertDevicePhotos(7, 'plant_1', [{ type: 'install', path: '/old' }]);
  noteOrganisations([]);
  // The sensor itself tells the organisation.
  await insertDevice(7, 'SN7', 'u1', 'acme', 'NORMAL');
  await insertDevicePhotos(7, 'acme', [{ type: 'install', path: '/new' }]);
  expect((await getPhotos({})).map(({ dbPhotoTypeWithURI }) => dbPhotoTypeWithURI)).toEqual([
    { install: 'file:///new' },
  ]);
});

it('also replaces one that waits since an earlier version, which did not note the organisation', async () => {
  noteOrganisations([]);
  await insertDevice(7, 'unknown', '', 'plant_1', 'HIGH');
  await insertDevicePhotos(7, 'plant_1', [{ type: 'install', path: '/old' }]);
  await insertDevice(7, 'SN7', 'u1', 'acme', 'NORMAL');
  await insertDevicePhotos(7, 'acme', [{ type: 'install', path: '/new' }]);
  expect((await getPhotos({})).map(({ dbPhotoTypeWithURI }) => dbPhotoTypeWithURI)).toEqual([
    { install: 'file:///new' },
  ]);
});

it('says so when a capture has no sensor to belong to', async () => {
  await expect(insertDeviceLocation(7, slug, '1', '2')).rejects.toThrow('No sensor');
  await expect(insertDevicePhotos(7, slug, [{ type: 'install', path: '/a.jpg' }])).rejects.toThrow('No sensor');
});

it('stores the photos of a visit together or not at all, so that a full phone doubles none at the next try', async () => {
  await insertDevice(7, 'SN7', 'u1', slug, 'NORMAL');
  const unfit = { type: 'name_plate', path: null as never };
  await expect(insertDevicePhotos(7, slug, [{ type: 'install', path: '/a.jpg' }, unfit])).rejects.toThrow('NOT NULL');
  expect(await getPhotos({})).toEqual([]);
});

it('keeps a capture that replaced another one while that was being sent', async () => {
  const [sent] = await save(7, 'install');
  await insertDeviceLocation(7, slug, '1', '2');
  const [location] = await getLocation({});
  await notePredecessors(sent!, ['try.jpeg', 'old.jpeg']);

  await save(7, 'install');
  await insertDeviceLocation(7, slug, '3', '4');
  await updatePhotosStatus([sent!], 'COMPLETED');
  await deleteLocation(location!.locationKey);
  expect(await getPhotos({ deviceId: 7 })).toMatchObject([
    { dbPhotoTypeWithStatus: { install: 'INIT' }, dbPhotoTypeWithPredecessors: { install: ['try.jpeg', 'old.jpeg'] } },
  ]);
  // A newer photo has taken this one's place before it was sent.
  expect(await notePredecessors(sent!, ['late.jpeg'])).toBe(false);
  expect(await getLocation({})).toMatchObject([{ location: { lat: 3, long: 4 } }]);
});

describe('the photos to send', () => {
  beforeEach(async () => {
    const [failing] = await save(11, 'install', 'name_plate');
    for (let tries = 0; tries < 3; tries += 1) await updatePhotosStatus([failing!], 'BLOB_UPLOAD_FAILURE');
    await save(1, 'overall_machine');
    await save(12, 'install');
    await save(13, 'install');
  });

  it.each([
    ['by priority', { priority: 'HIGH' as const }, { 1: ['overall_machine'] }],
    ['by tries', { failureRetryCountCondition: '<3', deviceId: 11 }, { 11: ['name_plate'] }],
    ['by status', { status: ['BLOB_UPLOAD_FAILURE' as const] }, { 11: ['install'] }],
    ['of no status', { status: [] }, {}],
    ['of a sensor that nobody knows', { deviceId: undefined, slug }, {}],
    ['of some sensors', { priority: 'NORMAL' as const, limit: 2 }, { 11: ['install', 'name_plate'], 12: ['install'] }],
  ])('are found %s', async (_, query, expected) => {
    const found = await getPhotos(query);
    expect(Object.fromEntries(found.map(sensor => [sensor.deviceId, Object.keys(sensor.dbPhotoTypeWithURI)]))).toEqual(
      expected,
    );
  });

  it('are not found by a condition that holds more than an operator and a number', async () => {
    await expect(getPhotos({ failureRetryCountCondition: '<3 OR 1=1' })).rejects.toThrow('Not a condition');
  });
});

it('deletes a photo with its file, and the sensor only when nothing else waits', async () => {
  const path = await getPhotoPath(slug, 7, 'install.jpg');
  const other = await getPhotoPath(slug, 8, 'install.jpg');
  await insertDevice(7, 'SN7', 'u1', slug, 'NORMAL');
  await Promise.all([path, other].map(name => files.writeText(name, 'picture')));
  await insertDevicePhotos(7, slug, [{ type: 'install', path }]);
  await insertDeviceOrientation(7, slug, '2.1');
  await deletePhotos(7, slug, 'install');
  expect([await files.exists(path), await files.exists(other)]).toEqual([false, true]);
  expect(await getOrientation({})).toMatchObject([{ deviceId: 7, orientationId: '2.1' }]);
});

it('forgets a sensor only when all of it has arrived', async () => {
  const keys = (await Promise.all([1, 2, 3].map(deviceId => save(deviceId, 'install')))).flat();
  for (const deviceId of [1, 2, 3]) await insertDeviceLocation(deviceId, slug, '1', '2', 'COMPLETED');
  await insertDeviceOrientation(2, slug, '2.1');
  await updatePhotosStatus(keys.slice(0, 2), 'COMPLETED');
  await deleteCompletedEntriesFromOfflineTables();
  const known = await Promise.all([1, 2, 3].map(deviceId => getDevice(deviceId, slug)));
  expect(known.map(rows => rows.length)).toEqual([0, 1, 1]);
  expect((await getPhotos({})).map(({ deviceId }) => deviceId)).toEqual([3]);
  expect(await getOrientation({ priority: 'HIGH', limit: 1 })).toMatchObject([{ deviceId: 2 }]);
});

it('leaves a photo that has arrived alone when the next one is taken', async () => {
  const [arrived] = await save(7, 'additional_photo_0');
  await notePredecessors(arrived!, ['arrived.jpeg']);
  await updatePhotosStatus([arrived!], 'COMPLETED');
  await insertDevicePhotos(7, slug, [{ type: 'additional_photo_0', path: '/x', replaces: ['old.jpeg'] }]);
  expect(await getPhotos({ deviceId: 7 })).toMatchObject([
    { dbPhotoTypeWithPredecessors: { additional_photo_0: ['old.jpeg'] } },
  ]);
});

it('finds a photo where the phone keeps its files now', async () => {
  const before = '/var/Application/OLD/Library/SyncPhotos/acme/device_7/install.jpg';
  expect(currentPhotoPath(await findPhotoFolder(), before)).toBe(await getPhotoPath('acme', 7, 'install.jpg'));
});

it('marks the newest replaced battery first and forgets everything at a log-out', async () => {
  for (const deviceId of [7, 8, 7]) await insertBatteryReplacementDevice(deviceId, slug);
  const newest = await getLastInsertedBatteryReplacementDevice();
  expect(newest?.device_id).toBe(8);
  expect(await getLastInsertedBatteryReplacementDevice([newest!.device_pk_id])).toMatchObject({ device_id: 7 });
  await save(7, 'install');
  await clearAllOfflineDataTables();
  expect(await readWaitingCaptures()).toMatchObject({ hasPhotos: false, hasOthers: false });
});
