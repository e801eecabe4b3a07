import { files } from '@/core/phone/files';
import { clearAllOfflineDataTables } from '@/framework/offline/cleanup';
import { insertDevice } from '@/framework/offline/devices';
import { getPhotoPath } from '@/framework/offline/photoFolder';
import { getPhotos } from '@/framework/offline/photos';
import { loadDownloadedPhotos } from './cloudPhotos';
import { galleryIndexToPhotoTypeWithIndex, getPhotoGalleryData } from './galleryData';
import { loadDBPhotosInPhotosData, saveOfflineModePhotosToDB } from './offlinePhotos';
import {
  getInitialPhotoData,
  getNotSelectedMandatoryPhotoType,
  getUpdatedPhotoDataAfterURIUpdate,
  updateToBeDeletedImageNameForPhoto,
} from './photoSet';
import { getUploadDeletePhotoData } from './replaceRequest';

const optional = (additionalPhotoIndex: number) => ({ type: 'additional_photo' as const, additionalPhotoIndex });
const inCloud = (name: string, view: string) => ({ name, view: view as 'install', get_object_url: `https://${name}` });
const owner = { serialNumber: 'A1B2C3', slug: 'plant-north', deviceId: 1742 };

describe("the cloud's photos", () => {
  it('fill their places, the newest first', () => {
    const onLoading = jest.fn();
    const list = [
      inCloud('old', 'install'),
      ...['a', 'b', 'c', 'd'].map(name => inCloud(name, 'additional_photo')),
      inCloud('new', 'install'),
      inCloud('x', 'unheard_of'),
    ];
    const photos = loadDownloadedPhotos(list, onLoading);
    expect(photos.install).toEqual({ fetchedImageName: 'new', fetchedImageUri: 'https://new' });
    expect(photos.additional_photo.map(({ fetchedImageName }) => fetchedImageName)).toEqual(['d', 'c', 'b']);
    expect(onLoading.mock.calls.map(([place]) => place)).toEqual([0, 1, 2].map(optional));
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
    expect(deletions).toEqual([{ photoTypeWithIndex: { type: 'install' }, name: 'old' }]);
    expect(uploads.map(({ meta: { name, index, view } }) => [name, index, view])).toEqual([
      ['A1B2C3-plant-north-1742-Mar 05,2024 02:07:09 PM-install.jpeg', 0, 'install'],
      ['A1B2C3-plant-north-1742-Mar 05,2024 02:07:11 PM-additional_photo.jpeg', 2, 'additional_photo'],
    ]);
    // Two seconds later the first place's name would be that of the third.
    jest.setSystemTime(new Date(2024, 2, 5, 14, 7, 11));
    const next = getUpdatedPhotoDataAfterURIUpdate(photos, optional(0), 'file://p').newPhotosData;
    expect(getUploadDeletePhotoData(next, owner).uploads[0]?.meta.name).toContain('02:07:12 PM');
    jest.useRealTimers();
  });

  it('has no place behind the third optional one', () => {
    const photos = getInitialPhotoData();
    expect(getUpdatedPhotoDataAfterURIUpdate(photos, optional(3), 'file://x')).toEqual({ newPhotosData: photos });
  });

  it('replaces the photo that the cloud holds by now', () => {
    const before = loadDownloadedPhotos([inCloud('first', 'install')]);
    const now = loadDownloadedPhotos([inCloud('second', 'install')]);
    const { install } = updateToBeDeletedImageNameForPhoto(before, now, { type: 'install' });
    expect(install).toMatchObject({ fetchedImageName: 'second', toBeDeletedImageName: 'second' });
  });
});

describe('photos saved on the phone', () => {
  const slug = 'acme';
  const take = async (name: string) => {
    const path = `${files.folders.caches}${name}.jpg`;
    await files.writeText(path, name);
    return { locallySelectedUri: path };
  };
  const read = (fileName: string) => files.readText(getPhotoPath(slug, 7, fileName));
  const load = async () =>
    loadDBPhotosInPhotosData(getInitialPhotoData(), (await getPhotos({ slug, deviceId: 7 }))[0]!);

  beforeEach(() => insertDevice(7, 'SN7', 'u1', slug, 'NORMAL'));
  afterEach(clearAllOfflineDataTables);

  it('move out of the cache, and can be saved again from where they wait', async () => {
    const additional_photo = [{ toBeDeletedImageName: 'gone' }, await take('second')];
    const photos = { ...getInitialPhotoData(), install: await take('install'), additional_photo };
    expect(await saveOfflineModePhotosToDB(photos, 7, slug)).toEqual({
      photoNameList: ['gone'],
      photoTypeWithIndexList: [optional(0)],
    });
    expect(await files.list(files.folders.caches)).toEqual([]);
    const waiting = await load();
    expect(waiting.install.dbPhotoStatus).toBe('INIT');
    await saveOfflineModePhotosToDB(waiting, 7, slug);
    expect([await read('install.jpg'), await read('additional_photo_1.jpg')]).toEqual(['install', 'second']);
  });

  it('survive a move to the place before theirs', async () => {
    const additional_photo = [await take('a'), await take('b'), await take('c')];
    await saveOfflineModePhotosToDB({ ...getInitialPhotoData(), additional_photo }, 7, slug);
    const [, ...rest] = (await load()).additional_photo;
    await saveOfflineModePhotosToDB({ ...getInitialPhotoData(), additional_photo: rest }, 7, slug);
    expect([await read('additional_photo_0.jpg'), await read('additional_photo_1.jpg')]).toEqual(['b', 'c']);
    expect((await load()).additional_photo).toHaveLength(2);
  });

  it('whose files are gone leave the place to the cloud', async () => {
    await saveOfflineModePhotosToDB({ ...getInitialPhotoData(), install: await take('install') }, 7, slug);
    await files.remove(getPhotoPath(slug, 7, 'install.jpg'));
    expect((await load()).install).toEqual({});
  });
});
