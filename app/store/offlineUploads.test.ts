// Whatever fails on the way: in the end the cloud holds each capture once, or the phone still does and says so.
import { applyMiddleware, legacy_createStore as createStore, type Store } from 'redux';
import createSagaMiddleware from 'redux-saga';
import { files } from '@/core/phone/files';
import type { StoreAction } from '@/core/reducer';
import { assetsOf } from '@/local-cloud/assets/data';
import { addFault, clearFaults } from '@/local-cloud/core/faults';
import { storedFiles } from '@/local-cloud/core/files';
import { forgetRequests, loggedRequests } from '@/local-cloud/core/requestLog';
import type { Cloud } from '@/local-cloud/core/server';
import { resetWorld } from '@/local-cloud/core/world';
import { isJustReplaced } from '@/local-cloud/data/batteries';
import { shownPhotos } from '@/local-cloud/photos/data';
import { profileOf } from '@/local-cloud/plant/profiles';
import { startCloudForApp } from '@/test/cloud';

const deviceId = 3;
const slug = 'acme';
const sensor = () => assetsOf(slug).devices.get(deviceId)!;

/** The app's limits and pauses of minutes, a hundred times shorter. */
const realSetTimeout = globalThis.setTimeout;
const hurry = () => {
  globalThis.setTimeout = ((run: () => void, ms = 0) => realSetTimeout(run, ms / 100)) as typeof setTimeout;
};

const eventually = async <T>(ask: () => Promise<T> | T, times = 400): Promise<T> => {
  for (let tries = 0; tries < times; tries += 1) {
    const answer = await ask();
    if (answer) return answer;
    await new Promise(resolve => realSetTimeout(resolve, 20));
  }
  throw new Error('Waited in vain');
};

const load = async () => ({
  ...(await import('./rootReducer')),
  ...(await import('@/features/device/field-capture/store')),
  ...(await import('@/features/device/field-capture/public')),
  ...(await import('@/features/device/field-capture/secondChance')),
  ...(await import('@/features/device/field-capture/locations/actions')),
  ...(await import('@/features/device/photos/store')),
  ...(await import('@/features/device/photos/public')),
  ...(await import('@/features/device/records/store')),
  ...(await import('@/framework/offline/batteryReplacements')),
  ...(await import('@/framework/offline/cleanup')),
  ...(await import('@/framework/offline/devices')),
  ...(await import('@/framework/offline/locations')),
  ...(await import('@/framework/offline/orientations')),
  ...(await import('@/framework/offline/photos')),
});

let cloud: Cloud;
let app: Awaited<ReturnType<typeof load>>;
let store: Store<ReturnType<typeof app.rootReducer>, StoreAction>;

const photosRun = () => app.isPhotoUploadInProgress(store.getState());

/** As the signed-in app does while the phone stays online. */
const startNextBatches = () => {
  let before = photosRun();
  store.subscribe(() => {
    const now = photosRun();
    if (before && !now) setImmediate(() => store.dispatch(app.UploadOfflinePhotoActions.uploadOfflinePhotos()));
    before = now;
  });
};

const comeOnline = async () => {
  await app.giveSecondChance();
  store.dispatch(app.OrientationUploadHandlerActions.uploadOfflineOrientation());
  store.dispatch(app.UploadOfflinePhotoActions.uploadOfflinePhotos());
  store.dispatch(app.LocationUploadHandlerActions.updateOfflineLocation());
  store.dispatch(app.MarkBatteryReplaceActions.markOfflineBatteryReplace());
};

const hasSentOthers = async () => !(await app.readWaitingCaptures()).hasOthers;

/** On a busy machine an answer can miss the shortened limits: the phone then comes online once more. */
const sendAllOthers = async () => {
  for (let tries = 0; tries < 5; tries += 1) {
    await comeOnline();
    if (await eventually(hasSentOthers, 100).catch(() => false)) return;
  }
  throw new Error('Captures still wait');
};

beforeAll(async () => {
  cloud = await startCloudForApp();
  const { AuthService } = await import('@/core/identity/AuthService');
  const auth = new AuthService();
  auth.configure({});
  await auth.signIn({ email: 'installer@acme.test', password: 'Sample-pass-1' });
  app = await load();
  const sagas = createSagaMiddleware();
  store = createStore(app.rootReducer, applyMiddleware(sagas));
  sagas.run(app.offlineDataUploadHandlerRootSaga);
  sagas.run(app.devicePhotosRootSaga);
  sagas.run(app.watchDeviceDetailsUpdateSaga);
  startNextBatches();
  hurry();
});

afterAll(async () => {
  globalThis.setTimeout = realSetTimeout;
  await cloud.close();
});

beforeEach(async () => {
  clearFaults();
  forgetRequests();
  resetWorld();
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
  return { shown, captures: contents.toSorted() };
};

const everyCapture = ['picture of first', 'picture of install', 'picture of second'];

const failures = [
  ['status 500', { status: 500 }],
  ['no answer', { delayMs: 3000, drop: true }],
  ['a cut connection', { drop: true }],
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
  });

  it.each([
    ['GET', `devices/${deviceId}$`],
    ['GET', 'device_profiles'],
    ['PUT', 'device_profiles'],
  ])('at an orientation (%s %s) keeps it until the phone is online again', async (method, path) => {
    await app.insertDevice(deviceId, 'SN100003', 'uuid', slug, 'NORMAL');
    await app.insertDeviceOrientation(deviceId, slug, '4.2');
    addFault({ method, path, times: 4, ...failure });
    await comeOnline();
    await eventually(async () => (await app.getOrientation({ status: 'INIT' })).length === 0);
    expect((await app.readWaitingCaptures()).hasOthers).toBe(true);
    await sendAllOthers();
    const { getOrientationIdFromProfile } = await import('@/core/records/orientation');
    expect(getOrientationIdFromProfile(profileOf(sensor()) as never)).toBe('4.1');
  });

  it('at a position keeps it until the phone is online again', async () => {
    await app.insertDevice(deviceId, 'SN100003', 'uuid', slug, 'NORMAL');
    await app.insertDeviceLocation(deviceId, slug, '37.2628', '-121.9577');
    addFault({ method: 'PUT', path: `devices/${deviceId}$`, times: 1, ...failure });
    await comeOnline();
    await eventually(() => app.passedOver.locations.size);
    expect((await app.readWaitingCaptures()).hasOthers).toBe(true);
    await sendAllOthers();
    expect(sensor().location).toEqual({ lat: 37.2628, long: -121.9577 });
  });

  it.each([
    ['GET', 'battery_status'],
    ['PATCH', 'derived_datapoints'],
  ])('at a replaced battery (%s %s) keeps it until the phone is online again', async (method, path) => {
    await app.insertBatteryReplacementDevice(deviceId, slug);
    addFault({ method, path, times: 4, ...failure });
    await comeOnline();
    await eventually(() => app.passedOver.batteries.size);
    expect((await app.readWaitingCaptures()).hasOthers).toBe(true);
    await sendAllOthers();
    expect(isJustReplaced(sensor())).toBe(true);
  });
});

it('a file that arrives after the phone gave it up is not kept twice', async () => {
  await savePhotos();
  addFault({ method: 'PUT', path: 'device_photos', times: 3, delayMs: 2500 });
  await comeOnline();
  await eventually(async () => !(await app.readWaitingCaptures()).hasPhotos && !photosRun());
  await eventually(() => loggedRequests().filter(({ method }) => method === 'PUT').length === 6);
  expect(photosInCloud().captures).toEqual(everyCapture);
});

it.each([
  ['refused for good', { status: 403 }],
  ['without an address to be sent to', { method: 'POST', status: 200, body: { device_photos_meta: [] } }],
])('a photo that is %s is tried three times, and then the phone still says that it waits', async (_, fault) => {
  await savePhotos();
  addFault({ method: 'PUT', path: 'install|device_photos_meta', ...fault });
  await comeOnline();
  const tries = () =>
    app.getPhotos({ deviceId }).then(([saved]) => saved?.dbPhotoTypeWithFailureRetryCount.install === 3);
  await eventually(async () => (await tries()) && !photosRun());
  expect((await app.readWaitingCaptures()).hasPhotos).toBe(true);
  expect(loggedRequests().filter(({ method }) => method === 'POST')).toHaveLength(3);
});
