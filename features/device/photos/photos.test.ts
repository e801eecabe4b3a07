import { runSaga } from 'redux-saga';
import type { showDialog } from '@/core/feedback/dialogs';
import { files } from '@/core/phone/files';
import { clearAllOfflineDataTables, readWaitingCaptures } from '@/framework/offline/cleanup';
import { insertDevice } from '@/framework/offline/devices';
import { getPhotoPath } from '@/framework/offline/photoFolder';
import { notePhotoArrived, notePredecessors } from '@/framework/offline/photoNames';
import { updatePhotosStatus } from '@/framework/offline/photoUploads';
import { noteOrganisations } from '@/framework/offline/organisations';
import { getPhotos, insertDevicePhotos } from '@/framework/offline/photos';
import { readTakenPhotos } from '@/framework/offline/takenPhotos';
import { fakeCloud } from '@/test/fakeCloud';
import { signInAs } from '@/test/signInAs';
import { toastTexts } from '@/test/toasts';
import { loadDownloadedPhotos } from './cloudPhotos';
import { galleryIndexToPhotoTypeWithIndex, getPhotoGalleryData } from './galleryData';
import { onDevicePhotoEditDone } from './gallery/applyEdit';
import { countStoredNames } from './givenNames';
import { removeAdditionalPhoto } from './grid/photoSetEdits';
import { handlePhotoDetailsChange } from './handlePhotoDetailsChange';
import { type PhotoOwner, saveOfflineModePhotosToDB } from './offlinePhotos';
import { getPhotosMetadata } from './metadataFetch/photosMetadata';
import {
  getInitialPhotoData,
  getNotSelectedMandatoryPhotoType,
  getUpdatedPhotoDataAfterURIUpdate,
  type PhotosData,
  type PhotosStep,
} from './photoSet';
import type { ReplacePhotoRequest } from './replace/actions';
import { keepUploads } from './replace/keepUploads';
import { replacePhotos } from './replace/replacePhotos';
import { getUploadDeletePhotoData } from './replaceRequest';
import { loadDBPhotosInPhotosData } from './savedPhotos';
import { giveUpTakenPhotos, handOverPhotos, keepTakenPhotos, readLeftPhotos, setAsideTakenPhotos } from './takenPhotos';
import { offerLeftVisit } from './visits';

beforeAll(() => signInAs('ada'));

const optional = (additionalPhotoIndex: number) => ({ type: 'additional_photo' as const, additionalPhotoIndex });
const inCloud = (name: string, view: string) => ({ name, view: view as 'install', get_object_url: `https://${name}` });
const owner = { serialNumber: 'A1B2C3', slug: 'plant-north', deviceId: 1742 };

describe("the cloud's photos", () => {
  it('fill their places, the newest first', () => {
    const list = [
      inCloud('old', 'install'),
      ...['a', 'b', 'c', 'd'].map(name => inCloud(name, 'additional_photo')),
      inCloud('new', 'install'),
      inCloud('x', 'unheard_of'),
    ];
    const photos = loadDownloadedPhotos(list);
    expect(photos.install).toEqual({ fetchedImageName: 'new', fetchedImageUri: 'https://new' });
    expect(photos.additional_photo.map(({ fetchedImageName }) => fetchedImageName)).toEqual(['d', 'c', 'b']);
    expect(getNotSelectedMandatoryPhotoType(photos)).toEqual({ type: 'overall_machine' });
  });

  it('stand in the gallery without gaps', () => {
    const list = ['overall_machine', 'name_plate', 'additional_photo', 'additional_photo'];
    const photos = loadDownloadedPhotos(list.map(view => inCloud(view, view)));
    const { imagesData, initialIndex } = getPhotoGalleryData(photos, optional(1));
    expect([imagesData.length, initialIndex]).toEqual([4, 3]);
    expect(galleryIndexToPhotoTypeWithIndex(1, photos)).toEqual({ type: 'name_plate' });
    expect(galleryIndexToPhotoTypeWithIndex(3, photos)).toEqual(optional(1));
    expect(() => galleryIndexToPhotoTypeWithIndex(4, photos)).toThrow('Index out of bounds');
  });
});

describe('a new picture', () => {
  it('replaces what the cloud holds in its place, under a name of its own', () => {
    jest.useFakeTimers({ now: new Date(2024, 2, 5, 14, 7, 9) });
    const photos = loadDownloadedPhotos([inCloud('old', 'install')]);
    const installed = getUpdatedPhotoDataAfterURIUpdate(photos, { type: 'install' }, 'file://i').newPhotosData;
    const { newPhotosData } = getUpdatedPhotoDataAfterURIUpdate(installed, optional(2), 'file://o');
    const { uploads, deletions } = getUploadDeletePhotoData(newPhotosData, owner);
    expect(deletions).toEqual([]);
    expect(uploads.map(({ meta: { name, index, view }, replaces }) => [name, index, view, replaces])).toEqual([
      ['A1B2C3-plant-north-1742-Mar 05,2024 02:07:09 PM-install.jpeg', 0, 'install', ['old']],
      ['A1B2C3-plant-north-1742-Mar 05,2024 02:07:11 PM-additional_photo.jpeg', 2, 'additional_photo', []],
    ]);
    // Two seconds later the time in the name would be the same as that of the third photo above.
    jest.setSystemTime(new Date(2024, 2, 5, 14, 7, 11));
    const next = getUpdatedPhotoDataAfterURIUpdate(photos, optional(0), 'file://p').newPhotosData;
    expect(getUploadDeletePhotoData(next, owner).uploads[0]?.meta.name).toContain('02:07:12 PM');
    jest.useRealTimers();
  });

  it('has no place behind the third optional one', () => {
    const photos = getInitialPhotoData();
    expect(getUpdatedPhotoDataAfterURIUpdate(photos, optional(3), 'file://x')).toEqual({ newPhotosData: photos });
  });
});

describe('a photo in the cloud is known by its name', () => {
  const path = 'orgs/acme/devices/7/device_photos_meta';
  const sensor = { slug: 'acme', deviceId: 7, serialNumber: 'SN7' };

  /** A visit to the gallery, in which photos are cropped one after another. */
  const openGallery = (list: readonly ReturnType<typeof inCloud>[]) => {
    let photos: PhotosData = loadDownloadedPhotos(list);
    const sent: ReplacePhotoRequest[] = [];
    const update = (step: PhotosStep) => void (photos = step(photos));
    const dispatch = (action: { payload: ReplacePhotoRequest }) => sent.push(action.payload);
    const crop = async (place: number, uri: string) => {
      await onDevicePhotoEditDone({ uri, place }, photos, sensor, update, dispatch as never);
      return sent.at(-1)!.uploadDeletePhotoData.uploads[0]!;
    };
    return { crop, photos: () => photos };
  };

  it('so that each crop replaces its own photo, whatever the order there', async () => {
    const list = [inCloud('older', 'additional_photo'), inCloud('newer', 'additional_photo')];
    fakeCloud.answers(`GET ${path}`, { device_photos_meta: list });
    const { crop, photos } = openGallery(list);
    const second = await crop(1, 'file://second');
    expect(second.replaces).toEqual(['older']);
    // The cropped photo is the newest one now, and so comes first.
    fakeCloud.answers(`GET ${path}`, { device_photos_meta: [list[1], inCloud(second.meta.name, 'additional_photo')] });
    const first = await crop(0, 'file://first');
    expect(first.replaces).toEqual(['newer']);
    expect(removeAdditionalPhoto(photos(), optional(0)).change?.photoDetails.toBeDeletedImageNames).toContain(
      first.meta.name,
    );
  });

  it('so that a second try by hand replaces what the first one may have left', () => {
    let photos: PhotosData = {
      ...getInitialPhotoData(),
      install: { locallySelectedUri: 'file://new', toBeDeletedImageNames: ['old'] },
    };
    const send = () => {
      let sent: ReplacePhotoRequest | undefined;
      handlePhotoDetailsChange(
        { photoTypeWithIndex: { type: 'install' }, photoDetails: photos.install },
        sensor,
        ((action: { payload: ReplacePhotoRequest }) => (sent = action.payload)) as never,
        step => (photos = step(photos)),
      );
      return sent!.uploadDeletePhotoData.uploads[0]!;
    };
    const first = send();
    expect(send().replaces).toEqual(['old', first.meta.name]);
  });

  it.each([undefined, ''])('also that of a sensor without a unit, whose serial number is %j', serialNumber => {
    const sent: ReplacePhotoRequest[] = [];
    const change = { photoTypeWithIndex: optional(0), photoDetails: { locallySelectedUri: 'file://new' } };
    const dispatch = (action: { payload: ReplacePhotoRequest }) => sent.push(action.payload);
    handlePhotoDetailsChange(change, { slug: 'acme', deviceId: 7, serialNumber }, dispatch as never, () => undefined);
    expect(sent[0]?.uploadDeletePhotoData.uploads[0]?.meta.name).toMatch(/^unknown-acme-7-/);
  });

  it('which no other photo gets, also if the app was ended since or the cloud got it from elsewhere', async () => {
    jest.useFakeTimers({ now: new Date(2025, 2, 5, 14, 7, 9), doNotFake: ['nextTick', 'setImmediate'] });
    const nameAt = (second: string) => `SN7-acme-7-Mar 05,2025 02:07:${second} PM-additional_photo.jpeg`;
    await insertDevice(7, 'SN7', 'u1', 'acme', 'NORMAL');
    const [key] = await insertDevicePhotos(7, 'acme', [{ type: 'additional_photo_1', path: '/x' }]);
    await notePredecessors(key!, [nameAt('09')]);
    fakeCloud.answers(`GET ${path}`, { device_photos_meta: [inCloud(nameAt('10'), 'additional_photo')] });
    await getPhotosMetadata(sensor);
    await countStoredNames();
    const photos = { ...getInitialPhotoData(), additional_photo: [{ locallySelectedUri: 'file://new' }] };
    expect(getUploadDeletePhotoData(photos, sensor).uploads[0]?.meta.name).toBe(nameAt('11'));
    jest.useRealTimers();
    await clearAllOfflineDataTables();
  });

  it('so that it takes away older ones of its kind, and not the newer one of a colleague', async () => {
    await files.writeText('/documents/mine.jpg', 'picture');
    const photos = { ...getInitialPhotoData(), install: { locallySelectedUri: '/documents/mine.jpg' } };
    const uploadDeletePhotoData = getUploadDeletePhotoData(photos, sensor);
    const { name } = uploadDeletePhotoData.uploads[0]!.meta;
    const entry = { ...inCloud(name, 'install'), put_object_url: 'https://files/mine' };
    fakeCloud.answers(`POST ${path}`, { device_photos_meta: [entry] });
    fakeCloud.answers('PUT https://files/mine', {});
    fakeCloud.answers(`GET ${path}`, {
      device_photos_meta: [inCloud('old', 'install'), entry, inCloud('theirs', 'install')],
    });
    fakeCloud.answers(`DELETE ${path}`, {});
    const request = { uploadDeletePhotoData, slug: 'acme', deviceId: 7, isFromDeviceSettings: true };
    await runSaga({ dispatch: () => undefined }, replacePhotos, request).toPromise();
    const removals = fakeCloud.requests().filter(({ method }) => method === 'DELETE');
    expect(removals.map(({ body }) => body)).toEqual([{ device_photos_meta: ['old'] }]);
  });

  it('also when somebody else has replaced it meanwhile', async () => {
    fakeCloud.answers(`GET ${path}`, { device_photos_meta: [inCloud('second', 'install')] });
    const { replaces } = await openGallery([inCloud('first', 'install')]).crop(0, 'file://x');
    expect(replaces).toEqual(['first', 'second']);
  });
});

describe('photos saved on the phone', () => {
  const slug = 'acme';
  const take = async (name: string) => {
    const path = `${files.folders.caches}${name}.jpg`;
    await files.writeText(path, name);
    return { locallySelectedUri: path };
  };
  const read = (fileName: string) => getPhotoPath(slug, 7, fileName).then(files.readText);
  const load = async (list: readonly ReturnType<typeof inCloud>[] = []) =>
    loadDBPhotosInPhotosData(loadDownloadedPhotos(list), (await getPhotos({ slug, deviceId: 7 }))[0]!);

  beforeEach(() => insertDevice(7, 'SN7', 'u1', slug, 'NORMAL'));
  afterEach(clearAllOfflineDataTables);

  it('move out of the cache, and can be saved again from where they wait', async () => {
    const additional_photo = [await take('second'), { toBeDeletedImageNames: ['gone'] }];
    const photos = { ...getInitialPhotoData(), install: await take('install'), additional_photo };
    expect(await saveOfflineModePhotosToDB(photos, 7, slug)).toEqual(['gone']);
    expect(await files.list(files.folders.caches)).toEqual([]);
    const waiting = await load();
    expect(waiting.install.dbPhotoStatus).toBe('INIT');
    await saveOfflineModePhotosToDB(waiting, 7, slug);
    expect([await read('install.jpg'), await read('additional_photo_0.jpg')]).toEqual(['install', 'second']);
    // A photo that was uploaded after the set was made must not be sent again.
    const [saved] = await getPhotos({ slug, deviceId: 7 });
    await updatePhotosStatus([saved!.dbPhotoTypeWithKey.install!], 'COMPLETED');
    await saveOfflineModePhotosToDB(waiting, 7, slug);
    expect((await load()).install).toEqual({});
  });

  it('replace the photo that was removed for them, and not the one that was kept', async () => {
    const list = [inCloud('kept', 'additional_photo'), inCloud('removed', 'additional_photo')];
    const { photos } = removeAdditionalPhoto(loadDownloadedPhotos(list), optional(0));
    const { locallySelectedUri } = await take('new');
    const { newPhotosData } = getUpdatedPhotoDataAfterURIUpdate(photos, optional(1), locallySelectedUri);
    expect(await saveOfflineModePhotosToDB(newPhotosData, 7, slug)).toEqual([]);
    const { uploads } = getUploadDeletePhotoData(await load(list), owner);
    expect(uploads.map(({ replaces }) => replaces)).toEqual([['removed']]);
  });

  it('replace nothing that came from the phone after them', async () => {
    const additional_photo = [await take('refused'), await take('sent')];
    await saveOfflineModePhotosToDB({ ...getInitialPhotoData(), additional_photo }, 7, slug);
    const [saved] = await getPhotos({ slug, deviceId: 7 });
    await updatePhotosStatus([saved!.dbPhotoTypeWithKey.additional_photo_1!], 'COMPLETED');
    const photos = await load([inCloud('sent', 'additional_photo')]);
    expect(photos.additional_photo.map(({ fetchedImageName }) => fetchedImageName)).toEqual([undefined, 'sent']);
    expect(getUploadDeletePhotoData(photos, owner).uploads).toMatchObject([{ replaces: [] }]);
    // Taking one photo again before it is sent doesn't change the rows of the others.
    await saveOfflineModePhotosToDB(
      { ...photos, additional_photo: [photos.additional_photo[0]!, await take('third')] },
      7,
      slug,
    );
    expect([await read('additional_photo_0.jpg'), await read('additional_photo_1.jpg')]).toEqual(['refused', 'third']);
  });

  it('that have arrived hide the one that they replace, until that has gone, too', async () => {
    const additional_photo = [{ ...(await take('new')), toBeDeletedImageNames: ['old'] }];
    await saveOfflineModePhotosToDB({ ...getInitialPhotoData(), additional_photo }, 7, slug);
    const [saved] = await getPhotos({ slug, deviceId: 7 });
    const key = saved!.dbPhotoTypeWithKey.additional_photo_0!;
    await notePredecessors(key, ['new']);
    await notePhotoArrived(key, 'new');
    const photos = await load(['old', 'other', 'new'].map(name => inCloud(name, 'additional_photo')));
    expect(photos.additional_photo.map(({ fetchedImageName }) => fetchedImageName)).toEqual(['new', 'other']);
  });

  it('of another visit leave those that still wait', async () => {
    for (const visit of [
      ['first', 'second'],
      ['third', 'fourth'],
    ])
      await saveOfflineModePhotosToDB(
        { ...getInitialPhotoData(), additional_photo: await Promise.all(visit.map(take)) },
        7,
        slug,
      );
    const [saved] = await getPhotos({ slug, deviceId: 7 });
    const names = Object.keys(saved!.dbPhotoTypeWithStatus).map(type => read(`${type}.jpg`));
    expect(await Promise.all(names)).toEqual(['first', 'second', 'third', 'fourth']);
  });

  it('were written down as they were taken, and outlive a screen that never handed them over', async () => {
    await saveOfflineModePhotosToDB({ ...getInitialPhotoData(), additional_photo: [await take('waiting')] }, 7, slug);
    const shown = await load([inCloud('old', 'install')]);
    const sensor = { slug, deviceId: 7 };
    const install = { ...(await take('blurred')), toBeDeletedImageNames: ['old'] };
    await keepTakenPhotos({ ...shown, install }, sensor);
    const additional_photo = [...shown.additional_photo, await take('new')];
    const photos = { ...shown, install: { ...install, ...(await take('sharp')) }, additional_photo };
    await keepTakenPhotos(photos, sensor);
    expect(await readWaitingCaptures()).toMatchObject({ hasPhotos: true });
    await Promise.all(['blurred', 'sharp', 'new'].map(name => files.remove(`${files.folders.caches}${name}.jpg`)));

    const [left] = await readLeftPhotos();
    await handOverPhotos(left!.photosData, left!);
    expect(await readLeftPhotos()).toEqual([]);
    const [saved] = await getPhotos(sensor);
    const names = Object.keys(saved!.dbPhotoTypeWithStatus);
    expect(await Promise.all(names.map(type => read(`${type}.jpg`)))).toEqual(['waiting', 'sharp', 'new']);
    expect(saved!.dbPhotoTypeWithPredecessors.install).toEqual(['old']);
  });

  it('were taken for a sensor whose optional places the cloud has filled since, and outlast their screen all the same', async () => {
    const { additional_photo } = loadDownloadedPhotos(['a', 'b', 'c'].map(name => inCloud(name, 'additional_photo')));
    const photos = { ...getInitialPhotoData(), additional_photo: [...additional_photo, await take('own')] };
    await keepTakenPhotos(photos, { slug, deviceId: 7 });
    const [left] = await readLeftPhotos();
    await handOverPhotos(left!.photosData, left!);
    expect(await getPhotos({ slug, deviceId: 7 })).toHaveLength(1);
  });

  /** Answers the questions about photos that were left, in this order. */
  const answers = (...texts: string[]) =>
    jest.fn(({ payload }: Partial<ReturnType<typeof showDialog>>) =>
      payload?.buttons?.find(({ text }) => text === texts[0] && texts.shift())!.onPress(),
    );
  const leave = async (name: string, sensor: PhotoOwner) => {
    await keepTakenPhotos({ ...getInitialPhotoData(), install: await take(name) }, sensor);
    await setAsideTakenPhotos(sensor);
  };

  it('that were set aside are offered for a sensor that has moved to another plant, and wait once', async () => {
    const [former, sensor] = [
      { slug: 'plant_1', deviceId: 7 },
      { slug: 'plant_2', deviceId: 7 },
    ];
    await leave('left', former);
    const left = await offerLeftVisit(answers('Yes, use them') as never, sensor);
    expect(left?.photosData.install.locallySelectedUri).toBeDefined();
    expect(await readTakenPhotos()).toMatchObject([{ slug: 'plant_2', photos: [{ type: 'install' }] }]);
  });

  it('that were set aside at another machine outlast those taken since, and are never sent with them', async () => {
    const sensor = { slug, deviceId: 7 };
    await leave('theirs', sensor);
    expect(await offerLeftVisit(answers('No, ask me later') as never, sensor)).toBeUndefined();
    const photos = { ...getInitialPhotoData(), install: await take('ours') };
    await keepTakenPhotos(photos, sensor);
    await handOverPhotos(photos, sensor);
    expect(await read('install.jpg')).toBe('ours');

    await leave('others', sensor);
    await offerLeftVisit(answers('No, ask me later', 'Yes, use them') as never, sensor);
    expect(await read('taken/install.jpg')).toBe('theirs');
    const ask = answers('Delete them', 'Delete them');
    await offerLeftVisit(ask as never, sensor);
    const questions = ask.mock.calls.map(([{ payload }]) => payload?.message);
    expect([new Set(questions).size, await readTakenPhotos()]).toEqual([2, []]);
  });

  it('that find no room beside new ones are told of, since those would take their places', async () => {
    const sensor = { slug, deviceId: 7 };
    await leave('left', sensor);
    jest.spyOn(files, 'copy').mockRejectedValueOnce(new Error('No space left on device'));
    jest.spyOn(files, 'freeRoom').mockReturnValueOnce(0);
    const dispatch = answers('No, ask me later');
    await offerLeftVisit(dispatch as never, sensor);
    expect(toastTexts(dispatch.mock.calls.flat() as never)).toEqual([
      expect.stringMatching(/take their places.*free some space/),
    ]);
    expect(await read('taken/install.jpg')).toBe('left');
  });

  it('that found no room beside new ones outlast a visit that takes none', async () => {
    const sensor = { slug, deviceId: 7 };
    await leave('left', sensor);
    await saveOfflineModePhotosToDB({ ...getInitialPhotoData(), name_plate: await take('waiting') }, 7, slug);
    const photos = { ...(await load()), additional_photo: [{ toBeDeletedImageNames: ['gone'] }] };
    await keepTakenPhotos(photos, sensor);
    expect(await handOverPhotos(photos, sensor)).toEqual(['gone']);
    expect(await readTakenPhotos()).toMatchObject([{ photos: [{ type: 'install', isSetAside: true }] }]);
    expect(await read('taken/install.jpg')).toBe('left');
  });

  it('are handed over in one moment, so that an app that ends right then does not store them twice', async () => {
    const sensor = { slug, deviceId: 7 };
    const photos = { ...getInitialPhotoData(), additional_photo: [await take('new')] };
    await keepTakenPhotos(photos, sensor);
    const noted = new Promise<unknown>(resolve => {
      jest.spyOn(files, 'remove').mockImplementationOnce(async () => resolve(await readTakenPhotos()));
    });
    await handOverPhotos(photos, sensor);
    expect([await noted, Object.keys((await getPhotos(sensor))[0]!.dbPhotoTypeWithKey).length]).toEqual([[], 1]);
  });

  it('wait once for a sensor of a plant, which its settings and a new unit know by two organisations', async () => {
    await saveOfflineModePhotosToDB({ ...getInitialPhotoData(), install: await take('install') }, 7, slug);
    const shown = await load();
    const unit = { slug: 'plant_1', deviceId: 7 };
    noteOrganisations([{ slug, suborgs: [unit] }]);
    await keepTakenPhotos(shown, unit);
    await handOverPhotos({ ...shown, name_plate: await take('plate') }, unit);
    const waiting = await getPhotos({});
    expect(waiting).toMatchObject([{ slug: unit.slug, dbPhotoTypeWithKey: { install: shown.install.dbPhotoKey } }]);
    expect([waiting.length, await read('install.jpg'), await read('name_plate.jpg')]).toEqual([1, 'install', 'plate']);
  });

  it('are not taken for those of an account that was here before', async () => {
    const crop = async (name: string, replaces: readonly string[]) => {
      const { locallySelectedUri: uri } = await take(name);
      const meta = { name, view: 'additional_photo' as const, index: 0 };
      const uploads = [{ photoTypeWithIndex: optional(0), uri, meta, replaces }];
      const request = { uploadDeletePhotoData: { uploads, deletions: [] }, deviceId: 7, slug };
      const kept = await keepUploads({ ...request, isFromDeviceSettings: true });
      return kept.uploadDeletePhotoData.uploads[0]!.dbPhotoKey!;
    };
    const key = await crop('of ada', []);
    signInAs('bob');
    await insertDevice(7, 'SN7', 'u1', slug, 'NORMAL');
    // Each account's keys begin at 1.
    const save = () => insertDevicePhotos(7, slug, [{ type: 'additional_photo_0', path: '/x' }]);
    while ((await save())[0] !== key);
    await crop('of bob', ['of ada']);
    const [saved] = await getPhotos({ slug, deviceId: 7 });
    await clearAllOfflineDataTables();
    signInAs('ada');
    expect(saved!.dbPhotoTypeWithKey).toEqual({ additional_photo_0: key, additional_photo_1: key + 1 });
  });

  it('are gone when the installer gives them up', async () => {
    const sensor = { slug, deviceId: 7 };
    void keepTakenPhotos({ ...getInitialPhotoData(), install: await take('install') }, sensor);
    await giveUpTakenPhotos(sensor);
    expect([await readLeftPhotos(), await getPhotos(sensor)]).toEqual([[], []]);
  });

  it('whose files are gone leave the place to the cloud', async () => {
    await saveOfflineModePhotosToDB({ ...getInitialPhotoData(), install: await take('install') }, 7, slug);
    await files.remove(await getPhotoPath(slug, 7, 'install.jpg'));
    expect((await load()).install).toEqual({});
  });
});
