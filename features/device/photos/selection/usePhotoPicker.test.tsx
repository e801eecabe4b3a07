/*
 * Checks that the user is told what to do when the picker brings no photo. The permission and the
 * picker are replaced by answers from one shared object, which each test sets before it mounts the
 * hook. The tests then call the hook's functions and search the dispatched actions for the
 * expected text.
 */
import { act } from '@testing-library/react-native';
import { Platform } from 'react-native';
import { files } from '@/core/phone/files';
import type { PermissionState } from '@/core/phone/permissions.types';
import type { TakenPhoto } from '@/core/phone/pickers.types';
import { renderInApp } from '@/test/render';
import { quieten } from '@/test/quietConsole';
import { usePhotoPicker } from './usePhotoPicker';

quieten('error');

/**
 * Shared by all tests and not reset between them, so a case must set what it depends on. The first
 * table relies on the refusal given here.
 */
const phone: { camera: PermissionState; gives?: TakenPhoto } = { camera: 'granted', gives: { kind: 'refused' } };
/**
 * Jest lifts the mocks above the other code and lets their factories use only outside variables
 * whose names begin with mock.
 */
const mockPhone = phone;
jest.mock('@/core/phone/permissions', () => ({ askPermission: async () => mockPhone.camera }));
jest.mock('@/core/phone/pickers', () => ({
  pickPhoto: async () => {
    // Without an answer the picker throws, which the hook turns into its failed answer.
    if (mockPhone.gives) return mockPhone.gives;
    throw new Error('write failed');
  },
}));

const open = () => {
  const picker: { current?: ReturnType<typeof usePhotoPicker> } = {};
  const Owner = () => {
    const own = usePhotoPicker(
      () => undefined,
      () => undefined,
      true,
      () => undefined,
    );
    // Set during the render, so the hook's functions are there as soon as renderInApp returns.
    Object.assign(picker, { current: own });
    return null;
  };
  const drawn = renderInApp(<Owner />);
  return { ...drawn, picker: picker.current! };
};

// In the iPhone rows the camera state plays no part, as the hook does not ask there. The refusal
// comes from the picker.
it.each([
  ['Android may ask for the camera once more', 'android', 'denied', 'camera', 'Camera Permission Denied'],
  ['Android asks no more', 'android', 'blocked', 'camera', 'Permissions → Camera → Allow'],
  ['an iPhone has refused the camera', 'ios', 'undetermined', 'camera', 'App Settings → Camera'],
  ['an iPhone has refused the photos', 'ios', 'undetermined', 'library', 'App Settings → Photos'],
] as const)('%s: the user reads what to do', async (_, system, camera, source, text) => {
  jest.replaceProperty(Platform, 'OS', system);
  phone.camera = camera;
  const { picker, dispatched } = open();
  await act(() => (source === 'camera' ? picker.requestCameraPermission() : picker.imageGalleryLaunch()));
  expect(JSON.stringify(dispatched)).toContain(text);
  jest.restoreAllMocks();
});

it.each([
  ['does not fit on the phone', 0, 'free some space'],
  ['can not be read', 1e10, 'choose another one'],
])('a photo that %s: the user reads what to do', async (_, room, text) => {
  phone.gives = undefined;
  // The free room is all that differs between the two rows: the same failed pick gives other
  // advice on a full phone.
  jest.spyOn(files, 'freeRoom').mockReturnValue(room);
  const { picker, dispatched } = open();
  await act(() => picker.imageGalleryLaunch());
  expect(JSON.stringify(dispatched)).toContain(text);
});
