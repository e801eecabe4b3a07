import { files } from '@/core/phone/files';
import type { Position } from '@/core/phone/position';
import { getInitialPhotoData } from '@/features/device/photos/public';
import { getLocation } from '@/framework/offline/locations';
import { getOrientation } from '@/framework/offline/orientations';
import { getPhotos } from '@/framework/offline/photos';
import { signInAs } from '@/test/signInAs';
import { saveOfflineRetakePhotosData } from './saveOfflineRetakePhotosData';

let mockFind: (position: Position) => void;
jest.mock('@/core/phone/position', () => ({
  readPosition: () => new Promise<Position>(resolve => (mockFind = resolve)),
}));

beforeEach(() => signInAs('ada'));

it('keeps photos and orientation while the phone still looks for its position, which follows', async () => {
  await files.writeText('/caches/taken.jpg', 'picture');
  const photos = { ...getInitialPhotoData(), install: { locallySelectedUri: '/caches/taken.jpg' } };
  const dispatch = jest.fn();
  await saveOfflineRetakePhotosData('SN7', 7, 'org-1', 'acme', { id: '2.1' }, photos, dispatch);
  expect(await getPhotos({ deviceId: 7 })).toMatchObject([{ dbPhotoTypeWithStatus: { install: 'INIT' } }]);
  expect(await getOrientation({})).toMatchObject([{ deviceId: 7, orientationId: '2.1' }]);
  expect([await getLocation({}), dispatch.mock.calls]).toEqual([[], []]);

  // Somebody else signs in before the position is found.
  signInAs('bob');
  const isSent = new Promise<void>(resolve => dispatch.mockImplementation(() => resolve()));
  mockFind({ coords: { latitude: 51.5, longitude: 4.25 } } as Position);
  await isSent;
  expect(await getLocation({})).toEqual([]);
  signInAs('ada');
  expect(await getLocation({})).toMatchObject([{ location: { lat: 51.5, long: 4.25 } }]);
});

it('leaves the pictures to the screen when the phone is full, which can save them at the next try', async () => {
  await files.writeText('/caches/second.jpg', 'picture');
  const photos = { ...getInitialPhotoData(), name_plate: { locallySelectedUri: '/caches/second.jpg' } };
  const save = (id: unknown) =>
    saveOfflineRetakePhotosData('SN8', 8, 'org-1', 'acme', { id: id as string }, photos, jest.fn());
  // The database refuses the row.
  await expect(save({})).rejects.toThrow('bind');
  await save('2.1');
  expect(await getPhotos({ deviceId: 8 })).toMatchObject([{ dbPhotoTypeWithStatus: { name_plate: 'INIT' } }]);
});
