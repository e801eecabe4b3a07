import { keyCapturesOwner } from '@/core/config/storageKeys';
import { files } from '@/core/phone/files';
import { keyValue } from '@/core/phone/keyValue';
import * as sql from '@/core/phone/sql';

const releasedFile = 'veltrane_sync_photos_location.db';
const folder = `${files.folders.documents}SyncPhotos`;

/** As phones hold them. Never change a line: a column that is added to the app's tables is missing here, as it is there. */
const firstTables = [
  `CREATE TABLE devices (device_pk_id INTEGER PRIMARY KEY AUTOINCREMENT NOT NULL, device_id INTEGER NOT NULL,
     serial_number TEXT NOT NULL, org_uuid TEXT NOT NULL, slug TEXT NOT NULL, priority TEXT NOT NULL,
     UNIQUE (device_id, slug))`,
  `CREATE TABLE device_orientations (device_orientation_pk_id INTEGER PRIMARY KEY AUTOINCREMENT NOT NULL,
     device_pk_id INTEGER REFERENCES devices (device_pk_id) ON DELETE CASCADE, orientation_id TINYTEXT NOT NULL,
     status TINYTEXT, UNIQUE (device_pk_id))`,
  `CREATE TABLE device_photos (device_photos_pk_id INTEGER PRIMARY KEY AUTOINCREMENT NOT NULL,
     device_pk_id INTEGER REFERENCES devices (device_pk_id) ON DELETE CASCADE, type TINYTEXT NOT NULL,
     path TEXT NOT NULL, status TINYTEXT, failure_retry_count INTEGER, UNIQUE (device_pk_id, type))`,
  `CREATE TABLE device_location (device_location_pk_id INTEGER PRIMARY KEY AUTOINCREMENT NOT NULL,
     device_pk_id INTEGER REFERENCES devices (device_pk_id) ON DELETE CASCADE, latitude TEXT NOT NULL,
     longitude TEXT NOT NULL, status INTEGER, UNIQUE (device_pk_id))`,
  `CREATE TABLE device_battery_replacement (device_pk_id INTEGER PRIMARY KEY AUTOINCREMENT NOT NULL,
     device_id INTEGER NOT NULL, slug TEXT NOT NULL, UNIQUE (device_id, slug))`,
];
const laterTables = [
  `CREATE TABLE photo_upload_attempts (device_photos_pk_id INTEGER NOT NULL
     REFERENCES device_photos (device_photos_pk_id) ON DELETE CASCADE, cloud_name TEXT NOT NULL)`,
  `CREATE TABLE taken_photos (device_id INTEGER NOT NULL, slug TEXT NOT NULL, photos TEXT NOT NULL,
     UNIQUE (device_id, slug))`,
];

const capturesOfAda = [
  "INSERT INTO devices VALUES (4, 7, 'SN7', 'u1', 'acme', 'NORMAL')",
  `INSERT INTO device_photos VALUES (9, 4, 'install', '/old/SyncPhotos/acme/device_7/install.jpg', 'INIT', 1)`,
  "INSERT INTO device_orientations VALUES (5, 4, '2.1', 'INIT')",
  "INSERT INTO device_location VALUES (6, 4, '1', '2', '')",
  "INSERT INTO device_battery_replacement VALUES (3, 8, 'acme')",
];

const leaveOnPhone = async (tables: readonly string[], more: readonly string[] = []) => {
  const database = await sql.openDatabase(releasedFile);
  for (const statement of [...tables, ...capturesOfAda, ...more]) await database.run(statement);
  await database.close();
  await files.writeText(`${folder}/acme/device_7/install.jpg`, 'of ada');
};

/** The app anew, on a phone that has kept everything. */
const start = async (account?: string) => {
  jest.resetModules();
  jest.doMock('@/core/phone/sql', () => sql);
  jest.doMock('@/core/phone/files', () => ({ files }));
  jest.doMock('@/core/phone/keyValue', () => ({ keyValue }));
  const app = {
    ...(await import('./batteryReplacements')),
    ...(await import('./cleanup')),
    ...(await import('./devices')),
    ...(await import('./locations')),
    ...(await import('./organisations')),
    ...(await import('./orientations')),
    ...(await import('./otherAccounts')),
    ...(await import('./photoFolder')),
    ...(await import('./photoNames')),
    ...(await import('./photos')),
    ...(await import('./photoUploads')),
    ...(await import('./places')),
    ...(await import('./takenPhotos')),
    ...(await import('@/test/signInAs')),
  };
  if (account) app.signInAs(account);
  return app;
};
type App = Awaited<ReturnType<typeof start>>;

const pictures = async (app: App) => {
  const sensors = await app.getPhotos({});
  const uris = sensors.flatMap(({ dbPhotoTypeWithURI }) => Object.values(dbPhotoTypeWithURI));
  return Promise.all(uris.map(uri => files.readText(uri!.replace('file://', ''))));
};

const takePhoto = async (app: App, text: string) => {
  await app.insertDevice(7, 'SN7', 'u1', 'acme', 'NORMAL');
  const path = await app.getPhotoPath('acme', 7, 'install.jpg');
  await files.writeText(path, text);
  return app.insertDevicePhotos(7, 'acme', [{ type: 'install', path }]);
};

afterEach(async () => {
  jest.restoreAllMocks();
  // The session is written behind the scenes.
  await new Promise(resolve => setImmediate(resolve));
  await keyValue.multiRemove(await keyValue.getAllKeys());
  for (const name of await files.list(files.folders.documents)) await files.remove(files.folders.documents + name);
  await sql.removeDatabase(releasedFile);
});

it.each([
  ['the first tables', firstTables],
  ['all tables', [...firstTables, ...laterTables]],
])('a phone that was updated with %s keeps what it holds, and takes more', async (_, tables) => {
  await leaveOnPhone(tables);
  const app = await start('ada');
  expect(await pictures(app)).toEqual(['of ada']);
  expect(await app.getOrientation({})).toMatchObject([{ orientationId: '2.1' }]);
  expect(await app.getLocation({})).toMatchObject([{ location: { lat: 1, long: 2 } }]);
  expect(await app.getLastInsertedBatteryReplacementDevice()).toMatchObject({ device_id: 8 });

  const [key] = await takePhoto(app, 'new');
  await app.insertDeviceOrientation(7, 'acme', '4.1');
  await app.insertDeviceLocation(7, 'acme', '3', '4');
  await app.insertBatteryReplacementDevice(9, 'acme');
  await app.noteTakenPhotos(7, 'acme', []);
  await app.notePredecessors(key!, ['old.jpeg']);
  await app.updatePhotosStatus([key!], 'UNKNOWN_FAILURE');
  expect(await app.getPhotos({})).toMatchObject([{ dbPhotoTypeWithPredecessors: { install: ['old.jpeg'] } }]);
  await app.clearAllOfflineDataTables();
  expect(await app.readWaitingCaptures()).toMatchObject({ hasPhotos: false, hasOthers: false });
});

it('a sensor that was kept twice, under the names of its organisation and of its plant, is one as soon as all of it has gone', async () => {
  await leaveOnPhone(firstTables, [
    "INSERT INTO devices VALUES (5, 7, 'SN7', 'u1', 'plant_1', 'HIGH')",
    "INSERT INTO device_photos VALUES (10, 5, 'install', '/old/SyncPhotos/plant_1/device_7/install.jpg', 'INIT', 0)",
  ]);
  const app = await start('ada');
  app.noteOrganisations([{ slug: 'acme', suborgs: [{ slug: 'plant_1' }] }]);
  expect((await app.getPhotos({})).map(({ slug }) => slug)).toEqual(['acme', 'plant_1']);
  await app.updatePhotosStatus([10], 'COMPLETED');
  await app.deleteCompletedEntriesFromOfflineTables();
  await app.insertDevice(7, 'SN7', 'u1', 'acme', 'HIGH');
  expect(await app.getDevice(7, 'plant_1')).toMatchObject([{ slug: 'acme' }]);
});

describe('captures that all accounts once shared', () => {
  beforeEach(() => leaveOnPhone(firstTables));

  it('stay with whom they belong to, whoever comes first after the update', async () => {
    await keyValue.setItem(keyCapturesOwner, 'ada');
    const app = await start('bob');
    expect([await app.doOthersWait(), await pictures(app)]).toEqual([true, []]);
    await takePhoto(app, 'of bob');
    await app.clearAllOfflineDataTables();
    expect(await pictures(await start('ada'))).toEqual(['of ada']);
  });

  it('belong to whoever was in when the app was updated, also if his session has ended since', async () => {
    (await start()).signInAs('ada');
    await new Promise(resolve => setImmediate(resolve));
    await (await start()).keepFirstOwner();
    const app = await start('bob');
    expect([await app.doOthersWait(), await pictures(app)]).toEqual([true, []]);
  });

  it('belong to the first who signs in if nobody was noted, also on a full phone', async () => {
    const write = jest.spyOn(keyValue, 'setItem').mockRejectedValue(new Error('database or disk is full'));
    expect(await pictures(await start('ada'))).toEqual(['of ada']);
    write.mockRestore();
    expect(await pictures(await start('ada'))).toEqual(['of ada']);
    expect(await pictures(await start('bob'))).toEqual([]);
  });
});

it('two accounts that capture the same sensor neither see nor delete nor replace what the other one has', async () => {
  const app = await start('ada');
  await takePhoto(app, 'of ada');
  app.signInAs('bob@plant.test/../x');
  await takePhoto(app, 'of bob');
  expect([await pictures(app), await app.doOthersWait()]).toEqual([['of bob'], true]);
  await app.clearAllOfflineDataTables();
  app.signInAs('ada');
  expect([await pictures(app), await app.doOthersWait()]).toEqual([['of ada'], false]);
  const [sensor] = await app.getPhotos({});
  await app.updatePhotosStatus([sensor!.dbPhotoTypeWithKey.install!], 'COMPLETED');
  app.signInAs('bob@plant.test/../x');
  expect(await app.doOthersWait()).toBe(false);
});

it('nothing is read or kept before anybody has signed in', async () => {
  const app = await start();
  await expect(app.getPhotos({})).rejects.toThrow('Nobody has signed in');
  await expect(app.insertBatteryReplacementDevice(7, 'acme')).rejects.toThrow('Nobody has signed in');
  expect(await keyValue.getAllKeys()).toEqual([]);
});
