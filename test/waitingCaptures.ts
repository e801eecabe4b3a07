// The app as it sends captures, beside a local cloud that can fail at each step. Importing it starts both for a test file.
import { applyMiddleware, legacy_createStore as createStore, type Store } from 'redux';
import createSagaMiddleware, { type Task } from 'redux-saga';
import { files } from '@/core/phone/files';
import type { StoreAction } from '@/core/reducer';
import { assetsOf } from '@/local-cloud/assets/data';
import { clearFaults } from '@/local-cloud/core/faults';
import { storedFiles } from '@/local-cloud/core/files';
import { forgetRequests } from '@/local-cloud/core/requestLog';
import type { Cloud } from '@/local-cloud/core/server';
import { resetWorld } from '@/local-cloud/core/world';
import { shownPhotos } from '@/local-cloud/photos/data';
import { profileOf } from '@/local-cloud/plant/profiles';
import { startCloudForApp } from '@/test/cloud';

export const mockPhone = {
  isOnline: true,
  /** Without room everything can be read, nothing written. */
  hasRoom: async () => true,
};
jest.mock('@/core/phone/reachability', () => ({
  listenToReachability: (listener: (facts: object) => void) => {
    listener({ isConnected: true, isInternetReachable: mockPhone.isOnline });
    return () => undefined;
  },
}));

jest.mock('@/core/phone/sql', () => {
  const sql = jest.requireActual<typeof import('@/core/phone/sql')>('@/core/phone/sql');
  const ifRoom = <Work extends (...args: never[]) => Promise<unknown>>(work: Work) =>
    (async (...args) => {
      if (await mockPhone.hasRoom()) return work(...args);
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

export const deviceId = 3;
export const slug = 'acme';
export const sensor = () => assetsOf(slug).devices.get(deviceId)!;

/** The app's pauses of minutes, a hundred times shorter. */
export const realSetTimeout = globalThis.setTimeout;
export const hurry = () => {
  globalThis.setTimeout = ((run: () => void, ms = 0) => realSetTimeout(run, ms / 100)) as typeof setTimeout;
};

export const eventually = async <T>(ask: () => Promise<T> | T, times = 1500): Promise<T> => {
  for (let tries = 0; tries < times; tries += 1) {
    const answer = await ask();
    if (answer) return answer;
    await new Promise(resolve => realSetTimeout(resolve, 20));
  }
  throw new Error('Waited in vain');
};

export const load = async () => ({
  ...(await import('@/app/store/rootReducer')),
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
  ...(await import('@/framework/offline/organisations')),
  ...(await import('@/framework/offline/orientations')),
  ...(await import('@/framework/offline/photos')),
  ...(await import('@/framework/offline/photoUploads')),
});

export let cloud: Cloud;
export let app: Awaited<ReturnType<typeof load>>;
export let store: Store<ReturnType<typeof app.rootReducer>, StoreAction>;

export const uploads = () => store.getState().features.offlineDataUploadHandler;
export const runner = createSagaMiddleware();
export let queues: Task;
export const photosRun = () => uploads().photoUploadHandler.isInProgress;

export const comeOnline = async () => {
  await app.giveSecondChance();
  app.startUploads(store.dispatch);
};

/** As after a failure elsewhere, which ends all workflows. */
export const beginQueuesAnew = () => {
  queues.cancel();
  queues = runner.run(app.offlineDataUploadHandlerRootSaga);
};

export const hasSentOthers = async () => !(await app.readWaitingCaptures()).hasOthers;

export const signIn = () => new app.AuthService().signIn({ email: 'installer@acme.test', password: 'Sample-pass-1' });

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

export const atRest = () =>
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

export const picture = async (name: string) => {
  const path = `${files.folders.caches}${name}.jpg`;
  await files.writeText(path, `picture of ${name}`);
  return { locallySelectedUri: path };
};

export const savePhotos = async () => {
  await app.insertDevice(deviceId, 'SN100003', 'uuid', slug, 'NORMAL');
  const additional_photo = [await picture('first'), await picture('second')];
  const photos = { ...app.getInitialPhotoData(), install: await picture('install'), additional_photo };
  await app.saveOfflineModePhotosToDB(photos, deviceId, slug);
};

/** What the cloud shows of this sensor: the captures by their contents, the older photos by their names. */
export const photosInCloud = () => {
  const shown = shownPhotos(sensor()).map(({ name }) => name);
  const contents = storedFiles()
    .filter(({ key }) => shown.some(name => key.endsWith(`/${name}`)))
    .map(({ bytes }) => bytes.toString())
    .filter(text => text.startsWith('picture of'));
  return { shown, captures: [...contents].sort() };
};

export const isInstall = (name: string) => name.includes('install');

export const orientationInCloud = () => app.getOrientationIdFromProfile(profileOf(sensor()) as never);

export const everyCapture = ['picture of first', 'picture of install', 'picture of second'];
