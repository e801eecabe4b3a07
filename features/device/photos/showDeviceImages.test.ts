/*
 * Runs showDeviceImages against a fake cloud and looks at what the user gets: toasts, a gallery,
 * or neither. Dispatch and navigation only record their calls, and the tests compare these records
 * with the expected ones. The table covers the answers the cloud can give, and the last test a
 * request that it refuses.
 */
import { removeProgressFor, showProgressFor } from '@/core/feedback/progress';
import type { StoreAction } from '@/core/reducer';
import { fakeCloud } from '@/test/fakeCloud';
import { quieten } from '@/test/quietConsole';
import { toastsIn } from '@/test/toasts';
import { showDeviceImages } from './showDeviceImages';

quieten('warn', 'error');

/**
 * The photo as the cloud lists it; item below is what the gallery must make of it. The view
 * install becomes the subtitle Device Install View.
 */
const photo = { get_object_url: 'https://photos.test/1', device_name: 'Pump', view: 'install', name: 'a.jpeg' };
const item = { uri: photo.get_object_url, title: 'Pump', subtitle: 'Device Install View', downloadFileName: 'a.jpeg' };
const none = 'No Images: No images found for the associated devices';

// Each row gives the cloud's answer, the toasts as title and message, the images in the gallery,
// and whether the caller still waits for them. The last is true unless the row says otherwise.
it.each<[string, object, string[], object[], isAwaited?: boolean]>([
  ['photos open in the gallery', { device_photos_meta: [photo] }, [], [item]],
  ['sensors without photos', { device_photos_meta: [] }, [none], []],
  ['an answer without a list', { device_photos_meta: null }, [none], []],
  ['odd photos cost the others nothing', { device_photos_meta: [null, { view: 'install' }, photo] }, [], [item]],
  ['photos that come in another organisation stay away', { device_photos_meta: [photo] }, [], [], false],
])('%s', async (_, answer, told, shown, isAwaited = true) => {
  // Alarms name sensors that are gone as null.
  fakeCloud.answers('GET orgs/acme/devices/photos?device_ids=5%2C6', answer);
  const dispatched: StoreAction[] = [];
  const navigate = jest.fn();
  const dispatch = ((action: StoreAction) => dispatched.push(action)) as never;
  const navigation = { navigate, goBack: jest.fn() };
  // The null is left out of the request, which asks for 5 and 6 only, joined by an encoded comma.
  await showDeviceImages('acme', [null, 5, 6], navigation, dispatch, 'AlarmsStack', () => isAwaited);
  expect(toastsIn(dispatched).map(({ title, message }) => `${title}: ${message}`)).toEqual(told);
  const galleries = navigate.mock.calls.map(([stack, { screen, params }]) => [stack, screen, params.galleryImageData]);
  // Without images there must be no navigation at all, not an empty gallery.
  expect(galleries).toEqual(shown.length > 0 ? [['AlarmsStack', 'DeviceImagesScreen', shown]] : []);
  // Progress is shown first and removed last in every row, also when the photos are no longer
  // wanted. Only the types are compared, so the empty names do not matter.
  expect([dispatched[0]?.type, dispatched.at(-1)?.type]).toEqual([
    showProgressFor('').type,
    removeProgressFor('').type,
  ]);
});

it('photos that could not be read are told as such', async () => {
  jest.useFakeTimers();
  fakeCloud.refuses('GET orgs/acme/devices/photos?device_ids=5', 500);
  const dispatched: StoreAction[] = [];
  const navigation = { navigate: jest.fn(), goBack: jest.fn() };
  const dispatch = ((action: StoreAction) => dispatched.push(action)) as never;
  // Not awaited yet, because timers stand still until the test moves the clock. Ten seconds are
  // let pass first, and then the call must come to its end.
  const shown = showDeviceImages('acme', [5], navigation, dispatch, 'AlarmsStack', () => true);
  await jest.advanceTimersByTimeAsync(10_000);
  await shown;
  jest.useRealTimers();
  // Exactly one toast, and not the one that says there are no images.
  expect(toastsIn(dispatched).map(({ title }) => title)).toEqual(['Error']);
});
