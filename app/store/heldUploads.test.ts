// What is refused, removed, replaced or has no room: the phone holds it and says so, until it may go.
import { files } from '@/core/phone/files';
import type { PhotosData } from '@/features/device/photos/public';
import { addFault, clearFaults } from '@/local-cloud/core/faults';
import { storedFiles } from '@/local-cloud/core/files';
import { loggedRequests } from '@/local-cloud/core/requestLog';
import { organisationBySlug } from '@/local-cloud/assets/sampleGroups';
import {
  mockPhone,
  deviceId,
  slug,
  sensor,
  eventually,
  app,
  store,
  uploads,
  beginQueuesAnew,
  photosRun,
  comeOnline,
  runner,
  hasSentOthers,
  signIn,
  atRest,
  picture,
  savePhotos,
  photosInCloud,
  isInstall,
  orientationInCloud,
  everyCapture,
} from '@/test/waitingCaptures';

it('a photo that replaces one that a colleague has removed meanwhile counts as sent', async () => {
  await app.insertDevice(deviceId, 'SN100003', 'uuid', slug, 'NORMAL');
  const additional_photo = [{ ...(await picture('first')), toBeDeletedImageNames: ['gone'] }];
  await app.saveOfflineModePhotosToDB({ ...app.getInitialPhotoData(), additional_photo }, deviceId, slug);
  addFault({ method: 'DELETE', path: 'device_photos_meta', status: 404 });
  await comeOnline();
  await eventually(async () => !(await app.readWaitingCaptures()).hasPhotos && !photosRun());
  // On a busy machine the file may go twice, and the first one is removed as well.
  const removal = { method: 'DELETE', body: { device_photos_meta: ['gone'] }, status: 404 };
  expect(loggedRequests()).toContainEqual(expect.objectContaining(removal));
});

it('a file that arrives after the phone gave it up is not kept twice', async () => {
  await savePhotos();
  addFault({ method: 'PUT', path: 'device_photos', times: 3, delayMs: 2500 });
  await comeOnline();
  await eventually(async () => !(await app.readWaitingCaptures()).hasPhotos && !photosRun());
  await eventually(() => loggedRequests().filter(({ method }) => method === 'PUT').length >= 6);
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
  beginQueuesAnew();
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
  mockPhone.isOnline = false;
  await savePhotos();
  app.startUploads(store.dispatch);
  await eventually(() => !uploads().locationUploadHandler.inProgress);
  mockPhone.isOnline = true;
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
  app.noteOrganisations([{ slug, suborgs }]);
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
  mockPhone.hasRoom = async () => (await files.list(files.folders.library)).length < before.length;
  await comeOnline();
  await eventually(async () => !(await app.readWaitingCaptures()).hasPhotos && (await hasSentOthers()));
  mockPhone.hasRoom = async () => true;
  expect([photosInCloud().captures, orientationInCloud()]).toEqual([everyCapture, '4.1']);
});

it('photos that a full phone held up go on by themselves once it has room', async () => {
  await savePhotos();
  const hasRoom = jest.fn(async () => false);
  mockPhone.hasRoom = hasRoom;
  app.startUploads(store.dispatch);
  await eventually(() => hasRoom.mock.calls.length > 0 && !photosRun());
  mockPhone.hasRoom = async () => true;
  await eventually(async () => !(await app.readWaitingCaptures()).hasPhotos);
  expect(photosInCloud().captures).toEqual(everyCapture);
});
