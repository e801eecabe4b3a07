// Whatever fails on the way: in the end the cloud holds each capture once, or the phone still does and says so.
import { applyMiddleware, legacy_createStore as createStore, type Store } from 'redux';
import createSagaMiddleware, { type Task } from 'redux-saga';
import { files } from '@/core/phone/files';
import type { StoreAction } from '@/core/reducer';
import type { PhotosData } from '@/features/device/photos/public';
import { assetsOf } from '@/local-cloud/assets/data';
import { addFault, clearFaults } from '@/local-cloud/core/faults';
import { storedFiles } from '@/local-cloud/core/files';
import { forgetRequests, loggedRequests } from '@/local-cloud/core/requestLog';
import type { Cloud } from '@/local-cloud/core/server';
import { resetWorld } from '@/local-cloud/core/world';
import { organisationBySlug } from '@/local-cloud/assets/sampleGroups';
import { isJustReplaced } from '@/local-cloud/data/batteries';
import { shownPhotos } from '@/local-cloud/photos/data';
import { profileOf } from '@/local-cloud/plant/profiles';
import { startCloudForApp } from '@/test/cloud';

let mockIsOnline = true;
jest.mock('@/core/phone/reachability', () => ({
  listenToReachability: (listener: (facts: object) => void) => {
    listener({ isConnected: true, isInternetReachable: mockIsOnline });
    return () => undefined;
  },
}));

/** Without room everything can be read, nothing written. */
let mockHasRoom = async () => true;
jest.mock('@/core/phone/sql', () => {
  const sql = jest.requireActual<typeof import('@/core/phone/sql')>('@/core/phone/sql');
  const ifRoom = <Work extends (...args: never[]) => Promise<unknown>>(work: Work) =>
    (async (...args) => {
      if (await mockHasRoom()) return work(...args);
      throw new Error('database or disk is full');
    }) as Work;
  const openDatabase = async (name: string) => {
    const database = await sql.openDatabase(name);
    return { ...database, run: ifRoom(database.run), transaction: ifRoom(database.transaction) };
  };
  return { ...sql, openDatabase };
});

/** Time limits must not end what a busy machine answers late: they stay ten times longer than the pauses below. */
jest.mock('@/core/api/timeLimit', () => {
  const real = jest.requireActual<typeof import('@/core/api/timeLimit')>('@/core/api/timeLimit');
  const withTimeLimit: typeof real.withTimeLimit = (call, timeoutMs = real.generalTimeoutMs) =>
    real.withTimeLimit(call, timeoutMs * 10);
  return { ...real, withTimeLimit };
});

const deviceId = 3;
const slug = 'acme';
const sensor = () => assetsOf(slug).devices.get(deviceId)!;

/** The app's pauses of minutes, a hundred times shorter. */
const realSetTimeout = globalThis.setTimeout;
const hurry = () => {
  globalThis.setTimeout = ((run: () => void, ms = 0) => realSetTimeout(run, ms / 100)) as typeof setTimeout;
};

const eventually = async <T>(ask: () => Promise<T> | T, times = 1500): Promise<T> => {
  for (let tries = 0; tries < times; tries += 1) {
    const answer = await ask();
    if (answer) return answer;
    await new Promise(resolve => realSetTimeout(resolve, 20));
  }
  throw new Error('Waited in vain');
};

const load = async () => ({
  ...(await import('./rootReducer')),
  ...(await import('@/core/documents/files')),
  ...(await import('@/core/feedback/toasts')),
  ...(await import('@/core/identity/AuthService')),
  ...(await import('@/core/identity/storedSession')),
  ...(await import('@/core/records/orientation')),
  ...(await import('@/features/device/field-capture/store')),
  ...(await import('@/features/device/field-capture/public')),
  ...(await import('@/features/device/field-capture/passedOver')),
  ...(await import('@/features/device/assets/public')),
  ...(await import('@/features/device/photos/handlePhotoDetailsChange')),
  ...(await import('@/features/device/photos/store')),
  ...(await import('@/features/device/records/public')),
  ...(await import('@/features/device/photos/public')),
  ...(await import('@/framework/offline/batteryReplacements')),
  ...(await import('@/framework/offline/cleanup')),
  ...(await import('@/framework/offline/devices')),
  ...(await import('@/framework/offline/locations')),
  ...(await import('@/framework/offline/orientations')),
  ...(await import('@/framework/offline/photos')),
  ...(await import('@/framework/offline/photoUploads')),
});

let cloud: Cloud;
let app: Awaited<ReturnType<typeof load>>;
let store: Store<ReturnType<typeof app.rootReducer>, StoreAction>;

const uploads = () => store.getState().features.offlineDataUploadHandler;
const runner = createSagaMiddleware();
let queues: Task;
const photosRun = () => uploads().photoUploadHandler.isInProgress;

const comeOnline = async () => {
  await app.giveSecondChance();
  app.startUploads(store.dispatch);
};

const hasSentOthers = async () => !(await app.readWaitingCaptures()).hasOthers;

const signIn = () => new app.AuthService().signIn({ email: 'installer@acme.test', password: 'Sample-pass-1' });

beforeAll(async () => {
  cloud = await startCloudForApp();
  app = await load();
  new app.AuthService().configure({});
  await signIn();
  store = createStore(app.rootReducer, applyMiddleware(runner));
  queues = runner.run(app.offlineDataUploadHandlerRootSaga);
  runner.run(app.devicePhotosRootSaga);
  hurry();
});

afterAll(async () => {
  globalThis.setTimeout = realSetTimeout;
  await cloud.close();
});

const atRest = () =>
  !photosRun() &&
  !uploads().locationUploadHandler.inProgress &&
  !uploads().orientationUploadHandler.inProgress &&
  !uploads().markBatteryReplaceHandler.inProgress;

beforeEach(async () => {
  clearFaults();
  // An upload that still looks for more would send what this test saves.
  await eventually(atRest);
  forgetRequests();
  resetWorld();
  store.dispatch(app.resetToastState());
  await app.clearAllOfflineDataTables();
});

const picture = async (name: string) => {
  const path = `${files.folders.caches}${name}.jpg`;
  await files.writeText(path, `picture of ${name}`);
  return { locallySelectedUri: path };
};

const savePhotos = async () => {
  await app.insertDevice(deviceId, 'SN100003', 'uuid', slug, 'NORMAL');
  const additional_photo = [await picture('first'), await picture('second')];
  const photos = { ...app.getInitialPhotoData(), install: await picture('install'), additional_photo };
  await app.saveOfflineModePhotosToDB(photos, deviceId, slug);
};

/** What the cloud shows of this sensor: the captures by their contents, the older photos by their names. */
const photosInCloud = () => {
  const shown = shownPhotos(sensor()).map(({ name }) => name);
  const contents = storedFiles()
    .filter(({ key }) => shown.some(name => key.endsWith(`/${name}`)))
    .map(({ bytes }) => bytes.toString())
    .filter(text => text.startsWith('picture of'));
  return { shown, captures: [...contents].sort() };
};

const isInstall = (name: string) => name.includes('install');

const orientationInCloud = () => app.getOrientationIdFromProfile(profileOf(sensor()) as never);

const everyCapture = ['picture of first', 'picture of install', 'picture of second'];

const page = '<!DOCTYPE html><html><body>Please log in to this network</body></html>';

const failures = [
  ['status 500', { status: 500 }],
  ['no answer', { delayMs: 3000, drop: true }],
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

it('a photo that replaces one that a colleague has removed meanwhile counts as sent', async () => {
  await app.insertDevice(deviceId, 'SN100003', 'uuid', slug, 'NORMAL');
  const additional_photo = [{ ...(await picture('first')), toBeDeletedImageNames: ['gone'] }];
  await app.saveOfflineModePhotosToDB({ ...app.getInitialPhotoData(), additional_photo }, deviceId, slug);
  addFault({ method: 'DELETE', path: 'device_photos_meta', status: 404 });
  await comeOnline();
  await eventually(async () => !(await app.readWaitingCaptures()).hasPhotos && !photosRun());
  expect(loggedRequests().filter(({ method }) => method === 'DELETE')).toHaveLength(1);
});

it('a file that arrives after the phone gave it up is not kept twice', async () => {
  await savePhotos();
  addFault({ method: 'PUT', path: 'device_photos', times: 3, delayMs: 2500 });
  await comeOnline();
  await eventually(async () => !(await app.readWaitingCaptures()).hasPhotos && !photosRun());
  await eventually(() => loggedRequests().filter(({ method }) => method === 'PUT').length === 6);
  expect(photosInCloud().captures).toEqual(everyCapture);
});

it('what was refused goes with a later return of the network, and the user is told once that it waits', async () => {
  await savePhotos();
  addFault({ method: 'PUT', path: 'install', times: 6, status: 403 });
  const tells = () => store.getState().framework.toasts.filter(({ title }) => title === 'Photos wait on this phone');
  for (const tries of [3, 6]) {
    await comeOnline();
    await eventually(() => loggedRequests().filter(({ path }) => path.includes('install')).length === tries);
    await eventually(() => !photosRun() && tells().length > 0);
  }
  expect(tells()).toMatchObject([{ message: expect.stringContaining(`Photos of sensor ${deviceId} have not`) }]);
  // Whoever signs in next has read nothing yet.
  app.forgetStoredSession();
  await signIn();
  store.dispatch(app.resetToastState());
  addFault({ method: 'PUT', path: 'install', times: 3, status: 403 });
  await comeOnline();
  await eventually(() => !photosRun() && tells().length > 0);
  await comeOnline();
  await eventually(async () => !(await app.readWaitingCaptures()).hasPhotos);
  expect(photosInCloud().captures).toEqual(everyCapture);
});

it('what was refused is sent by itself after some minutes', async () => {
  await savePhotos();
  await app.insertDeviceOrientation(deviceId, slug, '4.2');
  addFault({ method: 'PUT', path: 'install', times: 3, status: 403 });
  addFault({ method: 'PUT', path: 'device_profiles', times: 1, status: 403 });
  await comeOnline();
  const isDone = async () => !(await app.readWaitingCaptures()).hasPhotos && (await hasSentOthers());
  await eventually(isDone);
  expect([photosInCloud().captures, orientationInCloud()]).toEqual([everyCapture, '4.1']);
});

it('a photo whose file has gone is told once, and holds up no other', async () => {
  await savePhotos();
  const [saved] = await app.getPhotos({ deviceId });
  await files.remove(saved!.dbPhotoTypeWithURI.install!.replace('file://', ''));
  for (const _ of [1, 2]) {
    await comeOnline();
    await eventually(async () => !(await app.readWaitingCaptures()).hasPhotos && !photosRun());
  }
  expect(toastTitles()).toEqual(['Photo lost']);
  expect(photosInCloud().captures).toEqual(['picture of first', 'picture of second']);
});

it('photos that were refused before go with the set-up that found them on the phone', async () => {
  await savePhotos();
  const [saved] = await app.getPhotos({ deviceId });
  const keys = Object.values(saved!.dbPhotoTypeWithKey).map(Number);
  for (let tries = 0; tries < 3; tries += 1) await app.updatePhotosStatus(keys, 'METADATA_UPLOAD_FAILURE');
  const [refused] = await app.getPhotos({ deviceId });
  const photosData = await app.loadDBPhotosInPhotosData(app.getInitialPhotoData(), refused!);
  store.dispatch(app.UploadOfflinePhotoActions.uploadOfflinePhotos({ photosData, deviceId, slug }));
  await eventually(async () => !(await app.readWaitingCaptures()).hasPhotos);
  expect(photosInCloud().captures).toEqual(everyCapture);
});

it.each([
  ['refused for good', { status: 403 }],
  ['without an address to be sent to', { method: 'POST', status: 200, body: { device_photos_meta: [] } }],
])('a photo that is %s is tried three times, and then the phone still says that it waits', async (_, fault) => {
  const before = photosInCloud().shown.filter(name => name.includes('install'));
  await savePhotos();
  addFault({ method: 'PUT', path: 'install|device_photos_meta', ...fault });
  await comeOnline();
  const tries = () =>
    app.getPhotos({ deviceId }).then(([saved]) => saved?.dbPhotoTypeWithFailureRetryCount.install === 3);
  await eventually(async () => (await tries()) && !photosRun());
  expect((await app.readWaitingCaptures()).hasPhotos).toBe(true);
  expect(loggedRequests().filter(({ method }) => method === 'POST')).toHaveLength(3);
  expect(before).not.toEqual([]);
  // The tries leave no names that would have to be removed one by one.
  const [saved] = await app.getPhotos({ deviceId });
  expect(saved?.dbPhotoTypeWithPredecessors.install).toEqual(before);
  expect(photosInCloud().shown).toEqual(expect.arrayContaining(before));
});

it.each([
  ['GET', 'device_photos_meta', 4, { drop: true }],
  ['POST', 'device_photos_meta', 4, { drop: true }],
  ['PUT', 'install', 4, { drop: true }],
  ['GET', 'device_photos_meta', 4, { status: 503 }],
  ['POST', 'device_photos_meta', 4, { status: 504 }],
  ['PUT', 'install', 4, { status: 503 }],
  ['GET', 'device_photos_meta', 4, { status: 401 }],
  ['GET', 'device_photos_meta', 4, { status: 500 }],
  ['POST', 'device_photos_meta', 4, { status: 500 }],
  ['POST', 'device_photos_meta', 4, { status: 429 }],
  ['PUT', 'install', 4, { status: 500 }],
])(
  'a cloud that is out of reach or busy for long (%s %s, %i times %j) uses up no tries',
  async (method, path, times, fault) => {
    await savePhotos();
    addFault({ method, path, times, ...fault });
    await comeOnline();
    await eventually(async () => !(await app.readWaitingCaptures()).hasPhotos && !photosRun());
    expect(photosInCloud().captures).toEqual(everyCapture);
    const [saved] = await app.getPhotos({ deviceId });
    expect(saved?.dbPhotoTypeWithFailureRetryCount.install).toBe(0);
  },
);

it('of what the cloud refuses for good only an orientation stays on the phone', async () => {
  await app.insertDevice(deviceId, 'SN100003', 'uuid', slug, 'NORMAL');
  await app.insertDeviceLocation(deviceId, slug, '37.2628', '-121.9577');
  await app.insertDeviceOrientation(deviceId, slug, '4.2');
  addFault({ path: `devices/${deviceId}$`, status: 403 });
  const results = [sensor()] as never;
  store.dispatch(app.DeviceAndGroupListActions.handleDeviceListSuccess({ results }));
  await comeOnline();
  await eventually(async () => app.passedOver.orientations.size > 0 && atRest());
  expect(await app.getLocation({})).toEqual([]);
  expect(toastTitles()).toEqual(['Position not saved']);
  const [told] = store.getState().framework.toasts;
  expect(told!.message).toContain(`the position of ${sensor().name}.`);
  expect(await app.getOrientation({})).toHaveLength(1);
});

const toastTitles = () => store.getState().framework.toasts.map(({ title }) => title);

/** What somebody else does meanwhile. */
const chooseElsewhere = (id: string) =>
  app.changeProfile({ slug, profile_uuid: sensor().device_profile_uuid!, isEdit: true }, async profile =>
    app.getEditedProfileObj(profile, id),
  );

it('an orientation that was refused does not go over the one that somebody has chosen since', async () => {
  await app.insertDevice(deviceId, 'SN100003', 'uuid', slug, 'NORMAL');
  await app.insertDeviceOrientation(deviceId, slug, '4.2');
  addFault({ method: 'PUT', path: 'device_profiles', status: 403 });
  await comeOnline();
  await eventually(async () => app.passedOver.orientations.size > 0 && atRest());
  clearFaults();
  await chooseElsewhere('2.1');
  await comeOnline();
  await eventually(hasSentOthers);
  expect(orientationInCloud()).toBe('2.1');
});

it.each([
  ['goes up where nobody has made another', undefined, '4.1'],
  ['leaves a newer one alone', '2.1', '2.1'],
])('an orientation that an earlier version of the app could not send %s', async (_, chosenSince, expected) => {
  await chooseElsewhere(chosenSince ?? '1.1');
  await app.insertDevice(deviceId, 'SN100003', 'uuid', slug, 'NORMAL');
  await app.noteFormerOrientation(await app.insertDeviceOrientation(deviceId, slug, '4.2'), 'FAILED');
  await comeOnline();
  await eventually(hasSentOthers);
  expect(orientationInCloud()).toBe(expected);
});

it('a photo that the phone can not read for a while is not given up', async () => {
  await savePhotos();
  const readBlob = jest.spyOn(files, 'readBlob').mockRejectedValue(new Error('Not permitted'));
  await comeOnline();
  await eventually(() => readBlob.mock.calls.length > 0 && toastTitles().includes('Photos wait on this phone'));
  readBlob.mockRestore();
  await comeOnline();
  await eventually(async () => !(await app.readWaitingCaptures()).hasPhotos && !photosRun());
  expect(photosInCloud().captures).toEqual(everyCapture);
});

it('a new battery that the cloud refuses is not forgotten without a word', async () => {
  await app.insertBatteryReplacementDevice(deviceId, slug);
  addFault({ method: 'PATCH', path: 'derived_datapoints', status: 403 });
  await comeOnline();
  await eventually(hasSentOthers);
  expect(toastTitles()).toContain('Battery replacement not logged');
});

it('a position that the cloud refuses because the session has run out arrives later', async () => {
  await app.insertDevice(deviceId, 'SN100003', 'uuid', slug, 'NORMAL');
  await app.insertDeviceLocation(deviceId, slug, '37.2628', '-121.9577');
  addFault({ method: 'PUT', path: `devices/${deviceId}$`, times: 1, status: 401 });
  await comeOnline();
  await eventually(hasSentOthers);
  expect(sensor().location).toEqual({ lat: 37.2628, long: -121.9577 });
});

it('what is saved while the phone is online is sent at once, and then nothing is in progress', async () => {
  await comeOnline();
  await eventually(() => !uploads().locationUploadHandler.inProgress);
  await savePhotos();
  await app.insertDeviceLocation(deviceId, slug, '37.2628', '-121.9577');
  await app.insertDeviceOrientation(deviceId, slug, '4.2');
  await app.insertBatteryReplacementDevice(deviceId, slug);
  app.startUploads(store.dispatch);
  await eventually(async () => !(await app.readWaitingCaptures()).hasPhotos && (await hasSentOthers()));
  expect(await eventually(atRest)).toBe(true);
});

it('an upload that ended with all workflows goes on when they begin anew', async () => {
  await savePhotos();
  await app.insertDeviceLocation(deviceId, slug, '37.2628', '-121.9577');
  addFault({ method: 'GET', path: 'device_photos_meta', delayMs: 100 });
  addFault({ method: 'PUT', path: `devices/${deviceId}$`, delayMs: 100 });
  await comeOnline();
  await eventually(photosRun);
  queues.cancel();
  queues = runner.run(app.offlineDataUploadHandlerRootSaga);
  await eventually(async () => !(await app.readWaitingCaptures()).hasPhotos && (await hasSentOthers()));
  expect(photosInCloud().captures).toEqual(everyCapture);
  await eventually(atRest);
});

it('photos arrive also for a sensor whose set-up was left before it began', async () => {
  const photosData = { ...app.getInitialPhotoData(), install: await picture('install') };
  store.dispatch(app.UploadOfflinePhotoActions.uploadOfflinePhotos({ photosData, deviceId, slug }));
  // As its screen does when it closes.
  void app.clearAppMediaCache();
  await eventually(() => photosInCloud().captures.length > 0);
  expect(photosInCloud().captures).toEqual(['picture of install']);
  // Nobody had read yet which unit the sensor has.
  expect(photosInCloud().shown).toContainEqual(expect.stringMatching(`^${sensor().serial_number}-acme-3-.*install`));
});

it('photos that the phone can not keep are not lost without a word', async () => {
  const install = { locallySelectedUri: `${files.folders.caches}gone.jpg` };
  const photosData = { ...app.getInitialPhotoData(), install };
  store.dispatch(app.UploadOfflinePhotoActions.uploadOfflinePhotos({ photosData, deviceId, slug }));
  const isTold = () => store.getState().framework.toasts.some(({ title }) => title === 'Photos not saved');
  expect(await eventually(isTold)).toBe(true);
});

it('photos that are saved as the session ends wait for the next one', async () => {
  app.forgetStoredSession();
  const photosData = { ...app.getInitialPhotoData(), install: await picture('install') };
  store.dispatch(app.UploadOfflinePhotoActions.uploadOfflinePhotos({ photosData, deviceId, slug }));
  await eventually(async () => (await app.readWaitingCaptures()).hasPhotos && !photosRun());
  expect(loggedRequests()).toEqual([]);
  await signIn();
  await comeOnline();
  await eventually(async () => !(await app.readWaitingCaptures()).hasPhotos);
  expect(photosInCloud().captures).toEqual(['picture of install']);
});

it('nothing is tried without network', async () => {
  mockIsOnline = false;
  await savePhotos();
  app.startUploads(store.dispatch);
  await eventually(() => !uploads().locationUploadHandler.inProgress);
  mockIsOnline = true;
  expect(loggedRequests()).toEqual([]);
});

it('what two visits without network have captured arrives whole', async () => {
  await savePhotos();
  const additional_photo = [await picture('third'), await picture('fourth')];
  await app.saveOfflineModePhotosToDB({ ...app.getInitialPhotoData(), additional_photo }, deviceId, slug);
  await comeOnline();
  await eventually(async () => !(await app.readWaitingCaptures()).hasPhotos && !photosRun());
  expect(photosInCloud().captures).toEqual([...everyCapture, 'picture of fourth', 'picture of third'].sort());
});

it('photos of a sensor that was moved to another plant follow it there at the next visit', async () => {
  const place = sensor().suborg_uuid;
  const { suborgs } = organisationBySlug(slug);
  const visit = async (plant: string, photos: Partial<PhotosData>) => {
    await app.insertDevice(deviceId, 'SN100003', '', plant, 'HIGH');
    await app.saveOfflineModePhotosToDB({ ...app.getInitialPhotoData(), ...photos }, deviceId, plant);
    await comeOnline();
    await eventually(() => !photosRun());
  };
  sensor().suborg_uuid = suborgs.find(plant => plant.slug === 'plant_2')!.uuid;
  await visit('plant_1', { install: await picture('install') });
  expect(photosInCloud().captures).toEqual([]);
  await visit('plant_2', { name_plate: await picture('plate') });
  await eventually(async () => !(await app.readWaitingCaptures()).hasPhotos);
  sensor().suborg_uuid = place;
  expect(photosInCloud().captures).toEqual(['picture of install', 'picture of plate']);
});

it('a photo that is taken again while the first one is sent stands in the cloud once', async () => {
  await savePhotos();
  addFault({ method: 'PUT', path: 'additional_photo', delayMs: 300 });
  await comeOnline();
  await eventually(() => loggedRequests().some(({ method }) => method === 'POST'));
  const additional_photo = [{ ...(await picture('first, taken again')), dbPhotoType: 'additional_photo_0' }];
  await app.saveOfflineModePhotosToDB({ ...app.getInitialPhotoData(), additional_photo }, deviceId, slug);
  app.startUploads(store.dispatch);
  await eventually(async () => !(await app.readWaitingCaptures()).hasPhotos && !photosRun());
  expect(photosInCloud().captures).toEqual([
    'picture of first, taken again',
    'picture of install',
    'picture of second',
  ]);
});

it('a photo of the settings replaces those of its place, also those that the screen could not read', async () => {
  const owner = { serialNumber: 'SN100003', slug, deviceId };
  const replaceInstall = async (name: string) => {
    const photos = { ...app.getInitialPhotoData(), install: await picture(name) };
    const uploadDeletePhotoData = app.getUploadDeletePhotoData(photos, owner);
    return runner.run(app.replacePhotos, { uploadDeletePhotoData, slug, deviceId, isFromDeviceSettings: true });
  };
  const before = photosInCloud().shown;
  const runs = [await replaceInstall('first'), await replaceInstall('second')];
  await Promise.all(runs.map(run => run.toPromise()));
  expect(photosInCloud().captures).toEqual(['picture of second']);
  expect(photosInCloud().shown).toHaveLength(before.length);
});

describe('a photo of the settings', () => {
  const sendFromSettings = async (name: string) => {
    const photoDetails = await picture(name);
    const change = { photoTypeWithIndex: { type: 'install' as const }, photoDetails };
    app.handlePhotoDetailsChange(change, { slug, deviceId }, store.dispatch, () => undefined);
  };

  it.each([
    ['is busy', { method: 'POST', path: 'device_photos_meta', times: 1, status: 500 }],
    ['does not answer', { method: 'PUT', path: 'install', times: 1, drop: true }],
  ])('waits like all others while the cloud %s', async (_, fault) => {
    addFault(fault);
    await sendFromSettings('install');
    await eventually(() => toastTitles().includes('Photo not uploaded yet'));
    await eventually(async () => !(await app.readWaitingCaptures()).hasPhotos && !photosRun());
    expect(photosInCloud().captures).toEqual(['picture of install']);
  });

  it.each([
    ['removes nothing', { method: 'DELETE', times: 2, status: 503 }],
    ['does not tell its photos', { method: 'GET', times: 4, status: 503 }],
  ])('is not done before the old one has gone, also while the cloud %s', async (_, fault) => {
    addFault({ path: 'device_photos_meta', ...fault });
    await sendFromSettings('install');
    await eventually(() => photosInCloud().captures.length > 0);
    await eventually(async () => !(await app.readWaitingCaptures()).hasPhotos && !photosRun());
    expect(photosInCloud()).toMatchObject({ captures: ['picture of install'] });
    expect(photosInCloud().shown.filter(isInstall)).toHaveLength(1);
    expect(toastTitles()).not.toContain('Photo not uploaded yet');
  });

  it('that is removed again goes, whether it got through or not, and takes no other along', async () => {
    /** Adds an optional photo, and answers with what removes it. */
    const add = async (name: string) => {
      const photoDetails = await picture(name);
      let photos: PhotosData = { ...app.getInitialPhotoData(), additional_photo: [photoDetails] };
      const photoTypeWithIndex = { type: 'additional_photo' as const, additionalPhotoIndex: 0 };
      const change = (details: PhotosData['install']) =>
        app.handlePhotoDetailsChange(
          { photoTypeWithIndex, photoDetails: details },
          { slug, deviceId },
          store.dispatch,
          step => (photos = step(photos)),
        );
      change(photoDetails);
      return () => change({ toBeDeletedImageNames: [photos.additional_photo[0]!.fetchedImageName!] });
    };
    const removeArrived = await add('arrived');
    await eventually(() => photosInCloud().captures.length === 1);
    await eventually(async () => !(await app.readWaitingCaptures()).hasPhotos);
    addFault({ method: 'POST', path: 'device_photos_meta', status: 500 });
    const failed = () => toastTitles().filter(title => title === 'Photo not uploaded yet').length;
    await add('wanted');
    await eventually(() => failed() === 1);
    const removeUnwanted = await add('unwanted');
    await eventually(() => failed() === 2);
    removeArrived();
    removeUnwanted();
    await eventually(() => photosInCloud().captures.length === 0);
    clearFaults();
    await comeOnline();
    await eventually(async () => !(await app.readWaitingCaptures()).hasPhotos && !photosRun());
    expect(photosInCloud().captures).toEqual(['picture of wanted']);
  });

  it('goes up after a restart when the app was ended on the way, and never over a newer one', async () => {
    addFault({ method: 'PUT', path: 'install', delayMs: 200 });
    await sendFromSettings('blurred');
    await eventually(() => loggedRequests().some(({ method }) => method === 'POST'));
    expect((await app.readWaitingCaptures()).hasPhotos).toBe(true);
    await sendFromSettings('sharp');
    await app.releasePhotos();
    await comeOnline();
    await eventually(async () => !(await app.readWaitingCaptures()).hasPhotos && !photosRun());
    await eventually(() => store.getState().framework.progressBar.length === 0);
    expect(photosInCloud().captures).toEqual(['picture of sharp']);
  });
});

it('a removed photo that the cloud keeps is told to the user', async () => {
  addFault({ method: 'DELETE', path: 'device_photos_meta', status: 403 });
  await runner.run(app.removeForUser, { slug, deviceId, photoNameList: ['old'] }).toPromise();
  expect(toastTitles()).toContain('Photo not removed');
});

it.each([
  ['fails for want of an answer', { times: 4, drop: true }],
  ['is cut short by the end of the set-up', { delayMs: 200 }],
])('the orientation of a sensor that is being set up and %s goes up later', async (_, disturbance) => {
  await app.insertDevice(deviceId, 'SN100003', 'uuid', slug, 'HIGH');
  addFault({ method: 'PUT', path: 'device_profiles', ...disturbance });
  const setUp = runner.run(app.uploadOrientationAtOnce, { deviceId, slug, orientationId: '4.2' });
  if ('drop' in disturbance) await setUp.toPromise();
  else await eventually(() => loggedRequests().some(({ path }) => path.includes('device_profiles')));
  setUp.cancel();
  await eventually(hasSentOthers);
  expect(orientationInCloud()).toBe('4.1');
});

it('sensors whose photos never get through hold up no other', async () => {
  const capture = async (id: number) => {
    await app.insertDevice(id, `SN${id}`, 'uuid', slug, 'NORMAL');
    await app.saveOfflineModePhotosToDB({ ...app.getInitialPhotoData(), install: await picture(`${id}`) }, id, slug);
  };
  for (const id of [1, 2, 3, 4]) await capture(id);
  addFault({ path: 'devices/[123]/device_photos_meta', drop: true });
  await comeOnline();
  const arrived = () => storedFiles().filter(({ bytes }) => bytes.toString().startsWith('picture of'));
  await eventually(() => arrived().length > 0);
  expect(arrived().map(({ bytes }) => bytes.toString())).toEqual(['picture of 4']);
  clearFaults();
  await eventually(async () => !(await app.readWaitingCaptures()).hasPhotos);
});

it('a full phone sends what it holds all the same', async () => {
  await savePhotos();
  for (const id of [deviceId, 4]) {
    await app.insertDevice(id, `SN10000${id}`, 'uuid', slug, 'NORMAL');
    await app.insertDeviceLocation(id, slug, '37.2628', '-121.9577');
    await app.insertBatteryReplacementDevice(id, slug);
  }
  await app.insertDeviceOrientation(deviceId, slug, '4.2');
  const before = await files.list(files.folders.library);
  /** Something of the app's own has to go first. */
  mockHasRoom = async () => (await files.list(files.folders.library)).length < before.length;
  await comeOnline();
  await eventually(async () => !(await app.readWaitingCaptures()).hasPhotos && (await hasSentOthers()));
  mockHasRoom = async () => true;
  expect([photosInCloud().captures, orientationInCloud()]).toEqual([everyCapture, '4.1']);
});

it('photos that a full phone held up go on by themselves once it has room', async () => {
  await savePhotos();
  mockHasRoom = async () => false;
  app.startUploads(store.dispatch);
  await eventually(photosRun);
  await eventually(() => !photosRun());
  mockHasRoom = async () => true;
  await eventually(async () => !(await app.readWaitingCaptures()).hasPhotos);
  expect(photosInCloud().captures).toEqual(everyCapture);
});
